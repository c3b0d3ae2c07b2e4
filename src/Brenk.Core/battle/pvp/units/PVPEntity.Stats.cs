/*
 * Gives the fight named access to an entity's attributes and keeps the marks that skills leave on
 * it. Most properties store nothing themselves but read the attribute data by key: some with buffs
 * added, some from buffs alone. Setters such as that of Dodge write only the base value. The plain
 * state at the end is reset by ClearFight, which OnDispose calls.
 */
namespace Brenk;

// Its numbers, and what else the fight keeps on it.
public abstract partial class PVPEntity
{
    float mSearchTargetRange = 8;

    public void SetBaseData(float data, int type)
    {
        // The number is stored first, so that CalAttribute already works with the new value.
        SetBasicData(type, data);
        CalAttribute();
    }

    /// <summary>What is above the maximum is cut once a frame. Views ask, too, and asking must change nothing.</summary>
    public override long Hp => StoredHp;

    public int HitRate => Sum(eAttribute.HitRate);
    /// <summary>
    /// Reading includes buffs, writing sets only the base. With base 50 and a buff of 20 it reads
    /// 70; writing that 70 back would make it read 90.
    /// </summary>
    public int Dodge { get => Sum(eAttribute.Dodge); set => SetBase(eAttribute.Dodge, value); }
    public int Critic => Sum(eAttribute.Critic);
    public int AntiCritic => Sum(eAttribute.AntiCritic);
    public float Rebound => (float)GetBasicAddBuffData(eAttribute.Rebound);
    public int TalentSkillProbability { get => Sum(eAttribute.CastProbability); set => SetBase(eAttribute.CastProbability, value); }
    public float CriticFactor => (float)GetBasicAddBuffData(eAttribute.AddCritFactor);
    public float BuffCriticRatio => GetBuffValue(eAttribute.PVPCritRatio);
    public float Vulnerability => GetBuffValue(eAttribute.Vulnerability);
    public float AntiAttackRate => GetBuffValue(eAttribute.AntiAttackRate);
    public float AntiAttackProbability => GetBuffValue(eAttribute.AntiAttackProbability);
    public float SuckBloodRate => GetBuffValue(eAttribute.SuckBloodRate);
    public float SuckBloodRateCrit => GetBuffValue(eAttribute.SuckBloodRateCrit);
    public float ShareDamageRate => GetBuffValue(eAttribute.ShareDamageRate);
    /// <summary>
    /// A frame on the entity's own clock; 0 if it was never set.
    /// </summary>
    public int HurtFrame { get => GetIntData(eAttribute.HurtFrame, 0); set => SetIntData(eAttribute.HurtFrame, value); }
    public int HurtFrameFromActiveSkill { get => GetIntData(eAttribute.HurtFrameFromActiveSkill, 0); set => SetIntData(eAttribute.HurtFrameFromActiveSkill, value); }
    public float Scale { get => GetBasicData(eAttribute.Scale, 0); set => SetBase(eAttribute.Scale, value); }
    public bool IsNotSelectable() => IsCanTrriger(eAttribute.NotSelectable);
    public bool IsStopAnimation => IsCanTrriger(eAttribute.StopAnimation);
    /// <summary>
    /// Not a test for equality, since health may stand above the maximum until the cut in that
    /// frame.
    /// </summary>
    public bool IsFullHp() => Hp >= MaxHp;

    /// <summary>
    /// The cast drops the fraction: 12.9 becomes 12.
    /// </summary>
    int Sum(int type) => (int)GetBasicAddBuffData(type);

    public override float AttackSpeed
    {
        get
        {
            var other = ConfigMgr.GetConfig<ConfigOther>();
            // The limits apply to the sum with buffs: between 0.5 and 3, a sum of 4 reads as 3.
            // The configured minimum must not exceed the maximum, or Math.Clamp throws.
            return Math.Clamp((float)GetBasicAddBuffData(eAttribute.PVPAttackSpeed), other.GetFloat("PVP_ATK_SPEED_MIN"), other.GetFloat("PVP_ATK_SPEED_MAX"));
        }
        set
        {
            // The base is stored without limits, as only reading clamps it.
            SetBase(eAttribute.PVPAttackSpeed, value);
            CheckAndAddComp<ComAttributeState>().RecordChangedState(eAttribute.PVPAttackSpeed);
        }
    }

    public override void OnAttackSpeedChange() => SkillData?.RefreshAttackSpeed();
    public override int GetMaxDefenseValue() => int.MaxValue;

    /// <summary>Who cannot be hurt is not dead.</summary>
    public override bool IsDead => base.IsDead && IsHurtable;

    /// <summary>
    /// The setter keeps only the entity's own part: after setting 8 with a SkillRange of 3 it reads
    /// 11. Writing back a value just read would make the range grow.
    /// </summary>
    public virtual float SearchTargetRange { get => mSearchTargetRange + SkillRange; set => mSearchTargetRange = value; }

    // What skills leave on it.
    public bool IsIgnoreAttackRange { get; set; }
    public int ForceCritCount { get; set; }
    /// <summary>
    /// Raised and lowered by PVPComSheep, and part of the state hash.
    /// </summary>
    public int SheepStateCount { get; set; }
    public int DamageMark { get; set; }
    public bool HasStickyBullet { get; set; }
    public List<int>? ListBuffOnDamage { get; set; }
    public PVPSkillBase? SkillBuffOnDamage { get; set; }

    void ClearFight()
    {
        // Must stay equal to the field's initial value, or a disposed entity would start with
        // another range than a new one.
        mSearchTargetRange = 8;
        IsIgnoreAttackRange = false;
        ForceCritCount = 0;
        SheepStateCount = 0;
        DamageMark = 0;
        HasStickyBullet = false;
        ListBuffOnDamage = null;
        SkillBuffOnDamage = null;
    }
}
