namespace Motor;

public class Tween : Wait
{
    public static Tween Run(Func<float> get, Action<float> set, float to, float seconds, EngineObject? target = null) => throw new NotImplementedException();
    public static Tween Run(Func<int> get, Action<int> set, int to, float seconds, EngineObject? target = null) => throw new NotImplementedException();
    public static Tween Run(Func<Vector3> get, Action<Vector3> set, Vector3 to, float seconds, EngineObject? target = null) => throw new NotImplementedException();
    public static Tween Run(Func<Color> get, Action<Color> set, Color to, float seconds, EngineObject? target = null) => throw new NotImplementedException();
    public static Tween Move(SceneObject o, Vector3 to, float seconds) => throw new NotImplementedException();
    public static Tween LocalMove(SceneObject o, Vector3 to, float seconds) => throw new NotImplementedException();
    public static Tween Scale(SceneObject o, Vector3 to, float seconds) => throw new NotImplementedException();
    public static Tween LocalTurn(SceneObject o, Vector3 euler, float seconds) => throw new NotImplementedException();
    public static Tween Path(SceneObject o, ReadOnlySpan<Vector3> points, float seconds, bool local = false) => throw new NotImplementedException();
    public static Tween AnchoredMove(UIRect r, Vector2 to, float seconds) => throw new NotImplementedException();
    public static Tween Slide(Slider s, float value, float seconds) => throw new NotImplementedException();
    public static Tween Fade(Graphic g, float alpha, float seconds) => throw new NotImplementedException();
    public static Tween Fade(CanvasGroup g, float alpha, float seconds) => throw new NotImplementedException();
    public Tween Delay(float seconds) => throw new NotImplementedException();
    public Tween Ease(Easing easing) => throw new NotImplementedException();
    public Tween Ease(Curve curve) => throw new NotImplementedException();
    public Tween Relative() => throw new NotImplementedException();
    public Tween Loops(int count, bool backAndForth = false) => throw new NotImplementedException();
    public Tween Named(string id) => throw new NotImplementedException();
    public Tween Keep() => throw new NotImplementedException();
    public Tween OnStep(Action call) => throw new NotImplementedException();
    public Tween OnDone(Action call) => throw new NotImplementedException();
    public void Play() => throw new NotImplementedException();
    public void Pause() => throw new NotImplementedException();
    public void Restart(bool withDelay = true) => throw new NotImplementedException();
    public void Rewind(bool withDelay = true) => throw new NotImplementedException();
    public void PlayBackwards() => throw new NotImplementedException();
    public void Kill() => throw new NotImplementedException();
    public bool IsPlaying => throw new NotImplementedException();
    public float Duration => throw new NotImplementedException();
    public override bool IsOver => throw new NotImplementedException();
    public static void KillAll(EngineObject target) => throw new NotImplementedException();
    public static void Restart(string id) => throw new NotImplementedException();
    public static void Rewind(string id) => throw new NotImplementedException();
    public static void PlayBackwards(string id) => throw new NotImplementedException();
}
