/*
 * Maps the skill type of a row to a PassiveKind: the triggers its owner listens to, and the static
 * method here that does the work. Create binds the kind to a PassiveSkill, which registers the
 * triggers at its start and hands each later cast to that method. The methods hold no state; what
 * they need comes from the skill's row, the owner's SkillData and the skill's own TargetList and
 * CountLeft. Nearly all of them also call CastSelf for the ordinary cast and its effects, but
 * whether that comes before or after the rest, or depends on a roll, differs by kind.
 */
using System.Collections.Frozen;

namespace Brenk;

/// <summary>All kinds of passive skills, by the type in their rows.</summary>
static class PassiveKinds
{
    // What sets them off.
    static readonly PassiveKind.Trigger HasCastByChance = PassiveKind.On<PassiveCastProbabilitySkillTrigger>();
    static readonly PassiveKind.Trigger HasHit = PassiveKind.On<PassiveHitTargetTrigger>();
    static readonly PassiveKind.Trigger WasHurt = PassiveKind.On<PassiveHurtTrigger>();
    static readonly PassiveKind.Trigger HasLostHealth = PassiveKind.On<PassiveGetAttackTrigger>();
    static readonly PassiveKind.Trigger WasHealed = PassiveKind.On<PassiveAddHpTrigger>();
    static readonly PassiveKind.Trigger EnemyFell = PassiveKind.On<PassiveEnemyDeadTrigger>();

    /// <summary>
    /// A type without an entry makes Create answer null. The function in an entry is what runs on a
    /// cast; a second function, where there is one, runs once for the owner at the start.
    /// </summary>
    static readonly FrozenDictionary<eSkill, PassiveKind> Kinds = new Dictionary<eSkill, PassiveKind>
    {
        { eSkill.PassiveSkillRandomReduceActiveSkillCD, new(HastenActiveSkills, HasCastByChance) },
        { eSkill.PassiveSkillTriggerRepeatCurSkill, new(RepeatCurrent, HasCastByChance) },
        { eSkill.PassiveSkillTriggerBulletColletionAddBuff, new(static (skill, en, datas) => skill.CastSelf(en, datas), static en => en.SkillData!.IsAddBulletWithBuff = true, HasCastByChance) },
        { eSkill.PassiveSkillTriggerForceNextCast, new(ForceNext, HasCastByChance) },
        { eSkill.PassiveSkillTriggerAddBuffToOtherSideTarget, new(BuffWhomHeHit, HasHit) },
        { eSkill.PassiveSkillAntiAttack, new(StrikeBack, WasHurt, HasLostHealth) },
        { eSkill.PassiveAddHpTriggerBuffTarget, new(BuffTargets, WasHealed) },
        { eSkill.PassiveEnemyDeadAddBuff, new(CastAndBuffTargets, EnemyFell) },
        { eSkill.PassiveCastProbabilitySkillAddBuff, new(static (skill, en, datas) => CastAndBuff(skill, en, datas, skill.Row.cdPoint), HasCastByChance) },
        { eSkill.PassiveHurtAddBuff, new(BuffByChance, WasHurt) },
        { eSkill.PassiveHurtCriticallyAddBuff, new(BuffAfterCritical, WasHurt) },
        { eSkill.PassiveGetAttackAddBuff, new(BuffByChance, HasLostHealth) },
        { eSkill.PassiveGetAttack, new(SetOffSoOften, HasLostHealth) },
    }.ToFrozenDictionary();

    /// <summary>Null: there is no such kind.</summary>
    public static PassiveSkill? Create(int type, int id) => Kinds.TryGetValue((eSkill)type, out var kind) ? new PassiveSkill(id, kind) : null;

    static void HastenActiveSkills(PassiveSkill skill, PVPEntity en, PVPDatas datas)
    {
        skill.CastSelf(en, datas);
        PVPSkillMgr.SelectTargetsByCastSkill(skill.TargetList, skill.GetTargetID(en), en, datas);
        foreach (var id in skill.TargetList)
        {
            // The row counts in hundredths: 150 takes 1.5 off the cooldown. Targets that are gone,
            // or have no active skill, are passed over.
            if (datas.Get(id) is { } target)
                target.SkillData?.ActiveSkill?.DecreaseCD(skill.AtkCountTrigger * 0.01f, target);
        }
    }

    /// <summary>Its numbers are pairs: for skills of this type, the chance to come again.</summary>
    static void RepeatCurrent(PassiveSkill skill, PVPEntity en, PVPDatas datas)
    {
        var current = en.SkillData!.SkillCurrent;
        // An odd number at the end is ignored: of five numbers, only the pairs at 0 and 2 are
        // read. If a type is listed twice, the later chance stands. Without a current skill
        // nothing matches.
        for (var i = 0; i + 1 < skill.CDPointDataCount; i += 2)
        {
            if (skill.GetCDPointValue(i) == current?.SkillType)
                current.RepeatChance = skill.GetCDPointValue(i + 1);
        }

        skill.CastSelf(en, datas);
    }

