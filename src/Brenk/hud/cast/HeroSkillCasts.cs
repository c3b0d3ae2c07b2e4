namespace Brenk;

/// <summary>What scripts tell the battle about a skill that the player is about to place.</summary>
[Lua]
public static class HeroSkillCasts
{
    public static void ShowAssembleSkillRange(this BattleController battle, float rangeWidth, float rangeHeight, int range_type) =>
        HeroSkillCastMgr.Instance.SetSelectSkillRange(rangeWidth, rangeHeight, (eRangeType)range_type);

    public static void SelectAssembleSkill(this BattleController battle, float rangeWidth, float rangeHeight, int range_type) =>
        HeroSkillCastMgr.Instance.OnSelectSkill(rangeWidth, rangeHeight, (eRangeType)range_type);

    public static void CancelSelectAssembleSkill(this BattleController battle) => HeroSkillCastMgr.Instance.OnSelectSkillCancel();
}
