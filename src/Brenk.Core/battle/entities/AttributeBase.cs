namespace Brenk;

/// <summary>
/// An entity with numbers. Each number has a base value, the entity's own, and what its buffs add; how the two make
/// one is the rule of the single property.
/// </summary>
[Lua]
public abstract partial class AttributeBase : BattleEntity
{
    ComBasicData? mComBasicData;
    ComBuff? mComBuff;
    ComDigitData<bool>? mSwitches;
    ComDigitData<int>? mCounters;
    int mId;

    public int ID => mId;
    public virtual void SetGeneralId(int id) => mId = id;

    public int GetCamp() => Base(eAttribute.Camp) > 0 ? (int)Base(eAttribute.Camp) : 1;

    /// <summary>The frame at which it enters the battle.</summary>
    public int AppearFrame { get; set; }

    /// <summary>It leaves the battle at the beginning of the next frame.</summary>
    public bool IsDelete { get; set; }

    public bool IsDeleteFun => IsDelete || IsDestory;

    /// <summary>The frame count that its own times go by.</summary>
    public virtual int GetMyTimeNow() => BattleModel.Instance.Now;

    /// <summary>Stands still for a while.</summary>
    public void SetStandTime(float seconds) =>
        CheckAndAddComp<ComDelayIdle>().AfterFrame = UtilBattle.GetFrameByTime(seconds) + BattleModel.Instance.Now;

    public ComBasicData? GetBasicData() => mComBasicData ??= GetComp<ComBasicData>();
    public ComBuff? GetBuff() => mComBuff ??= GetComp<ComBuff>();

    /// <summary>The skill that it casts, or cast last.</summary>
    public virtual SkillBase? CurrentSkill => null;

    public float GetBasicData(int type, float defaultValue) => IsDeleteFun ? defaultValue : GetBasicData()?.GetData(type, defaultValue) ?? defaultValue;

    public void SetBasicData(int type, float value)
    {
        if (IsDestory)
            Logger.LogError("destory " + this);
        else
            GetBasicData()?.SetData(type, value);
    }

    /// <summary>What the buffs add.</summary>
    public float GetBuffValue(int type) => GetBuff()?.BasicAtt.GetData(type, 0) ?? 0;

    public virtual void SetBuffData(int type, double value)
    {
        GetBuff()?.BasicAtt.SetData(type, value);
        RecordChange(type);
    }

    public double GetBasicAddBuffData(int type) => Base(type) + GetBuffValue(type);
    public bool IsCanTrriger(int type) => GetBuffValue(type) > 0;

    ComDigitData<bool>? Switches => mSwitches ??= GetComp<ComDigitData<bool>>();
    ComDigitData<int>? Counters => mCounters ??= GetComp<ComDigitData<int>>();
    public bool GetBoolData(int type, bool defaultValue) => Switches?.GetData(type, defaultValue) ?? defaultValue;
    public int GetIntData(int type, int defaultValue) => Counters?.GetData(type, defaultValue) ?? defaultValue;

    public void SetBoolData(int type, bool value)
    {
        if (!IsDelete)
            Switches?.SetData(type, value);
    }

    public void SetIntData(int type, int value)
    {
        if (!IsDelete)
            Counters?.SetData(type, value);
    }

    protected float Base(int type) => GetBasicData()?.GetData(type, 0) ?? 0;
    protected void SetBase(int type, float value) => GetBasicData()?.SetData(type, value);
    void RecordChange(int type) => CheckAndAddComp<ComAttributeState>().RecordChangedState(type);

    /// <summary>Its trigger of this kind answers from now on.</summary>
    public void AddTrigger<T>() where T : IBattleTrigger, new() => GetComp<CompTrigger>()?.AddListener<T>();
    public void RemoveTrigger<T>() where T : IBattleTrigger => GetComp<CompTrigger>()?.RemoveListener<T>();
    public void SendTrigger<T>(IBattleData battleDatas, params ReadOnlySpan<object?> datas) where T : IBattleTrigger => GetComp<CompTrigger>()?.Run<T>(this, battleDatas, datas);

    protected override void OnDispose()
    {
        mComBasicData = null;
        mComBuff = null;
        mSwitches = null;
        mCounters = null;
        mId = 0;
        AppearFrame = 0;
        IsDelete = false;
        ClearStats();
        ClearHp();
        ClearView();
    }
}
