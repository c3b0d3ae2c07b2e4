namespace Brenk;

/// <summary>A skill that its owner does not cast: something sets it off.</summary>
public abstract class PassiveSkillBase(int configId) : PVPSkillBase(configId)
{
    readonly List<Type> mTriggerTypes = [];

    /// <summary>Says what sets it off, with <see cref="AddTrigger{T}"/>.</summary>
    public abstract void InitPassiveSkill(PVPEntity en);

    /// <summary>Classes of <see cref="PassiveCommonTrigger"/>.</summary>
    public List<Type> GetTriggerTypeList() => mTriggerTypes;

    protected void AddTrigger<T>(PVPEntity en) where T : PassiveCommonTrigger, new()
    {
        en.AddTrigger<T>();
        mTriggerTypes.Add(typeof(T));
    }

    public override void Cast(PVPEntity owner, PVPDatas datas)
    {
        base.Cast(owner, datas);
        if (GetRenderConfig() is { } look)
        {
            foreach (var effect in look.FxList)
                PVPEventCreateAttackEffect.CreateAttackEffect(owner, owner, this, 0, effect);
        }
        else
        {
            foreach (var effect in Row.effect ?? [])
                PVPEventCreateAttackEffect.CreateAttackEffect(owner, owner, this, effect, null);
        }
    }

    // It keeps nobody busy.
    public override void Frame(PVPEntity owner, int now, PVPDatas datas) { }
    public override bool IsCasting(PVPEntity owner) => false;
    protected override void ShowCastInfo(PVPEntity owner) { }
}
