/*
 * Turns an entity's base values and buff sums into the numbers that battle code reads. Properties
 * such as PhysicalAttack combine the two at each read, while stun and move speed are kept in
 * fields that CalAttribute refills, so they stay as they were until it runs. Setters differ in
 * where they write: PhysicalAttack changes the base value, ExtraAttackRange and FearRadius the
 * buff side. ClearStats resets the fields on disposal.
 */
namespace Brenk;

public abstract partial class AttributeBase
{
    bool mIsStuning;
    float mMoveSpeed;

    public eAttackDamageType DamageType { get; set; } = eAttackDamageType.PhysicalAttack;
    public eCareer Career => (eCareer)(int)GetBasicData(eAttribute.Career, 0);

    public virtual int PhysicalAttack
    {
        // The getter includes buffs, the setter writes the base alone: with base 100 and buff 20,
        // writing back the 120 that was read makes the next read 140.
        get => Math.Max(0, UtilBattle.MathFloor(Base(eAttribute.PhysicalAttack)) + UtilBattle.MathFloor(GetBuffValue(eAttribute.PhysicalAttack)));
        set => SetBase(eAttribute.PhysicalAttack, value);
    }

    public virtual int PhysicalDefense
    {
        get => Defense(eAttribute.PhysicalDefense);
        set => SetBase(eAttribute.PhysicalDefense, value);
    }

    public virtual int MagicDefense
    {
        get => Defense(eAttribute.MagicDefense);
        set => SetBase(eAttribute.MagicDefense, value);
    }

    public virtual int GetMaxDefenseValue() => 100;

    /// <summary>
    /// Each part loses its fraction before the sum: 10.6 and 5.6 make 15. With the cap of 100, 80
    /// and 40 stop at 100; an override of GetMaxDefenseValue must not go below 0, or Math.Clamp
    /// throws.
    /// </summary>
    int Defense(int type) => Math.Clamp((int)Base(type) + (int)GetBuffValue(type), 0, GetMaxDefenseValue());

    /// <summary>Attacks a second. Buffs add a part of the base value.</summary>
    public virtual float AttackSpeed
    {
        // The buff value is a share: base 2 with 0.5 gives 3.
        get => Base(eAttribute.AttackSpeed) + Base(eAttribute.AttackSpeed) * GetBuffValue(eAttribute.AttackSpeed);
        set => SetBase(eAttribute.AttackSpeed, value);
    }

    public virtual void OnAttackSpeedChange() { }

    public virtual float Penetration
    {
        get => (float)GetBasicAddBuffData(eAttribute.Penetration);
        set => SetBase(eAttribute.Penetration, value);
    }

    public virtual float UnHurt
    {
        get => (float)GetBasicAddBuffData(eAttribute.UnHurt);
        set => SetBase(eAttribute.UnHurt, value);
    }

    public virtual float ExtraAttackRange
    {
        get => (float)GetBasicAddBuffData(eAttribute.AttackRange);
        set
        {
            SetBuffData(eAttribute.AttackRange, value);
            Facade.ViewChannel.AnnounceCSAndLua(ConstView.RefreshTowerRange);
        }
    }

    /// <summary>How far it goes in one frame.</summary>
    public virtual float MoveSpeed => mMoveSpeed;

    public virtual bool IsStunning => mIsStuning;
    public bool IsInterruptAttack => IsStunning || FearRadius > 0;
    public virtual bool IsImmuneControl() => false;

    /// <summary>Frost no longer holds it.</summary>
    public virtual bool IsThawed => IsDead || IsDeleteFun;

    public virtual bool IsInAlterShape() => false;
    /// <summary>
    /// If attacker or defender answers false, PRandom returns before it draws, so the damage cursor
    /// stays put and later hits draw other numbers than they would have.
    /// </summary>
    public virtual bool IsCanCalcCrit() => true;
    public virtual bool IsCanCalcDodge() => true;

    /// <summary>Both are generals of one side.</summary>
    public virtual bool IsFriend(AttributeBase other) => false;


    public virtual int FearRadius
    {
        get => (int)GetBuffValue(eAttribute.FearTime);
        set => SetBuffData(eAttribute.FearTime, value);
    }

