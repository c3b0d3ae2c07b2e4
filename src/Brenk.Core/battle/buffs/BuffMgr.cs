namespace Brenk;

/// <summary>Whoever gives a buff, gives it here.</summary>
public static class BuffMgr
{
    const int ForEverybody = -1;
    const int AsInRow = -1;

    /// <summary>Gives a buff by its id, now or after the delay in its row. With −1, it lasts as long as the row says.</summary>
    public static void AddBuff(
        int id, AttributeBase? attacker, AttributeBase? defense, ISkillAdpator? sourceSkill, IBattleData datas,
        int forceDuration = AsInRow, AttributeBase? forceTarget = null)
    {
        if (ConfigMgr.GetBuffConfig().GetItemNoCheck(id) is not { } row)
        {
            Logger.LogError($"没有配置，不加buff{id}");
            return;
        }

        var target = forceTarget ?? (row.targetSelect != 0 ? defense : attacker);
        if (attacker == null || defense == null || target == null ||
            row.targetType > ForEverybody && (int)target.GetBasicData(eAttribute.DefenseStateAttribute, 0) != row.targetType)
            return;

        var gift = new Gift(id, row, sourceSkill, forceDuration);
        if (row.delay > 0)
            GiveLater(gift, attacker, defense, target, datas);
        else
            Give(gift, attacker, defense, target, datas);
    }

    /// <summary>Unless one of the three has left by then.</summary>
    static void GiveLater(Gift gift, AttributeBase attacker, AttributeBase defense, AttributeBase target, IBattleData datas)
    {
        var (from, to, owner) = (new EntityRef<AttributeBase>(attacker), new EntityRef<AttributeBase>(defense), new EntityRef<AttributeBase>(target));
        BattleModel.Instance.RunFrame(UtilBattle.GetFrameByTime(gift.Row.delay), _ =>
        {
            if (from.Value is { IsDelete: false } stillFrom && to.Value is { IsDelete: false } stillTo && owner.Value is { } stillOwner)
                Give(gift, stillFrom, stillTo, stillOwner, datas);
        });
    }

    static void Give(Gift gift, AttributeBase attacker, AttributeBase defense, AttributeBase target, IBattleData datas)
    {
        if (IsImmune(gift, target))
            return;

        var duration = gift.ForceDuration == AsInRow ? UtilBattle.GetFrameByTime(gift.Row.duration) : gift.ForceDuration;
        var buff = BuffKinds.Create(new BuffStart(gift.Id, gift.Row, target.GetMyTimeNow(), duration, attacker));
        if (target.IsDeleteFun && !buff.IsCanAddToAll)
            return;

        if (gift.Skill is { } skill)
        {
            buff.SourceSkill = skill;
            buff.SourceAttr = skill.GetSource();
            buff.Damage = GetDamage(skill.GetDamageType(), attacker, defense);
            if (buff.ExecuteTypeBuff == eBuffExecuteType.ContinuedAttribute || buff.IsPeriodic)
                buff.ValueRate = attacker.DotIncreaseRate;
        }

        if (target.GetBuff() is { } buffs)
            buffs.AddBuff(buff, target, datas);
        else
            Logger.LogError($"target{target}没有buff组件  配置错误 buff Id :{gift.Id}");
    }

    static bool IsImmune(Gift gift, AttributeBase target)
    {
        if (BattleProxy.Instance.IsMonsterImmuneControl && target is AttributeEnemy && gift.Row.type is eAttribute.MoveSpeed or eAttribute.Stunning)
            return true;

        if (!target.ImmumeControl || !ComBuff.IsControllBuff(gift.Row.type))
            return false;

        Logger.LogError($"免疫控制buff {gift.Id}  buff类型 {gift.Row.type}");
        return true;
    }

    /// <summary>What an attacker would deal with a hit.</summary>
    public static int GetDamage(eAttackDamageType damegeType, AttributeBase attacker, AttributeBase defense) =>
        attacker is AttributeEntity && defense is AttributeEntity ? PVEDamageUtil.GetDamage(damegeType, attacker, defense, 1) : 0;

    // The buffs that a skill brings: to those it hits, to its owner before a cast and after a kill.
    public static void AddBuffByCastTarget(int skillId, AttributeBase attacker, AttributeBase defense, ISkillAdpator? skillSource, IBattleData datas)
    {
        if (ConfigMgr.GetSkillConfig().GetItem(skillId)?.buffArr is not { Count: > 0 } buffs)
            return;

        switch (skillSource)
        {
            case PVESkill { atkCountType: eAttackCountTrigger.AddRandomBuff }:
                AddHitBuff(buffs[UtilBattle.Random.PVERange(0, buffs.Count)], attacker, defense, skillSource, datas);
                return;
            case PVESkill { atkCountType: eAttackCountTrigger.HitBuff } skill when !skill.IsTriggerAtkCount():
                return;
        }

        foreach (var buff in buffs)
            AddHitBuff(buff, attacker, defense, skillSource, datas);
    }

    static void AddHitBuff(int id, AttributeBase attacker, AttributeBase defense, ISkillAdpator? skill, IBattleData datas)
    {
        AddBuff(id, attacker, defense, skill, datas);
        attacker.SendTrigger<TriggerTimeDamageAddBuff>(datas, defense);
    }

    public static void AddBuffBySkillBefore(int skillId, AttributeBase attacker, AttributeBase defense, ISkillAdpator? skillSrc, IBattleData datas) =>
        AddAll(ConfigMgr.GetSkillConfig().GetItem(skillId)?.buffBefore, attacker, defense, skillSrc, datas);

    public static void AddBuffByKillMonster(int skillId, AttributeBase attacker, AttributeBase defense, ISkillAdpator? skillSrc, IBattleData datas) =>
        AddAll(ConfigMgr.GetSkillConfig().GetItem(skillId)?.killbuffArr, attacker, defense, skillSrc, datas);

    /// <summary>Buffs that come from a buff of their owner.</summary>
    internal static void AddBuffsToOwner(List<int>? buffs, AttributeBase owner, IBattleData datas) => AddAll(buffs, owner, owner, null, datas);

    static void AddAll(List<int>? buffs, AttributeBase attacker, AttributeBase defense, ISkillAdpator? skill, IBattleData datas)
    {
        foreach (var buff in buffs ?? [])
            AddBuff(buff, attacker, defense, skill, datas);
    }

    sealed record Gift(int Id, ConfigItemCfgBuff Row, ISkillAdpator? Skill, int ForceDuration);
}
