namespace Brenk;

/// <summary>The camera of the screens: says where on them a point of the scene is.</summary>
[Lua]
public sealed class UICamera : QSingleton<UICamera>
{
    internal Camera UIMainCamera => field.OrNull() ?? (field = ViewMgr.Instance.GetCam2D());

    public Vector2 FromScenePoint(Vector3 scenePoint, Camera? cam) => throw new NotImplementedException();
    public Vector3 FromScreenPoint(Vector3 screenPoint) => UIMainCamera.ToWorld(screenPoint);
    public Vector3 WorldToScreenPoint(Vector3 worldPos) => UIMainCamera.ToScreen(worldPos);

    /// <summary>A point of the scene as a point of the world on the popups' canvas.</summary>
    internal Vector3 GetRectPos(Vector3 scenePos) => throw new NotImplementedException();

    /// <summary>The same within that canvas.</summary>
    internal Vector2 GetRectLocalPos(Vector3 scenePos) => throw new NotImplementedException();

    internal Vector3 GetRectLocalPos(UIRect rect, Vector3 screenPos) => throw new NotImplementedException();

    internal void Shake2DCamera(float shakeLevel, float shakeTime, float shakeFps) => throw new NotImplementedException();
}
