namespace Brenk;

/// <summary>A bullet has struck somebody: bombs that hang on him count it.</summary>
public sealed class TriggerGotHit : IBattleTrigger
{
    public void Run(AttributeBase en, IBattleData battleDatas, ReadOnlySpan<object?> datas)
    {
        if (en.GetComp<ComHitBomb>() is { Attack: { } attack } bombs)
            bombs.OnGotHit(attack, (PVPEntity)en);
    }
}

/// <summary>A general has lost health: skills and buffs may answer.</summary>
public sealed class TriggerCastHpChangeSkill : IBattleTrigger
{
    public void Run(AttributeBase en, IBattleData battleDatas, ReadOnlySpan<object?> datas)
    {
        var battle = (PVPDatas)battleDatas;
        CastByLostHp((PVPEntity)en, battle);
        if (en is PVPEntityRole role)
            AnswerLowHp(role, battle);
    }

    /// <summary>Some skills come each time that so much has been lost.</summary>
    static void CastByLostHp(PVPEntity entity, PVPDatas datas)
    {
        var skills = entity.SkillData?.GetSkills(eSkillTriggerType.HpChangeTriggerSkill);
        for (var i = 0; i < skills?.Count; i++)
        {
            var lost = (int)entity.GetBasicAddBuffData(eAttribute.SumGotDamageValue);
            if (MathF.Floor(skills[i].Row.consumehp * entity.MaxHp / 100) >= lost - (long)skills[i].RecordSkillTriggerHp)
                continue;

            skills[i].RecordSkillTriggerHp = lost;
            PVPSkillMgr.CastHpChangeSkill(entity, skills[i], datas);
        }
    }

    /// <summary>What waits for a low health comes once, and one after the other.</summary>
    static void AnswerLowHp(PVPEntityRole role, PVPDatas datas)
    {
        var triggers = role.HpSkillTriggerList;
        var health = role.GetHpRatio();
        var index = 0;
        while (index < triggers.Count && triggers[index].Percent < health)
            index++;
        if (index == triggers.Count)
            return;

        var trigger = triggers[index];
        triggers.RemoveAt(index);
        Logger.LogInfo($"trigger hp buffID: {trigger.ConfigId}");
        UtilBattle.Debug($"[CheckHpTriggerSkill] ");
        if (trigger.TriggerType == eHpSkillTrigger.CastSkill)
            PVPSkillMgr.CastOtherSkill(role, trigger.ConfigId, datas);
        else
            BuffMgr.AddBuff(trigger.ConfigId, role, role, null, datas);
    }
}
