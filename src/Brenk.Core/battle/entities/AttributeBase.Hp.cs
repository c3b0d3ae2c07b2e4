/*
 * Keeps an entity's health, death flag and damage shield. A change passes from AddHp, through Heal
 * if it is a gain, to RealAddHp, which asks GetFixedHP, settles death and stores the result.
 * Health and shield lie as base values in ComBasicData, while the death flag, the death count and
 * the shield's peak are fields that ClearHp resets on disposal. SetHp and SetHpByPercent write
 * past this path and its heal rules.
 */
namespace Brenk;

public abstract partial class AttributeBase
{
    bool mIsDead;
    int mMaxDamageShield = 1;

    public virtual bool IsDead => mIsDead;
    public void SetUndead() => mIsDead = false;

    public void SetAsDead()
    {
        // Counts before the flag is set, so a second call for the same death adds nothing.
        Deaths += mIsDead ? 0 : 1;
        mIsDead = true;
    }

    /// <summary>Some rise again.</summary>
    internal int Deaths { get; private set; }

    /// <summary>Above the maximum it is cut, but only for the next question.</summary>
    public virtual long Hp
    {
        get
        {
            var hp = StoredHp;
            CutHp();
            return hp;
        }
    }

    protected void CutHp()
    {
        if (StoredHp > MaxHp)
            SetBase(eAttribute.HP, MaxHp);
    }

    public virtual long MaxHp => (long)(Base(eAttribute.MaxHp) + GetBuffValue(eAttribute.MaxHp));

    /// <summary>Who has no health at all lacks none.</summary>
    public float GetHpRatio() => MaxHp == 0 ? 1 : (float)Hp / MaxHp;

    protected long StoredHp => (long)Base(eAttribute.HP);

    public virtual void SetHp(long hp)
    {
        SetBase(eAttribute.HP, hp);
        IsModify = true;
    }

    /// <summary>
    /// t is a share, not a percentage: 0.5 of 1000 gives 500. What truncates to 0 kills, but a
    /// larger share does not bring a dead one back.
    /// </summary>
    public virtual void SetHpByPercent(float t)
    {
        SetBase(eAttribute.HP, MaxHp * t);
        if (Hp == 0)
            SetAsDead();
        RecordChange(eAttribute.HP);
        IsModify = true;
    }

    /// <summary>The last blow it took. Only the contest remembers it.</summary>
    public virtual ILastHit? LastHit => null;

    /// <summary>Heals, or hurts with a negative amount, and gives back the amount that counted. Everything that changes health comes through here.</summary>
    public virtual long AddHp(long addHp, ISkillAdpator? sourceSkill, bool isFromSelf)
    {
        if (IsDead)
            return 0;

        if (addHp >= 1)
            addHp = Heal(addHp, sourceSkill, isFromSelf);
        RealAddHp(addHp, sourceSkill);
        // The amount after the heal rules, not after the cap: 100 healed at 950 of 1000 answers
        // 100.
        return addHp;
    }

    long Heal(long addHp, ISkillAdpator? sourceSkill, bool isFromSelf)
    {
        UtilBattle.Debug($"[AddHp] AddHp {addHp} {this}");
        // The first rule that applies wins. With a rate of 2, a heal of 100 becomes -200, and
        // RealAddHp takes it as a blow.
        if (HealChangeToDamageRate >= 1)
        {
            addHp = (long)MathF.Round(-(float)addHp * HealChangeToDamageRate);
            if (LastHit != null)
                AddDamageTip(ID, (int)Math.Min(-addHp, int.MaxValue), eDamageTextType.PVPNormal, sourceSkill, eTipType.Damage);
            UtilBattle.Debug($"[DoDamage] healChangeToDamageRate {addHp} {this}");
        }
        else if (AntiHeal != 0)
        {
            // AntiHeal is a percentage: 30 leaves 140 of 200. Above 100 the heal turns into harm.
            addHp -= (long)MathF.Round(addHp * AntiHeal / 100f);
            UtilBattle.Debug($"[DoDamage] antiHeal {addHp} {this}");
        }
        else if (AntiHealOther > 0 && !isFromSelf && LastHit is { } hit && hit.AttackId != ID)
        {
            addHp = 0;
            UtilBattle.Debug($"[DoDamage] antiHealOther {addHp} {this}");
        }

        return addHp;
    }

    public virtual void RealAddHp(long addHp, ISkillAdpator? sourceSkill)
    {
        if (IsDestory)
        {
            UtilBattle.Debug($"[DoDamage] IsDestory {addHp}");
            return;
        }

        UtilBattle.Debug($"[DoDamage] RealAddHp {addHp}");
        var hp = GetFixedHP(StoredHp + addHp);
        if (hp <= 0)
        {
            hp = 0;
            SetAsDead();
        }
        else if (addHp > 0)
        {
            // Whoever has fallen but cannot die just now is saved by it.
            if (StoredHp <= 0)
                SetUndead();
            hp = Math.Min(hp, MaxHp);
        }

        SetBase(eAttribute.HP, hp);
        IsModify = true;
        RecordChange(eAttribute.HP);
    }

    /// <summary>The last word on a new health.</summary>
    public virtual long GetFixedHP(long hp) => hp;

    public virtual void SetReBornWithHp(int hp, ISkillAdpator? sourceSkill)
    {
        // The flags must go first, since AddHp refuses the dead and RealAddHp the destroyed. The
        // heal rules still apply: with 0 health stored and nothing left of hp, RealAddHp marks it
        // dead again.
        IsDelete = false;
        IsDestory = false;
        mIsDead = false;
        AddHp(hp, sourceSkill, false);
    }

    public int DamageShield => (int)Base(eAttribute.DamageShield);

    /// <summary>What the shield was at its best, for its bar.</summary>
    public int MaxDamageShield => mMaxDamageShield;

    /// <summary>
    /// The peak adds up gains and ignores losses until the shield is gone: 300, then -100, then 50
    /// leave a shield of 250 and a peak of 351. At 0 it goes back to 1.
    /// </summary>
    public void AddDamageShield(float value)
    {
        if (value > 0)
        {
            SetBase(eAttribute.DamageShield, Base(eAttribute.DamageShield) + value);
            mMaxDamageShield += (int)value;
            return;
        }

        var shield = DamageShield + value;
        if (shield <= 0)
        {
            shield = 0;
            mMaxDamageShield = 1;
        }

        SetBase(eAttribute.DamageShield, shield);
    }

    public float OverloadShield
    {
        get => GetBasicData(eAttribute.OverloadShield, 0);
        set => SetBasicData(eAttribute.OverloadShield, value);
    }

    public float OverloadShieldCount
    {
        get => GetBasicData(eAttribute.OverloadShieldCount, 0);
        set => SetBasicData(eAttribute.OverloadShieldCount, value);
    }

    public bool IsHurtable
    {
        // Buffs count too: setting true clears only the base value, so a buff on Invincible still
        // protects.
        get => GetBasicAddBuffData(eAttribute.Invincible) <= 0;
        set => SetBase(eAttribute.Invincible, value ? 0 : 1);
    }

    void ClearHp()
    {
        mIsDead = false;
        Deaths = 0;
        mMaxDamageShield = 1;
    }
}
