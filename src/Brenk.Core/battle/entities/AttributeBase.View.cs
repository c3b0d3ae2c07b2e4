namespace Brenk;

// What its view reads.
public abstract partial class AttributeBase
{
    readonly Dictionary<eAnimationState, string> mAnimNames = [];
    List<ShaderData>? mColorForce;

    /// <summary>Something has changed that the view shows.</summary>
    public bool IsModify { get; set; } = true;

    /// <summary>Its view has its model.</summary>
    public bool IsFinishRender { get; set; }

    /// <summary>The view has read it.</summary>
    public virtual void TrySetUnModify() => IsModify = false;

    public bool IsModifyHp() => IsChanged(eAttribute.HP);
    public bool IsAttackSpeedChanged() => IsChanged(eAttribute.AttackSpeed);
    bool IsChanged(int type) => CheckAndAddComp<ComAttributeState>().IsChanged(type);

    /// <summary>Where a point of its model is.</summary>
    public abstract Vector3 GetPoint(eHangingPoint point);
    public Vector3 TopPoint => GetPoint(eHangingPoint.Top);
    public Vector3 HitPoint => GetPoint(eHangingPoint.Hit);

    public virtual void InitRenderComp() { }
    public virtual void SetSpeedFactor(float speedFactor, int now) { }

    /// <summary>The flash to play.</summary>
    public ShaderData? ColorData { get; set; }

    /// <summary>Colours that stay until they are taken away; the last one shows.</summary>
    public List<ShaderData> ColorForce => mColorForce ??= [new ShaderData()];

    public Queue<TipQueueInfo> TipQueue { get; } = [];
    public void AddDamageTip(int id, int damage, eDamageTextType damageType, ISkillAdpator? sourceSkill, eTipType tipType)
    {
        var hit = LastHit;
        TipQueue.Enqueue(new TipQueueInfo(tipType,
            new DamageTipQueueInfo(id, damage, damageType, hit?.IsNormalSkill == true, hit?.IsProbabilitySkill == true, sourceSkill)));
    }

    public void AddTip(eTipType type) => TipQueue.Enqueue(new TipQueueInfo(type));
    public virtual void AddBuffTip(BuffTipData tipData, IBattleData datas) => TipQueue.Enqueue(new TipQueueInfo(eTipType.Damage, tipData));

    public abstract eAnimationState AnimationState { get; }
    public virtual void SetAnimation(eAnimationState state) { }

    /// <summary>The clip begins anew, even if it is the same.</summary>
    public bool IsClearAnimation { get => GetBoolData(eAttribute.IsClearAnimation, false); set => SetBoolData(eAttribute.IsClearAnimation, value); }

    /// <summary>The clip that a buff asks for.</summary>
    public string BuffAnimName { get; set; } = "";

    /// <summary>Gives a state another clip than usual.</summary>
    public void SetAnimNameWithState(eAnimationState state, string name) => mAnimNames[state] = name;

    /// <summary>The clip of its own for a state, or "".</summary>
    public string GetStateName(eAnimationState state) => mAnimNames.GetValueOrDefault(state, "");

    public string GetAnimNameWithState() =>
        GetStateName(AnimationState) is { Length: > 0 } name ? name : ConstPVP.State2Name.GetValueOrDefault(AnimationState, "");

    void ClearView()
    {
        mAnimNames.Clear();
        mColorForce = null;
        IsModify = true;
        IsFinishRender = false;
        ColorData = null;
        TipQueue.Clear();
        BuffAnimName = "";
    }
}
