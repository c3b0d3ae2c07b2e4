namespace Brenk;

/// <summary>Shows a tower. The rules turn it; here it only looks where they say.</summary>
public partial class EntityTower : EntityTowerBase
{
    const float ShowUpSeconds = 0.45f;

    // How it makes its entrance.
    const int FromAbove = 1;
    const int FromBelow = 2;
    static readonly Vector3 Above = new(0, 7, 0);
    static readonly Vector3 Below = new(0, -5, 0);
    const int ShapeFx = 6004;

    Tween? mShowUp;

    public AttributeTower Attr => (AttributeTower)ComAttribute;
    protected override eModelShaderType ShaderType => eModelShaderType.PVE;

    protected override void InitView(SceneObject model)
    {
        base.InitView(model);
        Layer!.InitLayer(ConstLayer.Attacker);
        if (Attr.ShowUp is FromAbove or FromBelow)
            ShowUp(Attr.ShowUp == FromAbove ? Above : Below);
        InitHud();
    }

    void ShowUp(Vector3 from)
    {
        Owner.LocalPosition = ComAttribute.PosCurrent + from;
        mShowUp = Tween.LocalMove(Owner, ComAttribute.PosCurrent, ShowUpSeconds).Ease(Easing.In).OnDone(() =>
        {
            mShowUp = null;
            Land();
        });
    }

    /// <summary>It gives a little as it comes down.</summary>
    void Land()
    {
        if (View is not { } model)
            return;

        var size = model.LocalScale;
        Tween.Scale(model, size * new Vector3(1.15f, 0.8f, 1.15f), 0.07f).OnDone(() => Tween.Scale(model, size, 0.16f));
    }

    // Its range, its trick and whatever else is shown about it.
    partial void InitHud();
    partial void UpdateHud();
    partial void RemoveHud();

    public override void OnFrame()
    {
        if (Attr.ShowingUp)
            return;

        base.OnFrame();
        UpdateHud();
    }

    protected override void UpdatePos()
    {
        if (mShowUp == null && !Attr.ShowingUp)
            base.UpdatePos();
    }

    protected override void UpdateRotation()
    {
        Owner.LocalEuler = new Vector3(0, Attr.Aim.BodyYaw, 0);
        if (ComBattlePoint?.TurnGo is { } turn)
            turn.LocalEuler = new Vector3(0, Attr.Aim.TurnYaw, 0);
    }

    public override void RecoverShape()
    {
        base.RecoverShape();
        if (!IsGone && !ComAttribute.IsDeleteFun)
            UtilEffect.CreateEffectForAttr(ShapeFx, ComAttribute);
    }

    public override void Delete()
    {
        if (!IsGone)
        {
            mShowUp?.Kill();
            RemoveHud();
        }

        base.Delete();
    }
}

/// <summary>Shows a tower without clips.</summary>
public sealed class EntitySimpleTower : EntityTower
{
    protected override eModelShaderType ShaderType => eModelShaderType.NULL;
    protected override void UpdateAnimation() { }
}

/// <summary>A place where a tower could stand. It can be touched.</summary>
public sealed class EntityEmptyTower : EntityBattle
{
    const float TouchReach = 500;
    BoxCollider? mBox;

    protected override void InitView(SceneObject model)
    {
        base.InitView(model);
        mBox = Owner.Add<BoxCollider>();
        (mBox.Size, mBox.Center) = (new Vector3(3), new Vector3(0, 1.5f, 0));
    }

    public bool IsRayHitCollider(Ray ray) => mBox.IsAlive() && mBox.Hits(ray, TouchReach, out _);
}
