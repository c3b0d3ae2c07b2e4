using Brenk;

/// <summary>
/// Moves, scales, turns and fades parts of the interface for scripts, which know it without a namespace. Each function
/// that they hand over is called once, at the end.
/// </summary>
[Lua]
public static class AnimationMgr
{
    public static void LocalMoveUI(SceneObject go, Vector3 ori, Vector3 to, float duration, LuaFunction? onFinish)
    {
        Part(go).LocalPosition = ori;
        Run(Tween.LocalMove(go, to, duration), onFinish);
    }

    public static void LocalMoveAnchorUI(SceneObject go, Vector2 ori, Vector2 to, float duration, LuaFunction? onFinish)
    {
        Part(go).Rect!.AnchoredPosition = ori;
        LocalMoveToAnchorUI(go, to, duration, onFinish);
    }

    public static void LocalMoveToAnchorUI(SceneObject go, Vector2 to, float duration, LuaFunction? onFinish) =>
        Run(Tween.AnchoredMove(Part(go).Rect!, to, duration), onFinish);

    public static void LocalScaleUI(SceneObject go, Vector3 ori, Vector3 to, float duration, LuaFunction? onFinish)
    {
        Part(go).LocalScale = ori;
        Run(Tween.Scale(go, to, duration), onFinish);
    }

    /// <summary>Each angle by itself, in degrees.</summary>
    public static void LocalEulerUI(SceneObject go, Vector3 ori, Vector3 to, float duration, LuaFunction? onFinish)
    {
        Part(go).LocalEuler = ori;
        Run(Tween.LocalTurn(go, to, duration), onFinish);
    }

    public static void MoveUI(SceneObject go, Vector3 ori, Vector3 to, float duration, LuaFunction? onFinish)
    {
        Part(go).Position = ori;
        Run(Tween.Move(go, to, duration), onFinish);
    }

    public static void FadeImage(SceneObject go, float ori, float to, float duration, LuaFunction? onFinish)
    {
        var image = go.Get<Image>() ?? throw new ArgumentException($"{go.FullPath} shows no image.");
        ViewTool.SetAlpha(image, ori);
        Run(Tween.Fade(image, to, duration), onFinish);
    }

    /// <summary>Goes where the target is now.</summary>
    public static void FollowTarget(SceneObject go, SceneObject target, float duration, LuaFunction? onFinish) =>
        Run(Tween.Move(go, target.Position, duration), onFinish);

    /// <summary>Puts it on the way between two points of the world.</summary>
    public static void Lerp(SceneObject go, Vector3 ori, Vector3 to, float rate) => Part(go).Position = Vec.Lerp(ori, to, rate);

    static SceneObject Part(SceneObject go) => go.Rect != null ? go : throw new ArgumentException($"{go.FullPath} is no part of the interface.");

    static void Run(Tween tween, LuaFunction? onFinish)
    {
        if (onFinish != null)
            tween.OnDone(() => onFinish.CallOnce());
    }
}
