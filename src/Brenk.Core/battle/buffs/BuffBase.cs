namespace Brenk;

/// <summary>A buff that changes a number; those that do more derive from it.</summary>
public class BuffBase(BuffStart start) : Buff(start)
{
    readonly BuffKind mKind = start.Kind;

    // What it has put into its owner's numbers, to take out exactly that.
    readonly List<(int Type, double Amount)> mGiven = [];

    bool mHasWorked;

    public eMathType MathType => (eMathType)BuffConfig.mathType;

    /// <summary>Its owner tells that he has it.</summary>
    internal bool IsShowTip { get; set; }

    /// <summary>The changes of health that it brings are shown as numbers.</summary>
    public bool IsShowUI { get; set; } = true;

    public override bool IsValidTime(AttributeBase entity, int now) => base.IsValidTime(entity, now) && !IsUsedUp(entity);

    /// <summary>While it is put aside, nobody uses it.</summary>
    bool IsUsedUp(AttributeBase entity) =>
        ExecuteTypeBuff == eBuffExecuteType.BuffValue && State == BuffState.Enter && entity.GetBuffValue(BuffAttriType) == 0;

    public override void Execute(AttributeBase entity, IBattleData datas)
    {
        if (ExecuteTypeBuff == eBuffExecuteType.Once)
            return;

        if (BuffConfig.state > 0)
            entity.SetAnimation((eAnimationState)BuffConfig.state);
        if (BuffAttriType is eAttribute.Frozen or eAttribute.FrozenTouch && entity.IsThawed)
            Duration = 0;
        if (IsPeriodic)
            Work(entity, datas);
    }

    protected override void OnEnter(AttributeBase entity, IBattleData datas)
    {
        if (EffectColor != null)
        {
            entity.ColorForce.Add(EffectColor);
            Facade.CtrlChannel.Announce(ConstCtrl.BattleForceColor, entity);
        }

        // What happens once does not happen again when the buff was put aside and comes back.
        if (!IsPeriodic && !(ExecuteTypeBuff == eBuffExecuteType.Once && mHasWorked))
            Work(entity, datas);
        if (IsShowTip)
            BuffWords.Show(BuffConfigId, entity, datas, SourceSkill);
        ShowAt(entity, BuffConfig.enterFx, datas);
    }

    protected override void OnExit(AttributeBase entity, IBattleData datas)
    {
        base.OnExit(entity, datas);
        if (ExecuteTypeBuff != eBuffExecuteType.Once)
            RemoveCalc(entity, datas);
        if (EffectColor != null && entity.ColorForce.Remove(EffectColor))
            Facade.CtrlChannel.Announce(ConstCtrl.BattleForceColor, entity);
        if (ExecuteTypeBuff != eBuffExecuteType.Once)
            ShowAt(entity, BuffConfig.exitFx, datas);

        BuffActions.Run(BuffConfig.listActionIDExit, this, entity, datas);
    }

    void Work(AttributeBase entity, IBattleData datas)
    {
        mHasWorked = true;
        if (IsDebuff && entity.IsCanTrriger(eAttribute.AddBuffAtCalcDebuff))
            entity.GetBuff()?.OnTriggerAddBuffAtCalcDebuff(entity, datas);
        AddCalc(entity, datas);
    }

    /// <summary>Does its work once.</summary>
    public virtual void AddCalc(AttributeBase entity, IBattleData datas)
    {
        // Of what it gives again and again, only the last time is taken back.
        mGiven.Clear();
        if (mKind.Work is { } work)
            work(this, entity, datas);
        else
            GiveValue(entity, BuffAttriType);

        // It may have ended its owner, or the scripts the battle.
        if (entity.IsDestory)
            return;

        if (BuffConfig.scale != 0)
            Give(entity, eAttribute.Scale, entity.GetBasicData(eAttribute.Scale, 0) * BuffConfig.scale);
        entity.CalAttribute();
        entity.IsModify = true;
    }

