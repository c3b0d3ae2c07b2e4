namespace Brenk;

/// <summary>Brings cameras of its own into the scene, on its object and below it, which the game can switch together.</summary>
public sealed class ComCameraGo : SBehaviour
{
    List<Camera> mCameras = [];

    protected override void InitMono()
    {
        mCameras = Owner.GetAllInChildren<Camera>(inactive: true);
        mCameras.ForEach(MainCamera.Instance.AddCameraGo);
    }

    protected override void DestroyMono() => mCameras.ForEach(MainCamera.Instance.RemoveCameraGo);
}
