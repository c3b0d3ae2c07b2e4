namespace Brenk;

/// <summary>The moment at which a trigger effect works.</summary>
public enum eTriggerTimeType
{
    SkillCast = 1,
    DamageAddBuff = 2,
    Damage = 3,
    DamageCalc = 4,
    HealAction = 5,
    BuffUpdate = 6,
}
