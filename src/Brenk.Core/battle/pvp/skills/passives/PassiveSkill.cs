namespace Brenk;

/// <summary>A skill that its owner does not cast: something sets it off, and it does what its kind says.</summary>
public sealed class PassiveSkill : PVPSkillBase
{
    readonly PassiveKind mKind;

    internal PassiveSkill(int configId, PassiveKind kind) : base(configId) => (mKind, CountLeft) = (kind, Row.count);

    /// <summary>How often it may still work, where its kind counts that.</summary>
    internal int CountLeft { get; set; }

    /// <summary>Its owner listens from now on.</summary>
    public void InitPassiveSkill(PVPEntity en)
    {
        mKind.Init?.Invoke(en);
        foreach (var trigger in mKind.Triggers)
            trigger.Listen(en);
    }

    /// <param name="trigger">A class of <see cref="PassiveCommonTrigger"/>.</param>
    public bool IsSetOffBy(Type trigger)
    {
        foreach (var own in mKind.Triggers)
        {
            if (own.Type == trigger)
                return true;
        }

        return false;
    }

    public override void Cast(PVPEntity owner, PVPDatas datas) => mKind.Cast(this, owner, datas);

    /// <summary>The cast as every skill has it, seen at the owner.</summary>
    internal void CastSelf(PVPEntity owner, PVPDatas datas)
    {
        base.Cast(owner, datas);
        if (GetRenderConfig() is { } look)
        {
            foreach (var effect in look.FxList)
                PVPEventCreateAttackEffect.CreateAttackEffect(owner, owner, this, 0, effect);
        }
        else if (Row.effect != null)
        {
            foreach (var effect in Row.effect)
                PVPEventCreateAttackEffect.CreateAttackEffect(owner, owner, this, effect, null);
        }
    }

    // It keeps nobody busy.
    public override void Frame(PVPEntity owner, int now, PVPDatas datas) { }
    public override bool IsCasting(PVPEntity owner) => false;
    protected override void ShowCastInfo(PVPEntity owner) { }
}
