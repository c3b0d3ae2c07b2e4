using System.Collections.Frozen;

namespace Brenk;

/// <summary>What skills and buffs can set off in the contest, by the type in their rows.</summary>
public static class PVPTriggerActions
{
    static readonly FrozenDictionary<eTriggerType, Func<TriggerAction>> Kinds = new Dictionary<eTriggerType, Func<TriggerAction>>
    {
        // Written into the row of the skill, with a few numbers.
        { eTriggerType.NeedGeneralId, () => new PVPTriggerAction(AddBuffBesideGeneral) },
        { eTriggerType.AddBuffByCamp, () => new PVPTriggerAction(AddBuffByCamp) },

        // For everybody whom their own row chooses.
        { eTriggerType.AddBuffWithSelectTarget, () => new TriggerActionWithSelectTarget(AddBuffs) },
        { eTriggerType.Reborn, () => new TriggerActionWithSelectTarget(Reborn) },
        { eTriggerType.AddHPWithDamage, () => new TriggerActionWithSelectTarget(HealByDamage) },
        { eTriggerType.DecreaseCDWithSelectTarget, () => new TriggerActionWithSelectTarget(DecreaseCD) },
        { eTriggerType.TriggerActionBuffDotAndTransfer, () => new TriggerActionWithSelectTarget(PassOnDots) },
        { eTriggerType.TriggerActionFlash, () => new TriggerActionWithSelectTarget(Flash) },
        { eTriggerType.TriggerActionPush, () => new TriggerActionWithSelectTarget(Push) },

        { eTriggerType.AddComAttackDamage, () => new TriggerActionAddComAttackDamage() },
        { eTriggerType.TriggerActionBuffCopy, () => new TriggerActionCopyBuff() },
    }.ToFrozenDictionary();

    public static TriggerAction? Make(eTriggerType type) => Kinds.GetValueOrDefault(type)?.Invoke();

    /// <summary>A general, and the buff that the targets of the skill get when he is on this side.</summary>
    static bool AddBuffBesideGeneral(TriggerAction action, PVPEntity en, PVPDatas datas, ReadOnlySpan<object?> arguments)
    {
        if (action.Values is not [var general, .. var rest] || action.SourceSkill?.SkillConfigId is not { } skillId)
            return false;

        en.CheckAndAddComp<ComNeedIdTarget>().needGeneralId = (int)general;
        if (PVPTargetMgr.Instance.GetSameSideNeedEntity(en, datas) == null)
            return false;
        if (rest is not [> -1 and var buff, ..])
            return true;

        foreach (var target in PVPTargetMgr.Instance.GetTargetWithList(en, action.SourceSkill.Config?.target ?? 0, datas, [], false))
        {
            UtilBattle.Debug($"[NeedGeneralIDAddBuffAction] ");
            BuffMgr.AddBuff((int)buff, en, target, PVPSkillMgr.GetSkill(skillId), datas);
        }

        return true;
    }

    /// <summary>A buff, and a camp: whoever is hit gets it once for each general of that camp on this side.</summary>
    static bool AddBuffByCamp(TriggerAction action, PVPEntity en, PVPDatas datas, ReadOnlySpan<object?> arguments)
    {
        if (action.Values is not [var buff, var camp, ..] || arguments is not [AttributeBase target, ..])
            return false;

        for (var count = datas.GetCampCountByBattleSide(en.Side, (int)camp); count > 0; count--)
        {
            UtilBattle.Debug($"[TriggerActionAddBuffByCamp] ");
            BuffMgr.AddBuff((int)buff, en, target, null, datas);
        }

        return true;
    }

    static void AddBuffs(TriggerAction action, ConfigItemCfgTriggerEffect row, PVPEntity source, PVPEntity target, PVPDatas datas)
    {
        foreach (var id in row.buffIDList ?? [])
        {
            UtilBattle.Debug($"[TriggerActionAddBuffWithSelectTarget] ");
            BuffMgr.AddBuff(id, source, target, action.SourceSkill as PVPSkillBase, datas);
        }
    }

    /// <summary>The dead come back beside whoever has called them.</summary>
    static void Reborn(TriggerAction action, ConfigItemCfgTriggerEffect row, PVPEntity source, PVPEntity target, PVPDatas datas)
    {
        var place = PVPController.Instance.GetRolePos(source);
        if (row.FrameDelay == 0)
            Reborn();
        else
            BattleModel.Instance.RunFrame(row.FrameDelay, _ => Reborn());

        void Reborn()
        {
            if (!datas.DeadRoleList.Contains(target))
                return;

            (target as PVPEntityRole)?.SetInitPos(place);
            PVPController.Instance.RebornDeadRole(target, row.rebornHPPercent, action.SourceSkill as PVPSkillBase);
        }
    }

    /// <summary>A part of the last hit that the source took heals the target.</summary>
    static void HealByDamage(TriggerAction action, ConfigItemCfgTriggerEffect row, PVPEntity source, PVPEntity target, PVPDatas datas)
    {
        if (source.GetComp<PVPComAttack>() is { } hit)
            target.AddHp((int)(row.healHPPercent * hit.Damage), action.SourceSkill as PVPSkillBase, false);
    }

    static void DecreaseCD(TriggerAction action, ConfigItemCfgTriggerEffect row, PVPEntity source, PVPEntity target, PVPDatas datas) =>
        target.SkillData?.ActiveSkill?.DecreaseCD(row.decreaseActiveSkillSeconds, target);

    /// <summary>What the source would yet suffer happens at once, and others begin to suffer the same.</summary>
    static void PassOnDots(TriggerAction action, ConfigItemCfgTriggerEffect row, PVPEntity source, PVPEntity target, PVPDatas datas)
    {
        var skill = action.SourceSkill as PVPSkillBase;
        var dots = BuffDot.CalcBuffDot(source, row.buffDotAttrType, datas, skill);
        if (dots.Count == 0)
            return;

        foreach (var next in PVPTargetMgr.Instance.GetTargetWithList(target, row.buffDotTransferTargetID, datas, [], false))
        {
            foreach (var dot in dots)
            {
                UtilBattle.Debug($"[TriggerActionBuffDotAndTransfer] ");
                BuffMgr.AddBuff(dot.BuffConfigId, source, next, skill, datas);
            }
        }
    }

    /// <summary>The source stands beside the target at once.</summary>
    static void Flash(TriggerAction action, ConfigItemCfgTriggerEffect row, PVPEntity source, PVPEntity target, PVPDatas datas) =>
        source.SetPos(PVPController.Instance.GetRolePos(target), datas);

    /// <summary>Away from the source, or to it.</summary>
    static void Push(TriggerAction action, ConfigItemCfgTriggerEffect row, PVPEntity source, PVPEntity target, PVPDatas datas)
    {
        if (target.ImmumeControl || target.GetComp<PVPComKnock>() is not { KnockFrames: < 1 } knock)
            return;

        var (start, away) = (target.BaseData.Position, Vec.Normalize(target.BaseData.Position - source.BaseData.Position));
        knock.KnockStartPos = start;
        knock.KnockEndPos = start + away * (row.isReverseDir == 1 ? -row.pushSpeed : row.pushSpeed) * row.pushDuration;
        knock.KnockFrames = knock.KnockTotalFrames = UtilBattle.GetFrameByTime(row.pushDuration);
        knock.KnockCurve = UtilBattle.CreateCurveFromConfig(null);
    }
}
