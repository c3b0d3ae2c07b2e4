namespace Motor;

/// <summary>The blinking line in a text that shows where the next letter goes. The system is told as well, for its list of characters.</summary>
internal sealed class Caret
{
    const float Width = 2, BlinkSeconds = 0.5f;

    Image? mark;
    float movedAt;

    /// <summary>The letter that it stands before.</summary>
    public int Letter
    {
        get;
        set
        {
            field = value;
            movedAt = Clock.Real;
        }
    }

    /// <summary>Stands before one of the label's own letters.</summary>
    public void Show(Label label, int letter)
    {
        if (!mark.IsAlive())
        {
            mark = new SceneObject("caret", label.Owner).Add(new Image { RaycastTarget = false });
            mark.Owner.Rect!.Pivot = new Vector2(0.5f, 0);
        }

        var place = label.CaretAt(letter);
        var rect = mark.Owner.Rect!;
        rect.SizeDelta = new Vector2(Width, place.Height);
        mark.Owner.LocalPosition = new Vector3(place.X, place.Y, 0);
        mark.Color = label.Color;
        mark.Enabled = (int)((Clock.Real - movedAt) / BlinkSeconds) % 2 == 0;
        Engine.Backend.Window.TakeText(true, OnScreen(rect, label.Canvas?.View));
    }

    public void Hide()
    {
        Engine.Backend.Window.TakeText(false, default);
        if (mark.IsAlive())
            mark.Enabled = false;
    }

    static Rect OnScreen(UIRect rect, Camera? camera)
    {
        if (camera == null)
            return default;

        Span<Vector3> corners = stackalloc Vector3[4];
        rect.Corners(corners);
        var (min, max) = (camera.ToScreen(corners[0]), camera.ToScreen(corners[2]));
        return new Rect(min.X, min.Y, max.X - min.X, max.Y - min.Y);
    }
}
