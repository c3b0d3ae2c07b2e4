namespace Brenk;

public abstract partial class AttributeEntity
{
    public void InitHp(long t)
    {
        SetBase(eAttribute.HP, t);
        SetBase(eAttribute.MaxHp, t);
    }

    /// <summary>Has more health than anybody can take. Its bar counts what it has lost.</summary>
    public bool IsEndless => MaxHp >= int.MaxValue;

    public float HpRatio => GetHpRatio();

    /// <summary>Which kinds of target it reaches, one bit each.</summary>
    public int AttackType
    {
        get => (int)Base(eAttribute.AttackStateAttribute) + (int)GetBuffValue(eAttribute.AttackStateAttribute);
        set => SetBase(eAttribute.AttackStateAttribute, value);
    }

    /// <summary>Which kind of target it is.</summary>
    public virtual int DefenseType
    {
        get => GetBuffValue(eAttribute.DefenseStateAttribute) > 0 ? (int)GetBuffValue(eAttribute.DefenseStateAttribute) : OrginalDefenseType;
        set => SetBase(eAttribute.DefenseStateAttribute, value);
    }

    public virtual int OrginalDefenseType => (int)Base(eAttribute.DefenseStateAttribute);

    public int AttackDamageType { get => GetIntData(eAttribute.AttackDamageType, 1); set => SetIntData(eAttribute.AttackDamageType, value); }

    /// <summary>What every hit on it is multiplied by.</summary>
    public float DamagePer { get => (float)GetBasicAddBuffData(eAttribute.DamagePer); set => SetBase(eAttribute.DamagePer, value); }

    public float Critic { get => (float)GetBasicAddBuffData(eAttribute.Critic); set => SetBase(eAttribute.Critic, value); }
    public float CritChangeRatio { get => (float)GetBasicAddBuffData(eAttribute.CritChangeRatio); set => SetBase(eAttribute.CritChangeRatio, value); }
    public int HitRate { get => Whole(eAttribute.HitRate); set => SetBase(eAttribute.HitRate, value); }
    public int Dodge { get => Whole(eAttribute.Dodge); set => SetBase(eAttribute.Dodge, value); }
    int Whole(int type) => (int)Base(type) + (int)GetBuffValue(type);

    /// <summary>Hits that it takes without harm.</summary>
    public int MagicShield => (int)GetBuffValue(eAttribute.MagicShield);

    public void AddMagicShield(int value)
    {
        SetBuffData(eAttribute.MagicShield, value + MagicShield);
        CalAttribute();
        IsModify = true;
    }

    /// <summary>The part of its health that one hit may take, 0: any.</summary>
    public float CheckDamageWithHpPercent => GetBuffValue(eAttribute.CheckDamageWithHpPercent);

    /// <summary>How far it reaches around its place when others measure their distance.</summary>
    public float HitRadius { get => GetBasicData(eAttribute.HitRadius, 0); set => SetBasicData(eAttribute.HitRadius, value); }

    public float Scale
    {
        get => (float)GetBasicAddBuffData(eAttribute.Scale);
        set
        {
            IsModify = true;
            SetBase(eAttribute.Scale, value);
            CalAttribute();
        }
    }

    public float Height
    {
        get => Base(eAttribute.Height) + GetFallingHeight();
        set
        {
            IsModify = true;
            SetBase(eAttribute.Height, value);
            CalAttribute();
        }
    }

    public virtual float GetFallingHeight() => 0;

    /// <summary>How far it would go in one frame without buffs.</summary>
    public float BaseSpeed => MathF.Max(Base(eAttribute.MoveSpeed), 0) / ConstApp.BattleFrame;

    public bool IsSlowDown => MoveSpeed < BaseSpeed;

    public virtual void SetMoveSpeed(float ms)
    {
        SetBase(eAttribute.MoveSpeed, ms);
        CalAttribute();
    }

    public virtual float GetCritGrowRatio() => 0;
    public virtual float TakePhyDamageRatio() => 0;
    public virtual float TakeMagDamageRatio() => 0;
    public bool UseDamageTypeFactor { get => GetBoolData(eAttribute.UseDamageTypeFactor, false); set => SetBoolData(eAttribute.UseDamageTypeFactor, value); }

    /// <summary>Dead, but somebody can still call it back.</summary>
    public virtual bool IsResurrectable() => false;

    /// <summary>The attacker's last word on his hit.</summary>
    public virtual int ModifyTargetDamageAsAttacker(int damage, AttributeEntity def, ConfigItemCfgDamage? damageConfig) => damage;

    /// <summary>The sum that its skills deal is shown.</summary>
    public bool NeedShowTotalDamage { get => GetBoolData(eAttribute.NeedShowTotalDamage, false); set => SetBoolData(eAttribute.NeedShowTotalDamage, value); }

    public bool IsInSheepState { get => GetBoolData(eAttribute.IsInSheepState, false); set => SetBoolData(eAttribute.IsInSheepState, value); }

    public override void CalAttribute()
    {
        if (IsDeleteFun)
            return;

        base.CalAttribute();
        if (GetBuff() != null)
            mIsCanReleaseSkill = GetBuffValue(eAttribute.IsCastSkill) == 0 && !IsFrozen();

        var speed = BattleModel.Instance.BattleSpeed;
        mAnimationSpeed = MoveSpeed == 0 || BaseSpeed == 0 ? speed : MoveSpeed / BaseSpeed * speed;
    }

    bool IsFrozen()
    {
        var frozen = GetBuffValue(eAttribute.Frozen);
        if (frozen < 0)
            SetBuffData(eAttribute.Frozen, 0);
        return frozen > 0;
    }
}
