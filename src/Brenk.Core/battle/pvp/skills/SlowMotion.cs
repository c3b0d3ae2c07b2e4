namespace Brenk;

/// <summary>Some casts slow down all that is seen. It ends by the battle's clock, whatever becomes of the caster.</summary>
static class SlowMotion
{
    static int mTimer;

    public static void Begin(float factor, float seconds)
    {
        BattleModel.Instance.RemoveTimer(mTimer);
        PVPRenderCtrl.Instance.SetTimeScale(factor);
        mTimer = BattleModel.Instance.RunFrame(UtilBattle.GetFrameByTime(seconds) + 1, static _ => End());
    }

    /// <summary>With the battle, at the latest.</summary>
    public static void End()
    {
        if (mTimer != 0)
            PVPRenderCtrl.Instance.SetTimeScale(1);
        mTimer = 0;
    }
}
