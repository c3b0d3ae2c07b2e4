/*
 * Sets a graphic to fromAlpha when enabled, counts the delay in Update and then hands the whole
 * fade to one CrossFade call. mFading is true while that call is still due. Without a Graphic
 * beside it, nothing is faded.
 */
namespace Brenk;

/// <summary>Fades the picture or text beside it some time after it was switched on.</summary>
public sealed class UIFade : Behaviour
{
    Graphic? mTargetGraphic;
    float mFadeTime;
    bool mFading;

    /// <summary>Seconds.</summary>
    [TemplateField] public float delay { get; set; }
    [TemplateField] public float duration { get; set; }

    [TemplateField] public float fromAlpha { get; set; }
    [TemplateField] public float toAlpha { get; set; }

    /// <summary>
    /// Keeps mFadeTime, so once the delay has run out, the next Update starts the fade to toAlpha
    /// again.
    /// </summary>
    public void StartFade() => mFading = true;

    /// <summary>How much is seen of it now.</summary>
    public float TagetAlpha() => delay > mFadeTime ? fromAlpha : Numbers.Lerp(fromAlpha, toAlpha, (mFadeTime - delay) / duration);

    protected override void OnCreate() => mTargetGraphic = Owner.Get<Graphic>();

    protected override void OnEnable()
    {
        (mFading, mFadeTime) = (true, 0);
        mTargetGraphic?.CrossFade(fromAlpha, 0);
    }

    protected override void Update(float seconds)
    {
        if (!mFading || mTargetGraphic == null)
            return;

        mFadeTime += seconds;
        if (mFadeTime < delay)
            return;

        mTargetGraphic.CrossFade(toAlpha, duration);
        mFading = false;
    }
}
