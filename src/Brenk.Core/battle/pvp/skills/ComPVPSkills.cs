namespace Brenk;

/// <summary>The skills of somebody in the contest, and which of them has its turn.</summary>
public sealed class ComPVPSkills : ComSkills<PVPSkillBase>, IComUpdate
{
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

    public PVPEntity? LastHitEntity { get; set; }
    public PVPSkillBase? LastHitTargetSkill { get; set; }
    public PVPSkillBase? LastCastSkill { get; set; }
    public bool IsAddBulletWithBuff { get; set; }
    public int RoundCastCount { get; set; }
    public int RoundCount { get; set; } = -1;

    public PVPSkillBase AddSkillByID(int id, PVPEntity en) => PVPSkillFactory.Create(this, id, en);
    public override PVPSkillBase CreateSkillById(int configId, float rangeRate) => PVPSkillMgr.GetSkill(configId);
    public void AddRoundSkill(int skillID, int index, PVPEntity entity) { }
    public void InitPassiveSkill(PassiveSkillBase skill, PVPEntity entity) { }

    /// <summary>Those that this class of trigger sets off.</summary>
    public List<PassiveSkillBase>? GetPassiveSkills(Type trigger) => null;

    public void Update(AttributeBase data, int now, IBattleData datas)
    {
        foreach (var list in AllSkills.Values)
        {
            for (var i = 0; i < list.Count; i++)
                list[i].Frame((PVPEntity)data, now, (PVPDatas)datas);
        }
    }

    // What an attack turn asks, one after the other.
    public bool TryCastRoundSkill(PVPEntity en, PVPDatas datas) => false;
    public bool TryCastProbabilitySkill(PVPEntity en, PVPDatas datas) => false;
    public bool TryCastCDSkill(PVPEntity en, PVPDatas datas) => false;
    public void DoForRound() { }

    public bool IsCasting(PVPEntity en) => SkillCurrent?.IsCasting(en) == true || LastCastSkill?.IsCasting(en) == true;
    public void SetAllSkillEnd(PVPDatas datas) { }
    public void OnEntityDead(PVPEntity en, PVPDatas datas) { }
    public void RefreshAttackSpeed() { }
    public void AddSkillListCastFrame(PVPEntity en, float ExecuteFrame) { }
    public void ResetActiveSkillCD(PVPEntity en) => ActiveSkill?.ResetCD(en);
    public void CheckCastAnotherSkillWhenFinish(PVPSkillBase curSkill, int probability, int targetSkillType) { }

    public static int GetSkillProbability(PVPEntity? owner, SkillBase skill) => skill.Probability + (owner?.TalentSkillProbability ?? 0);
    public static bool CheckIsCanCast(PVPSkillBase skill, PVPEntity en, bool checkExcuting, bool isCheckState) => false;
    public static bool CheckProbalityAndCD(PVPSkillBase skill, PVPEntity en, bool checkExcuting, bool isCheckState) => false;

    protected override void OnDispose()
    {
        base.OnDispose();
        SkillName = "";
        SkillAnimTime = 0;
        AnimationRenderFactor = 1;
        LastSkillId = 0;
        ResetHideWeapon();
        LastHitEntity = null;
        LastHitTargetSkill = LastCastSkill = null;
        IsAddBulletWithBuff = false;
        RoundCastCount = 0;
        RoundCount = -1;
    }
}