    /// <summary>Its numbers are triples: after skills of this type, with that chance, one of another type.</summary>
    static void ForceNext(PassiveSkill skill, PVPEntity en, PVPDatas datas)
    {
        var current = en.SkillData!.SkillCurrent;
        // Only whole triples count: of seven numbers, those at 0 and 3 are read and the last is
        // left over. Each triple that matches asks for its own follow-up.
        for (var i = 0; i + 2 < skill.CDPointDataCount; i += 3)
        {
            if (skill.GetCDPointValue(i) == current?.SkillType)
                en.SkillData.CheckCastAnotherSkillWhenFinish(current, skill.GetCDPointValue(i + 1), skill.GetCDPointValue(i + 2));
        }

        skill.CastSelf(en, datas);
    }

    /// <summary>Its numbers are the types of skills that bring buffs besides.</summary>
    static void BuffWhomHeHit(PassiveSkill skill, PVPEntity en, PVPDatas datas)
    {
        // It needs a last hit on somebody of the other side and a list of types; when one of these
        // is missing, only CastSelf below still runs.
        if (en.SkillData is { LastHitEntity: { } target, LastHitTargetSkill: { } hit } && target.Side != en.Side && skill.Row.cdPoint != null)
        {
            foreach (var type in skill.Row.cdPoint)
            {
                // A type that stands twice in the list gives its buffs twice.
                if (type == hit.SkillType)
                    BuffMgr.AddBuffByCastTarget(skill.SkillConfigId, en, target, skill, datas);
            }
        }

        skill.CastSelf(en, datas);
    }

    /// <summary>
    /// The cast itself does not depend on luck; only the blow in return does. It is set off by two
    /// triggers, and each of them rolls for itself.
    /// </summary>
    static void StrikeBack(PassiveSkill skill, PVPEntity en, PVPDatas datas)
    {
        skill.CastSelf(en, datas);
        // The roll stands first, so a random number is drawn even when the attacker is gone or the
        // row has no factor.
        if (!PVPCondMgr.IsLucky(skill) || datas.Get(en.GetComp<PVPComAttack>()!.AttackId) is not { } attacker || skill.Row.skillDamage is not [var factor, ..])
            return;

        // The amount is rounded before it is negated: 0.5 of an attack of 301 is 150.5, which
        // becomes 150 and goes in as -150.
        PVPActionDamage.AntiAttack(-UtilBattle.MathFloor(factor * en.PhysicalAttack), attacker, en, datas, skill);
    }

    /// <summary>
    /// The buffs come before the cast, and they are those that AddBuffByCastTarget finds for this
    /// skill's id, not the row's buffArr.
    /// </summary>
    static void BuffTargets(PassiveSkill skill, PVPEntity en, PVPDatas datas)
    {
        PVPSkillMgr.SelectTargetsByCastSkill(skill.TargetList, skill.GetTargetID(en), en, datas);
        foreach (var id in skill.TargetList)
        {
            if (datas.Get(id) is { } target)
                BuffMgr.AddBuffByCastTarget(skill.SkillConfigId, en, target, skill, datas);
        }

        skill.CastSelf(en, datas);
    }

    /// <summary>
    /// The other way round from BuffTargets: it casts first, and then gives each target the row's
    /// buffArr directly.
    /// </summary>
    static void CastAndBuffTargets(PassiveSkill skill, PVPEntity en, PVPDatas datas)
    {
        skill.CastSelf(en, datas);
        PVPSkillMgr.SelectTargetsByCastSkill(skill.TargetList, skill.GetTargetID(en), en, datas);
        foreach (var id in skill.TargetList)
        {
            if (datas.Get(id) is { } target)
                AddBuffs(skill.Row.buffArr, skill, en, target, datas);
        }
    }

    /// <summary>
    /// When the roll fails nothing happens at all, not even the ordinary cast.
    /// </summary>
    static void BuffByChance(PassiveSkill skill, PVPEntity en, PVPDatas datas)
    {
        if (PVPCondMgr.IsLucky(skill))
            CastAndBuff(skill, en, datas, skill.Row.buffArr);
    }

    static void BuffAfterCritical(PassiveSkill skill, PVPEntity en, PVPDatas datas)
    {
        // An owner without a PVPComAttack counts as not critically hit.
        if (en.GetComp<PVPComAttack>() is { IsCritical: true })
            CastAndBuff(skill, en, datas, skill.Row.buffArr);
    }

    /// <summary>
    /// The caller picks the list: one kind keeps its buff ids in cdPoint, the others in buffArr.
    /// Giver and receiver are both the owner.
    /// </summary>
    static void CastAndBuff(PassiveSkill skill, PVPEntity en, PVPDatas datas, List<int>? buffs)
    {
        skill.CastSelf(en, datas);
        AddBuffs(buffs, skill, en, en, datas);
    }

    static void AddBuffs(List<int>? buffs, PassiveSkill skill, PVPEntity from, PVPEntity to, PVPDatas datas)
    {
        foreach (var id in buffs ?? [])
            BuffMgr.AddBuff(id, from, to, skill, datas);
    }

    /// <summary>Whatever its row sets off; what came to nothing does not count.</summary>
    static void SetOffSoOften(PassiveSkill skill, PVPEntity en, PVPDatas datas)
    {
        // CountLeft starts as the row's count. With 2, two successful runs bring it to 0, and from
        // then on the effect is not tried again. A negative count does not meet 0 on its way down,
        // so it sets no limit.
        if (skill.CountLeft != 0 && skill.RunTriggerEffect(eTriggerTimeType.SkillCast, en, datas))
            skill.CountLeft--;
    }
}
