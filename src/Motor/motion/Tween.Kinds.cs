/*
 * Builds tweens for the kinds of value that can be moved. Run packs a getter, a setter, a goal and
 * two functions, one for the value at a share between two others and one that adds two, into a
 * Way. The forms for particular objects supply these themselves and pass the object as target,
 * which ends the tween once that object is destroyed and lets KillAll find it. The Tween
 * constructor registers the result, so no further call is needed to start it.
 */
namespace Motor;

// What can be moved.
public partial class Tween
{
    /// <summary>
    /// Without a target, the tween goes on calling get and set whatever becomes of the object
    /// behind them.
    /// </summary>
    public static Tween Run(Func<float> get, Action<float> set, float to, float seconds, EngineObject? target = null) =>
        new(new Way<float>(get, set, to, static (a, b, t) => a + (b - a) * t, static (a, b) => a + b), seconds, target);

    /// <summary>Whole steps only.</summary>
    public static Tween Run(Func<int> get, Action<int> set, int to, float seconds, EngineObject? target = null) =>
        new(new Way<int>(get, set, to, static (a, b, t) => (int)Math.Round(a + ((double)b - a) * t), static (a, b) => a + b), seconds, target);

    public static Tween Run(Func<Vector3> get, Action<Vector3> set, Vector3 to, float seconds, EngineObject? target = null) =>
        new(new Way<Vector3>(get, set, to, static (a, b, t) => a + (b - a) * t, static (a, b) => a + b), seconds, target);

    public static Tween Run(Func<Color> get, Action<Color> set, Color to, float seconds, EngineObject? target = null) =>
        new(new Way<Color>(get, set, to, Mix, static (a, b) => new Color(a.R + b.R, a.G + b.G, a.B + b.B, a.A + b.A)), seconds, target);

    /// <summary>
    /// Needed runs before the tween is constructed, so a null object throws here and nothing is
    /// registered. All three axes are written at every step, so other changes to the position are
    /// overwritten meanwhile.
    /// </summary>
    public static Tween Move(SceneObject o, Vector3 to, float seconds) => Run(() => o.Position, value => o.Position = value, to, seconds, Needed(o));
    public static Tween LocalMove(SceneObject o, Vector3 to, float seconds) => Run(() => o.LocalPosition, value => o.LocalPosition = value, to, seconds, Needed(o));
    public static Tween Scale(SceneObject o, Vector3 to, float seconds) => Run(() => o.LocalScale, value => o.LocalScale = value, to, seconds, Needed(o));

    /// <summary>Each angle by itself, so a whole turn is a whole turn.</summary>
    public static Tween LocalTurn(SceneObject o, Vector3 euler, float seconds) => Run(() => o.LocalEuler, value => o.LocalEuler = value, euler, seconds, Needed(o));

    /// <summary>Along a smooth line through the points, from the first one on.</summary>
    public static Tween Path(SceneObject o, ReadOnlySpan<Vector3> points, float seconds, bool local = false) =>
        new(new PathWay(points, local ? value => o.LocalPosition = value : value => o.Position = value), seconds, Needed(o));

    /// <summary>
    /// There is no Run for Vector2, so the Way is built here.
    /// </summary>
    public static Tween AnchoredMove(UIRect r, Vector2 to, float seconds) =>
        new(new Way<Vector2>(() => r.AnchoredPosition, value => r.AnchoredPosition = value, to, static (a, b, t) => a + (b - a) * t, static (a, b) => a + b), seconds, Needed(r));

    public static Tween Slide(Slider s, float value, float seconds) => Run(() => s.Value, now => s.Value = now, value, seconds, Needed(s));
    /// <summary>
    /// The colour is read afresh at every step and just its alpha replaced, so something else may
    /// change the other channels meanwhile.
    /// </summary>
    public static Tween Fade(Graphic g, float alpha, float seconds) => Run(() => g.Color.A, now => g.Color = g.Color.WithAlpha(now), alpha, seconds, Needed(g));
    public static Tween Fade(CanvasGroup g, float alpha, float seconds) => Run(() => g.Alpha, now => g.Alpha = now, alpha, seconds, Needed(g));

    // Without it the tween would only fail later, when nobody knows any more who began it.
    static T Needed<T>(T? target) where T : EngineObject => target ?? throw new ArgumentNullException(nameof(target));

    /// <summary>
    /// A curve may give a share beyond 1, and nothing is clamped here: from 0 to 1 at share 1.1 a
    /// channel becomes 1.1.
    /// </summary>
    static Color Mix(Color a, Color b, float t) => new(a.R + (b.R - a.R) * t, a.G + (b.G - a.G) * t, a.B + (b.B - a.B) * t, a.A + (b.A - a.A) * t);
}
