namespace Brenk;

/// <summary>What has just been lost stays visible for a moment.</summary>
public sealed class HpBgAnim : SBehaviourForUpdate
{
    const float Seconds = 1;

    float mFrom;
    float mTo;
    float mShown;
    float mSince;

    [TemplateField] public Slider? TargetSlider { get; set; }
    [TemplateField] public Image? BgImage { get; set; }

    /// <summary>Shows the present value, as if nothing had been lost.</summary>
    public void Begin() => Show(mFrom = mTo = TargetSlider?.Value ?? 0);

    protected override void OnFrame()
    {
        if (TargetSlider is not { } slider)
            return;

        if (slider.Value != mTo)
            (mFrom, mTo, mSince) = (mShown, slider.Value, Clock.Real);
        if (mShown != mTo)
            Show(float.Lerp(mFrom, mTo, Math.Clamp((Clock.Real - mSince) / Seconds, 0, 1)));
    }

    void Show(float value)
    {
        mShown = value;
        if (BgImage != null)
            BgImage.FillAmount = value;
    }

    protected override void InitMono() { }
    protected override void DestroyMono() { }
}
