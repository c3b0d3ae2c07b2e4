using System.Collections.Frozen;

namespace Brenk;

/// <summary>What buffs do whose attribute is more than a number to add to. What they only lend, they give with <see cref="BuffBase.Give"/>.</summary>
static class BuffWorks
{
    delegate void Work(BuffBase buff, AttributeBase owner, IBattleData datas);

    static readonly FrozenDictionary<int, Work> Works = new Dictionary<int, Work>
    {
        // Health.
        { eAttribute.HP, (buff, owner, datas) => buff.ChangeHp(owner, buff.Damage, datas) },
        { eAttribute.NormalHP, (buff, owner, datas) => buff.ChangeHp(owner, owner.Hp, datas) },
        { eAttribute.AddHpByMaxHp, (buff, owner, datas) => buff.ChangeHp(owner, owner.MaxHp, datas) },
        { eAttribute.AddHpBySourceMaxHp, (buff, owner, datas) => AddHpBySource(buff, owner, datas) },
        { eAttribute.AddHpByMaxHpAndDamagecoefficient, (buff, owner, datas) => buff.ChangeHp(owner, PartOfMaxHp(owner), datas) },
        { eAttribute.HealByAtkValue, (buff, owner, datas) => buff.CalDamage(owner, UtilBattle.MathFloor(buff.data * SourceAttack(buff) / 100), datas) },
        { eAttribute.AddHP, (buff, owner, _) => AddHp(buff, owner) },
        { eAttribute.MaxHPAndHP, (buff, owner, _) => AddMaxHp(buff, owner) },

        // Switches that several may hold at once.
        { eAttribute.Invincible, (buff, owner, _) => buff.Give(owner, eAttribute.Invincible, 1) },
        { eAttribute.IsCanNoAttacked, (buff, owner, _) => buff.Give(owner, eAttribute.IsCanNoAttacked, 1) },
        { eAttribute.IgnoreDodge, (buff, owner, _) => buff.Give(owner, eAttribute.IgnoreDodge, 1) },
        { eAttribute.ControlImmune, (buff, owner, datas) => ImmuneToControl(buff, owner, datas) },

        // Fighting.
        { eAttribute.HpToAttack, (buff, owner, _) => HpToAttack(buff, owner) },
        { eAttribute.HealByBeAttacked, (buff, owner, _) => buff.Give(owner, eAttribute.HealByBeAttacked, buff.data * SourceAttack(buff)) },
        { eAttribute.AddUnhurtByHpPercent, (buff, owner, _) => buff.Give(owner, eAttribute.UnHurt, (1 - Numbers.Clamp01(owner.GetHpRatio())) * 0.25f) },
        { eAttribute.DamageShieldByMaxHp, (buff, owner, _) => GiveShield(buff, owner, owner.MaxHp) },
        { eAttribute.DamageShieldByAtkValue, (buff, owner, _) => GiveShield(buff, owner, owner.PhysicalAttack) },
        { eAttribute.OverloadShield, (buff, owner, _) => buff.Give(owner, eAttribute.OverloadShield, buff.data) },
        { eAttribute.ClearSkillCD, (buff, owner, _) => BattleController.Instance.ClearSkillCD((AttributeEntity)owner, (int)buff.data) },
        { eAttribute.AddEnergyByFirstActiveSkill, (buff, owner, _) => AddEnergy(buff, owner) },
        { eAttribute.PVEEnergy, (buff, owner, _) => AddForGood(buff, owner, eAttribute.PVEEnergy) },

        // Lanes and their ends.
        { eAttribute.ReverseForward, (buff, owner, _) => buff.Give(owner, eAttribute.ReverseForward, 1) },
        { eAttribute.EndPointProtect, (buff, owner, _) => buff.Give(owner, eAttribute.EndPointProtect, buff.data) },
        { eAttribute.EndPointSetHp, (buff, owner, datas) => SetEndPointHp(buff, owner, datas) },

        { eAttribute.BuffAddBuff, (buff, owner, datas) => AddBuff(buff, owner, datas) },
    }.ToFrozenDictionary();

    public static void Run(BuffBase buff, AttributeBase owner, IBattleData datas)
    {
        if (Works.TryGetValue(buff.BuffAttriType, out var work))
            work(buff, owner, datas);
        else
            buff.GiveValue(owner, buff.BuffAttriType);
    }

    static int SourceAttack(Buff buff) => buff.SourceAttr?.PhysicalAttack ?? 0;
    static eMathType MathType(Buff buff) => (eMathType)buff.BuffConfig.mathType;

    static long PartOfMaxHp(AttributeBase owner) => (long)(owner.MaxHp * owner.GetBasicAddBuffData(eAttribute.damagecoefficient));
    static void GiveShield(BuffBase buff, AttributeBase owner, long from) => buff.Give(owner, buff.BuffAttriType, (int)(buff.data * from * 0.01f));

    static void AddForGood(BuffBase buff, AttributeBase owner, int type) =>
        owner.SetBasicData(type, owner.GetBasicData(type, 0) + (float)buff.GetTargetValue(owner, type));

    static void AddHpBySource(BuffBase buff, AttributeBase owner, IBattleData datas)
    {
        if (buff.SourceAttr is { } source)
            buff.ChangeHp(owner, source.MaxHp, datas);
    }

    static void AddHp(Buff buff, AttributeBase owner)
    {
        if (buff.SourceAttr != null)
            owner.AddHp((long)buff.data, buff.SourceSkill, false);
    }

    /// <summary>For good.</summary>
    static void AddMaxHp(BuffBase buff, AttributeBase owner)
    {
        var value = buff.GetTargetValue(owner, eAttribute.MaxHp);
        owner.SetBuffData(eAttribute.MaxHp, value);
        owner.AddHp((long)value, buff.SourceSkill, false);
    }

    static void ImmuneToControl(BuffBase buff, AttributeBase owner, IBattleData datas)
    {
        owner.GetBuff()?.ClearControlBuff(owner, datas);
        buff.Give(owner, eAttribute.ControlImmune, 1);
    }

    static void HpToAttack(BuffBase buff, AttributeBase owner)
    {
        if (MathType(buff) == eMathType.IntType)
            Logger.LogError($"CfgBuff {buff.BuffConfigId}: 此buff 只作用于百分比 配置错误");
        if (MathType(buff) != eMathType.PerType)
            return;

        var amount = (int)(buff.data * owner.Hp / 100);
        buff.Give(owner, eAttribute.MagicAttack, amount);
        buff.Give(owner, eAttribute.PhysicalAttack, amount);
    }

    static void AddEnergy(Buff buff, AttributeBase owner)
    {
        if (owner is not AttributeTower tower)
            return;

        var energy = MathType(buff) switch
        {
            eMathType.IntType => buff.data,
            eMathType.PerType => buff.data * (tower.FirstActiveSkill?.NeedEnergy ?? 0) / 100,
            _ => 0,
        };
        if (energy > 0)
            tower.AddEnergy((int)energy);
    }

    static void SetEndPointHp(Buff buff, AttributeBase owner, IBattleData datas)
    {
        if (owner is not AttributeEndPoint end)
            return;

        end.SetHp((int)(end.GetBuffValue(eAttribute.EndPointProtect) + buff.data));
        ((BattleDatas)datas).EndPointsMgr.UpdateEndPointHp(end.PathIndex);
    }

    static void AddBuff(Buff buff, AttributeBase owner, IBattleData datas)
    {
        UtilBattle.Debug($"[BuffAddBuff] {owner.ID} {buff}");
        BuffMgr.AddBuff((int)buff.data, owner, owner, null, datas);
    }
}
