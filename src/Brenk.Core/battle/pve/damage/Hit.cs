namespace Brenk;

/// <summary>One hit on one target. Beams have no bullet.</summary>
readonly record struct Hit(
    AttributeEntity Attacker, AttributeEntity Target, AttributeBullet? Bullet, PVESkill? Skill, int SkillId, ConfigItemCfgSkill Row)
{
    /// <summary>The tower that is behind it, if there is one.</summary>
    public AttributeTower? Tower => Attacker.Source as AttributeTower;

    public eAttackDamageType DamageType => Skill?.DamageType ?? (eAttackDamageType)Row.damageType;

    /// <summary>Whether this is one of the casts that bring something of this kind.</summary>
    public bool Brings(eAttackCountTrigger kind) => Skill?.atkCountType == kind && Skill.IsTriggerAtkCount();

    // The row has a number for each kind of target, and none for those that are nothing special.
    public float SkillDamage => OfTarget(Row.skillDamage, 1);
    public int FirmDamage => OfTarget(Row.firmDamage, 0);

    T OfTarget<T>(List<T>? numbers, T usual)
    {
        var index = Target.DefenseType - 1;
        return numbers != null && index >= 0 && index < numbers.Count ? numbers[index] : usual;
    }

    /// <summary>How often it has hit the same one, with this hit.</summary>
    public int SameTargetHitCount => Bullet?.SameTargetHitCount ?? Skill?.SameTargetHitCount ?? 0;

    /// <summary>How many the attack hits at once.</summary>
    public int MultiAttackFactor => Attacker.GetComp<ComAttack>()?.MultiAttackFactor ?? 1;
}
