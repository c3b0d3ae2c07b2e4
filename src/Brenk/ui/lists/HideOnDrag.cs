/*
 * Fades a canvas group to MaxAlpha when the enclosing WrapContent reports Root as its centre
 * child, else to MinAlpha; the callback sets up the fade and Update carries it out.
 */
namespace Brenk;

/// <summary>Shows a group only while one child of a grid is in the middle.</summary>
public sealed class HideOnDrag : SBehaviour
{
    float mStartAlpha, mTargetAlpha, mStartTime;
    bool mIsFading;

    /// <summary>The child that the group belongs to.</summary>
    [TemplateField] public SceneObject? Root { get; set; }

    [TemplateField] public CanvasGroup? Graphic { get; set; }
    [TemplateField] public float MinAlpha { get; set; }
    [TemplateField] public float MaxAlpha { get; set; } = 1;
    [TemplateField] public float FadeTime { get; set; } = 0.3f;

    public void OnCenterChild(SceneObject child, int index)
    {
        // Begins at the present alpha, so a fade cut short by another child turns round without a
        // jump.
        mStartAlpha = Graphic.OrNull()?.Alpha ?? 0;
        mTargetAlpha = child == Root ? MaxAlpha : MinAlpha;
        mStartTime = Clock.Real;
        mIsFading = true;
    }

    protected override void InitMono() { }
    protected override void DestroyMono() { }

    protected override void Start() => Owner.GetInParents<WrapContent>()?.AddCenterListener(OnCenterChild);

    protected override void Update(float seconds)
    {
        if (!mIsFading || !Graphic.IsAlive())
            return;

        // 0.15 s into a FadeTime of 0.3 gives 0.5; a FadeTime of zero ends the fade in one update.
        var share = FadeTime > 0 ? (Clock.Real - mStartTime) / FadeTime : 1;
        Graphic.Alpha = float.Lerp(mStartAlpha, mTargetAlpha, Numbers.Clamp01(share));
        mIsFading = share < 1;
    }
}
