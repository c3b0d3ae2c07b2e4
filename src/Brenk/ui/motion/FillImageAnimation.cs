namespace Brenk;

/// <summary>Fills an image up to a share.</summary>
public sealed class FillImageAnimation : Behaviour
{
    const float Shortest = 0.001f;

    float ori, speed;

    /// <summary>The one beside it when there is none.</summary>
    [TemplateField] public Image? img { get; set; }

    [TemplateField] public float target { get; set; } = 1;

    /// <summary>Seconds.</summary>
    [TemplateField] public float time { get; set; } = 0.3f;

    /// <summary>Goes on from where the image is. One that is fuller already shows the target at once.</summary>
    public void Play()
    {
        img ??= Owner.Get<Image>();
        ori = img!.FillAmount;
        speed = (target - ori) / MathF.Max(time, Shortest);
        if (ori >= target)
            ori = img.FillAmount = target;
    }

    protected override void OnEnable()
    {
        img ??= Owner.Get<Image>();
        (ori, speed) = (0, target / MathF.Max(time, Shortest));
    }

    protected override void Update(float seconds)
    {
        if (target > ori && img.IsAlive())
            img.FillAmount = ori = MathF.Min(target, ori + speed * seconds);
    }
}
