namespace Brenk;

/// <summary>Shows a guest.</summary>
public partial class EntityPlayer : EntityAttacker
{
    /// <summary>Seconds in which one that flies goes up or down.</summary>
    const float FlightSeconds = 1;

    // Growing goes in steps, so that it is seen.
    const int Steps = 3;
    const float StepSeconds = 0.7f;
    const float RestSeconds = 0.35f;

    float mScale;
    float mHeight = float.NaN;
    Tween? mGrowing;
    SceneObject? mMark;

    protected override bool IsShadowOnGround => true;
    protected override eModelShaderType ShaderType => eModelShaderType.PVE;

    protected override void InitView(SceneObject model)
    {
        base.InitView(model);
        InitBars();
        if (ComAttribute.GetComp<ComForward>() is { BornFrames: >= 1 })
            ComAnimation?.Play("born");
    }

    /// <summary>What is left of one that has fallen.</summary>
    partial void ShowEnd();

    // The bars over its head.
    partial void InitBars();
    partial void UpdateBars();
    partial void RemoveBars();
    partial void SelectBars(bool isSelected);
    partial void SetBarsLayer();

    // The line to whoever it shares its health with.
    partial void UpdateLifeLink();
    partial void RemoveLifeLink();

    public override void OnFrame()
    {
        base.OnFrame();
        UpdateScale();
        UpdateHeight();
        Show(View, ComAttribute is not AttributeEnemy guest || !guest.IsHideModel());
        UpdateVisible();
        UpdateLifeLink();
        if (ComAttribute.IsDead || !ComAttribute.GetVisible())
        {
            RemoveBars();
            DropMark();
            ShowEnd();
        }
        else
        {
            UpdateBars();
        }
    }

    /// <summary>Only the part of the model that can turns.</summary>
    protected override void UpdateRotation() => Face(ComBattlePoint?.TurnGo, ComAttribute.PosDst);

    void UpdateScale()
    {
        if (View is not { } model)
            return;

        var scale = ComAttribute is { IsInSheepState: true } && ComAttribute.GetComp<ComSheep>() is { SheepScale: > 0 } sheep ? sheep.SheepScale : ComAttribute.Scale;
        if (scale == mScale)
            return;

        mGrowing?.Kill();
        mGrowing = mScale == 0 ? null : Grow(model, scale);
        if (mScale == 0)
            model.LocalScale = new Vector3(scale);
        mScale = scale;
    }

    static Sequence Grow(SceneObject model, float scale)
    {
        var (from, growing) = (model.LocalScale.X, new Sequence());
        for (var i = 1; i <= Steps; i++)
        {
            growing.Append(Tween.Scale(model, new Vector3(float.Lerp(from, scale, (float)i / Steps)), StepSeconds));
            if (i < Steps)
                growing.Wait(RestSeconds);
        }

        return growing;
    }

    /// <summary>Another model is as large and flies as high at once.</summary>
    protected override void ChangeView(SceneObject model)
    {
        mGrowing?.Kill();
        (mScale, mHeight) = (0, float.NaN);
        base.ChangeView(model);
    }

    void UpdateHeight()
    {
        if (View is not { } model || ComAttribute.Height == mHeight)
            return;

        var isNew = float.IsNaN(mHeight);
        mHeight = ComAttribute.Height;
        var place = model.LocalPosition with { Y = mHeight };
        if (isNew)
            model.LocalPosition = place;
        else
            Tween.LocalMove(model, place, FlightSeconds);
    }

    public override void DoTouch() => BattleController.Instance.OnSetFire(ComAttribute);

    /// <summary>The ring over whoever the towers shall take first.</summary>
    public void AttachFireEffec(SceneObject fx)
    {
        mMark = fx;
        fx.SetParent(ComBattlePoint?.TopGo ?? Owner, keepWorld: false);
        fx.LocalPosition = Vector3.Zero;
        fx.Rotation = MainCamera.Instance.TSCamera.Rotation;
    }

    void DropMark()
    {
        if (mMark.IsAlive())
            SceneRoot.Instance.AddTo(RootTag.Entity, mMark).Active = false;
        mMark = null;
    }

    public override void SetLayer(int layer)
    {
        base.SetLayer(layer);
        SetBarsLayer();
    }

    public override void RestoreLayer()
    {
        base.RestoreLayer();
        SetBarsLayer();
    }

    public override void OnActiveSkillSelectMe() => SelectBars(true);
    public override void OnActiveSkillDeSelectMe() => SelectBars(false);

    public override void Delete()
    {
        if (IsGone)
            return;

        mGrowing?.Kill();
        RemoveBars();
        RemoveLifeLink();
        DropMark();
        base.Delete();
    }
}

/// <summary>Shows what stands about: boxes, and guests that don't walk.</summary>
public sealed class EntityBox : EntityPlayer
{
    protected override void InitView(SceneObject model)
    {
        base.InitView(model);
        Owner.LocalEuler = (ComAttribute as AttributeStanding)?.InitedEulerAngles ?? Vector3.Zero;
        ComAttribute.ForceChangeAnimation(eAnimationState.Idle);
    }

    protected override void UpdateRotation() { }
}

/// <summary>Shows somebody who only passes by.</summary>
public sealed class EntityNpc : EntityPlayer
{
    public override void DoTouch() { }
}
