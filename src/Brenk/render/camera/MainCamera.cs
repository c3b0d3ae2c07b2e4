using Brenk.Cam;

namespace Brenk;

/// <summary>The camera of the scene, below the object "CamRoot": scripts place it, shakes move it.</summary>
[Lua]
public sealed partial class MainCamera : QSingleton<MainCamera>
{
    const int OrthographicType = 1, FixedType = 3;

    static readonly Plane Ground = new(Vector3.UnitY, 0);

    readonly List<Camera> mOtherCameraList = [];
    SceneObject mGoCamRoot = null!;
    Tween? mTweenShake;

    // Where scripts have placed the root. Shakes return there.
    Vector3 CurConfigPos;

    internal Camera Camera { get; private set; } = null!;
    internal SceneObject TSCamera => Camera.Owner;

    /// <summary>Draws effects in front of the scene.</summary>
    internal Camera? FXCam => Comp.SecondCam;

    /// <summary>What the player's fingers do with it.</summary>
    internal MainCamComp Comp { get; private set; } = null!;

    /// <summary>Whether fingers leave it alone.</summary>
    internal bool UseFixedView { get; private set; }

    /// <summary>Takes over the camera of the first scene.</summary>
    internal void Init()
    {
        mGoCamRoot = Scenes.Find("CamRoot") ?? throw new InvalidOperationException("The first scene has no camera (CamRoot).");
        Camera = Camera.Main ?? throw new InvalidOperationException("The first scene has no main camera.");
        Comp = TSCamera.Add<MainCamComp>();
        Comp.CameraAxes = CameraPlaneAxes.XZ_TOP_VIEW;
    }

    public SceneObject GetRoot() => mGoCamRoot;
    internal void SetCamRootActive(bool isActive) => mGoCamRoot.Active = isActive;

    internal void MoveToPos(Vector3 pos) => TSCamera.Position = pos;
    internal void MoveDelta(Vector2 delta) => TSCamera.Position += new Vector3(delta.X, 0, delta.Y);

    /// <summary>The point on the ground that is seen there.</summary>
    public Vector3 GetEyesightPos(Vector2 screenPos)
    {
        var ray = Camera.ToRay(screenPos);
        return ray.At(ray.Meet(Ground));
    }

    public Vector3 FromScreenPoint(Vector3 screenPoint) => Camera.ToWorld(screenPoint);
    public Vector3 WorldToScreenPoint(Vector3 worldPos) => Camera.ToScreen(worldPos);

    /// <summary>Whether fingers reach the scene at all.</summary>
    public void SetTouch(bool enable)
    {
        Comp.Enabled = enable;
        TouchMgr.Instance.SetTouchEnabled(enable);
    }

    /// <summary>Kept for scripts; nothing depends on it.</summary>
    public void SetUseCamera(bool use) { }

    /// <summary>
    /// Shows a scene. Type 1 is orthographic and begins with the largest zoom, 3 a fixed view, any other one a perspective
    /// that fingers may move.
    /// </summary>
    public void SetCameraParams(
        float posX, float posY, float posZ, float rotationX, float rotationY, float rotationZ,
        int type, float fov, float left, float right, float top, float bottom, float min, float max)
    {
        Comp.CameraAxes = CameraPlaneAxes.XY_SIDE_VIEW;
        Comp.SetBoundary(left, right, top, bottom, max);
        Comp.CamZoomMin = min;

        // It forgets all fingers and looks at its limits anew.
        Comp.Enabled = false;
        Comp.Enabled = true;

        UseFixedView = type == FixedType;
        mTweenShake?.Kill();
        CurConfigPos = new Vector3(posX, posY, posZ);
        RevertPos();
        mGoCamRoot.LocalEuler = new Vector3(rotationX, rotationY, rotationZ);
        SetProjection(type, fov);
        ViewMgr.Instance.Update3dUI(Camera);
    }

    /// <summary>Moves the view there softly. Limits stay, and so does the place that shakes return to.</summary>
    internal void TweenCameraParams(
        float posX, float posY, float posZ, float rotationX, float rotationY, float rotationZ, int type, float fov, float time)
    {
        UseFixedView = type == FixedType;
        Tween.LocalMove(mGoCamRoot, new Vector3(posX, posY, posZ), time);
        Tween.LocalTurn(mGoCamRoot, new Vector3(rotationX, rotationY, rotationZ), time);
        SetProjection(type, fov);
    }

    void SetProjection(int type, float fov)
    {
        TSCamera.LocalPosition = Vector3.Zero;
        Comp.Orthographic = type == OrthographicType;
        Comp.CamZoom = type == OrthographicType ? Comp.CamZoomMax : fov;
    }

    /// <summary>Moves the view by so much and back. Without a curve it goes there softly.</summary>
    internal void ShakeCamera(float time, float x, float z, Curve? curve)
    {
        if (mTweenShake is { IsOver: false })
        {
            mTweenShake.Kill();
            RevertPos();
        }

        mTweenShake = Tween.LocalMove(mGoCamRoot, new Vector3(x, 0, z), time).Relative().OnDone(RevertPos);
        if (curve != null)
            mTweenShake.Ease(curve);
    }

    internal void RevertPos() => mGoCamRoot.LocalPosition = CurConfigPos;

    internal void SetEffectCamera(bool enable) => Comp.SetEffectCamera(enable);

    // Scenes are drawn also behind full screens: some of these are clear.
    internal void SetCameraEnable(bool enable) { }

    internal void AddCameraGo(Camera camera) => mOtherCameraList.Add(camera);
    internal void RemoveCameraGo(Camera camera) => mOtherCameraList.Remove(camera);

    /// <summary>Switches the cameras that things of the scene brought along. False: there are none.</summary>
    internal bool SetOtherCameraEnable(bool enable)
    {
        mOtherCameraList.ForEach(camera => camera.Enabled = enable);
        return mOtherCameraList.Count > 0;
    }
}