    /// <summary>Takes back what it has given.</summary>
    public virtual void RemoveCalc(AttributeBase entity, IBattleData datas)
    {
        foreach (var (type, amount) in mGiven)
            Change(entity, type, -(IsShield(type) ? Math.Min(amount, GetRestOfShield(entity, type)) : amount));
        mGiven.Clear();
        entity.CalAttribute();
        entity.IsModify = true;
    }

    static bool IsShield(int type) => type is eAttribute.DamageShieldByMaxHp or eAttribute.DamageShieldByAtkValue or eAttribute.MagicShield;

    /// <summary>What is left of it once the others keep as much as they have lent: what was used up is not taken a second time.</summary>
    double GetRestOfShield(AttributeBase entity, int type)
    {
        var isMagic = type == eAttribute.MagicShield;
        double left = isMagic ? GetGiven(entity, type) : entity.DamageShield, others = 0;
        foreach (var buff in entity.GetBuff()?.Buffs ?? [])
        {
            if (buff == this || buff is not BuffBase other)
                continue;
            foreach (var given in other.mGiven)
                others += IsShield(given.Type) && given.Type == eAttribute.MagicShield == isMagic ? given.Amount : 0;
        }

        return Math.Max(0, left - others);
    }

    internal void Give(AttributeBase entity, int type, double amount)
    {
        Change(entity, type, amount);
        mGiven.Add((type, amount));
    }

    static void Change(AttributeBase entity, int type, double amount)
    {
        if (type == eAttribute.IsOnlyCanCastNormalAndDieSkill)
            UtilBattle.Debug($"【IsOnlyCanCastNormalAndDieSkill】 {(amount > 0 ? "add" : "remove")} {entity.ID}");
        switch (type)
        {
            case eAttribute.DamageShieldByMaxHp or eAttribute.DamageShieldByAtkValue:
                entity.AddDamageShield((float)amount);
                break;
            case eAttribute.OverloadShield:
                entity.OverloadShield += (float)amount;
                break;
            default:
                entity.SetBuffData(type, GetGiven(entity, type) + amount);
                break;
        }

        if (type == eAttribute.AttackRange)
            Facade.ViewChannel.AnnounceCSAndLua(ConstView.RefreshTowerRange);
    }

    // With all their digits, so that nothing is left over when everything has been taken back.
    static double GetGiven(AttributeBase entity, int type) => entity.GetBuff()?.BasicAtt.GetDoubleData(type, 0) ?? 0;

    /// <summary>What all buffs add to an attribute once this one has added its own part.</summary>
    internal double GetTargetValue(AttributeBase entity, int type)
    {
        var given = GetGiven(entity, type);
        var value = MathType switch
        {
            eMathType.PerType => given + entity.GetBasicData(type, 0) * data / 100,
            eMathType.IntType or eMathType.PercentByAll => given + data,
            eMathType.PercentBySource => given + (SourceAttr?.GetBasicData(type, 0) ?? 0) * data * 0.01f,
            eMathType.PercentByBuff => given + (float)given * data * 0.01f,
            _ => 0,
        };
        return BuffConfig.maxValue == 0 ? value : Math.Min(value, BuffConfig.maxValue);
    }

    internal void GiveValue(AttributeBase entity, int type) => Give(entity, type, GetTargetValue(entity, type) - GetGiven(entity, type));

    /// <summary>Heals by its value, or by that many hundredths of the base. Below 0, it hurts.</summary>
    internal void ChangeHp(AttributeBase entity, long hpBase, IBattleData datas)
    {
        var heal = MathType switch
        {
            eMathType.PerType => data * hpBase / 100,
            eMathType.IntType => data,
            _ => 0,
        };

        // Some have more health than an int holds. What is too much for it is as much as there can be, either way.
        var damage = Math.Max(-int.MaxValue, (int)-MathF.Round(heal));
        if (damage >= 1 && ValueRate > 0)
            damage = (int)((ValueRate + 1) * damage);
        datas.Hurt(entity, damage, this);
    }
}
