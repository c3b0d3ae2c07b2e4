using System.Collections.Frozen;

namespace Brenk;

/// <summary>The buffs that need more than a number to add to an attribute, by the type in their rows. All others are plain.</summary>
static class BuffKinds
{
    static readonly FrozenDictionary<int, Func<BuffStart, BuffBase>> Kinds = new Dictionary<int, Func<BuffStart, BuffBase>>
    {
        { eAttribute.MagicShield, start => new BuffAttributeCheckZero(start) },
        { eAttribute.EndPointShowAndHide, start => new BuffAttributeCheckZero(start) },
        { eAttribute.AttackSpeed, start => new BuffAttackSpeed(start) },
        { eAttribute.CastProbability, start => new BuffCastProbability(start) },
        { eAttribute.DamageShieldByMaxHp, start => new BuffAttributeDamageShield(start) },
        { eAttribute.DamageShieldByAtkValue, start => new BuffAttributeDamageShield(start) },
        { eAttribute.InterruptSkillByHp, start => new BuffInterruptSkillByHp(start) },
        { eAttribute.PVEShapeShift, start => new BuffShapeShift(start) },
        { eAttribute.AddBuffWithCheckHpPercent, start => new BuffAddBuffWithCheckHpPercent(start) },
        { eAttribute.OverloadShield, start => new BuffAttributeOverloadShield(start) },
        { eAttribute.DrawLine, start => new BuffDrawLine(start) },
        { eAttribute.BuffDot, start => new BuffDot(start) },
        { eAttribute.CalHpByAttack, start => new BuffCalHpByAttack(start) },
        { eAttribute.PlayAnim, start => new BuffPlayAnim(start) },
        { eAttribute.AddBuffAtCalcDebuff, start => new BuffAddBuffAtCalcDebuff(start) },
        { eAttribute.BuffTriggerEffect, start => new BuffTriggerEffect(start) },
        { eAttribute.ReBornOnBuff, start => new RebornOnBuff(start) },
        { eAttribute.BuffPlayAnimNow, start => new BuffPlayAnimNow(start) },
    }.ToFrozenDictionary();

    public static BuffBase Create(BuffStart start) => Kinds.TryGetValue(start.Row.type, out var make) ? make(start) : new BuffBase(start);
}
