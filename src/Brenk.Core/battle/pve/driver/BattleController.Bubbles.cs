namespace Brenk;

// What they say.
public sealed partial class BattleController
{
    public BubbleData GetBubbleData() => new();
    public BubbleUnit GetBubbleDataUnit() => new();

    public void GenBubble(
        string txt, float duration, bool isDeadDisappear, int id, string icon, int scaleX,
        float offsetX, float offsetY, float posXText, float posYText, float width, string otherPath) => throw new NotImplementedException();

    public void GenBubbleInPos(
        string txt, float duration, string icon, int scaleX, float offsetX, float offsetY, float posXText, float posYText, float width,
        float scenePosX, float scenePosY, float scenePosZ) => throw new NotImplementedException();

    /// <summary>Says a line, if wanted after its delay.</summary>
    public void GenBubbleCSByData(BubbleUnit bubbleUnit, int entityId, bool isNeedDelay) => throw new NotImplementedException();
    public void GenBubbleCSOnTowerByEntityId(BubbleUnit bubbleUnit, int entityId) => throw new NotImplementedException();
    public void SetTowerRndBubbles(BubbleData? bubbleData) => throw new NotImplementedException();
    public void SetTowerKillBubbles(BubbleData? listBubble) => throw new NotImplementedException();

    /// <summary>A tower is proud of its kill.</summary>
    public void GenTowerKillBubble(int atkId) => throw new NotImplementedException();
    public void AddEndPointBubbleEvent(BubbleData listBubble) => Datas.EndPointsMgr.AddBubbleEvent(listBubble);
    public void ClearBubbleByID(int id) => Stage.Current.Bubble(id, null);
}
