namespace Brenk;

/// <summary>A number that is to be shown, and how large it is beside others of its kind.</summary>
public readonly record struct DamageTextData(
    Vector3 ShowPos, int Damage, eDamageTextType DamageType, AttributeBase? Target = null, ISkillAdpator? SourceSkill = null, float Size = 1) : UIPoolableData;
