namespace Brenk;

// Tweens. Those that get a function call it once and let it go.
public static partial class UtilLua
{
    public static Tween TweenDoMove(SceneObject go, Vector3 target, float duration) => Tween.Move(go, target, duration);

    /// <summary>Stops it where it is.</summary>
    public static void KillTween(Tween? tween) => tween?.Kill();
}
