namespace Brenk;

/// <summary>Something that an entity carries for a while and that changes it meanwhile.</summary>
public abstract class Buff : Logic
{
    // Groups with rules of their own.
    public const int ClearsDebuffs = 31;
    public const int ClearsPositive = 32;
    public const int Suppresses = 33;
    public const int ClearsAll = 999_998;
    public const int KeepsDebuffsOff = 999_999;

    const float UsualFade = 2;
    static readonly List<int> Nothing = [];

    EntityRef<AttributeBase> mSourceAttr;
    EntityRef<AttributeBase> mBuffOwnerAttr;
    EntityRef<AttributeBase> mEffect;
    bool mIsEffectShown;

    protected Buff(BuffStart start)
    {
        BuffConfigId = start.Id;
        BuffConfig = start.Row;
        data = start.Row.value;
        StartTime = start.Now;
        Duration = start.Duration;
        Interval = UtilBattle.GetFrameByTime(start.Row.interval);
        LastTime = ExecuteTypeBuff == eBuffExecuteType.ContinuedExecute ? start.Now : start.Now - Interval;
        OverlayRuleType = (eBuffRuleType)(ConfigMgr.GetBuffRuleConfig().GetItem(OverlayType)?.type ?? (int)eBuffRuleType.Mutex);
        EffectColor = GetColor(start);
    }

    public int BuffConfigId { get; }
    public ConfigItemCfgBuff BuffConfig { get; }
    public BuffState State { get; private set; }

    /// <summary>Its owner's container knows it.</summary>
    internal bool IsListed { get; set; }

    public eBuffExecuteType ExecuteTypeBuff => (eBuffExecuteType)BuffConfig.buffType;

    /// <summary>It works again and again, not as long as it lasts.</summary>
    public bool IsPeriodic => ExecuteTypeBuff is eBuffExecuteType.ContinuedExecute or eBuffExecuteType.ContinuedExecuteAndFirstExecute;

    /// <summary>The attribute that it works on.</summary>
    public int BuffAttriType => BuffConfig.type;

    /// <summary>How much; in what, its row says.</summary>
    public float data { get; set; }

    // Times are frames of its owner's clock.
    public int StartTime { get; set; }
    public int Duration { get; set; }
    public int Interval { get; }
    public int LastTime { get; private set; }
    public int GetLeftTime(int now) => (int)Math.Min(int.MaxValue, (long)Duration + StartTime - now);
    public void Lengthen(int frames) => Duration = (int)Math.Min(int.MaxValue, (long)Duration + frames);

    // What it is to others.
    public bool IsDebuff => BuffConfig.debuff == 1;
    public bool IsDebuffHP => BuffConfig.debuffHP == 1;
    public bool IsControllBuff => BuffConfig.controllBuff == 1;
    public bool IsCanAddToAll => BuffConfig.IsCanAddToAll == 1;
    public bool IsRemovable => BuffConfig.cantRemove != 1;
    public bool IsDisplayIcon => BuffConfig.isDisplayIcon == 0;
    public string Icon => BuffConfig.Icon ?? "";

    // How it stacks.
    public int OverlayType => BuffConfig.overlayType;
    public eBuffRuleType OverlayRuleType { get; }
    public int Limit => BuffConfig.limit;
    public int Priority => BuffConfig.priority;

    /// <summary>The groups that it puts aside.</summary>
    public List<int> ListIgnore => OverlayType == Suppresses ? BuffConfig.ignoreBuff ?? Nothing : Nothing;

    // Where it comes from.
    public AttributeBase? SourceAttr { get => mSourceAttr.Value; set => mSourceAttr = new(value); }
    public AttributeBase? BuffOwnerAttr { get => mBuffOwnerAttr.Value; set => mBuffOwnerAttr = new(value); }
    public ISkillAdpator? SourceSkill { get; set; }

    /// <summary>The buff that has brought it.</summary>
    public Buff? Giver { get; internal set; }

    /// <summary>Whether a buff of this row stands somewhere at its beginning, or is the same.</summary>
    public bool IsLedToBy(int id)
    {
        for (var buff = this; buff != null; buff = buff.Giver)
        {
            if (buff.BuffConfigId == id)
                return true;
        }

        return false;
    }

