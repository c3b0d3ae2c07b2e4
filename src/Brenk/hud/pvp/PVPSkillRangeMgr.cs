namespace Brenk;

/// <summary>The player aims a skill of his elf: he draws it from its button to a place, and sees whom it would meet there.</summary>
public sealed class PVPSkillRangeMgr : QSingleton<PVPSkillRangeMgr>
{
    PVPSkillRangeCom? _com;

    public void Refresh(PVPSkillRangeData data)
    {
        // The end of a battle takes it back.
        if (_com is { IsGivenBack: false } && _com.IsAlive())
            _com.Set(data);
        else
            _com = UIPoolableFactory.Get<PVPSkillRangeCom, PVPSkillRangeData>(data);
    }

    public void Hide()
    {
        if (_com != null)
            UIPoolableFactory.Dispose(_com);
        _com = null;
    }

    /// <summary>Only where it meets somebody.</summary>
    public static void CheckCastSkill(int skillID, Vector3 posEnd) =>
        PVPController.Instance.CastElfSkill((int)eBattleSide.Attack, skillID, posEnd);
}
