namespace Brenk;

/// <summary>A skill of the contest: its row, its clock, and whether it may be cast.</summary>
public abstract partial class PVPSkillBase : SkillBase, ISkillAdpator
{
    protected PVPSkillBase(int configId) => SkillConfigId = configId;

    // Whose it is. One that was made in the middle of a fight has no owner: look before each use.
    public PVPEntity? SourceEntity { get; set; }
    public AttributeBase? GetSource() => SourceEntity;
    public virtual bool IsShowNormalBuffTip => true;
    public virtual eAttackDamageType GetDamageType() =>
        SourceEntity is PVPEntityRole role ? role.DamageType : (eAttackDamageType)(Config?.damageType ?? 0);

    public override int GetRealProbability() => ComPVPSkills.GetSkillProbability(SourceEntity, this);
    public bool IsDieSkill => SkillTriggerType == eSkillTriggerType.DieSkill;

    // Whom it meets.
    public List<int> TargetList { get; } = [];
    public float AttackRange { get; set; }
    public virtual int GetTargetID(PVPEntity? owner) => Config?.target ?? 0;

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
    public bool IsIgnoreDodge => Config?.ignoreDodge is > 0;
    public int RecordSkillTriggerHp { get; set; }

    // What other skills do to it.
    public PVPSkillBase? SubSkill { get; set; }
    public PVPSkillBase? NextSkill { get; set; }
    public int RepeatChance { get; set; }
    public int RoundIndex { get; set; }

    public int CastEnergyCost { get; set; }
    public eActiveSkillMaskType ActiveSkillMaskType { get; set; }

    /// <summary>Its events, its looks and its row. The maker calls it once.</summary>
    public void Init()
    {
        CreateEvent();
        foreach (var ev in Process.ListEvent)
        {
            ev.InitOwner(this);
            ev.LoadConfig();
        }
    }

    /// <summary>What it sets off for its owner; true the first time.</summary>
    public bool Init(PVPEntity? owner) => false;
    public virtual void CreateEvent() { }
}
