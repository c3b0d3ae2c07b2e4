namespace Brenk.Cam;

/// <summary>Moves the scene's camera with the player's fingers: drags with momentum, pinches, and stays within its bounds.</summary>
public sealed partial class MainCamComp : SBehaviour
{
    const float LeastHalfHeight = 0.001f, LeastPinch = 0.0001f;
    const float SpringFactor = 20;
    const float ZoomSeconds = 0.3f;

    // What fingers move lies on the upright plane, or on the ground.
    Plane mRefPlaneXY, mRefPlaneXZ;
    float mInitCamZoom, mScreenRatio;

    public Camera Cam { get; private set; } = null!;

    /// <summary>Draws effects in front of the scene and zooms along.</summary>
    internal Camera? SecondCam { get; private set; }

    public CameraPlaneAxes CameraAxes { get; set; }
    public float CamZoomMin { get; set; } = -9999;
    public float CamZoomMax { get; set; } = 9999;

    /// <summary>How far a pinch may pass these limits before it springs back.</summary>
    public float CamOverzoomMargin { get; set; }

    /// <summary>How quickly the camera follows the fingers; without smoothing it does so at once.</summary>
    public float CamFollowFactor { get; set; } = 15;
    public bool IsSmoothingEnabled { get; set; } = true;

    /// <summary>What may be seen of the plane.</summary>
    public Vector2 BoundaryMin { get; set; }
    public Vector2 BoundaryMax { get; set; }

    /// <summary>Where the camera may be, so that nothing else is seen.</summary>
    public Vector2 CamPosMin { get; private set; }
    public Vector2 CamPosMax { get; private set; }

    public Plane RefPlane => CameraAxes == CameraPlaneAxes.XZ_TOP_VIEW ? mRefPlaneXZ : mRefPlaneXY;

    static float ScreenRatio => (float)Screen.Width / Screen.Height;
    static bool IsCannotControl => MainCamera.Instance.UseFixedView;

    /// <summary>Half the height that is seen, or the field of view.</summary>
    public float CamZoom
    {
        get => Cam.Orthographic ? Cam.HalfHeight : Cam.FieldOfView;
        set
        {
            Zoom(Cam, value);
            if (SecondCam != null)
                Zoom(SecondCam, value);
            ComputeCamBoundaries();
        }
    }

    public bool Orthographic
    {
        set
        {
            Cam.Orthographic = value;
            SecondCam?.Orthographic = value;
        }
    }

    /// <summary>When the camera of the effects draws.</summary>
    public float EffectCamDepth
    {
        get => SecondCam?.Depth ?? 0;
        set => SecondCam?.Depth = value;
    }

    static void Zoom(Camera camera, float zoom)
    {
        if (camera.Orthographic)
            camera.HalfHeight = zoom == 0 ? LeastHalfHeight : zoom;
        else
            camera.FieldOfView = zoom;
    }

    public void SetBoundary(float left, float right, float top, float bottom, float max)
    {
        BoundaryMin = new Vector2(left, bottom);
        BoundaryMax = new Vector2(right, top);
        CamZoomMax = max;
    }

    /// <summary>As much of the height as the screen shows at that width.</summary>
    public void SetBoundary(float left, float right)
    {
        var half = (right - left) / ScreenRatio * 0.5f;
        SetBoundary(left, right, half, -half, half);
    }

    public void SetEffectCamera(bool enable) => SecondCam?.Enabled = enable;

    public void ResetCamZoom() => CamZoom = mInitCamZoom;

    /// <summary>Comes closer by so much, within the limits, and tells by how much it did.</summary>
    public float ZoomBy(float amount)
    {
        var before = CamZoom;
        CamZoom = Within(before - amount, 0);
        return before - CamZoom;
    }

    /// <summary>Zooms softly.</summary>
    public void ZoomToTargetValue(float target) => Tween.Run(() => CamZoom, zoom => CamZoom = zoom, target, ZoomSeconds, this).Ease(Easing.InOut);

    float Within(float zoom, float margin) => Math.Max(CamZoomMin - margin, Math.Min(CamZoomMax + margin, zoom));

    /// <summary>Finds out where the camera may be. Where the bounds are narrower than the screen, it stays in their middle.</summary>
    public void ComputeCamBoundaries()
    {
        if (IsCannotControl)
            return;

        var (min, max) = Cam.Orthographic ? BoundariesOfSize() : BoundariesOfSight();
        var middle = (min + max) / 2;
        CamPosMin = new Vector2(max.X < min.X ? middle.X : min.X, max.Y < min.Y ? middle.Y : min.Y);
        CamPosMax = new Vector2(max.X < min.X ? middle.X : max.X, max.Y < min.Y ? middle.Y : max.Y);
    }

