namespace Brenk;

/// <summary>Shows a unit: with clips, a shadow, points that shots fly from and to, and a box that touches have to meet.</summary>
public abstract class EntityAttacker : EntityBattle
{
    const float TouchReach = 500;
    const float Wider = 1.5f;

    OtherShape? mShape;
    BoxCollider? mBox;
    Vector3 mBoxSize;

    public RenderCompBattlePoint? ComBattlePoint { get; private set; }

    /// <summary>What keeps to its head hangs here. It can be asked for once there is a model.</summary>
    public SceneObject Anchor { get; private set; } = null!;

    /// <summary>Whether its shadow stays below it on the ground.</summary>
    protected virtual bool IsShadowOnGround => false;
    protected ModelShadow Shadow { get; private set; } = null!;

    protected override void InitView(SceneObject model)
    {
        base.InitView(model);
        var points = ComBattlePoint = Comps.AddComponent(new RenderCompBattlePoint(model));
        Anchor = TopAnchor.Make(Owner, points);
        ComAnimation = MakeAnimation(model);
        if (ComAnimation != null)
            Comps.AddComponent(new PveClips(ComAttribute, ComAnimation));
        Comps.AddComponent(new SecondShape(ComAttribute, model));
        Comps.AddComponent(new MagicShield(ComAttribute));
        Shadow = Comps.AddComponent(new ModelShadow(
            ComAttribute, Owner, points, ConstString.ShadowPrefab, model.GetInChildren<UnitLook>(inactive: true)?.Radius ?? 1, IsShadowOnGround));
        Comps.AddComponent(new StateEffects(ComAttribute, Owner, points, ViewEuler));
        Comps.AddComponent(new BuffTips(ComAttribute, () => ComAttribute.TopPoint));
        mShape = Comps.AddComponent(new OtherShape(ChangeView));
        mBox = Owner.Add<BoxCollider>();
        mBoxSize = (ComAttribute as AttributePlayer)?.GetColliderSize() ?? Vector3.One;
        ShowBigCollider(false);
    }

    /// <summary>Null for those that don't move.</summary>
    protected virtual RenderComAnimateBase? MakeAnimation(SceneObject model) =>
        model.GetInChildren<Animator>(inactive: true) != null ? new RenderComAnimateRole(model) : new RenderComAnimation(model);

    public void OnChangeShape(int resId)
    {
        if (View is { } own)
            mShape?.Change(own, ComAttribute.Category == eEntityCategory.Tower ? UtilBattle.GetTowerPath(resId) : UtilBattle.GetRolePath(resId));
        else
            Logger.Log("变形异常");
    }

    public virtual void RecoverShape() => mShape?.ChangeBack();

    public override Vector3 ViewEuler() => ComBattlePoint?.TurnGo?.Euler ?? Vector3.UnitZ;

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
}
