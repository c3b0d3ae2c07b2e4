using Brenk.Cam;

namespace Brenk;

/// <summary>The camera of the scene, below the object "CamRoot": scripts place it, shakes move it.</summary>
[Lua]
public sealed partial class MainCamera : QSingleton<MainCamera>
{
    SceneObject _goCamRoot = null!;

    internal Camera Camera { get; private set; } = null!;
    internal SceneObject TSCamera => Camera.Owner;

    /// <summary>What the player's fingers do with it.</summary>
    internal MainCamComp Comp { get; private set; } = null!;

    /// <summary>Whether fingers leave it alone.</summary>
    internal bool UseFixedView { get; private set; }

    /// <summary>Takes over the camera of the first scene.</summary>
    internal void Init()
    {
        _goCamRoot = Scenes.Find("CamRoot") ?? throw new InvalidOperationException("The first scene has no camera (CamRoot).");
        Camera = Camera.Main ?? throw new InvalidOperationException("The first scene has no main camera.");
        Comp = TSCamera.Add<MainCamComp>();
        Comp.CameraAxes = CameraPlaneAxes.XZ_TOP_VIEW;
    }

    public SceneObject GetRoot() => _goCamRoot;

    /// <summary>The point on the ground that is seen there.</summary>
    public Vector3 GetEyesightPos(Vector2 screenPos) => throw new NotImplementedException();

    public Vector3 FromScreenPoint(Vector3 screenPoint) => Camera.ToWorld(screenPoint);
    public Vector3 WorldToScreenPoint(Vector3 worldPos) => Camera.ToScreen(worldPos);

    public void SetTouch(bool enable) => throw new NotImplementedException();

    public void SetCameraParams(
        float posX, float posY, float posZ, float rotationX, float rotationY, float rotationZ,
        int type, float fov, float left, float right, float top, float bottom, float min, float max) => throw new NotImplementedException();

    internal void ShakeCamera(float time, float x, float z, Curve curve) => throw new NotImplementedException();
    internal void SetEffectCamera(bool enable) => Comp.SetEffectCamera(enable);

    // Scenes are drawn also behind full screens: some of these are clear.
    internal void SetCameraEnable(bool enable) { }
}
