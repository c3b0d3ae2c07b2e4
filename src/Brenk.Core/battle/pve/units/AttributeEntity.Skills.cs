/*
 * Gives access to the skills of an entity and tells whether it may cast; without a skill component
 * the lookups give null.
 */
namespace Brenk;

public abstract partial class AttributeEntity
{
    /// <summary>
    /// CalAttribute writes this anew for whoever has buffs, so a value set by hand lasts only until
    /// then.
    /// </summary>
    public bool mIsCanReleaseSkill { get => GetBoolData(eAttribute.mIsCanReleaseSkill, true); set => SetBoolData(eAttribute.mIsCanReleaseSkill, value); }
    public virtual bool IsCanReleaseSkill => !IsStunning && mIsCanReleaseSkill;
    public bool IsCanCastActiveSkill => GetBuffValue(eAttribute.IsCastActiveSkill) <= 0;

    ComPVESkills? mSkills;
    /// <summary>
    /// Kept once found; while there is no component, each call looks again.
    /// </summary>
    public ComPVESkills? Skills => mSkills ??= GetComp<ComPVESkills>();
    public override SkillBase? CurrentSkill => Skills?.SkillCurrent;
    public PVESkill? GetActiveSkill(int index) => Skills?.ActiveSkillList is { } list && index < list.Count ? list[index] : null;
    public PVESkill? FirstActiveSkill => GetActiveSkill(0);
    public PVESkill? SecondActiveSkill => GetActiveSkill(1);

    /// <summary>The one that would be cast now: the second as soon as it is ready.</summary>
    public PVESkill? CurActiveSkill => SecondActiveSkill is { } second && second.IsVaildCD() ? second : FirstActiveSkill;
    /// <summary>
    /// True during a cooldown as well, since CurActiveSkill falls back to the first.
    /// </summary>
    public bool IsHasActiveSkill => CurActiveSkill != null;

    public void EnterAttackSpeedBuff(float percent) => Skills?.EnterAttackSpeedBuff(percent);
    public void ExitAttackSpeedBuff(float percent) => Skills?.ExitAttackSpeedBuff(percent);
}
