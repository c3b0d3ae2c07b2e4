namespace Brenk;

/// <summary>What the buffs of an entity have to say, one after the other.</summary>
public sealed class BuffTips(AttributeEntity entity, Func<Vector3> place) : RenderComp
{
    const int FramesBetween = 11;

    // Those with more to say have their turn in every frame, also while nothing else about them changes.
    static readonly List<BuffTips> Waiting = [];

    int mNext;

    internal static void ShowWaiting()
    {
        for (var i = Waiting.Count - 1; i >= 0; i--)
            Waiting[i].OnFrame();
    }

    public override void OnFrame()
    {
        var tips = entity.GetBuffTipList();
        if (tips.Count == 0 || BattleModel.Instance.Now < mNext)
            return;

        var tip = tips[0];
        tips.RemoveAt(0);
        mNext = BattleModel.Instance.Now + FramesBetween;
        if (GameSettings.IsShowBattleText != 0)
            Show(tip.content);

        Waiting.Remove(this);
        if (tips.Count > 0)
            Waiting.Add(this);
    }

    void Show(string word)
    {
        if (PveStage.FindPlace(place(), TableWords.AreaOf(word), TableWords.Seconds, isNeeded: true) is { } free)
            UIPoolableFactory.Get<BuffText, BuffTextData>(new BuffTextData(word, free));
    }

    public override void Clear() => Waiting.Remove(this);
}
