namespace Brenk;

/// <summary>Something short that a unit's view has yet to show: a number, a buff's name, a miss.</summary>
public readonly record struct TipQueueInfo(eTipType Type, object? Data = null);

public readonly record struct DamageTipQueueInfo(
    int Id, int Damage, eDamageTextType Type, bool IsNormalSkill, bool IsProbabilitySkill, ISkillAdpator? SourceSkill);

/// <summary>What a buff tells about itself when it is given.</summary>
public readonly record struct BuffTipData(
    int BuffId, string TipText, string PVPTipText, float BuffData, bool IsDebuff, ISkillAdpator? SourceSkill, AttributeBase? Attr);