    /// <summary>What the giver would deal with a hit; the measure of buffs that hurt.</summary>
    public int Damage { get; set; }

    /// <summary>So much more it hurts.</summary>
    public float ValueRate { get; set; }

    /// <summary>Tints its owner.</summary>
    public ShaderData? EffectColor { get; }

    static ShaderData? GetColor(BuffStart start)
    {
        var row = start.Row;
        if (row.effectColor <= 0 || ConfigMgr.GetBuffColorConfig().GetItem(row.effectColor) is not { } color)
            return null;

        return new ShaderData
        {
            ColTo = Color.FromBytes((byte)color.r, (byte)color.g, (byte)color.b, (byte)color.a),
            PreInterval = row.colorPreTime > 0 ? row.colorPreTime : UsualFade,
            SurInterval = row.colorSurTime > 0 ? row.colorSurTime : UsualFade,
            Duration = start.Duration,
        };
    }

    /// <summary>Whether chance lets it begin. Buffs without a chance of their own throw no dice, nor do those that have begun before.</summary>
    public bool GetAddSucessByProbability()
    {
        if (BuffConfig.probability <= 0 || State != BuffState.Init)
            return true;

        UtilBattle.Debug($"[DoDamage] GetAddSucessByProbability ");
        return UtilBattle.Random.PVP_IsVaild(BuffConfig.probability * 100);
    }

    /// <summary>It goes on through its last frame.</summary>
    public virtual bool IsValidTime(AttributeBase entity, int now) => GetLeftTime(now) >= 0;

    /// <summary>Whether it is due again. If so, the next interval begins.</summary>
    public bool IsVaildExecuteTime(AttributeBase entity, int now)
    {
        if (now < LastTime + Interval)
            return false;

        LastTime = now;
        return true;
    }

    public abstract void Execute(AttributeBase entity, IBattleData datas);
    protected abstract void OnEnter(AttributeBase entity, IBattleData datas);
    protected virtual void OnExit(AttributeBase entity, IBattleData datas) => DeleteEffect(entity, datas);

    public void Enter(AttributeBase entity, IBattleData datas)
    {
        if (State == BuffState.Enter)
            return;

        State = BuffState.Enter;
        OnEnter(entity, datas);

        // Its work may have been its end.
        if (HasEffect && State == BuffState.Enter && !IsUnseen)
            AddEffect(entity, datas);
    }

    /// <summary>It works without effects until <see cref="Show"/>: its owner has no model yet that they could hang on.</summary>
    internal bool IsUnseen { get; set; }

    internal virtual void Show(AttributeBase entity, IBattleData datas)
    {
        IsUnseen = false;
        if (State != BuffState.Enter)
            return;

        ShowAt(entity, BuffConfig.enterFx, datas);
        if (HasEffect)
            AddEffect(entity, datas);
    }

    /// <summary>Ends it, or only puts it aside.</summary>
    public void Exit(AttributeBase entity, IBattleData datas)
    {
        if (State != BuffState.Enter)
            return;

        State = BuffState.Exit;
        OnExit(entity, datas);
    }

    /// <summary>Its effect lasts as long as it does.</summary>
    protected virtual bool HasEffect => BuffConfig.effect > 0;

    /// <summary>The effect takes turns with those of other buffs.</summary>
    public bool IsEffectTakeTurn => BuffConfig.IsFxTakeTurn != 0;

    /// <summary>The entity that is its effect; 0: it has none of its own.</summary>
    public int EffectId => mEffect.Value?.ID ?? 0;

    void AddEffect(AttributeBase entity, IBattleData datas)
    {
        mIsEffectShown = true;
        mEffect = new(datas.BeginEffect(this, entity));
    }

    void DeleteEffect(AttributeBase entity, IBattleData datas)
    {
        if (!mIsEffectShown)
            return;

        mIsEffectShown = false;
        datas.EndEffect(this, entity, mEffect.Value);
        mEffect = default;
    }

    protected void ShowAt(AttributeBase owner, int effectId, IBattleData datas)
    {
        if (effectId != 0 && !IsUnseen && !owner.IsDead && !owner.IsDeleteFun)
            datas.ShowEffect(effectId, owner);
    }
}
