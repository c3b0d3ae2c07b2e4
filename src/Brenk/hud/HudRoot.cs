namespace Brenk;

/// <summary>What is shown over the field hangs below the canvas in the world.</summary>
static class HudRoot
{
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

    /// <summary>Upright before the camera, whichever way that looks. What is tilted stays so.</summary>
    public static void FaceCamera(SceneObject o) => o.Euler = new Vector3(0, MainCamera.Instance.TSCamera.Euler.Y, o.Euler.Z);
}
