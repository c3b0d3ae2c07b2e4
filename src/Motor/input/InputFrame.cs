namespace Motor;

/// <summary>
/// What the player did since the last frame, in the order in which it happened. A press and its release may both be in
/// it, and both count.
/// </summary>
public sealed class InputFrame
{
    readonly List<PointerAct> acts = [];
    readonly List<KeyStroke> strokes = [];
    readonly Dictionary<int, Vector2> places = [];

    /// <summary>A finger is here now; the mouse is finger 0. Pixels from the lower left.</summary>
    public void Pointer(int finger, Vector2 position)
    {
        places[finger] = position;
        acts.Add(new PointerAct(finger, position, PointerAct.Move, false));
    }

    /// <summary>A button went down or up where the finger is; a finger on glass presses button 0.</summary>
    public void Button(int finger, int button, bool down)
    {
        acts.Add(new PointerAct(finger, places.GetValueOrDefault(finger), button, down));
    }

    /// <summary>Notches; positive ones turn away from the player.</summary>
    public void Wheel(float steps) => Steps += steps;

    /// <summary>A key that goes down again without having gone up repeats itself.</summary>
    public void Key(Key key, bool down) => strokes.Add(new KeyStroke(key, down, ""));

    public void Text(string typed) => strokes.Add(new KeyStroke(Motor.Key.None, true, typed));

    internal List<PointerAct> Acts => acts;
    internal List<KeyStroke> Strokes => strokes;
    internal float Steps { get; private set; }

    /// <summary>A new frame begins; the fingers stay where they are.</summary>
    internal void Clear()
    {
        acts.Clear();
        strokes.Clear();
        Steps = 0;
    }
}
