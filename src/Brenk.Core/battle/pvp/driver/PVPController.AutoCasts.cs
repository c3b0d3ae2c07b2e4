namespace Brenk;

// Those who play by themselves: the other side always, the player's when he wants it. One cast in a frame.
public sealed partial class PVPController
{
    void CheckAutoCastSkill()
    {
        var isCheckSelf = DatasInstance.AutoFight;
        if (!IsEnd && !DatasInstance.IsWatchMode && !CheckActiveSkillAutoCast(isCheckSelf) && !CheckAutoCastArtifactSkill(isCheckSelf))
            CheckAutoCastElfSkill(isCheckSelf);
    }

    /// <summary>True: somebody has cast. Without auto fight the player's reserves still cast by themselves.</summary>
    bool CheckActiveSkillAutoCast(bool isCheckSelf)
    {
        if (IsActiveSkilling)
            return false;

        var hasCast = false;
        if (GetCanCastActiveSkill(DatasInstance.AttackGenerals, DatasInstance.EnergyForAtkSide, isCheckSelf) is { } mine)
        {
            // While he waits for his chance, the other side waits, too.
            if (!IsCanCastActiveSkill(mine))
                return false;

            CastHeroActiveSkill(mine.ID);
            hasCast = true;
        }
        else if (PVPHalfPauseMgr.IsAnyHalfPausingNow())
        {
            return false;
        }

        if (GetCanCastActiveSkill(DatasInstance.DefenseGenerals, DatasInstance.EnergyForDefSide, true) is not { } other || !IsCanCastActiveSkill(other))
            return hasCast;

        CastHeroActiveSkill(other.ID);
        return true;
    }

    /// <summary>The first whose active skill is ready and can be paid.</summary>
    static PVPEntity? GetCanCastActiveSkill(SlotMap<PVPEntity> heroList, int energy, bool isCanCast)
    {
        foreach (var general in heroList)
        {
            var isReserve = general is PVPEntityReserve;
            if ((isCanCast || isReserve) && !general.IsDead && general.SkillData?.ActiveSkill is { } skill && skill.IsOwnerCanCastSkill() &&
                (isReserve || energy >= skill.CastEnergyCost) && skill.CDFrame(general) < 1)
                return general;
        }

        return null;
    }
}