    // What only buffs give.
    public virtual int HealByAttacked => UtilBattle.MathFloor(GetBuffValue(eAttribute.HealByBeAttacked));
    public virtual int AntiHeal => (int)GetBuffValue(eAttribute.AntiHeal);
    /// <summary>
    /// Cut to a whole number, so 1.9 counts as 1; below 1, Heal leaves a heal a heal.
    /// </summary>
    public virtual int HealChangeToDamageRate => (int)GetBuffValue(eAttribute.HealChangeToDamage);
    public virtual float AntiHealOther => GetBuffValue(eAttribute.AntiHealOther);
    public virtual float SkillEnergy => GetBuffValue(eAttribute.SkillEnergy);
    public virtual float SkillRange => GetBuffValue(eAttribute.SkillRange);
    public float CareerFireDamageRate => GetBuffValue(eAttribute.CareerFireDamageRate);
    public float CareerEarthDamageRate => GetBuffValue(eAttribute.CareerEarthDamageRate);
    public float CareerWindDamageRate => GetBuffValue(eAttribute.CareerWindDamageRate);
    public float CareerWaterDamageRate => GetBuffValue(eAttribute.CareerWaterDamageRate);
    public float DebuffDamageRate => GetBuffValue(eAttribute.DebuffDamageRate);
    public float AddBuffAtCalcDebuff => GetBuffValue(eAttribute.AddBuffAtCalcDebuff);
    public float DebuffDamageRateWithCheckCount => GetBuffValue(eAttribute.DebuffDamageRateWithCheckCount);
    public float DotIncreaseRate => GetBuffValue(eAttribute.DotIncreaseRate);
    public virtual bool ImmumeControl => IsCanTrriger(eAttribute.ControlImmune);
    public virtual bool IsCharmed => IsCanTrriger(eAttribute.Charmed);
    public bool IsIgnoreDodge => IsCanTrriger(eAttribute.IgnoreDodge);
    public bool IsCanNotAttacked => IsCanTrriger(eAttribute.IsCanNoAttacked);
    public bool HasBuffAnim => IsCanTrriger(eAttribute.PlayAnim);
    /// <summary>
    /// Allowed without any buff, since 0 passes; only a negative sum forbids it.
    /// </summary>
    public bool IsCanFireEntity => GetBuffValue(eAttribute.PVEIsCanFireEntity) >= 0;
    public bool IsCanShowHPBar => GetBuffValue(eAttribute.HideHPBar) == 0;

    /// <summary>How many buffs forbid it everything but normal attacks and what it does when it dies.</summary>
    public int IsOnlyCanCastNormalAndDieSkill => (int)GetBuffValue(eAttribute.IsOnlyCanCastNormalAndDieSkill);

    /// <summary>Marks that make it more vulnerable, as some skills leave them.</summary>
    public virtual float AddDamageMark { get => 0; set { } }
    /// <summary>
    /// Nothing is kept here: it reads 0 and drops what is written, so marks need an override.
    /// </summary>
    public virtual int AddDamageMarkLevel { get => 0; set { } }

    /// <summary>Works out again what follows from the numbers. Whoever changes one of them calls it.</summary>
    public virtual void CalAttribute()
    {
        if (IsDeleteFun)
            return;

        // Without a buff component there is no stun, even if the base value of Stunning is 1.
        mIsStuning = GetBuff() != null && !IsImmuneControl() && GetBasicAddBuffData(eAttribute.Stunning) >= 1;
        // Must come after the stun is settled, as IsStunning reads that field unless overridden.
        // The sum is per second and is divided into frames; below 0 it counts as 0, so slowing can
        // stop an entity but not turn it back.
        mMoveSpeed = IsStunning ? 0 : MathF.Max((float)GetBasicAddBuffData(eAttribute.MoveSpeed), 0) / ConstApp.BattleFrame;
    }

    void ClearStats()
    {
        DamageType = eAttackDamageType.PhysicalAttack;
        mIsStuning = false;
        mMoveSpeed = 0;
    }
}
