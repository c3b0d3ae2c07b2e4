namespace Brenk;

/// <summary>Fades the picture or text beside it some time after it was switched on.</summary>
public sealed class UIFade : Behaviour
{
    Graphic? targetGraphic;
    float fadeTime;
    bool fading;

    /// <summary>Seconds.</summary>
    [TemplateField] public float delay { get; set; }
    [TemplateField] public float duration { get; set; }

    [TemplateField] public float fromAlpha { get; set; }
    [TemplateField] public float toAlpha { get; set; }

    public void StartFade() => fading = true;

    /// <summary>How much is seen of it now.</summary>
    public float TagetAlpha() => delay > fadeTime ? fromAlpha : Numbers.Lerp(fromAlpha, toAlpha, (fadeTime - delay) / duration);

    protected override void OnCreate() => targetGraphic = Owner.Get<Graphic>();

    protected override void OnEnable()
    {
        (fading, fadeTime) = (true, 0);
        targetGraphic?.CrossFade(1, 0);     // it is seen again after the last time
    }

    protected override void Update(float seconds)
    {
        if (!fading || targetGraphic == null)
            return;

        fadeTime += seconds;
        if (fadeTime < delay)
        {
            targetGraphic.Color = targetGraphic.Color.WithAlpha(fromAlpha);
            return;
        }

        targetGraphic.CrossFade(toAlpha, duration);
        fading = false;
    }
}
