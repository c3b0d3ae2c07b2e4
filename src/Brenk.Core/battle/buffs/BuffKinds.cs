/*
 * Decides by the attribute type in a buff's row how the buff is built and what it does when it
 * works. Get asks the running battle first, then the shared table, and falls back to Plain.
 * BuffMgr puts the kind it gets into a BuffStart and hands that to Create, which picks the class.
 * The buff keeps the kind, and BuffBase.AddCalc later runs its Work or, without one, adds the
 * row's number to the attribute.
 */
using System.Collections.Frozen;

namespace Brenk;

/// <summary>The buffs that do more than add a number to an attribute, by the type in their rows. Each battle has further ones of its own.</summary>
static class BuffKinds
{
    /// <summary>
    /// It has neither Work nor Make, so it ends as a BuffBase that lends its number through
    /// GiveValue.
    /// </summary>
    static readonly BuffKind Plain = new();
    /// <summary>
    /// Unlike Plain, it has a Work, an empty one, which keeps AddCalc from lending a number. It has
    /// to stand above Kinds: static fields are set in the order of the text, and the table would
    /// otherwise store null.
    /// </summary>
    static readonly BuffKind Idle = new((_, _, _) => { });

    /// <summary>
    /// One delegate serves all buffs of its type, so what differs between them must come from the
    /// buff passed in. Amounts lent through Give are noted and taken back at the end; changes of
    /// health through ChangeHp are not. Switches add 1 each: two buffs of Invincible make 2, and
    /// when one ends, 1 still holds. A type entered twice makes Add throw when the class is first
    /// used.
    /// </summary>
    static readonly FrozenDictionary<int, BuffKind> Kinds = new Dictionary<int, BuffKind>
    {
        // Health.
        { eAttribute.HP, new((buff, owner, datas) => buff.ChangeHp(owner, buff.Damage, datas)) },
        { eAttribute.NormalHP, new((buff, owner, datas) => buff.ChangeHp(owner, owner.Hp, datas)) },
        { eAttribute.AddHpByMaxHp, new((buff, owner, datas) => buff.ChangeHp(owner, owner.MaxHp, datas)) },
        { eAttribute.AddHpBySourceMaxHp, new(BuffWorks.AddHpBySource) },
        { eAttribute.AddHpByMaxHpAndDamagecoefficient, new((buff, owner, datas) => buff.ChangeHp(owner, BuffWorks.PartOfMaxHp(owner), datas)) },
        { eAttribute.HealByAtkValue, new((buff, owner, datas) => datas.Hurt(owner, UtilBattle.MathFloor(buff.data * BuffWorks.SourceAttack(buff) / 100), buff)) },
        { eAttribute.CalHpByAttack, new(Make: start => new BuffCalHpByAttack(start)) },
        { eAttribute.AddHP, new(BuffWorks.AddHp) },
        { eAttribute.MaxHPAndHP, new(BuffWorks.AddMaxHp) },
        { eAttribute.BuffDot, new(Make: start => new BuffDot(start)) },
        { eAttribute.ReBornOnBuff, new(Make: start => new RebornOnBuff(start)) },

        // Switches that several may hold at once.
        { eAttribute.Invincible, new((buff, owner, _) => buff.Give(owner, eAttribute.Invincible, 1)) },
        { eAttribute.IsCanNoAttacked, new((buff, owner, _) => buff.Give(owner, eAttribute.IsCanNoAttacked, 1)) },
        { eAttribute.IgnoreDodge, new((buff, owner, _) => buff.Give(owner, eAttribute.IgnoreDodge, 1)) },
        { eAttribute.ControlImmune, new(BuffWorks.ImmuneToControl) },
        { eAttribute.IsOnlyCanCastNormalAndDieSkill, new((buff, owner, _) => buff.Give(owner, eAttribute.IsOnlyCanCastNormalAndDieSkill, 1)) },

        // Fighting.
        { eAttribute.HpToAttack, new(BuffWorks.HpToAttack) },
        { eAttribute.HealByBeAttacked, new((buff, owner, _) => buff.Give(owner, eAttribute.HealByBeAttacked, buff.data * BuffWorks.SourceAttack(buff))) },
        { eAttribute.AddUnhurtByHpPercent, new((buff, owner, _) => buff.Give(owner, eAttribute.UnHurt, (1 - Numbers.Clamp01(owner.GetHpRatio())) * 0.25f)) },

        // Shields.
        { eAttribute.MagicShield, new(Make: start => new BuffAttributeCheckZero(start)) },
        { eAttribute.DamageShieldByMaxHp, new((buff, owner, _) => BuffWorks.GiveShield(buff, owner, owner.MaxHp), start => new BuffAttributeDamageShield(start)) },
        { eAttribute.DamageShieldByAtkValue, new((buff, owner, _) => BuffWorks.GiveShield(buff, owner, owner.PhysicalAttack), start => new BuffAttributeDamageShield(start)) },
        { eAttribute.OverloadShield, new((buff, owner, _) => buff.Give(owner, eAttribute.OverloadShield, buff.data), start => new BuffAttributeOverloadShield(start)) },

        // They work on something that an entity has only in one of the battles, which then has a row of its own.
        { eAttribute.AttackSpeed, new((_, _, _) => Logger.LogErrorOnce("pvp buff 配置错误了 此buff是pve的")) },
        { eAttribute.DecreaseActiveSkillCD, Idle },
        { eAttribute.ResetActiveSkillCD, Idle },
        { eAttribute.PVPActiveSkillEnergy, Idle },
        { eAttribute.PVPActiveSkillEnergyRate, Idle },

        // Buffs that bring others.
        { eAttribute.BuffAddBuff, new(BuffWorks.AddBuff) },
        { eAttribute.AddBuffWithCheckHpPercent, new(Make: start => new BuffAddBuffWithCheckHpPercent(start)) },
        { eAttribute.AddBuffAtCalcDebuff, new(Make: start => new BuffAddBuffAtCalcDebuff(start)) },
        { eAttribute.BuffTriggerEffect, new(Make: start => new BuffTriggerEffect(start)) },

        // What is only seen.
        { eAttribute.DrawLine, new(Make: start => new BuffDrawLine(start)) },
        { eAttribute.PlayAnim, new(Make: start => new BuffPlayAnim(start)) },
    }.ToFrozenDictionary();

    /// <summary>The rules of the running battle come first.</summary>
    public static BuffKind Get(int attribute, IBattleData datas) => datas.GetBuffKind(attribute) ?? Kinds.GetValueOrDefault(attribute, Plain);

    /// <summary>
    /// A kind with a Work but no Make still gets a BuffBase, which runs that Work. With both, as
    /// for the damage shields, the class is made here and finds its Work in the same start.
    /// </summary>
    public static BuffBase Create(BuffStart start) => start.Kind.Make?.Invoke(start) ?? new BuffBase(start);
}
