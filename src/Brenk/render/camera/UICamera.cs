namespace Brenk;

/// <summary>The camera of the screens: says where on them a point of the scene is.</summary>
[Lua]
public sealed class UICamera : QSingleton<UICamera>
{
    internal Camera UIMainCamera => field.OrNull() ?? (field = ViewMgr.Instance.GetCam2D());

    static UIRect Popups => ViewMgr.Instance.GetCanvasRect(CANVAS_TAG.ROOT_POPUP);

    /// <summary>Seen by the scene's camera, unless another one is given.</summary>
    public Vector2 FromScenePoint(Vector3 scenePoint, Camera? cam = null)
    {
        var point = FromScreenPoint((cam ?? MainCamera.Instance.Camera).ToScreen(scenePoint));
        return new Vector2(point.X, point.Y);
    }

    public Vector3 FromScreenPoint(Vector3 screenPoint) => UIMainCamera.ToWorld(screenPoint);
    public Vector3 WorldToScreenPoint(Vector3 worldPos) => UIMainCamera.ToScreen(worldPos);

    /// <summary>A point of the scene as a point of the world on the popups' canvas.</summary>
    internal Vector3 GetRectPos(Vector3 scenePos) => GetRectPos(Popups, MainCamera.Instance.WorldToScreenPoint(scenePos));

    /// <summary>The same within that canvas.</summary>
    internal Vector2 GetRectLocalPos(Vector3 scenePos)
    {
        var point = GetRectLocalPos(Popups, MainCamera.Instance.WorldToScreenPoint(scenePos));
        return new Vector2(point.X, point.Y);
    }

    internal Vector3 GetRectLocalPos(UIRect rect, Vector3 screenPos) =>
        rect.Owner.PointToLocal(GetRectPos(rect, screenPos)) with { Z = 0 };

    static Vector3 GetRectPos(UIRect rect, Vector3 screenPos)
    {
        rect.FromScreen(new Vector2(screenPos.X, screenPos.Y), ViewMgr.Instance.GetCam2D(), out var point);
        return point;
    }

    /// <summary>Shakes all screens.</summary>
    internal void Shake2DCamera(float shakeLevel, float shakeTime, float shakeFps)
    {
        if (ViewMgr.Instance.Camera2DBack.OrNull() is { } camera)
            UtilGameObject.AddComponetIfNone<ShakeCamera>(camera.Owner).SetShakeParams(shakeLevel, shakeTime, shakeFps);
    }
}
