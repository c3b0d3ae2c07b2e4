namespace Brenk;

/// <summary>The skills of somebody in the contest, and which of them has its turn.</summary>
public sealed class ComPVPSkills : ComSkills<PVPSkillBase>, IComUpdate
{
    const int NoRounds = -1;

    /// <summary>Those that are just being added, each brought by the one before.</summary>
    readonly List<int> mAdding = [];
    EntityRef<PVPEntity> mLastHit;

    public PVPSkillBase? NormalSkill => GetFirstSkill(eSkillTriggerType.NormalSkill);
    public PVPSkillBase? DieSkill => GetFirstSkill(eSkillTriggerType.DieSkill);
    public PVPSkillBase? DeadlyHitSkill => GetFirstSkill(eSkillTriggerType.DeadlyHit);
    public PVPSkillBase? ActiveSkill => GetFirstSkill(eSkillTriggerType.Active);
    public List<PVPSkillBase>? ProbabilitySkillList => GetSkills(eSkillTriggerType.ProbabilitySkill);
    public List<PVPSkillBase>? BattleStartSkill => GetSkills(eSkillTriggerType.BattleStart);

    // What its view plays.
    public string SkillName { get; set; } = "";
    public float SkillAnimTime { get; set; }
    public float AnimationRenderFactor { get; set; } = 1;
    public int LastSkillId { get; set; }
    public int HideWeaponStartFrame { get; private set; }
    public int HideWeaponEndFrame { get; private set; }
    public void SetHideWeapon(int start, int end) => (HideWeaponStartFrame, HideWeaponEndFrame) = (start, end);
    public void ResetHideWeapon() => SetHideWeapon(0, 0);
    public bool IsShouldHideWeapon(int frameNow) => HideWeaponStartFrame <= frameNow && frameNow <= HideWeaponEndFrame;

    public PVPEntity? LastHitEntity { get => mLastHit.Value; set => mLastHit = new(value); }
    public PVPSkillBase? LastHitTargetSkill { get; set; }

    /// <summary>The death that his die skill has answered: it comes once for each.</summary>
    internal int AnsweredDeath { get; set; }

    /// <summary>One that runs without standing in a list.</summary>
    public PVPSkillBase? LastCastSkill { get; set; }
    public bool IsAddBulletWithBuff { get; set; }

    // Some skills have their turn in a fixed round of so many.
    public int RoundCastCount { get; set; }
    public int RoundCount { get; set; } = NoRounds;

    public PVPSkillBase AddSkillByID(int id, PVPEntity en) => PVPSkillFactory.Create(this, id, en);
    public override PVPSkillBase CreateSkillById(int configId, float rangeRate) => PVPSkillMgr.GetSkill(configId);

    /// <summary>Others can come with it. Its owner must be known before.</summary>
    public override PVPSkillBase AddSkill(eSkillTriggerType type, PVPSkillBase skill)
    {
        base.AddSkill(type, skill);
        if (!skill.Init(skill.SourceEntity) || skill.SourceEntity == null || skill.Row.passiveSkillGroup == null)
            return skill;

        mAdding.Add(skill.SkillConfigId);
        foreach (var id in skill.Row.passiveSkillGroup)
        {
            if (!mAdding.Contains(id))
                AddSkillByID(id, skill.SourceEntity);
        }

        mAdding.RemoveAt(mAdding.Count - 1);
        return skill;
    }

    /// <summary>One that belongs to nobody. What its row sets off is for whoever casts it.</summary>
    public PVPSkillBase AddFreeSkill(eSkillTriggerType type, int skillID, PVPEntity caster)
    {
        var skill = PVPSkillMgr.GetSkill(skillID);
        skill.Init(caster);
        return AddSkill(type, skill);
    }

    public void AddRoundSkill(int skillID, int index, PVPEntity entity)
    {
        var skill = PVPSkillMgr.GetSkill(skillID);
        skill.RoundIndex = index;
        skill.SourceEntity = entity;
        AddSkill(eSkillTriggerType.Round, skill);
    }

    public void Update(AttributeBase data, int now, IBattleData datas)
    {
        // A cast can bring new skills, and take all of them away.
        for (var i = 0; i < AllSkills.Count; i++)
        {
            var list = AllSkills.GetAt(i).Value;
            for (var k = 0; k < list.Count; k++)
                list[k].Frame((PVPEntity)data, now, (PVPDatas)datas);
        }

        LastCastSkill?.Frame((PVPEntity)data, now, (PVPDatas)datas);
    }

    // What an attack turn asks, one after the other.
    public bool TryCastRoundSkill(PVPEntity en, PVPDatas datas)
    {
        if (RoundCount == NoRounds || GetSkills(eSkillTriggerType.Round) is not { } skills)
            return false;

        foreach (var skill in skills)
        {
            if (skill.RoundIndex == RoundCastCount)
            {
                PVPSkillMgr.CastSkill(en, skill, datas, true);
                return true;
            }
        }

        return false;
    }

