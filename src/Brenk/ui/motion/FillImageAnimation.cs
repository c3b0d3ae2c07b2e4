namespace Brenk;

/// <summary>Fills an image up to a share.</summary>
public sealed class FillImageAnimation : Behaviour
{
    const float Shortest = 0.001f;

    float mOri, mSpeed;

    /// <summary>The one beside it when there is none.</summary>
    [TemplateField] public Image? img { get; set; }

    [TemplateField] public float target { get; set; } = 1;

    /// <summary>Seconds.</summary>
    [TemplateField] public float time { get; set; } = 0.3f;

    /// <summary>Goes on from where the image is. One that is fuller already shows the target at once.</summary>
    public void Play()
    {
        img ??= Owner.Get<Image>();
        mOri = img!.FillAmount;
        mSpeed = (target - mOri) / MathF.Max(time, Shortest);
        if (mOri >= target)
            mOri = img.FillAmount = target;
    }

    protected override void OnEnable()
    {
        img ??= Owner.Get<Image>();
        (mOri, mSpeed) = (0, target / MathF.Max(time, Shortest));
    }

    protected override void Update(float seconds)
    {
        if (target > mOri && img.IsAlive())
            img.FillAmount = mOri = MathF.Min(target, mOri + mSpeed * seconds);
    }
}
