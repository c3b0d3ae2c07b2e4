namespace Brenk;

/// <summary>What is shown over the field hangs below the canvas in the world.</summary>
static class HudRoot
{
    /// <summary>How much nearer to the camera than its body a text hangs, or the body would hide it. With more it slides off when the camera moves.</summary>
    const float BeforeBodies = 3.5f;

    /// <summary>How many units of the interface a metre takes at the distance where texts have the size of their templates.</summary>
    const float UsualMetre = 42;

    static float UnitsPerPixel => ViewMgr.Instance.ScreenSize.Y / Screen.Height;

    public static SceneObject Make(string name, int layer, int order)
    {
        var root = new SceneObject(name);
        root.Add<UIRect>();
        ViewMgr.Instance.AddTo3D(root);
        root.SetLayers(layer);
        root.SiblingIndex = 0;
        root.Add<UIDepth>().Order = order;
        return root;
    }

    /// <summary>Flat before the camera, and as large there whether it is near or far.</summary>
    public static void FaceCamera(SceneObject o, float size = 1)
    {
        o.Rotation = MainCamera.Instance.TSCamera.Rotation;
        o.LocalScale = new Vector3(size * UsualMetre / MetreAt(o.Position));
    }

    /// <summary>Where a point of the scene is seen, in units of the interface from the lower left.</summary>
    public static Vector2 See(Vector3 point) => InUnits(MainCamera.Instance.Camera.ToScreen(point));

    /// <summary>The same for a point of the screens.</summary>
    public static Vector2 SeeOnScreen(Vector3 point) => InUnits(UICamera.Instance.WorldToScreenPoint(point));

    static Vector2 InUnits(Vector3 pixels) => new Vector2(pixels.X, pixels.Y) * UnitsPerPixel;

    /// <summary>Where in the scene a text has to be to be seen there, before the body of whom it is about.</summary>
    public static Vector3 PointAt(Vector2 seen, Vector3 body)
    {
        var camera = MainCamera.Instance.Camera;
        return camera.ToWorld(new Vector3(seen / UnitsPerPixel, camera.ToScreen(body).Z - BeforeBodies));
    }

    /// <summary>How many units of the interface a metre takes there.</summary>
    public static float MetreAt(Vector3 point) => See(point + MainCamera.Instance.TSCamera.Up).Y - See(point).Y;
}
