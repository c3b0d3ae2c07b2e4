namespace Brenk;

/// <summary>The player aims a skill of his elf: he draws it from its button to a place, and sees whom it would meet there.</summary>
public sealed class PVPSkillRangeMgr : QSingleton<PVPSkillRangeMgr>
{
    PVPSkillRangeCom? mCom;

    public void Refresh(PVPSkillRangeData data)
    {
        // The end of a battle takes it back.
        if (mCom is { IsGivenBack: false } && mCom.IsAlive())
            mCom.Set(data);
        else
            mCom = UIPoolableFactory.Get<PVPSkillRangeCom, PVPSkillRangeData>(data);
    }

    public void Hide()
    {
        if (mCom != null)
            UIPoolableFactory.Dispose(mCom);
        mCom = null;
    }

    /// <summary>Only where it meets somebody.</summary>
    public static void CheckCastSkill(int skillID, Vector3 posEnd) =>
        PVPController.Instance.CastElfSkill((int)eBattleSide.Attack, skillID, posEnd);
}
