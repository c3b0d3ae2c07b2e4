namespace Brenk;

/// <summary>The skills of a tower, a guest or whatever else casts in the battle against guests.</summary>
public sealed class ComPVESkills : ComSkills<PVESkill>
{
    List<PVESkill>? mOriNormalSkillList;

    /// <summary>What the states have chosen, each for its list.</summary>
    public PVESkill? NormalSkill { get; set; }
    public PVESkill? SingleSkill { get; set; }

    /// <summary>Is cast as soon as there is time. Others may wait behind it.</summary>
    public PVESkill? CastSkill { get; set; }
    readonly Queue<PVESkill> mWaiting = [];

    // The clip of the present cast.
    public string AnimationName { get; set; } = "";
    public float AnimationRenderFactor { get; set; } = 1;
    public float CurrentConfigAnimTime { get; set; }

    public List<PVESkill>? NormalSkillList => GetSkills(eSkillTriggerType.NormalSkill);
    public List<PVESkill>? ActiveSkillList => GetSkills(eSkillTriggerType.Active);
    public List<PVESkill>? SingleUseSkillList => GetSkills(eSkillTriggerType.EndPointSingleUse);
    public List<PVESkill>? DeadSkillList => GetSkills(eSkillTriggerType.DieSkill);
    public List<PVESkill>? GotDamageSkill => GetSkills(eSkillTriggerType.EndPointDamageSkill);
    public PVESkill? FirstNormalSkill => GetFirstSkill(eSkillTriggerType.NormalSkill);

    public override PVESkill AddSkill(eSkillTriggerType type, PVESkill skill)
    {
        base.AddSkill(type, skill);
        if (type == eSkillTriggerType.ProbabilitySkill)
            AddProbalilityItem(skill);
        return skill;
    }

    public override PVESkill? CreateSkillById(int configId, float rangeRate) => SkillMgr.Instance.GetSkill(configId, rangeRate);

    public void AddActiveSkill(PVESkill skill) => AddSkill(eSkillTriggerType.Active, skill);
    public bool IsActiveSkill() => IsHasSkillByTriggerType(eSkillTriggerType.Active);

    /// <summary>Casts a skill that is in none of its lists.</summary>
    public void CastSkillById(int skillId, AttributeEntity entity, BattleDatas datas)
    {
        SkillCurrent = SkillMgr.Instance.GetSkill(skillId);
        SkillCurrent?.SelectTarget(entity, datas);
        SkillCurrent?.Execute(entity, datas);
    }

    public void RandomNormalSkillCast() => ResetAllProbalilitySkill();

    /// <summary>Puts the normal skills aside while their owner has another shape.</summary>
    public void SaveNormalSkill()
    {
        mOriNormalSkillList ??= NormalSkillList ?? [];
        AllSkills[eSkillTriggerType.NormalSkill] = [];
    }

    public void RestorteNormalSkill()
    {
        if (mOriNormalSkillList != null)
            AllSkills[eSkillTriggerType.NormalSkill] = mOriNormalSkillList;
        ResetAllProbalilitySkill();

        // Their owner may have become faster or slower meanwhile.
        NormalSkillList?.ForEach(static skill => skill.RefreshAttackSpeed());
    }

    public void Clear(AttributeEntity owner, BattleDatas datas)
    {
        foreach (var skill in NormalSkillList ?? [])
            skill.Clear(owner, datas);
    }

    public void EnterAttackSpeedBuff(float percent) => NormalSkillList?.ForEach(skill => skill.EnterAttackSpeedBuff(percent));
    public void ExitAttackSpeedBuff(float percent) => NormalSkillList?.ForEach(skill => skill.ExitAttackSpeedBuff(percent));

    public float GetMaxAttackRange() => NormalSkillList?.Select(skill => skill.AttackRange).Append(0).Max() ?? 0;
    public float GetMaxRingRange() => NormalSkillList?.Select(skill => skill.AttackRing).Append(0).Max() ?? 0;

    public eAttackDamageType GetNormalSkillDamageType()
    {
        if (NormalSkillList?.Find(skill => skill.IsNormalSkill) is { } normal)
            return normal.DamageType;

        Logger.LogError("没有找到普攻,直接范围物理攻击了");
        return eAttackDamageType.PhysicalAttack;
    }

    /// <summary>None of the skills aims at this one any more.</summary>
    public void Forget(int entityId)
    {
        Forget(NormalSkillList, entityId);
        Forget(ActiveSkillList, entityId);
        Forget(SingleUseSkillList, entityId);
        SkillCurrent?.AttackTargets.Remove(entityId);

        static void Forget(List<PVESkill>? skills, int entityId)
        {
            for (var i = 0; i < (skills?.Count ?? 0); i++)
                skills![i].AttackTargets.Remove(entityId);
        }
    }

    public void ClearCastSkill()
    {
        if (CastSkill != null)
            ClearSkill(CastSkill);
        CastSkill = mWaiting.TryDequeue(out var next) ? next : null;
    }

    /// <summary>Casts the first skill of this list as soon as there is time.</summary>
    public void SetTriggerCastSkill(AttributeEntity en, BattleDatas datas, eSkillTriggerType triggerType)
    {
        if (en.Skills?.GetFirstSkill(triggerType) is not { } skill || skill == CastSkill || mWaiting.Contains(skill))
            return;

        if (CastSkill == null)
            CastSkill = skill;
        else
            mWaiting.Enqueue(skill);
    }

    protected override void OnDispose()
    {
        base.OnDispose();
        mOriNormalSkillList = null;
        NormalSkill = null;
        SingleSkill = null;
        CastSkill = null;
        mWaiting.Clear();
        AnimationName = "";
        AnimationRenderFactor = 1;
        CurrentConfigAnimTime = 0;
    }
}
