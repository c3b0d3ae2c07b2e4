namespace Brenk;

/// <summary>Fits a canvas of the design's size into the screen, whichever of the two is wider.</summary>
public sealed class CanvasAutoScaler : Behaviour
{
    [TemplateField] public Vector2 referenceResolution { get; set; } = new(1136, 640);

    protected override void OnEnable()
    {
        UtilLog.LogInfo($"screen {Screen.Width} {Screen.Height}");
        if (Owner.Get<CanvasScaler>() is { } scaler)
            scaler.Match = Screen.Width / (float)Screen.Height > referenceResolution.X / referenceResolution.Y ? 1 : 0;
    }
}
