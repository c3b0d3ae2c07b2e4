namespace Motor.Tests;

/// <summary>An empty interface on a screen of 1136 x 640: one unit of its canvas is one pixel, (0, 0) is the middle.</summary>
internal sealed class Board : IDisposable
{
    public Board()
    {
        Camera = new SceneObject("camera").Add(new Camera { IsMain = true, Orthographic = true, HalfHeight = 320 });
        Canvas = new SceneObject("canvas").Add(new Canvas { Mode = CanvasMode.Camera });
        Canvas.Owner.Add<Raycaster>();
        Events = new SceneObject("events").Add<EventSystem>();
    }

    public Headless Game { get; } = new();
    public Camera Camera { get; }
    public Canvas Canvas { get; }
    public EventSystem Events { get; }

    public static Vector2 Middle => new(568, 320);

    /// <summary>A rectangle of 100 x 100, unless another size is given.</summary>
    public UIRect Add(string name, SceneObject? parent = null, float x = 0, float y = 0, float width = 100, float height = 100) =>
        new SceneObject(name, parent ?? Canvas.Owner).Add(
            new UIRect { AnchoredPosition = new Vector2(x, y), SizeDelta = new Vector2(width, height) });

    /// <summary>A control that can be seen and pressed.</summary>
    public T Add<T>(string name, T control, float x = 0, float width = 100, float height = 100) where T : Selectable
    {
        var place = Add(name, x: x, width: width, height: height);
        place.Owner.Add<Image>();
        return place.Owner.Add(control);
    }

    public void Dispose() => Game.Dispose();
}
