namespace Brenk;

// Tweens. Those that get a function call it once and let it go.
public static partial class UtilLua
{
    /// <summary>Restarts what the templates of an object and of all active ones below it bring along.</summary>
    public static void RestartTween(SceneObject? go) => go.OrNull()?.GetAllInChildren<TweenAnimation>(inactive: false).ForEach(tween => tween.Restart());

    public static void RestartTweenByID(string id) => Tween.Restart(id);
    public static void RewindTweenByID(string id) => Tween.Rewind(id);
    public static void Playback(string id) => Tween.PlayBackwards(id);

    /// <summary>To where the other one is now.</summary>
    public static Tween PlayMoveTween(SceneObject goFrom, SceneObject goTo, float duration, LuaFunction? function) =>
        Tween.Move(goFrom, goTo.Position, duration).OnDone(() => function?.CallOnce());

    public static Tween PlayLocalMoveTween(SceneObject goFrom, SceneObject goTo, float duration, LuaFunction? function) =>
        Tween.LocalMove(goFrom, goTo.LocalPosition, duration).OnDone(() => function?.CallOnce());

    public static Tween PlaySliderTo(Slider slider, float endValue, float duration, LuaFunction? function) =>
        TweenUtil.TweenSlider(slider, endValue, duration).OnDone(() => function?.CallOnce());

    public static Tween TweenDoMove(SceneObject go, Vector3 target, float duration) => Tween.Move(go, target, duration);

    /// <summary>Looks at the point, then goes there. The script keeps its function.</summary>
    public static Tween TweenDoMoveLua(SceneObject go, float x, float y, float z, float duration, LuaFunction? function)
    {
        LookAt(go, x, y, z);
        return TweenDoMove(go, new Vector3(x, y, z), duration).OnDone(() => function?.Call());
    }

    /// <summary>In a bow that passes the middle up to so far above or below it. All of it is as deep as its end.</summary>
    public static Tween PlayPathMoveTween(SceneObject go, Vector3 from, Vector3 to, float duration, float offset)
    {
        var start = new Vector3(from.X, from.Y, to.Z);
        var middle = (start + to) / 2;
        middle.Y += Rng.Shared.Float(-offset, offset);
        go.Position = start;
        return Tween.Path(go, [start, middle, to], duration);
    }

    /// <summary>Stops it where it is.</summary>
    public static void KillTween(Tween? tween)
    {
        if (tween?.IsPlaying == true)
            tween.Kill();
    }
}
