namespace Brenk;

/// <summary>What hangs and flies over any battle. The stage of each tells it of every frame, and lets it go at the end.</summary>
public static class BattleHud
{
    public static void FrameDone()
    {
        DamageTextMgr.Instance.UpdateLogic();
        BuffTips.ShowWaiting();
    }

    /// <summary>What has not been told yet comes too late, and the last warnings go.</summary>
    public static void ForgetNews()
    {
        DamageTextMgr.Instance.Clear();
        PVPKillUIMgr.Instance.Clear();
        BattleUIMgr.Instance.Clear();
    }

    public static void Clear()
    {
        ForgetNews();
        HpMgr.Clear();
        BlackBlockController.Hide();
        PVPActiveSkillBgMgr.Instance.Hide();
        FlyEffect.Instance.Clear();
        UIPoolableFactory.Clear();
    }
}
