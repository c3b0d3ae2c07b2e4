/*
 * Shifts the camera's view rectangle at random, shakeFps times a second at most, until
 * setShakeTime has run out. Enabling the component starts a shake; at the end it disables itself,
 * and OnDisable puts the full view back.
 */
namespace Brenk;

/// <summary>Jitters the picture of the camera beside it for a while.</summary>
public sealed class ShakeCamera : Behaviour
{
    const float ShakeDelta = 0.005f;        // of the screen
    const float FirstStep = 0.03f;

    static readonly Rect Still = new(0, 0, 1, 1);

    float mTimeLeft, mSinceStep;

    [TemplateField] public float shakeLevel { get; set; } = 3;
    [TemplateField] public float setShakeTime { get; set; } = 0.5f;

    /// <summary>Steps in a second.</summary>
    [TemplateField] public float shakeFps { get; set; } = 45;

    /// <summary>Begins anew, also while it shakes.</summary>
    public void SetShakeParams(float level, float time, float fps)
    {
        (shakeLevel, setShakeTime, shakeFps) = (level, time, fps);
        Enabled = true;
        // OnEnable doesn't run again if it was already enabled, so a running shake is restarted
        // here.
        Begin();
    }

    /// <summary>
    /// The head start lets the first frame jitter at once at 45 steps a second, as 0.03 * 45 is
    /// above 1.
    /// </summary>
    void Begin() => (mTimeLeft, mSinceStep) = (setShakeTime, FirstStep);

    protected override void OnEnable() => Begin();
    protected override void OnDisable() => Owner.Get<Camera>()?.View = Still;

    protected override void Update(float seconds)
    {
        mTimeLeft -= seconds;
        if (mTimeLeft <= 0)
        {
            Enabled = false;
            return;
        }

        mSinceStep += seconds;
        if (mSinceStep * shakeFps <= 1)
            return;

        mSinceStep = 0;
        Owner.Get<Camera>()?.View = Still with { X = Jitter(), Y = Jitter() };
    }

    /// <summary>
    /// At level 3, a draw of 0.5 gives 0.005 * (1.5 - 1) = 0.0025.
    /// </summary>
    float Jitter() => ShakeDelta * (shakeLevel * Rng.Shared.Float() - 1);
}
