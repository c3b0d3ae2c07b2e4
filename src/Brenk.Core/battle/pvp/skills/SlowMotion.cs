namespace Brenk;

/// <summary>Some casts slow down all that is seen. It ends by the battle's clock, whatever becomes of the caster.</summary>
public static class SlowMotion
{
    static int mEnd;

    public static void Begin(float factor, float seconds)
    {
        var frames = UtilBattle.GetFrameByTime(seconds) + 1;
        mEnd = BattleModel.Instance.Now + frames;
        PVPRenderCtrl.Instance.SetTimeScale(factor);
        BattleModel.Instance.RunFrame(frames, static _ => End());
    }

    /// <summary>Another one may have begun meanwhile.</summary>
    static void End()
    {
        if (BattleModel.Instance.Now >= mEnd)
            PVPRenderCtrl.Instance.SetTimeScale(1);
    }
}
