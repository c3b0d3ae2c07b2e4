namespace Motor;

/// <summary>Mouse, fingers and keys as they stood at the start of the frame. Places are pixels from the lower left.</summary>
public static class Input
{
    static readonly List<Finger> fingers = [];
    static readonly List<KeyStroke> strokes = [];
    static Switches buttons, keys;

    /// <summary>The mouse or the first finger.</summary>
    public static Vector2 Pointer { get; private set; }

    /// <summary>Its way since the last frame.</summary>
    public static Vector2 PointerMove { get; private set; }

    public static float Wheel { get; private set; }
    public static string Typed { get; private set; } = "";

    /// <summary>All that touch, or did until this frame; the mouse is finger 0 while its button is down.</summary>
    public static IReadOnlyList<Finger> Fingers => fingers;

    public static bool IsDown(int button) => buttons.IsDown(button);

    /// <summary>It went down since the last frame, even if it is up again.</summary>
    public static bool Pressed(int button) => buttons.Pressed(button);

    public static bool Released(int button) => buttons.Released(button);
    public static bool IsDown(Key key) => keys.IsDown((int)key);
    public static bool Pressed(Key key) => keys.Pressed((int)key);
    public static bool Released(Key key) => keys.Released((int)key);

    /// <summary>This press of the key has done something, so it does nothing else: its release is not reported.</summary>
    public static void Use(Key key) => keys.Use((int)key);

    /// <summary>What was typed and pressed in this frame, in its order.</summary>
    internal static IReadOnlyList<KeyStroke> Strokes => strokes;

    internal static void Take(InputFrame frame)
    {
        buttons.Begin();
        keys.Begin();
        ForgetOldTouches();

        var before = Pointer;
        foreach (var act in frame.Acts)
            Take(act);
        (PointerMove, Wheel, Typed) = (Pointer - before, frame.Steps, "");

        strokes.Clear();
        strokes.AddRange(frame.Strokes);
        foreach (var stroke in strokes)
        {
            if (stroke.Key == Key.None)
                Typed += stroke.Text;
            else
                keys.Set((int)stroke.Key, stroke.Down);
        }
    }

    internal static void Reset()
    {
        fingers.Clear();
        strokes.Clear();
        (buttons, keys) = (default, default);
        (Pointer, PointerMove, Wheel, Typed) = (default, default, 0, "");
    }

    static void Take(PointerAct act)
    {
        if (act.Finger == 0)
        {
            Pointer = act.Position;
            if (act.Button >= 0)
                buttons.Set(act.Button, act.Down);
        }

        var at = fingers.Count - 1;
        while (at >= 0 && fingers[at].Id != act.Finger)
            at--;

        if (at >= 0)
            fingers[at] = fingers[at] with { Position = act.Position, Released = fingers[at].Released || act is { Button: 0, Down: false } };
        else if (act is { Button: 0, Down: true })
            fingers.Add(new Finger(act.Finger, act.Position, Pressed: true, Released: false));
    }

    static void ForgetOldTouches()
    {
        for (var i = fingers.Count - 1; i >= 0; i--)
            if (fingers[i].Released)
                fingers.RemoveAt(i);
            else
                fingers[i] = fingers[i] with { Pressed = false };
    }
}
