/*
 * Static steps that turn a buff's data, its source and its owner's numbers into health, shields,
 * attack, immunity or a further buff.
 */
namespace Brenk;

/// <summary>The longer works of <see cref="BuffKinds"/>.</summary>
static class BuffWorks
{
    public static int SourceAttack(Buff buff) => buff.SourceAttr?.PhysicalAttack ?? 0;
    public static long PartOfMaxHp(AttributeBase owner) => (long)(owner.MaxHp * owner.GetBasicAddBuffData(eAttribute.damagecoefficient));
    /// <summary>
    /// Here data is a percentage of from: 20 of 5000 gives a shield of 1000, with fractions cut
    /// off.
    /// </summary>
    public static void GiveShield(BuffBase buff, AttributeBase owner, long from) => buff.Give(owner, buff.BuffAttriType, (int)(buff.data * from * 0.01f));

    public static void AddHpBySource(BuffBase buff, AttributeBase owner, IBattleData datas)
    {
        // The source's maximum health is the base, not the owner's; without a source nothing
        // happens.
        if (buff.SourceAttr is { } source)
            buff.ChangeHp(owner, source.MaxHp, datas);
    }

    public static void AddHp(BuffBase buff, AttributeBase owner, IBattleData datas)
    {
        // The amount is data as it stands; the source only has to exist.
        if (buff.SourceAttr != null)
            owner.AddHp((long)buff.data, buff.SourceSkill, false);
    }

    /// <summary>For good.</summary>
    public static void AddMaxHp(BuffBase buff, AttributeBase owner, IBattleData datas)
    {
        var value = buff.GetTargetValue(owner, eAttribute.MaxHp);
        owner.SetBuffData(eAttribute.MaxHp, value);
        owner.AddHp((long)value, buff.SourceSkill, false);
    }

    public static void ImmuneToControl(BuffBase buff, AttributeBase owner, IBattleData datas)
    {
        // Control buffs he already has, even those put aside, are ended here before the immunity
        // is given.
        owner.GetBuff()?.ClearControlBuff(owner, datas);
        buff.Give(owner, eAttribute.ControlImmune, 1);
    }

    public static void HpToAttack(BuffBase buff, AttributeBase owner, IBattleData datas)
    {
        if (buff.MathType == eMathType.IntType)
            Logger.LogErrorOnce($"CfgBuff {buff.BuffConfigId}: 此buff 只作用于百分比 配置错误");
        if (buff.MathType != eMathType.PerType)
            return;

        // Taken from current health at this moment, not the maximum: data 10 at 5000 health adds
        // 500 to both attacks.
        var amount = (int)(buff.data * owner.Hp / 100);
        buff.Give(owner, eAttribute.MagicAttack, amount);
        buff.Give(owner, eAttribute.PhysicalAttack, amount);
    }

    public static void AddBuff(BuffBase buff, AttributeBase owner, IBattleData datas)
    {
        UtilBattle.Debug($"[BuffAddBuff] {owner.ID} {buff}");
        // Here data is the id of the buff to bring. It is only queued, and handed out after the
        // turns of a frame; AddGift drops an id that led to this buff.
        owner.GetBuff()?.AddGift((int)buff.data, buff);
    }
}
