namespace Motor;

/// <summary>A scene's own light in the shade, which holds from the moment it is switched on.</summary>
public sealed class MotorRenderSettings : Behaviour
{
    public AmbientModel Model { get; set; }
    public Color AmbientSkyColor { get; set; } = Ambient.Sky;
    public Color AmbientEquatorColor { get; set; } = Ambient.Equator;
    public Color AmbientGroundColor { get; set; } = Ambient.Ground;

    /// <summary>Lets its light hold again, a moment later: when a scene has just come, the one before may still be leaving.</summary>
    public void Set() => CallLater(Apply, 0.1f);

    protected override void OnEnable() => Apply();

    void Apply()
    {
        Ambient.Flat = Model == AmbientModel.Flat;
        (Ambient.Sky, Ambient.Equator, Ambient.Ground) = (AmbientSkyColor, AmbientEquatorColor, AmbientGroundColor);
    }
}
