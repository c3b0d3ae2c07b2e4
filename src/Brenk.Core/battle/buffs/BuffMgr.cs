/*
 * Turns the id of a buff into a buff on an entity. The ways in by id look up the row, settle who
 * receives it and pass a Gift to Give, which waits if the row has a delay. GiveNow then checks
 * immunity, Make builds the buff and runs the actions of its row, and the last AddBuff fills in
 * source and damage before the target's own container takes or refuses it. The methods for skills
 * only walk lists of ids and send each through AddBuff. GetBuff stops after Make and gives the
 * buff to nobody.
 */
using System.Runtime.InteropServices;

namespace Brenk;

/// <summary>Whoever gives a buff, gives it here.</summary>
public static class BuffMgr
{
    /// <summary>
    /// A row with this or anything lower fits every target; from 0 up, the number must equal the
    /// target's defence state.
    /// </summary>
    const int ForEverybody = -1;
    /// <summary>
    /// Only exactly −1 means the row's duration. Other values are taken as frames without
    /// conversion, so 0 gives a buff that is in time only during its first frame.
    /// </summary>
    const int AsInRow = -1;

    /// <summary>Gives a buff by its id, now or after the delay in its row. With −1, it lasts as long as the row says.</summary>
    public static void AddBuff(
        int id, AttributeBase? attacker, AttributeBase? defense, ISkillAdpator? sourceSkill, IBattleData datas,
        int forceDuration = AsInRow, AttributeBase? forceTarget = null)
    {
        if (GetBuffRow(id) is not { } row)
            return;

        // A forced target wins over the row; otherwise 0 selects the attacker and any other number
        // the defender.
        var target = forceTarget ?? (row.targetSelect != 0 ? defense : attacker);
        // Both sides are needed even when the target is forced, because source, damage and actions
        // are worked out from them.
        if (attacker == null || defense == null || target == null || !IsFor(row, target))
            return;

        Give(new Gift(id, row, sourceSkill, forceDuration, null), attacker, defense, target, datas);
    }

    /// <summary>Gives the owner of a buff another one that it brings.</summary>
    internal static void AddBuffByBuff(int id, Buff giver, AttributeBase owner, IBattleData datas)
    {
        // The owner plays all three parts, so the row's targetSelect has no say. Without a skill,
        // Damage and ValueRate are not filled in; the giver is kept so that IsLedToBy can follow
        // the chain back.
        if (GetBuffRow(id) is { } row && IsFor(row, owner))
            Give(new Gift(id, row, null, AsInRow, giver), owner, owner, owner, datas);
    }

    static ConfigItemCfgBuff? GetBuffRow(int id)
    {
        var row = ConfigMgr.GetBuffConfig().GetItemNoCheck(id);
        if (row == null)
            Logger.LogErrorOnce($"没有配置，不加buff{id}");
        return row;
    }

    /// <summary>Some are only for those of one kind of defence.</summary>
    static bool IsFor(ConfigItemCfgBuff row, AttributeBase target) =>
        row.targetType <= ForEverybody || (int)target.GetBasicData(eAttribute.DefenseStateAttribute, 0) == row.targetType;

    /// <summary>
    /// IsFor was checked before this point and is not asked again after a delay, whereas immunity
    /// is checked only when the delay is over.
    /// </summary>
    static void Give(in Gift gift, AttributeBase attacker, AttributeBase defense, AttributeBase target, IBattleData datas)
    {
        if (gift.Row.delay > 0)
            GiveLater(gift, attacker, defense, target, datas);
        else
            GiveNow(gift, attacker, defense, target, datas);
    }

    /// <summary>Unless one of the three has left by then.</summary>
    static void GiveLater(Gift gift, AttributeBase attacker, AttributeBase defense, AttributeBase target, IBattleData datas)
    {
        var frames = UtilBattle.GetFrameByTime(gift.Row.delay);
        UtilBattle.Debug($"AddBuff  delayFrame {frames} id {gift.Id}  attacker.ID {attacker.ID} defense.ID {defense.ID}");
        // References instead of the entities themselves, so that each is looked up again when the
        // time has come.
        var (from, to, owner) = (new EntityRef<AttributeBase>(attacker), new EntityRef<AttributeBase>(defense), new EntityRef<AttributeBase>(target));
        datas.Later(frames, attacker, () =>
        {
            // The target only has to be found here; whether it can still take the buff is settled
            // by IsDeleteFun in the last AddBuff.
            if (from.Value is { IsDelete: false } stillFrom && to.Value is { IsDelete: false } stillTo && owner.Value is { } stillOwner)
                GiveNow(gift, stillFrom, stillTo, stillOwner, datas);
        });
    }

