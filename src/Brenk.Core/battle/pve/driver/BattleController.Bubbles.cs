/*
 * Makes speech bubbles for the battle and hands them to the stage. Callers with loose values get
 * their bubble at once through Bubble; those with a BubbleUnit go through Say, which may first
 * wait on the battle clock and looks for the speaker only when the line is due. The lines for
 * kills are kept by SetTowerKillBubbles, and GenTowerKillBubble draws one of them at random. A
 * null bubble sent to the stage for an id clears what that id was saying.
 */
namespace Brenk;

// What they say. An entity says one thing at a time; its view sees to that.
public sealed partial class BattleController
{
    const string SecondBubble = "Battle/UI/Bubble2.tmpl";

    /// <summary>Beyond this, near the upper edge of the screen, only the second bubble has room.</summary>
    const float UpperEdge = 15;

    const int Nobody = -1;
    /// <summary>
    /// Null or without lines, kills pass in silence.
    /// </summary>
    BubbleData? mKillBubbles;

    public BubbleData GetBubbleData() => new();
    public BubbleUnit GetBubbleDataUnit() => new();

    public void GenBubble(
        string txt, float duration, bool isDeadDisappear, int id, string icon, int scaleX,
        float offsetX, float offsetY, float posXText, float posYText, float width, string otherPath)
    {
        var bubble = Bubble(txt, duration, icon, scaleX, offsetX, offsetY, posXText, posYText, width);
        bubble.IsDeadDisappear = isDeadDisappear;
        bubble.otherPath = otherPath;
        Show(id, bubble);
    }

    /// <summary>A line that belongs to a place and to nobody.</summary>
    public void GenBubbleInPos(
        string txt, float duration, string icon, int scaleX, float offsetX, float offsetY, float posXText, float posYText, float width,
        float scenePosX, float scenePosY, float scenePosZ)
    {
        var bubble = Bubble(txt, duration, icon, scaleX, offsetX, offsetY, posXText, posYText, width);
        bubble.ForcePos = new Vector3(scenePosX, scenePosY, scenePosZ);
        Stage.Current.Bubble(Nobody, bubble);
    }

    static BattleBubbleData Bubble(
        string txt, float duration, string icon, int scaleX, float offsetX, float offsetY, float posXText, float posYText, float width) => new()
    {
        Txt = txt,
        Duration = duration,
        Icon = icon,
        ScaleX = scaleX,
        OffsetX = offsetX,
        OffsetY = offsetY,
        PosXText = posXText,
        PosYText = posYText,
        WidthText = width,
    };

    /// <summary>
    /// The target stays null if nobody has this id; the stage gets the bubble under the id all the
    /// same.
    /// </summary>
    static void Show(int id, BattleBubbleData bubble)
    {
        bubble.Target = Datas.GetEntity(id);
        Stage.Current.Bubble(id, bubble);
    }

    /// <summary>Says a line, if wanted after its delay.</summary>
    public void GenBubbleCSByData(BubbleUnit bubbleUnit, int entityId, bool isNeedDelay)
    {
        // Asked at the call, not again when the delay is over.
        if (!Proxy.IsGuaji())
            Say(bubbleUnit, isNeedDelay, () => Datas.GetEntity(entityId), staysOnScreen: false);
    }

    public void GenBubbleCSOnTowerByEntityId(BubbleUnit bubbleUnit, int entityId) =>
        Say(bubbleUnit, true, () => Datas.GetEntity(entityId), staysOnScreen: true);

    void GenBubbleCSOnRndTower(BubbleUnit bubbleUnit)
    {
        // The sign of scaleX chooses the half: -1 looks among towers at X >= 0, while 0 or 1 looks
        // at X <= 0. A tower at X = 0 may speak for both.
        var isRight = bubbleUnit.scaleX < 0;
        Say(bubbleUnit, true, () => RandomTower(isRight), staysOnScreen: true);
    }

    /// <summary>
    /// The speaker comes as a function because entities may enter or leave during the wait. A delay
    /// below 1 is not waited for, even when isNeedDelay is set.
    /// </summary>
    void Say(BubbleUnit line, bool isNeedDelay, Func<AttributeEntity?> findSpeaker, bool staysOnScreen)
    {
        var bubble = BattleBubbleData.Of(line);

        if (isNeedDelay && line.delay >= 1)
            RunFrame(UtilBattle.GetFrameByTime(line.delay), _ => SayNow());
        else
            SayNow();

        void SayNow()
        {
            // Gone by now, or no tower on that half: the line is dropped.
            if (findSpeaker() is not { } speaker)
                return;

            // Judged by where the speaker stands when the line is due. At Z = 15 the line keeps
            // its own path, at 15.1 it takes the second bubble.
            if (staysOnScreen && speaker.PosCurrent.Z > UpperEdge)
                bubble.otherPath = SecondBubble;
            Show(speaker.ID, bubble);
        }
    }

    /// <summary>A tower on one half of the field, so that its bubble has room on the other.</summary>
    static AttributeTower? RandomTower(bool isRight)
    {
        var towers = new List<AttributeTower>();
        for (var i = 0; i < Datas.Towers.Count; i++)
        {
            var tower = Datas.Towers.GetIndex(i);
            if (isRight ? tower.PosCurrent.X >= 0 : tower.PosCurrent.X <= 0)
                towers.Add(tower);
        }

        return towers.Count == 0 ? null : towers[Rng.Shared.Int(0, towers.Count)];
    }

    /// <summary>
    /// Lines draw their towers independently, so two of them may fall to the same tower.
    /// </summary>
    public void SetTowerRndBubbles(BubbleData? bubbleData) => bubbleData?.BubbleUnits.ForEach(GenBubbleCSOnRndTower);
    public void SetTowerKillBubbles(BubbleData? listBubble) => mKillBubbles = listBubble;

    /// <summary>A tower is proud of its kill.</summary>
    public void GenTowerKillBubble(int atkId)
    {
        // The pattern also turns away an empty list, from which nothing could be drawn.
        if (mKillBubbles is { BubbleUnits: { Count: > 0 } lines })
            GenBubbleCSByData(lines[Rng.Shared.Int(0, lines.Count)], atkId, true);
    }

    public void AddEndPointBubbleEvent(BubbleData listBubble) => Datas.EndPointsMgr.AddBubbleEvent(listBubble);
    public void ClearBubbleByID(int id) => Stage.Current.Bubble(id, null);
}
