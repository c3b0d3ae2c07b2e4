namespace Brenk;

public sealed partial class PVPRenderPlayer
{
    GeneralBar? mBar;

    partial void InitHud()
    {
        mBar = Comps.AddComponent(new GeneralBar(General));
        Comps.AddComponent(new GeneralWords(General));
        Comps.AddComponent(new GeneralTalk(General));
    }

    /// <summary>All stop when the time is up, but for those who have won by that.</summary>
    protected override bool IsStopped => base.IsStopped && mClips is not { IsCheering: true };

    /// <summary>He has won. His bar goes: it would hide his face as he jumps.</summary>
    public void Cheer()
    {
        mClips?.Cheer();
        if (mBar != null)
            Comps.Remove(mBar);
    }
}

/// <summary>What stays over a general's head: his health, and over an image how long it still lasts.</summary>
sealed class GeneralBar(PVPEntityRole general) : RenderComp
{
    UIPoolBase? mItem;

    // A reserve has none before he comes in.
    public override void OnFrame()
    {
        if (mItem == null && general.IsRun)
            mItem = Make();
    }

    UIPoolBase? Make() => general switch
    {
        PVPEntityBoss => null,
        _ when general.GetComp<PVPComClone>()?.CloneParent != null => UIPoolableFactory.Get<LifeCountDownItem, LifeCountDownData>(new LifeCountDownData(general)),
        _ => HpMgr.GetPVPHpBar(general),
    };

    public override void Clear()
    {
        if (mItem != null)
            UIPoolableFactory.Dispose(mItem);
        mItem = null;
    }
}

/// <summary>The words of his buffs, one after the other.</summary>
sealed class GeneralWords(PVPEntityRole general) : RenderComp
{
    public override void OnFrame()
    {
        if (general._queueBuffTip.Count == 0 || Clock.Frame - general._lastShowBuffFrame <= Const.PVP_BUFF_INTERVAL)
            return;

        general._lastShowBuffFrame = Clock.Frame;
        var tip = general._queueBuffTip.Dequeue();
        if (GameSettings.IsShowBattleText == 0)
            return;

        // He has gone on since he was given it.
        tip = tip with { ShowPos = PVPMotorBridging.FindPlace(general, TableWords.AreaOf(tip.TipData.PVPTipText), TableWords.Seconds) };
        if (tip.TipData.IsDebuff)
            UIPoolableFactory.Get<BuffAttrTipDebuff, BuffAttriData>(tip);
        else
            UIPoolableFactory.Get<BuffAttriTip, BuffAttriData>(tip);
    }
}

/// <summary>Now and then he says one of the lines that the scripts have given him.</summary>
sealed class GeneralTalk(PVPEntityRole general) : RenderComp
{
    float mNext;

    public override void OnFrame()
    {
        if (general.RandomBubbleData is not { BubbleUnits: { Count: > 0 } lines } || Clock.Real <= mNext || general.IsDead)
            return;

        // The battle's own dice are not for this.
        var line = lines[Random.Shared.Next(lines.Count)];
        mNext = Clock.Real + line.duration + general.RndBubbleInterval;
        var bubble = BattleBubbleData.Of(line);
        bubble.Target = general;
        Bubbles.Show(bubble);
    }
}