    static void GiveNow(in Gift gift, AttributeBase attacker, AttributeBase defense, AttributeBase target, IBattleData datas)
    {
        // Immunity comes before Make, since Make already runs actions that may clear other buffs.
        // The start is read from the target's clock, by which the buff's time is counted.
        if (!IsImmune(gift, target, datas))
            AddBuff(Make(gift, target.GetMyTimeNow(), gift.Skill?.IsShowNormalBuffTip ?? true, attacker, defense, datas), attacker, defense, target, datas);
    }

    /// <summary>
    /// Both tests go by the type in the row, not by its controllBuff flag. A buff handed directly
    /// to the public AddBuff does not pass through here.
    /// </summary>
    static bool IsImmune(in Gift gift, AttributeBase target, IBattleData datas)
    {
        if (datas.IsProof(target, gift.Row.type))
            return true;

        if (!target.ImmumeControl || !ComBuff.IsControllBuff(gift.Row.type))
            return false;

        UtilBattle.Debug($"免疫控制buff {gift.Id}  buff类型 {gift.Row.type}");
        return true;
    }

    /// <summary>Makes a buff that nobody has yet. It counts from now, a frame of the clock of whoever will have it.</summary>
    public static BuffBase? GetBuff(
        int id, int now, bool showBuffTip, AttributeBase attacker, AttributeBase defense, ISkillAdpator? sourceSkill, IBattleData datas, int forceDuration = AsInRow) =>
        GetBuffRow(id) is { } row ? Make(new Gift(id, row, sourceSkill, forceDuration, null), now, showBuffTip, attacker, defense, datas) : null;

    static BuffBase Make(in Gift gift, int now, bool showTip, AttributeBase attacker, AttributeBase defense, IBattleData datas)
    {
        var duration = gift.ForceDuration == AsInRow ? UtilBattle.GetFrameByTime(gift.Row.duration) : gift.ForceDuration;
        var buff = BuffKinds.Create(new BuffStart(gift.Id, gift.Row, BuffKinds.Get(gift.Row.type, datas), now, duration, attacker));
        buff.SourceSkill = gift.Skill;
        buff.Giver = gift.Giver;
        buff.IsShowTip = showTip;
        // No conditions count as fulfilled. Failed ones only skip the actions; the buff is given
        // all the same. The actions work on the defender, even if the attacker receives the buff.
        if (gift.Row.listCondID is not { Count: > 0 } conditions || datas.IsCondValid(conditions, defense, gift.Skill as SkillBase))
            BuffActions.Run(gift.Row.listActionID, buff, defense, datas);
        return buff;
    }

    /// <summary>Gives a buff that was made. False: it was refused.</summary>
    public static bool AddBuff(BuffBase buff, AttributeBase attacker, AttributeBase defense, AttributeBase target, IBattleData datas)
    {
        if (target.IsDeleteFun && !buff.IsCanAddToAll)
            return false;

        // Source and damage must be set before the container gets the buff, because its work may
        // read them as soon as it enters.
        buff.SourceAttr = datas.GetSource(attacker, buff.SourceSkill);
        if (buff.SourceSkill is { } skill)
        {
            // The base for buffs of type HP: with a Damage of 400, a value of −25 in percent hurts
            // for 100, and a ValueRate of 0.5 makes that 150.
            buff.Damage = datas.GetDamage(skill.GetDamageType(), attacker, defense);
            if (buff.ExecuteTypeBuff == eBuffExecuteType.ContinuedAttribute || buff.IsPeriodic)
                buff.ValueRate = attacker.DotIncreaseRate;
        }

        if (target.GetBuff() is { } buffs)
            return buffs.AddBuff(buff, target, datas);

        Logger.LogError($"target{target}没有buff组件  配置错误 buff Id :{buff.BuffConfigId}");
        return false;
    }

