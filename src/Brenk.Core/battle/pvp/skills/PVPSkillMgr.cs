namespace Brenk;

/// <summary>Makes the skills of the contest, and casts them in the way of each kind.</summary>
public static class PVPSkillMgr
{
    /// <summary>A skill that nobody has yet.</summary>
    public static PVPSkillBase GetSkill(int id) => Make(id, []);

    /// <summary>Some bring a second one. A chain that leads back to itself ends there.</summary>
    static PVPSkillBase Make(int id, ReadOnlySpan<int> above)
    {
        var skill = PVPSkillKinds.Create(id);
        ReadOnlySpan<int> chain = [.. above, id];
        if (skill.AtkCountTriggerType is eAttackCountTrigger.CastAnotherSkill or eAttackCountTrigger.CastAnotherSkillWithCount or
            eAttackCountTrigger.CastAnotherSkillByProbability or eAttackCountTrigger.CastAnotherSkillByDefHP &&
            skill.Row.atkCountSkill != 0 && !chain.Contains(skill.Row.atkCountSkill))
            skill.SubSkill = Make(skill.Row.atkCountSkill, chain);
        skill.Init();
        return skill;
    }

    /// <summary>The cast happens even if there is nobody to meet. Whether it may, the caller has asked.</summary>
    public static void CastSkill(PVPEntity owner, PVPSkillBase? skill, PVPDatas datas, bool selectTargets)
    {
        if (skill == null)
            return;

        UtilBattle.GetTarget(owner)!.SetRange(eRangeType.Circle, skill.AttackRange, skill.AttackRange);
        if (selectTargets)
            SelectTargetsByCastSkill(skill.TargetList, skill.GetTargetID(owner), owner, datas);
        skill.Cast(owner, datas);
    }

    /// <summary>A blow at whom he is walking to.</summary>
    public static void CastNormalSkill(PVPEntity owner, PVPDatas datas)
    {
        if (owner.SkillData?.NormalSkill is not { } skill)
            return;

        skill.TargetList.Clear();
        skill.TargetList.Add(owner.TargetData!.MoveTargetId);
        CastSkill(owner, skill, datas, false);
    }

    public static void CastProbalilitySkill(PVPEntity owner, PVPSkillBase skill, PVPDatas datas) => CastSkill(owner, skill, datas, true);
    public static void CastHpChangeSkill(PVPEntity owner, PVPSkillBase skill, PVPDatas datas) => CastSkill(owner, skill, datas, true);

    /// <summary>A hit that kills asks for it, and so does his fall.</summary>
    public static void CastDieSkill(PVPEntity owner, PVPDatas datas)
    {
        if (owner.SkillData is not { DieSkill: { } skill } skills || skills.AnsweredDeath == owner.Deaths)
            return;

        skills.AnsweredDeath = owner.Deaths;
        CastSkill(owner, skill, datas, true);

        // Whoever had a chance to live on, and has not, lies there until this skill is over.
        if (owner is PVPEntityRole { Hp: < 1 } && owner.GetComp<PVPComDeadRevive>() is { } revive)
            revive.DeadSkillEndFrame = datas.Now + UtilBattle.GetFrameByTime(skill.Row.implementTime);
    }

    public static void CastDeadlyHitSkill(PVPEntity owner, PVPDatas datas)
    {
        if (owner.SkillData?.DeadlyHitSkill is { } skill && ComPVPSkills.CheckProbalityAndCD(skill, owner, true, false))
            CastSkill(owner, skill, datas, true);
    }

    /// <summary>One that he does not have.</summary>
    public static void CastOtherSkill(PVPEntity owner, int id, PVPDatas datas)
    {
        if (owner.SkillData is not { } skills)
            return;

        skills.GetSkills(eSkillTriggerType.HpTriggerSkill)?.RemoveAll(static old => old.mState == PVPSkillBase.SkillState.Enter);
        CastSkill(owner, skills.AddFreeSkill(eSkillTriggerType.HpTriggerSkill, id, owner), datas, true);
    }

    /// <summary>The next one of those that he begins with.</summary>
    public static void CastBattleStart(PVPEntity owner, PVPDatas datas)
    {
        CastSkill(owner, owner.SkillData?.BattleStartSkill?.Find(static skill => !skill.IsCasted), datas, true);
    }

    public static void SelectTargetsByCastSkill(List<int> targets, int targetId, PVPEntity owner, PVPDatas datas)
    {
        var found = PVPTargetMgr.Instance.GetTargets(owner, targetId, datas, false);
        targets.Clear();
        foreach (var target in found)
            targets.Add(target.ID);

        UtilBattle.Debug($"[target] SelectTargetsByCastSkill frame  {datas.Now} {owner.ID} {owner} target {targetId} search {string.Join(' ', targets)} {PVPTargetMgr.ListGenerals(datas)}");
    }

    public static void Clear()
    {
        PVPHalfPauseMgr.Clear();
        SlowMotion.End();
    }
}
