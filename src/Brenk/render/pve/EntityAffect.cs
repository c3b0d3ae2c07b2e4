namespace Brenk;

/// <summary>Shows a place that does something to whoever is near. It fades in and out.</summary>
public sealed partial class EntityAffect : EntityBattle
{
    const int FadeFrames = 13;
    const string Tint = "_TintColor";

    List<Renderer> mFading = [];

    protected override void InitView(SceneObject model)
    {
        base.InitView(model);
        var affect = (AttributeAffect)ComAttribute;
        if (affect.fadeInFrame > 0)
            mFading = model.GetAllInChildren<Renderer>(inactive: false);
        if (affect.IsShowClock)
            ShowClock(affect);
    }

    /// <summary>Shows how long it stays.</summary>
    partial void ShowClock(AttributeAffect affect);

    public override void OnFrame()
    {
        base.OnFrame();
        CheckShowBuffTip();
        Fade((AttributeAffect)ComAttribute);
    }

    void Fade(AttributeAffect affect)
    {
        if (mFading.Count == 0)
            return;

        if (affect.fadeInFrame > 0)
            SetRenderAlpha(1 - (float)--affect.fadeInFrame / FadeFrames);
        else if (affect.fadeOutFrame > 0 && affect.FramesToDisappear() <= FadeFrames)
            SetRenderAlpha((float)--affect.fadeOutFrame / FadeFrames);
    }

    void SetRenderAlpha(float alpha)
    {
        foreach (var renderer in mFading)
            renderer.Material.SetColor(Tint, renderer.Material.GetColor(Tint).WithAlpha(alpha * 0.5f));
    }

    protected override void UpdateRotation() { }
    protected override Vector3 GetBuffTipPos() => ComAttribute.PosCurrent + new Vector3(3);
}
