namespace Brenk;

// Parts of a screen that are no named widgets: their place, size, order and look.
public static partial class UtilLua
{
    public static Vector2 GetScreenSize() => ViewMgr.Instance.ScreenSize;

    /// <summary>Where on the popups' layer a camera shows a point of the scene.</summary>
    public static Vector2 GetRectLocalPos(Vector3 scenePos, Camera camera)
    {
        var point = UICamera.Instance.GetRectLocalPos(ViewMgr.Instance.GetCanvasRect(CANVAS_TAG.ROOT_POPUP), camera.ToScreen(scenePos));
        return new Vector2(point.X, point.Y);
    }

    /// <summary>Puts a part of the interface over a point of the scene.</summary>
    public static void SetUIPosByWorldPos(SceneObject? go, float x, float y, float z)
    {
        if (!go.IsAlive())
            return;

        go.Position = UICamera.Instance.GetRectPos(new Vector3(x, y, z));
        SetLocalPosZ(go, 0);
    }

    public static void SetRectSize(SceneObject go, float x, float y) => Needed<UIRect>(go).SizeDelta = new Vector2(x, y);

    /// <summary>The size, in spite of its name: scripts count on it.</summary>
    public static void SetAnchoredLocalPos(SceneObject? go, float x, float y)
    {
        if (go.IsAlive())
            SetRectSize(go, x, y);
    }

    public static void SetRectLocalPos(SceneObject? go, float x, float y, float z) => go.OrNull()?.Rect?.AnchoredPosition = new Vector2(x, y);

    /// <summary>As large as the screen, but for so many pixels.</summary>
    public static void SetRectStretch(SceneObject? go, float x1, float y1, float z1, float x, float y)
    {
        if (!go.IsAlive())
            return;

        SetLocalPos(go, x1, y1, z1);
        SetRectSize(go, Screen.Width - x, Screen.Height - y);
    }

    public static void SetSibling(SceneObject? go, int index) => go.OrNull()?.SiblingIndex = index;

    public static void SetLayoutElementSize(SceneObject? go, float x, float y)
    {
        if (go.OrNull()?.Get<LayoutElement>() is { } element)
            (element.PreferredWidth, element.PreferredHeight) = (x, y);
    }

    public static void SetGridGroupActive(SceneObject? go, bool value) => NeededIfAlive<GridGroup>(go)?.Enabled = value;

    public static void SetGridArgs(SceneObject? go, float sizeX, float sizeY, float spacX, float spacY)
    {
        if (go.OrNull()?.Get<GridGroup>() is { } grid)
            (grid.CellSize, grid.Spacing) = (new Vector2(sizeX, sizeY), new Vector2(spacX, spacY));
        else
            Logger.LogError("找不到组件gridlayout");
    }

    /// <summary>Lets a map come to rest at one of its levels.</summary>
    public static void SetCenterToLevelIndex(SceneObject? go, int index) => go.OrNull()?.Get<CenterToPoint>()?.CenterToChildByIndex(index);

    public static void SetTextByGo(SceneObject? go, string text) => NeededIfAlive<Label>(go)?.Text = text;

    public static void SetSpriteName(SceneObject? go, string spriteName)
    {
        if (NeededIfAlive<Image>(go) is { } image)
            BrenkExt.SetSprite(image, spriteName);
    }

    public static void SetGrayImage(Graphic graphic, bool isGray) => ViewTool.SetGrayImage(graphic, isGray);
    public static void SetMaskEnable(SceneObject? go, bool b) => go.OrNull()?.Get<Mask>()?.Enabled = b;

    /// <summary>Gives a part its order anew, see <see cref="UIDepth"/>.</summary>
    public static void RefreshSorting(SceneObject? go, int order)
    {
        if (go.OrNull()?.Get<UIDepth>() is not { } depth)
            return;

        depth.Order = order;
        depth.TotalRefresh();
    }

    /// <summary>Lets it order only its effects, or also a canvas of its own.</summary>
    public static void RefreshDepth(SceneObject? go, bool isForce)
    {
        if (go.OrNull()?.Get<UIDepth>() is not { } depth)
            return;

        depth.IsForceUseRender = isForce;
        depth.TotalRefresh();
    }

    public static void SetUIDepthEnabled(SceneObject? go, bool enable) => go.OrNull()?.Get<UIDepth>()?.Enabled = enable;
}
