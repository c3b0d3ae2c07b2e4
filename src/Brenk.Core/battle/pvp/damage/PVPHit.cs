namespace Brenk;

/// <summary>One hit of a bullet on one target.</summary>
readonly record struct PVPHit(PVPEntity Attacker, PVPEntity Target, PVPEntityBullet Bullet, PVPSkillBase Skill, PVPDatas Datas)
{
    public ConfigItemCfgSkill Row => Skill.Row;

    /// <summary>What the target remembers of it.</summary>
    public PVPComAttack Record => Target.GetComp<PVPComAttack>()!;

    public bool Is(eAttackCountTrigger kind) => Skill.AtkCountTriggerType == kind;

    /// <summary>Whether this is one of the casts that bring something of this kind.</summary>
    public bool Brings(eAttackCountTrigger kind) => Is(kind) && Skill.IsTriggerAtkCount;
}
