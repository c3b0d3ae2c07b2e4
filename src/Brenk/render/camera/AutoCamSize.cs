namespace Brenk;

/// <summary>
/// Lets the camera beside it show less height in windows wider than the usual one, and more height in those so narrow that the
/// sides would be cut off.
/// </summary>
public sealed class AutoCamSize : Behaviour
{
    const float LeastShare = 0.25f;         // of the usual height: with less, a very wide window would show nothing

    // What the camera showed before; null while it is left alone.
    float? mUsualSize;
    Vector2 mWindow;

    /// <summary>Half the height that is shown on a screen of the usual shape.</summary>
    [TemplateField] public float NormalSize { get; set; } = 2;
    [TemplateField] public float NormalRatio { get; set; } = 1.77778f;
    [TemplateField] public float AddSizeUnit { get; set; } = 0.93f;

    /// <summary>Narrower windows show the width of this shape. With 0 they show less.</summary>
    [TemplateField] public float LeastRatio { get; set; }

    Camera? Camera => Owner.Get<Camera>();

    protected override void OnEnable()
    {
        mWindow = default;
        Fit();
    }

    protected override void LateUpdate(float seconds) => Fit();

    // Windows change their shape at any time.
    void Fit()
    {
        var window = new Vector2(Screen.Width, Screen.Height);
        if (window == mWindow || Camera is not { } camera)
            return;

        mWindow = window;
        var ratio = window.X / window.Y;
        var usual = mUsualSize ?? camera.HalfHeight;
        mUsualSize = ratio > NormalRatio || ratio < LeastRatio ? usual : null;
        camera.HalfHeight = ratio > NormalRatio ? MathF.Max(NormalSize * LeastShare, NormalSize - (ratio - NormalRatio) * AddSizeUnit)
            : ratio < LeastRatio ? usual * LeastRatio / ratio
            : usual;
    }
}
