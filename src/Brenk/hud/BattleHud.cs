namespace Brenk;

/// <summary>What hangs and flies over any battle. The stage of each tells it of every frame, and lets it go at the end.</summary>
public static class BattleHud
{
    public static void FrameDone()
    {
        DamageTextMgr.Instance.UpdateLogic();
        BuffTips.ShowWaiting();
    }

    public static void Clear()
    {
        DamageTextMgr.Instance.Clear();
        PVPKillUIMgr.Instance.Clear();
        BattleUIMgr.Instance.Clear();
        HpMgr.Clear();
        BlackBlockController.Hide();
        PVPActiveSkillBgMgr.Instance.Hide();
        FlyEffect.Instance.Clear();
        UIPoolableFactory.Clear();
    }
}
