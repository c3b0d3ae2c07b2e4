namespace Brenk;

/// <summary>Makes the skills of the contest, and casts them in the way of each kind.</summary>
public static class PVPSkillMgr
{
    public static PVPSkillBase GetSkill(int id)
    {
        var skill = new PVPSkillAttack(id);
        skill.Init();
        return skill;
    }

    public static void CastSkill(PVPEntity owner, PVPSkillBase? skill, PVPDatas datas, bool selectTargets) { }
    public static void CastNormalSkill(PVPEntity owner, PVPDatas datas) { }
    public static void CastProbalilitySkill(PVPEntity owner, PVPSkillBase skill, PVPDatas datas) { }
    public static void CastHpChangeSkill(PVPEntity owner, PVPSkillBase skill, PVPDatas datas) { }
    public static void CastDieSkill(PVPEntity owner, PVPDatas datas) { }
    public static void CastDeadlyHitSkill(PVPEntity owner, PVPDatas datas) { }
    public static void CastOtherSkill(PVPEntity owner, int id, PVPDatas datas) { }
    public static void CastBattleStart(PVPEntity owner, PVPDatas datas) { }
    public static void SelectTargetsByCastSkill(List<int> targets, int targetId, PVPEntity owner, PVPDatas datas) { }

    public static void Clear() => PVPHalfPauseMgr.Clear();
}
