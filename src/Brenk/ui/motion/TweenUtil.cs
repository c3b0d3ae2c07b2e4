using System.Globalization;
using System.Runtime.CompilerServices;

namespace Brenk;

/// <summary>The tweens that scripts and screens ask for.</summary>
[Lua]
public sealed class TweenUtil
{
    const float SecondsLarge = 0.2f, SecondsAfter = 0.05f;

    // What changes the number or the value of a widget.
    static readonly ConditionalWeakTable<Component, Tween> Counts = [];

    /// <summary>Along a smooth line through the points, which count from its parent.</summary>
    public static MyTeener PlayMove(SceneObject go, Vector3[] points, float duration) => new(Tween.Path(go, points, duration, local: true));

    public static MyTeener PlayMoveTo(SceneObject go, Vector3 point, float duration) => new(Tween.LocalMove(go, point, duration));

    /// <summary>To a colour while it fades away.</summary>
    public static MyTeener PlayColor(Graphic graphic, Vector3 color, float duration) =>
        new(Tween.Run(() => graphic.Color, value => graphic.Color = value, new Color(color.X, color.Y, color.Z, 0), duration, graphic));

    public static MyTeener PlayScale(SceneObject go, Vector3 scale, float duration) => new(Tween.Scale(go, scale, duration));
    public static void PlayRoate(SceneObject go, Vector3 angles, float duration) => Tween.LocalTurn(go, angles, duration);

    /// <summary>Counts from the number that it shows.</summary>
    public static MyTeener TweenValue(Label text, int endValue, float duration) =>
        new(Only(text, Tween.Run(() => UtilObject.ToInt(text.Text), value => text.Text = Digits(value), endValue, duration, text)));

    /// <summary>The format's {0} is the number.</summary>
    public static Tween TweenValueWithFormat(Label text, int startValue, int endValue, string format, float duration) =>
        Only(text, Tween.Run(() => startValue, value => text.Text = string.Format(CultureInfo.InvariantCulture, format, value), endValue, duration, text));

    /// <summary>Shows the first number, then counts from 00:00 to the second.</summary>
    public static MyTeener TweenTimeValue(Label text, int startValue, int endValue, float duration)
    {
        text.Text = Digits(startValue);
        return new(Only(text, Tween.Run(() => 0, value => text.Text = UtilBattle.Seconds2TimeFormat(value), endValue, duration, text)));
    }

    /// <summary>A new text flashes green and is so many times as large for a moment.</summary>
    public static void TweenText(Label text, string value, float zoomScale, float scaleTime)
    {
        var flash = TextFlash.Start(text, value);
        var scale = text.Owner.LocalScale;
        flash.Append(Tween.Scale(text.Owner, scale * zoomScale, scaleTime)).Append(Tween.Scale(text.Owner, scale, scaleTime));
    }

    /// <summary>The same with larger letters.</summary>
    public static void TweenTextFont(Label text, string value, int fontSize, float scaleTime)
    {
        var flash = TextFlash.Start(text, value);
        flash.Append(SizeTo(text, fontSize, scaleTime)).Wait(SecondsLarge).Append(SizeTo(text, text.Size, scaleTime)).Wait(SecondsAfter);
    }

    static Tween SizeTo(Label text, int size, float seconds) => Tween.Run(() => text.Size, value => text.Size = value, size, seconds, text);

    /// <summary>A later wish for the slider ends the slide alone: whoever waits for the end hears of it when its time has come.</summary>
    public static Sequence TweenSlider(Slider slider, float value, float totalTime) =>
        new Sequence().Append(Only(slider, Tween.Slide(slider, value, totalTime)));

    /// <summary>Lets a child jump to a size and come back, while the object itself comes to its natural size.</summary>
    public static void TweenChildScale(SceneObject go, int index, float scale, float duration)
    {
        if (index >= go.Children.Count)
            return;

        var child = go.Children[index];
        var before = child.LocalScale;
        child.LocalScale = new Vector3(scale);
        Tween.Scale(go, Vector3.One, duration);
        Tween.Scale(child, before, duration).OnDone(() => child.LocalScale = Vector3.One);
    }

    /// <summary>Fades an object with all that is below it.</summary>
    public static void TweenCanvasAlpha(SceneObject go, float from, float to, float duration) => PavoTweenCanvas.Begin(go, duration, from, to);

    /// <summary>Whoever sets a widget's text or value has the last word.</summary>
    internal static void StopCount(Component widget)
    {
        if (!Counts.TryGetValue(widget, out var running))
            return;

        running.Kill();
        Counts.Remove(widget);
    }

    static T Only<T>(Component widget, T count) where T : Tween
    {
        StopCount(widget);
        Counts.Add(widget, count);
        return count;
    }

    static string Digits(int value) => value.ToString(CultureInfo.InvariantCulture);
}
