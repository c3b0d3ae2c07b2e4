namespace Brenk;

/// <summary>The tweens that scripts and screens ask for.</summary>
[Lua]
public static class TweenUtil
{
    public static MyTeener PlayScale(SceneObject go, Vector3 scale, float duration) => new(Tween.Scale(go, scale, duration));
    public static MyTeener PlayMoveTo(SceneObject go, Vector3 point, float duration) => new(Tween.LocalMove(go, point, duration));

    public static MyTeener TweenValue(Label text, int endValue, float duration) => throw new NotImplementedException();
    public static Tween TweenValueWithFormat(Label text, int startValue, int endValue, string format, float duration) => throw new NotImplementedException();
    public static MyTeener TweenTimeValue(Label text, int startValue, int endValue, float duration) => throw new NotImplementedException();
    public static void TweenTextFont(Label text, string value, int fontSize, float time) => throw new NotImplementedException();
    public static Sequence TweenSlider(Slider slider, float value, float totalTime) => throw new NotImplementedException();
}
