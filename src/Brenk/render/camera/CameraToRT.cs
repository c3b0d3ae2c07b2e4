/*
 * Switches the ground between two ways of drawing. In high quality the main camera draws it with
 * all else, and this camera is off. In low quality this camera draws it into a texture for a short
 * while, an image in the scene shows that texture, and the main camera leaves the floor layers
 * out. Texture and image are made at the first SetLowQuality and used again later.
 */
namespace Brenk;

/// <summary>The camera of the ground. On slow machines it takes one picture of it, which lies there from then on.</summary>
public sealed class CameraToRT : SBehaviour
{
    const float PixelsPerUnit = 100;
    const float SecondsToDraw = 2;
    const string BehindOthers = "Custom/Color";

    /// <summary>Behind all that moves.</summary>
    const float Distance = 48.79f;

    static readonly string[] Floor = [ConstLayer.sFloor, ConstLayer.sFloorLight];
    static readonly string[] Others = [ConstLayer.sDefault, ConstLayer.sAttacker, ConstLayer.sJiaose, ConstLayer.sGeneral];

    public static CameraToRT? Instance { get; private set; }

    [TemplateField] public RenderTexture? rt { get; set; }

    /// <summary>The one on its object.</summary>
    [TemplateField] public Camera? mCamera { get; set; }
    [TemplateField] public RawImageEx? image { get; set; }

    protected override void InitMono()
    {
        // The second one destroys itself without touching Instance. OnDisable and DestroyMono
        // compare with Instance, so that its end does not disturb the first.
        if (Instance.IsAlive())
        {
            Logger.LogError($"Cannot have two instances of a SingletonSceneBehaviour : {nameof(CameraToRT)}");
            Destroy();
            return;
        }

        Instance = this;
        mCamera = Owner.Get<Camera>();
        SetHighQuality();
    }

    /// <summary>
    /// Gives the ground back to the main camera, which would otherwise go on leaving it out.
    /// </summary>
    protected override void OnDisable()
    {
        if (Instance == this)
            SetHighQuality();
    }

    protected override void DestroyMono()
    {
        if (Instance != this)
            return;

        Instance = null;
        if (image.IsAlive())
            image.Owner.Destroy();
        rt?.Destroy();
    }

    public void SetHighQuality()
    {
        // A delayed call may still wait from low quality; the camera is switched off right here
        // instead.
        CancelCalls(HideCamera);
        if (image.IsAlive())
            image.Owner.Active = false;
        HideCamera();
        MainCamera.Instance.Camera.Mask = ConstLayer.GetMask([.. Others, .. Floor]);
    }

    public void SetLowQuality()
    {
        if (!mCamera.IsAlive())
            return;

        // A half height of 5 gives an image 1000 high and, at 1920 x 1080, about 1778 wide. The
        // texture has half of each, 888 x 500, and keeps that size in later calls.
        var height = mCamera.HalfHeight * 2 * PixelsPerUnit;
        var width = height * Screen.Width / Screen.Height;
        mCamera.Target = rt ??= new RenderTexture((int)(width * 0.5f), (int)(height * 0.5f));
        if (!image.IsAlive())
            image = MakeImage(width, height, rt);
        image.Owner.Rotation = mCamera.Owner.Rotation;
        // Straight ahead of the camera and turned like it, so the picture covers what the camera
        // saw.
        image.Owner.Position = mCamera.Owner.Position + mCamera.Owner.Forward * Distance;

        image.Owner.Active = true;
        // Both calls are needed, in this order: the first switches the camera on, the second lets
        // it draw for SecondsToDraw and then stop.
        SetCameraVisible(true);
        SetCameraVisible(false);
        MainCamera.Instance.Camera.Mask = ConstLayer.GetMask(Others);
    }

    static RawImageEx MakeImage(float width, float height, RenderTexture picture)
    {
        var place = new SceneObject("RT_Image", ViewMgr.Instance.Canvas3D.Owner) { Layer = ConstLayer.RenderTexture };
        var image = place.Add<RawImageEx>();
        (image.Texture, image.RaycastTarget) = (picture, false);
        (place.Rect!.Width, place.Rect.Height) = (width, height);
        // Without the shader the image keeps the material it has.
        if (ShaderMgr.Load(BehindOthers) is { } shader)
            image.Material = MaterialMgr.CreateMat(shader);
        return image;
    }

    /// <summary>Once there is a picture: draws it anew, or stops that soon.</summary>
    public void SetCameraVisible(bool isVisible)
    {
        if (rt == null)
            return;

        // Otherwise an earlier delayed call could switch the camera off in the middle of a new
        // drawing.
        CancelCalls(HideCamera);
        if (isVisible)
            mCamera?.Enabled = true;
        else
            CallLater(HideCamera, SecondsToDraw);
    }

    public void HideCamera() => mCamera?.Enabled = false;
}