    /// <summary>Casts the first skill of chance that has its turn. No die is thrown here: its place in a round of casts was drawn before.</summary>
    public bool TryCastProbabilitySkill(PVPEntity en, PVPDatas datas)
    {
        if (ProbabilitySkillList is not { } skills)
            return false;

        foreach (var skill in skills)
        {
            UtilBattle.Debug($"【TryCastProbabilitySkill】 frame {datas.Now} id {en.ID} {skill.SkillConfigId} CastFrame {skill.CastFrame} waitframe {skill.WaitFrame} execd {skill.ExecuteFrame}");
            if (IsVaildProbalility(skill.SkillConfigId) && CheckIsCanCast(skill, en, false, true))
            {
                PVPSkillMgr.CastProbalilitySkill(en, skill, datas);
                SetCasted(skill.SkillConfigId);
                en.SendTrigger<PassiveCastProbabilitySkillTrigger>();
                return true;
            }
        }

        return false;
    }

    public bool TryCastCDSkill(PVPEntity en, PVPDatas datas)
    {
        if (GetSkills(eSkillTriggerType.CDSkills) is not { } skills)
            return false;

        foreach (var skill in skills)
        {
            UtilBattle.Debug($"【try】 TryCastCDSkill frame {datas.Now} id {en.ID} {skill.SkillConfigId} CastFrame {skill.CastFrame} waitframe {skill.WaitFrame} execd {skill.ExecuteFrame}");
            if (skill.IsCanCast(en, true))
            {
                PVPSkillMgr.CastSkill(en, skill, datas, true);
                return true;
            }
        }

        return false;
    }

    /// <summary>The turn is over, whatever was cast.</summary>
    public void DoForRound()
    {
        if (RoundCount != NoRounds)
            RoundCastCount = RoundCastCount + 1 == RoundCount ? 0 : RoundCastCount + 1;
    }

    public bool IsCasting(PVPEntity en) => SkillCurrent?.IsCasting(en) == true || LastCastSkill?.IsCasting(en) == true;

    public void SetAllSkillEnd(PVPDatas datas)
    {
        foreach (var list in AllSkills.Values)
        {
            foreach (var skill in list)
                skill.ForceEnd(datas);
        }
    }

    public void OnEntityDead(PVPEntity en, PVPDatas datas)
    {
        for (var i = 0; i < AllSkills.Count; i++)
        {
            var list = AllSkills.GetAt(i).Value;
            for (var k = 0; k < list.Count; k++)
                list[k].OnEntityDead(en, datas);
        }
    }

    public void RefreshAttackSpeed()
    {
        foreach (var list in AllSkills.Values)
        {
            foreach (var skill in list)
                skill.RefreshAttackSpeed();
        }
    }

    /// <summary>They have to get ready anew after so many frames.</summary>
    public void AddSkillListCastFrame(PVPEntity en, float ExecuteFrame)
    {
        Delay(ProbabilitySkillList);
        Delay(GetSkills(eSkillTriggerType.NormalSkill));

        void Delay(List<PVPSkillBase>? skills)
        {
            foreach (var skill in skills ?? [])
                skill.AddCastFrame(en, ExecuteFrame);
        }
    }

    public void ResetActiveSkillCD(PVPEntity en) => ActiveSkill?.ResetCD(en);

    /// <summary>When this skill is over, one of that type may follow at once.</summary>
    public void CheckCastAnotherSkillWhenFinish(PVPSkillBase curSkill, int probability, int targetSkillType)
    {
        UtilBattle.Debug($"[DoDamage] CheckCastAnotherSkillWhenFinish {this}");
        if (PVPRndUtil.GetNumber() <= probability && ProbabilitySkillList?.Find(skill => skill.SkillType == targetSkillType) is { } next)
            curSkill.NextSkill = next;
    }

    public static int GetSkillProbability(PVPEntity? owner, SkillBase skill) => skill.Probability + (owner?.TalentSkillProbability ?? 0);

    public static bool CheckIsCanCast(PVPSkillBase skill, PVPEntity en, bool checkExcuting, bool isCheckState)
    {
        var isCanCast = skill.IsCanCast(en, isCheckState) && !(checkExcuting && IsCasting(skill, en));
        UtilBattle.Debug($"【CheckIsCanCast】 {skill.SkillConfigId} {checkExcuting} {isCheckState} {isCanCast}");
        return isCanCast;
    }

    static bool IsCasting(PVPSkillBase skill, PVPEntity en)
    {
        UtilBattle.Debug($"【IsCasting】 ");
        return skill.IsCasting(en);
    }

    public static bool CheckProbalityAndCD(PVPSkillBase skill, PVPEntity en, bool checkExcuting, bool isCheckState)
    {
        UtilBattle.Debug($"[DoDamage] CheckProbalityAndCD ");
        return UtilBattle.Random.PVP_IsVaild(GetSkillProbability(en, skill)) && CheckIsCanCast(skill, en, checkExcuting, isCheckState);
    }

    /// <summary>Forgets all skills; their owner can be given others.</summary>
    public void Clear()
    {
        base.OnDispose();
        SkillName = "";
        SkillAnimTime = 0;
        AnimationRenderFactor = 1;
        LastSkillId = 0;
        ResetHideWeapon();
        LastHitEntity = null;
        LastHitTargetSkill = LastCastSkill = null;
        AnsweredDeath = 0;
        IsAddBulletWithBuff = false;
        RoundCastCount = 0;
        RoundCount = NoRounds;
    }

    protected override void OnDispose() => Clear();
}
