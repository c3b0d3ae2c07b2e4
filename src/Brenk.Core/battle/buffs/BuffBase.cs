namespace Brenk;

/// <summary>A buff that changes a number; those that do more derive from it.</summary>
public class BuffBase : Buff
{
    public BuffBase(int duration, int startTime, int interval, eMathType mathType, float value, int attriType, int configId)
        : base(duration, startTime, interval, configId)
    {
        MathType = mathType;
        data = value;
        BuffAttriType = attriType;
    }

    /// <summary>How its value becomes an amount.</summary>
    protected eMathType MathType { get; }

    /// <summary>The changes of health that it brings are shown as numbers.</summary>
    public bool IsShowUI { get; set; } = true;

    /// <summary>The state that the owner is put into whenever it works.</summary>
    public eAnimationState? AnimationState { get; set; }

    /// <summary>For kinds that read more of the row.</summary>
    public virtual void InitConfig(ConfigItemCfgBuff cfg) { }

    public virtual void AddCalc(AttributeBase entity, bool isShowUI, IBattleData datas) => throw new NotImplementedException();
    public virtual void RemoveCalc(AttributeBase entity, IBattleData datas) => throw new NotImplementedException();

    public override bool IsValidTime(AttributeBase entity, int now) => throw new NotImplementedException();
    public override bool IsVaildExecuteTime(AttributeBase entity, int now) => throw new NotImplementedException();
    public override void Execute(AttributeBase entity, IBattleData datas) => throw new NotImplementedException();
    protected override void OnEnter(AttributeBase entity, IBattleData datas) => throw new NotImplementedException();
}
