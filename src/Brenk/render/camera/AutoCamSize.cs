namespace Brenk;

/// <summary>Lets the camera beside it show less height on screens wider than the usual one.</summary>
public sealed class AutoCamSize : Behaviour
{
    /// <summary>Half the height that is shown on a screen of the usual shape.</summary>
    [TemplateField] public float NormalSize { get; set; } = 2;
    [TemplateField] public float NormalRatio { get; set; } = 1.77778f;
    [TemplateField] public float AddSizeUnit { get; set; } = 0.93f;

    protected override void OnEnable()
    {
        var wider = (float)Screen.Width / Screen.Height - NormalRatio;
        if (wider > 0 && Owner.Get<Camera>() is { } camera)
            camera.HalfHeight = NormalSize - wider * AddSizeUnit;
    }
}
