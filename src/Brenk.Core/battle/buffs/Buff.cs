namespace Brenk;

/// <summary>Something that an entity carries for a while and that changes it meanwhile.</summary>
public abstract class Buff : Logic, IComparable<Buff>
{
    static int AutoID;

    EntityRef<AttributeBase> mSourceAttr;
    EntityRef<AttributeBase> mBuffOwnerAttr;

    protected Buff(int duration, int startTime, int interval, int configId)
    {
        Duration = duration;
        StartTime = startTime;
        Interval = interval;
        BuffConfigId = configId;
    }

    /// <summary>Its number since the program began.</summary>
    public int SerialId { get; } = AutoID++;

    public int BuffConfigId { get; }
    public ConfigItemCfgBuff? BuffConfig => field ??= ConfigMgr.GetBuffConfig().GetItem(BuffConfigId);
    public int EffectConfigID => BuffConfig?.effect ?? 0;

    public BuffState State { get; protected set; }
    public eBuffExecuteType ExecuteTypeBuff { get; set; }

    /// <summary>The attribute that it works on.</summary>
    public int BuffAttriType { get; protected init; }

    /// <summary>How much; in what, its row says.</summary>
    public float data { get; set; }

    // Times are frames of its owner's clock.
    public int StartTime { get; set; }
    public int Duration { get; set; }
    public int Interval { get; set; }
    public int LastTime { get; set; } = -10_000;
    public int GetLeftTime(int now) => Duration + StartTime - now;

    // What it is to others.
    public bool IsDebuff { get; set; }
    public bool IsDebuffHP { get; set; }
    public bool IsControllBuff { get; set; }
    public bool IsDisplayIcon { get; set; } = true;
    public bool IsCanAddToAll { get; set; }

    // How it stacks.
    public int OverlayType { get; set; }
    public eBuffRuleType OverlayRuleType { get; set; } = eBuffRuleType.Mutex;
    public int Limit { get; set; }
    public int Priority { get; set; }
    public List<int>? ListIgnore { get; set; }
    public int CompareTo(Buff? other) => Priority.CompareTo(other?.Priority ?? int.MinValue);

    // Where it comes from.
    public AttributeBase? SourceAttr { get => mSourceAttr.Value; set => mSourceAttr = new(value); }
    public AttributeBase? BuffOwnerAttr { get => mBuffOwnerAttr.Value; set => mBuffOwnerAttr = new(value); }
    public ISkillAdpator? SourceSkill { get; set; }

    /// <summary>What the giver would deal with a hit; the measure of buffs that hurt.</summary>
    public int Damage { get; set; }
    public float ValueRate { get; set; }

    // How it looks.
    public ShaderData? EffectColor { get; set; }
    public float Scale { get; set; }
    public int EnterFxId { get; set; }
    public int ExitFxId { get; set; }
    public string buffTip { get; set; } = "";

    /// <summary>Its effect takes turns with those of other buffs.</summary>
    public bool IsEffectTakeTurn { get; set; }

    public abstract bool IsValidTime(AttributeBase entity, int now);
    public abstract bool IsVaildExecuteTime(AttributeBase entity, int now);
    public abstract void Execute(AttributeBase entity, IBattleData datas);
    protected abstract void OnEnter(AttributeBase entity, IBattleData datas);
    protected virtual void OnExit(AttributeBase entity, IBattleData datas) => throw new NotImplementedException();

    public void Enter(AttributeBase entity, IBattleData datas) => throw new NotImplementedException();
    public void Exit(AttributeBase entity, IBattleData datas) => throw new NotImplementedException();
}
