namespace Brenk;

/// <summary>Puts every screen in its place: the layers with their canvases, and the two cameras that draw them.</summary>
public sealed partial class ViewMgr : QSingleton<ViewMgr>
{
    const int EveryCanvasOrder = 2000;
    const int CANVAS_OFFSET = -1000;

    static readonly CANVAS_TAG[] Tags = Enum.GetValues<CANVAS_TAG>();
    static readonly Vector2 mReferenceResolution = new(1136, 640);

    readonly Dictionary<CANVAS_TAG, UIRect> mDic = [];
    readonly Dictionary<CANVAS_TAG, Canvas> mUICanvas = [];

    public Canvas Canvas3D { get; private set; } = null!;
    public Canvas CanvasNew3D { get; private set; } = null!;

    /// <summary>Draws the screens; what it may see changes with what is open.</summary>
    public Camera Camera2DBack { get; private set; } = null!;

    /// <summary>Draws the tutorial in front of them.</summary>
    public Camera Camera2DFront { get; private set; } = null!;

    /// <summary>In units of the interface.</summary>
    public Vector2 ScreenSize { get; private set; }

    public Vector2 ResolutionSize { get; set; } = mReferenceResolution;

    public SceneObject Root2D => field.OrNull() ?? (field = Scenes.Find("UI_2D") ?? new SceneObject("UI_2D"));
    public SceneObject Root3D => field.OrNull() ?? (field = new SceneObject("UI_3D"));

    static int MaskUI => Layers.Mask("UI_MAIN", "UI_HUD", "UI_POPUP", "UI", "UI_GUIDE");

    /// <summary>Makes cameras, layers and canvases. The scene's main camera must be there.</summary>
    public void Init()
    {
        Canvas3D = AddCanvas3D("3DUI");
        CanvasNew3D = AddCanvas3D("New3DUI");

        Camera2DBack = Add2DCamera("2DCamera");
        Camera2DFront = Add2DCamera("Guide2DCamera");
        Camera2DFront.Depth = 7;
        Camera2DFront.Enabled = false;
        Camera2DFront.Mask = Layers.Mask("UI_GUIDE");

        foreach (var tag in Tags)
        {
            var layer = UtilGameObject.AddChildToParent(Root2D, new SceneObject(), $"{tag}", false, true);
            var rect = layer.Add<UIRect>();
            rect.Fill();
            layer.LocalPosition = new Vector3(0, 0, CANVAS_OFFSET * mDic.Count);
            mDic[tag] = rect;
            mUICanvas[tag] = AddCanvas2D(layer, (int)tag * EveryCanvasOrder, tag);
            InitUICam2D(mUICanvas[tag], Camera2DBack);
        }

        mDic[CANVAS_TAG.ROOT_GUIDE].Owner.SetLayers(Layers.Number("UI_GUIDE"));
        Root2D.Add<ScreenFollower>();
    }

    public void _initScreenSize()
    {
        var main = mDic[CANVAS_TAG.ROOT_MAIN];
        ScreenSize = new Vector2(main.Width, main.Height);
    }

    public Canvas AddCanvas(string name) => UtilGameObject.AddCanvasComponent(new SceneObject(name));

    Canvas AddCanvas3D(string name)
    {
        var canvas = AddCanvas(name);
        var o = canvas.Owner;
        o.SetParent(Root3D, keepWorld: false);
        o.Euler = MainCamera.Instance.TSCamera.Euler;
        o.LocalScale = Vector3.One / o.Get<CanvasScaler>()!.PixelsPerUnit;
        o.SetLayers(Layers.Number("Default"));
        return canvas;
    }

    public Canvas AddCanvas2D(SceneObject go, int order, CANVAS_TAG tag)
    {
        var canvas = UtilGameObject.AddCanvasComponent(go);
        go.SetParent(Root2D, keepWorld: false);
        go.Position = new Vector3(0, 1000, 0);
        canvas.SortingOrder = order;
        go.Get<CanvasScaler>()!.Reference = mReferenceResolution;
        Fit(canvas, tag);
        go.SetLayers(Layers.Number("UI"));
        return canvas;
    }

    // What was designed is always seen whole; only the loading panel is cut above and below rather than narrow.
    static void Fit(Canvas canvas, CANVAS_TAG tag)
    {
        var isWide = Screen.Width / (float)Screen.Height > mReferenceResolution.X / mReferenceResolution.Y;
        canvas.Owner.Get<CanvasScaler>()!.Match = isWide && tag != CANVAS_TAG.ROOT_LOADING ? 1 : 0;
    }

    /// <summary>Fits all layers into the screen as it is now.</summary>
    internal void FitScreen()
    {
        foreach (var (tag, canvas) in mUICanvas)
            Fit(canvas, tag);
        _initScreenSize();
    }

    Camera Add2DCamera(string name)
    {
        var o = Scenes.Find(name) ?? new SceneObject(name);
        var camera = UtilGameObject.AddComponetIfNone<Camera>(o);
        o.Layer = Layers.Number("UI");
        o.SetParent(Root2D, keepWorld: false);
        o.LocalPosition = Vector3.Zero;
        camera.Clear = CameraClear.Depth;
        camera.Orthographic = true;
        camera.HalfHeight = 10;
        camera.FieldOfView = 80;
        (camera.Near, camera.Far) = (-200, 200);
        camera.Mask = MaskUI;
        camera.Depth = 5;
        return camera;
    }

    public void InitUICam2D(Canvas canvas, Camera camera)
    {
        canvas.Mode = CanvasMode.Camera;
        canvas.Camera = camera;
    }

    /// <summary>Lays the second canvas of the world where that camera sees it, and leaves it there.</summary>
    public void Update3dUI(Camera camera)
    {
        InitUICam2D(CanvasNew3D, camera);
        CanvasNew3D.Mode = CanvasMode.World;
    }

    public UIRect GetCanvasRect(CANVAS_TAG tag) => mDic[tag];
    public bool Contains(CANVAS_TAG tag) => mDic.ContainsKey(tag);
    public Camera GetCam2D() => Camera2DBack;

    /// <summary>The object layer of what is placed there.</summary>
    public int GetLayer(CANVAS_TAG tag) => Layers.Number(tag switch
    {
        CANVAS_TAG.ROOT_MAIN => "UI_MAIN",
        CANVAS_TAG.ROOT_POPUP => "UI_POPUP",
        _ => "UI",
    });
}