    // The buffs that a skill brings: to those it hits, to its owner before a cast and after a kill.
    public static void AddBuffByCastTarget(int skillId, AttributeBase attacker, AttributeBase defense, ISkillAdpator? skillSource, IBattleData datas)
    {
        if (ConfigMgr.GetSkillConfig().GetItem(skillId)?.buffArr is not { Count: > 0 } buffs)
            return;

        // Only a SkillBase makes a choice; for other sources the whole list is given. The span
        // looks straight into the list of the row, which must not grow or shrink meanwhile.
        foreach (var buff in skillSource is SkillBase skill ? skill.ChooseHitBuffs(buffs) : CollectionsMarshal.AsSpan(buffs))
        {
            UtilBattle.Debug($"[AddBuffByCastTarget] ");
            AddBuff(buff, attacker, defense, skillSource, datas);
            // Sent once per buff, even if that buff was refused or is still waiting for its delay.
            attacker.SendTrigger<TriggerTimeDamageAddBuff>(datas, defense);
        }
    }

    /// <summary>One of those whom a skill has hit is given further buffs.</summary>
    public static void AddRndBuffByCastTarget(int skillId, AttributeBase attacker, IReadOnlyList<AttributeBase> targetList, ISkillAdpator? skill, IBattleData datas)
    {
        if (targetList.Count == 0 || ConfigMgr.GetSkillConfig().GetItem(skillId)?.rndBuff is not { } buffs)
            return;

        // One draw for the whole list, so all its buffs go to the same target.
        var target = targetList[PVPRndUtil.RangeIncludeEnd(0, targetList.Count - 1)];
        foreach (var buff in buffs as IEnumerable<object?> ?? [])
        {
            UtilBattle.Debug($"[AddRndBuffByCastTarget] ");
            AddBuff(UtilObject.ToInt(buff), attacker, target, skill, datas);
        }
    }

    /// <summary>What all buffs add to the attribute of this one.</summary>
    public static float GetCurBuffValue(int buffId, AttributeBase entity) => GetBuffRow(buffId) is { } row ? entity.GetBuffValue(row.type) : 0;

    public static void AddBuffBySkillBefore(int skillId, AttributeBase attacker, AttributeBase defense, ISkillAdpator? skillSrc, IBattleData datas) =>
        AddAll(ConfigMgr.GetSkillConfig().GetItem(skillId)?.buffBefore, nameof(AddBuffBySkillBefore), attacker, defense, skillSrc, datas);

    public static void AddBuffByKillMonster(int skillId, AttributeBase attacker, AttributeBase defense, ISkillAdpator? skillSrc, IBattleData datas) =>
        AddAll(ConfigMgr.GetSkillConfig().GetItem(skillId)?.killbuffArr, nameof(AddBuffByKillMonster), attacker, defense, skillSrc, datas);

    /// <summary>Buffs that come from a buff of their owner.</summary>
    internal static void AddBuffsToOwner(List<int>? buffs, AttributeBase owner, IBattleData datas) => AddAll(buffs, nameof(Buff.Execute), owner, owner, null, datas);

    /// <param name="moment">When they are given, for whoever reads the log.</param>
    static void AddAll(List<int>? buffs, string moment, AttributeBase attacker, AttributeBase defense, ISkillAdpator? skill, IBattleData datas)
    {
        // A missing list gives nothing. Each id goes through its own row, so targetSelect may send
        // some to the attacker and others to the defender.
        for (var i = 0; buffs != null && i < buffs.Count; i++)
        {
            UtilBattle.Debug($"[{moment}] {defense.ID} {buffs[i]}");
            AddBuff(buffs[i], attacker, defense, skill, datas);
        }
    }

    /// <summary>
    /// Holds what stays the same from the request to the making, so that a delayed buff can be
    /// built later from the same values.
    /// </summary>
    readonly record struct Gift(int Id, ConfigItemCfgBuff Row, ISkillAdpator? Skill, int ForceDuration, Buff? Giver);
}