    (Vector2 Min, Vector2 Max) BoundariesOfSize()
    {
        var half = new Vector2(Cam.HalfHeight * ScreenRatio, Cam.HalfHeight);
        return (BoundaryMin + half, BoundaryMax - half);
    }

    // In perspective the screen's edges are not equally far from its middle. Bounds of 0 hold the camera where it is.
    (Vector2 Min, Vector2 Max) BoundariesOfSight()
    {
        var (width, height) = (Screen.Width, Screen.Height);
        var middle = Seen(width / 2f, height / 2f);
        var lower = new Vector2(Seen(0, height / 2f).X, Seen(width / 2f, 0).Y);
        var upper = new Vector2(Seen(width, height / 2f).X, Seen(width / 2f, height).Y);
        return (
            BoundaryMin == Vector2.Zero ? Vector2.Zero : BoundaryMin + middle - lower,
            BoundaryMax == Vector2.Zero ? Vector2.Zero : BoundaryMax - (upper - middle));
    }

    Vector2 Seen(float x, float y)
    {
        var point = PointAt(new Vector2(x, y));
        return new Vector2(point.X, CameraAxes == CameraPlaneAxes.XZ_TOP_VIEW ? point.Z : point.Y);
    }

    Vector3 PointAt(Vector2 screen) => GetIntersectionPoint(Cam.ToRay(screen));

    public Vector3 GetIntersectionPoint(Ray ray) => ray.At(ray.Meet(RefPlane));

    // Seen from above, the depth of the plane becomes the camera's height: scenes are set up for that.
    public Vector3 GetClampToBoundaries(Vector3 position)
    {
        var place = new Vector2(position.X, CameraAxes == CameraPlaneAxes.XZ_TOP_VIEW ? position.Z : position.Y);
        return new Vector3(Vector2.Clamp(place, CamPosMin, CamPosMax), 0);
    }

    protected override void InitMono()
    {
        Cam = Owner.Get<Camera>()!;
        SecondCam = Owner.Find("SeconCam")?.Get<Camera>();
        mRefPlaneXY = new Plane(Vec.TurnY(-Vector3.UnitZ, Owner.Euler.Y), 0);
        mRefPlaneXZ = new Plane(Vector3.UnitY, 0);
        mInitCamZoom = CamZoom;
    }

    protected override void OnEnable()
    {
        IsSmoothingEnabled = true;
        Rest();
        ComputeCamBoundaries();
        if (CamZoomMin > CamZoomMax)
        {
            Logger.LogWarning($"The defined max camera zoom ({CamZoomMax}) is smaller than the defined min ({CamZoomMin}). Automatically switching the values.");
            (CamZoomMin, CamZoomMax) = (CamZoomMax, CamZoomMin);
        }

        CheckAxes();
    }

    void CheckAxes()
    {
        if (CameraAxes != CameraPlaneAxes.XZ_TOP_VIEW && Owner.Forward == -Vector3.UnitY)
            Logger.LogError("Camera is pointing down but the cameraAxes is not set to TOP_VIEW. Make sure to set the cameraAxes variable properly.");
        if (CameraAxes != CameraPlaneAxes.XY_SIDE_VIEW && Owner.Forward == Vector3.UnitZ)
            Logger.LogError("Camera is pointing sidewards but the cameraAxes is not set to SIDE_VIEW. Make sure to set the cameraAxes variable properly.");
    }

    protected override void Start() => AddTouches();

    protected override void DestroyMono() => RemoveTouches();

    protected override void Update(float seconds)
    {
        if (IsCannotControl)
            return;

        if (mScreenRatio != ScreenRatio)
        {
            mScreenRatio = ScreenRatio;
            ComputeCamBoundaries();
        }

        for (var step = 0; step < Clock.FixedSteps; step++)
            Brake(Clock.FixedStep);
    }

    protected override void LateUpdate(float seconds)
    {
        if (IsCannotControl)
            return;

        if (IsPinching)
            FollowPinch(seconds);
        if (IsDragging || IsPinching)
            FollowFingers(seconds);
        else
            SpringBack(seconds);
        Glide(seconds);
    }

    void SpringBack(float seconds)
    {
        var excess = CamZoom - Within(CamZoom, 0);
        if (!Numbers.Near(excess, 0))
            CamZoom -= excess * Numbers.Clamp01(seconds * SpringFactor);
    }
}
