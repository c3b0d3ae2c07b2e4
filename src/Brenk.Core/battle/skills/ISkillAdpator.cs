namespace Brenk;

/// <summary>A skill as buffs and hits see it, whichever battle it is from.</summary>
public interface ISkillAdpator
{
    bool IsShowNormalBuffTip { get; }
    AttributeBase? GetSource();
    eAttackDamageType GetDamageType();
    int GetSkillId();
}
