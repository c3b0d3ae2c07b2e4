namespace Brenk;

/// <summary>A number that is to fly up.</summary>
public readonly record struct DamageTextData(
    Vector3 ShowPos, int Damage, eDamageTextType DamageType, AttributeBase? Target = null, ISkillAdpator? SourceSkill = null) : UIPoolableData;
