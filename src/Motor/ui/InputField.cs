namespace Motor;

/// <summary>A line of text that the player types while it has the focus.</summary>
public class InputField : Selectable, IPointerClick, ISelect
{
    const float CaretWidth = 2, BlinkSeconds = 0.5f;

    KeyRepeat back = new(Key.Backspace), left = new(Key.Left), right = new(Key.Right);
    Image? caretMark;
    bool isTyping;
    int caret, firstShown;
    float shownSince;

    public string Text
    {
        get;
        set
        {
            value ??= "";
            if (Limit > 0 && value.Length > Limit)
                value = value[..Limit];
            if (field == value)
                return;

            field = value;
            caret = Math.Min(caret, value.Length);
            Show();
            Changed.Raise(value);
        }
    } = "";

    /// <summary>The most characters it takes; 0: any number.</summary>
    public int Limit { get; set; }

    /// <summary>Shows the text.</summary>
    public Label? Label { get; set; }

    /// <summary>Shown as long as there is no text.</summary>
    public Graphic? Placeholder { get; set; }

    public Signal<string> Changed { get; } = new();

    /// <summary>The focus went elsewhere, or the player pressed Enter.</summary>
    public Signal<string> Ended { get; } = new();

    public virtual void OnSelect(bool selected)
    {
        if (selected && CanUse)
            StartTyping();
        else if (isTyping)
            StopTyping();
    }

    /// <summary>Puts the caret where the click was.</summary>
    public virtual void OnPointerClick(PointerEvent e)
    {
        if (!isTyping || Label.OrNull() is not { } label || !label.Owner.Rect!.FromScreen(e.Position, e.Press.Camera, out var world))
            return;

        var x = label.Owner.PointToLocal(world).X;
        var at = 0;
        while (at < label.Text.Length && (label.CaretAt(at).X + label.CaretAt(at + 1).X) / 2 < x)
            at++;
        MoveTo(firstShown + at);
    }

    protected override void Update(float seconds)
    {
        if (!isTyping)
            return;

        Type(Input.Typed);
        if (back.IsDue() && caret > 0)
            Replace(caret - 1, 1, "");
        if (left.IsDue())
            MoveTo(caret - 1);
        if (right.IsDue())
            MoveTo(caret + 1);
        if (Input.Pressed(Key.Enter) || Input.Pressed(Key.Escape))
            DropFocus();
    }

    protected override void LateUpdate(float seconds)
    {
        if (isTyping)
            ShowCaret();
    }

    internal override void Activated()
    {
        base.Activated();
        Show();
    }

    internal override void Deactivated()
    {
        if (isTyping)
            StopTyping();
    }

    void Type(string typed)
    {
        if (Limit > 0)
            typed = typed[..Math.Min(typed.Length, Math.Max(0, Limit - Text.Length))];
        if (typed != "")
            Replace(caret, 0, typed);
    }

    // The caret moves first, because a listener of the change may set another text.
    void Replace(int at, int count, string text)
    {
        var changed = Text.Remove(at, count).Insert(at, text);
        caret = at + text.Length;
        shownSince = Clock.Real;
        Text = changed;
    }

    void MoveTo(int letter)
    {
        caret = Math.Clamp(letter, 0, Text.Length);
        shownSince = Clock.Real;
        Show();
    }

    void StartTyping()
    {
        isTyping = true;
        MoveTo(Text.Length);
    }

    void StopTyping()
    {
        isTyping = false;
        Engine.Backend.Window.TakeText(false, default);
        if (caretMark.IsAlive())
            caretMark.Enabled = false;
        Ended.Raise(Text);
    }

    static void DropFocus()
    {
        if (EventSystem.Current is { } events)
            events.Selected = null;
    }

    void Show()
    {
        if (Placeholder.OrNull() is { } placeholder)
            placeholder.Enabled = Text == "";
        if (Label.OrNull() is not { } label)
            return;

        (label.Wrap, label.RichText) = (false, false);
        KeepCaretInView(label);
        label.Text = Text[firstShown..];
    }

    // A text longer than the field begins later, so that the part with the caret shows.
    void KeepCaretInView(Label label)
    {
        firstShown = Math.Min(firstShown, caret);
        var room = label.Owner.Rect!.Width;
        var width = 0f;
        for (var i = caret - 1; i >= firstShown; i--)
        {
            width += label.Advance(Text[i], label.Size);
            if (width <= room)
                continue;

            firstShown = i + 1;
            return;
        }
    }

    void ShowCaret()
    {
        if (Label.OrNull() is not { IsActive: true } label)
            return;

        if (!caretMark.IsAlive())
        {
            caretMark = new SceneObject("caret", label.Owner).Add(new Image { RaycastTarget = false });
            caretMark.Owner.Rect!.Pivot = new Vector2(0.5f, 0);
        }

        var place = label.CaretAt(caret - firstShown);
        var rect = caretMark.Owner.Rect!;
        rect.SizeDelta = new Vector2(CaretWidth, place.Height);
        caretMark.Owner.LocalPosition = new Vector3(place.X, place.Y, 0);
        caretMark.Color = label.Color;
        caretMark.Enabled = (int)((Clock.Real - shownSince) / BlinkSeconds) % 2 == 0;
        Engine.Backend.Window.TakeText(true, OnScreen(rect, label.Canvas?.View));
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
