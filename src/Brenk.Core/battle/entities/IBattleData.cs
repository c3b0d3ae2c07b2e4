namespace Brenk;

/// <summary>
/// The running battle as shared rules see it. What a buff, a trigger or a skill does to somebody, it does through this
/// and never asks which battle it is in.
/// </summary>
public interface IBattleData
{
    AttributeBase? GetEntity(int id);

    /// <summary>What buffs of this attribute do here, if the battle has rules of its own for them.</summary>
    BuffKind? GetBuffKind(int attribute);

    /// <summary>One thing that a skill or a buff can set off here; null: this battle has none of that kind.</summary>
    TriggerAction? MakeTriggerAction(eTriggerType type);

    /// <summary>What a hit would take.</summary>
    int GetDamage(eAttackDamageType type, AttributeBase attacker, AttributeBase target);

    /// <summary>A buff takes health from its owner; below 0, it heals.</summary>
    void Hurt(AttributeBase owner, int damage, BuffBase buff);

    /// <summary>Whether no buff of this attribute reaches the target.</summary>
    bool IsProof(AttributeBase target, int attribute);

    /// <summary>Rows of buffs can let things happen besides, when the buff is made and when it ends.</summary>
    bool HasBuffActions { get; }

    /// <summary>Whether all these conditions, rows of CfgPVPCondition, hold for an entity.</summary>
    bool IsCondValid(List<int> conditions, AttributeBase entity, SkillBase? skill);

    /// <summary>To whom a buff is put down.</summary>
    AttributeBase? GetSource(AttributeBase attacker, ISkillAdpator? skill);

    /// <summary>Does something after so many frames of the giver's clock.</summary>
    void Later(int frames, AttributeBase giver, Action work);

    // What is seen of it.
    bool HasBuffTips { get; }
    void ShowDamage(AttributeBase owner, int damage, eDamageTextType type, ISkillAdpator? skill);
    void ShowEffect(int effectId, AttributeBase owner);

    /// <summary>The effect in a buff's row, for as long as the buff works. Null: it has no entity of its own.</summary>
    AttributeBase? BeginEffect(Buff buff, AttributeBase owner);
    void EndEffect(Buff buff, AttributeBase owner, AttributeBase? effect);

    /// <summary>Its view shows the shape that it has been given, or its own again.</summary>
    void ChangeShape(AttributeBase owner);
    void RecoverShape(AttributeBase owner);
}
