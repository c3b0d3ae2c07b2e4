/*
 * Turns pointer, press and selection events into scale tweens on tweenTarget. Begin records the
 * natural scale once, at Start or before the first tween, and later sizes are multiples of it.
 * Disabling hands that scale back to the tween and stops it.
 */
namespace Brenk;

/// <summary>Lets a button grow under the pointer and under the finger.</summary>
public sealed class PavoButtonScale : Behaviour, IPointerEnter, IPointerExit, IPointerDown, IPointerUp, ISelect
{
    Vector3 mScale;
    bool mStarted;

    /// <summary>Its own object when there is none.</summary>
    [TemplateField] public SceneObject? tweenTarget { get; set; }

    [TemplateField] public Vector3 hover { get; set; } = new(1.1f);
    [TemplateField] public Vector3 pressed { get; set; } = new(1.05f);
    [TemplateField] public float duration { get; set; } = 0.2f;

    public void OnHover(bool isOver) => Scale(isOver ? hover : Vector3.One);

    /// <summary>
    /// A release goes back to the hover size while the object is still selected, otherwise to the
    /// natural one.
    /// </summary>
    public void OnPress(bool isPressed) => Scale(isPressed ? pressed : PavoTweener.IsSelect(Owner) ? hover : Vector3.One);

    public void OnSelect(bool isSelected)
    {
        if (!isSelected)
            OnHover(false);
    }

    public void OnPointerEnter(PointerEvent e) => OnHover(true);
    public void OnPointerExit(PointerEvent e) => OnHover(false);
    public void OnPointerDown(PointerEvent e) => OnPress(true);
    public void OnPointerUp(PointerEvent e) => OnPress(false);

    void Scale(Vector3 factor)
    {
        if (!Enabled)
            return;

        Begin();
        // Multiplies the recorded scale, not the current one, so growth never adds up: from 2,
        // hover gives 2.2 and pressed 2.1.
        PavoTweenScale.Begin(tweenTarget!, duration, mScale * factor).method = PavoTweener.Method.EaseInOut;
    }

    void Begin()
    {
        if (mStarted)
            return;

        mStarted = true;
        tweenTarget ??= Owner;
        mScale = tweenTarget.LocalScale;
    }

    protected override void Start() => Begin();

    protected override void OnEnable()
    {
        // Before Begin has run, mScale is still zero and there is no size to return to.
        if (mStarted)
            OnHover(PavoTweener.IsSelect(Owner));
    }

    protected override void OnDisable()
    {
        if (!mStarted || tweenTarget.OrNull()?.Get<PavoTweenScale>() is not { } tween)
            return;

        tween.scale = mScale;
        tween.Enabled = false;
    }
}
