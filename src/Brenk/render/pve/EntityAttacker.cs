namespace Brenk;

/// <summary>Shows a unit: with clips, a shadow, points that shots fly from and to, and a box that touches have to meet.</summary>
public abstract partial class EntityAttacker : EntityBattle
{
    const float TouchReach = 500;
    const float Wider = 1.5f;

    SceneObject? mShadow;
    SceneObject? mAlterShape;
    SceneObject? mAlterShapeHide;
    BoxCollider? mBox;
    Vector3 mBoxSize;

    public RenderCompBattlePoint? ComBattlePoint { get; private set; }

    /// <summary>Whether its shadow stays below it on the ground.</summary>
    protected virtual bool IsShadowOnGround => false;

    protected override void InitView(SceneObject model)
    {
        base.InitView(model);
        ComAnimation = MakeAnimation(model);
        ComBattlePoint = new RenderCompBattlePoint(model);
        mAlterShape = UtilGameObject.FindChild(model, "alterShape");
        mAlterShapeHide = UtilGameObject.FindChild(model, "alterShapeHide");
        mBox = Owner.Add<BoxCollider>();
        mBoxSize = (ComAttribute as AttributePlayer)?.GetColliderSize() ?? Vector3.One;
        ShowBigCollider(false);
        LoadShadow();
    }

    /// <summary>Null for those that don't move.</summary>
    protected virtual RenderComAnimateBase? MakeAnimation(SceneObject model) =>
        model.GetInChildren<Animator>(inactive: true) != null ? new RenderComAnimateRole(model) : new RenderComAnimation(model);

    public override void OnFrame()
    {
        base.OnFrame();
        UpdateAnimation();
        RefreshMagicShield();
        PlaceShadow();
        UpdateStateEffect();
        CheckShowBuffTip();
        var isOther = ComAttribute.IsInAlterShape();
        Show(mAlterShape, isOther);
        Show(mAlterShapeHide, !isOther);
    }

    partial void RefreshMagicShield();
    partial void ClearMagicShield();

    protected static void Show(SceneObject? what, bool isShown)
    {
        if (what.IsAlive() && what.Active != isShown)
            what.Active = isShown;
    }

    public override Vector3 ViewEuler() => ComBattlePoint?.TurnGo?.Euler ?? Vector3.UnitZ;
    protected override Vector3 GetBuffTipPos() => ComAttribute.TopPoint;

    // Touches.

    public bool IsRayHitCollider(Ray ray) => mBox.IsAlive() && mBox.Hits(ray, TouchReach, out _);

    /// <summary>Easier to meet while something is aimed.</summary>
    public void ShowBigCollider(bool big)
    {
        if (!mBox.IsAlive())
            return;

        mBox.Size = big ? mBoxSize * Wider : mBoxSize;
        mBox.Center = new Vector3(0, mBox.Size.Y * 0.5f + ((ComAttribute as AttributePlayer)?.colliderYOffset ?? 0), 0);
    }

    /// <summary>The player has tapped it.</summary>
    public virtual void DoTouch() { }

    // The shadow hangs on its own, so that it neither turns nor rises.

    void LoadShadow() => ModelPoolMgr.Instance.LoadWithInitPos(ConstString.ShadowPrefab, Owner.Position, ResourceRefType.Effect, (shadow, _) =>
    {
        mShadow = SceneRoot.Instance.AddTo(RootTag.Shadow, shadow);
        shadow.LocalScale = new Vector3(View?.GetInChildren<UnitLook>(inactive: true)?.Radius ?? 1);
        PlaceShadow();
    }, () => !IsGone && mShadow == null && !QualityMgr.Instance.IsNoShadowForEntity());

    void PlaceShadow()
    {
        if (!mShadow.IsAlive() || ComBattlePoint?.Bottom is not { } bottom)
            return;

        mShadow.Position = IsShadowOnGround ? bottom.Position with { Y = 0 } : bottom.Position;
        Show(mShadow, ComAttribute.GetVisible() && ComAttribute.GetComp<CommonComKnock>() is not { IsKnock: true });
    }

    protected void RemoveShadow()
    {
        if (!mShadow.IsAlive())
            return;

        mShadow.LocalScale = Vector3.One;
        ModelPoolMgr.Instance.UnLoad(mShadow);
        mShadow = null;
    }

    public override void Delete()
    {
        if (IsGone)
            return;

        RecoverShape();
        if (View is { } model)
            GiveUp(model);
        ClearStateEffects();
        ClearMagicShield();
        RemoveShadow();
        ComBattlePoint?.Clear();
        base.Delete();
    }
}
