/*
 * Shrinks the picture to 94 percent on a press and brings it back to full size on release. Both go
 * through Scale, which keeps a single tween in mTween.
 */
namespace Brenk;

/// <summary>Lets the picture of a button give way under the finger and spring back.</summary>
public sealed class PressMotion : Behaviour, IPointerDown, IPointerUp
{
    static readonly Vector3 Pressed = new(0.94f, 0.94f, 1);
    static readonly Curve Pop = new(new CurveKey(0, 0, 0, 3.6f), new CurveKey(0.6f, 1.08f), new CurveKey(1, 1));

    Tween? mTween;

    [TemplateField] public SceneObject? Picture { get; set; }

    public void OnPointerDown(PointerEvent e) => Scale(Pressed, 0.05f);
    public void OnPointerUp(PointerEvent e) => Scale(Vector3.One, 0.14f)?.Ease(Pop);

    protected override void OnDisable()
    {
        // Killed first, or a running tween could overwrite the reset size.
        mTween?.Kill();
        Picture.OrNull()?.LocalScale = Vector3.One;
    }

    Tween? Scale(Vector3 size, float seconds)
    {
        // A quick release would otherwise leave two tweens pulling at one size.
        mTween?.Kill();
        return mTween = Picture.IsAlive() ? Tween.Scale(Picture, size, seconds) : null;
    }
}
