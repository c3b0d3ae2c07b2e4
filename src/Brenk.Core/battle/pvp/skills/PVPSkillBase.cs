namespace Brenk;

/// <summary>A skill of the contest: its row, its clock, and whether it may be cast.</summary>
[Lua]
public abstract partial class PVPSkillBase : SkillBase, ISkillAdpator
{
    static readonly ConfigItemCfgSkill NoRow = new();

    bool mIsInit;

    /// <summary>The one whose second skill this is.</summary>
    PVPSkillBase? mFirstSkill;

    protected PVPSkillBase(int configId)
    {
        SkillConfigId = configId;
        Row = Config ?? NoRow;
        Probability = Row.probability;
        AttackRange = Row.attackRange;
        AtkCountTrigger = Row.atkCountTrigger;
        AtkCountTriggerType = (eAttackCountTrigger)Row.atkCountType;
        DamageFormula = (eDamageFormula)Row.formulatype;
        SkillType = Row.skillType;
        CastEnergyCost = Row.pvpNeedEnergy;
        ActiveSkillMaskType = (eActiveSkillMaskType)Row.activeSkillMaskType;
    }

    /// <summary>Without a row, which the table has logged, it does nothing.</summary>
    internal ConfigItemCfgSkill Row { get; }

    // Whose it is. One that was made in the middle of a fight has no owner: look before each use.
    public PVPEntity? SourceEntity { get; set; }
    public AttributeBase? GetSource() => SourceEntity;
    public virtual bool IsShowNormalBuffTip => true;
    public virtual eAttackDamageType GetDamageType() =>
        SourceEntity is PVPEntityRole role ? role.DamageType : (eAttackDamageType)Row.damageType;

    public override int GetRealProbability() => ComPVPSkills.GetSkillProbability(SourceEntity, this);
    public bool IsDieSkill => SkillTriggerType == eSkillTriggerType.DieSkill;

    /// <summary>What he does as he falls goes on without him.</summary>
    internal bool OutlivesOwner => IsDieSkill || SkillTriggerType == eSkillTriggerType.DeadlyHit || mFirstSkill?.OutlivesOwner == true;

    // Whom it meets.
    public List<int> TargetList { get; } = [];
    public float AttackRange { get; set; }
    public virtual int GetTargetID(PVPEntity? owner) =>
        AtkCountTriggerType == eAttackCountTrigger.ChangeTargetConfigID && owner?.IsIgnoreAttackRange == true ? Row.targetChange : Row.target;

    // What hits ask of it.
    public eAttackCountTrigger AtkCountTriggerType { get; set; }
    public int AtkCountTrigger { get; set; }
    public int CastCount { get; set; }
    public bool IsTriggerAtkCount => AtkCountTrigger != 0 && CastCount % AtkCountTrigger == 0;
    public eDamageFormula DamageFormula { get; set; }
    public int SkillType { get; set; }
    public int BulletCount { get; set; }
    public int SameTargetCount { get; set; }

    /// <summary>Damage taken since its last cast, which it gives back.</summary>
    public long IntervalDelHp { get; set; }
    public bool IsAddHp { get; set; } = true;
    public bool IsIgnoreDodge => Row.ignoreDodge != 0;
    public int RecordSkillTriggerHp { get; set; }

    // What other skills do to it.
    public PVPSkillBase? SubSkill
    {
        get;
        set
        {
            field = value;
            value?.mFirstSkill = this;
        }
    }

    public PVPSkillBase? NextSkill { get; set; }
    public int RepeatChance { get; set; }
    public int RoundIndex { get; set; }

    public int CastEnergyCost { get; set; }
    public eActiveSkillMaskType ActiveSkillMaskType { get; set; }

    /// <summary>Its looks and what a cast does. The maker calls it once.</summary>
    public void Init()
    {
        LoadRenderConfig();
        CreateEvent();
        Process.InitOwner(this);
    }

    /// <summary>What it sets off for its owner; true the first time.</summary>
    public bool Init(PVPEntity? owner)
    {
        if (mIsInit)
            return false;

        mIsInit = true;
        if (owner != null)
            InitTriggerEffect(owner, PVPController.Instance.DatasInstance);
        SubSkill?.Init(owner);
        return true;
    }

    /// <summary>What a cast does, one thing after the other. First, what is seen at the caster.</summary>
    public virtual void CreateEvent()
    {
        if (GetRenderConfig() is { } look)
        {
            foreach (var effect in look.FxList)
                Process.AddEvent(new PVPEventCreateAttackEffect(effect));
        }
        else
        {
            foreach (var effect in Row.effect ?? [])
                Process.AddEvent(new PVPEventCreateAttackEffect(ConstApp.BattleFrame, effect));
        }
    }

    public override string ToString() => $"{GetType().Name} {SkillConfigId}";

    public virtual string LogSkill() =>
        $" skill id:{SkillConfigId} 技能类型:{GetType().Name} 概率:{GetRealProbability()} 攻击范围: {AttackRange} 触发类型:{AtkCountTriggerType}" +
        $" SkillTriggerType:{SkillTriggerType} Probability:{Probability} ExecuteFrame:{ExecuteFrame} WaitFrame:{WaitFrame}" +
        $" ConfigWaitFrame:{ConfigWaitFrame} ConfigExecuteFrame:{ConfigExecuteFrame} CastEnergyCost:{CastEnergyCost}";
}
