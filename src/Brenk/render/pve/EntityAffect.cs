/*
 * Shows an affect with its tips and, if wanted, a clock. InitView collects renderers and their
 * tints for fading, OnFrame counts the fade frames down on the attribute itself, and Delete puts
 * the tints back.
 */
namespace Brenk;

/// <summary>Shows a place that does something to whoever is near. It fades in and out.</summary>
public sealed class EntityAffect : EntityBattle
{
    const int FadeFrames = 13;
    const string Tint = "_TintColor";
    static readonly Vector3 ToTips = new(3);

    readonly List<(Renderer Part, Color Tint)> mFading = [];

    protected override void InitView(SceneObject model)
    {
        base.InitView(model);
        var affect = (AttributeAffect)ComAttribute;
        Comps.AddComponent(new BuffTips(affect, () => affect.PosCurrent + ToTips));
        if (affect.fadeInFrame > 0)
        {
            foreach (var part in model.GetAllInChildren<Renderer>(inactive: false))
                mFading.Add((part, part.Material.GetColor(Tint)));
        }

        if (affect.IsShowClock)
            AffectCountDownItem.Show(affect);
    }

    public override void OnFrame()
    {
        base.OnFrame();
        Fade((AttributeAffect)ComAttribute);
    }

    void Fade(AttributeAffect affect)
    {
        // Parts are collected only for an affect that fades in, so one that does not is not faded
        // out either.
        if (mFading.Count == 0)
            return;

        // Counts down before dividing: from 13 the first frame gives 1 - 12/13, about 0.08, and
        // the last gives 1.
        if (affect.fadeInFrame > 0)
            SetRenderAlpha(1 - (float)--affect.fadeInFrame / FadeFrames);
        else if (affect.fadeOutFrame > 0 && affect.FramesToDisappear() <= FadeFrames)
            SetRenderAlpha((float)--affect.fadeOutFrame / FadeFrames);
    }

    void SetRenderAlpha(float alpha)
    {
        // Full strength is an alpha of 0.5, whatever the tint had.
        foreach (var (part, tint) in mFading)
            part.Material.SetColor(Tint, tint.WithAlpha(alpha * 0.5f));
    }

    protected override void UpdateRotation() { }

    // The next one to use the model may not fade.
    public override void Delete()
    {
        if (!IsGone)
        {
            foreach (var (part, tint) in mFading)
                part.Material.SetColor(Tint, tint);
        }

        base.Delete();
    }
}
