namespace Brenk.Cam;

/// <summary>Moves the scene's camera with the player's fingers: drags with momentum, pinches, and stays within its bounds.</summary>
public sealed partial class MainCamComp : SBehaviour
{
    public CameraPlaneAxes CameraAxes { get; set; }

    /// <summary>Half the height that is seen, or the field of view.</summary>
    public float CamZoom
    {
        get => throw new NotImplementedException();
        set => throw new NotImplementedException();
    }

    /// <summary>When the camera of the effects draws.</summary>
    public float EffectCamDepth
    {
        get => throw new NotImplementedException();
        set => throw new NotImplementedException();
    }

    public void SetBoundary(float left, float right, float top, float bottom, float max) => throw new NotImplementedException();
    public void SetEffectCamera(bool enable) => throw new NotImplementedException();

    protected override void InitMono() { }
    protected override void DestroyMono() { }
}
