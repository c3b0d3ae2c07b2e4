namespace Motor;

/// <summary>A line of text that the player types while it has the focus.</summary>
public class InputField : Selectable, IPointerClick, ISelect
{
    readonly Caret caret = new();
    bool isTyping;
    int first, end;     // of a long text only this part is shown

    public string Text
    {
        get;
        set
        {
            value = Cut(value ?? "", Limit > 0 ? Limit : int.MaxValue);
            if (field == value)
                return;

            field = value;
            caret.Letter = Math.Min(caret.Letter, value.Length);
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
        if (!IsPrimary(e))
            return;

        // The press gave it the focus, but perhaps it could not be used then.
        if (!isTyping)
            StartTyping();
        if (Label.OrNull() is not { } label || !label.Owner.Rect!.FromScreen(e.Position, e.Press.Camera, out var world))
            return;

        var x = label.Owner.PointToLocal(world).X;
        var at = first;
        while (at < end && (label.CaretAt(at - first).X + label.CaretAt(After(at) - first).X) / 2 < x)
            at = After(at);
        MoveTo(at);
    }

    protected override void Update(float seconds)
    {
        if (isTyping && !CanUse)
            DropFocus();

        var strokes = Input.Strokes;
        for (var i = 0; i < strokes.Count && isTyping; i++)
            Take(strokes[i]);
    }

    protected override void LateUpdate(float seconds)
    {
        if (isTyping && Label.OrNull() is { IsActive: true } label)
            caret.Show(label, caret.Letter - first);
    }

    internal override void Activated()
    {
        base.Activated();
        Show();
    }

    internal override void Deactivated()
    {
        base.Deactivated();
        if (!isTyping)
            return;

        try
        {
            StopTyping();
        }
        catch (Exception e)
        {
            Report(nameof(Ended), e);
        }
    }

    internal override void RectChanged()
    {
        base.RectChanged();
        Show();
    }

    void Take(in KeyStroke stroke)
    {
        if (!stroke.Down)
            return;

        var at = caret.Letter;
        switch (stroke.Key)
        {
            case Key.None:
                Replace(at, at, Cut(stroke.Text.ReplaceLineEndings(" "), Limit > 0 ? Limit - Text.Length : int.MaxValue));
                break;
            case Key.Backspace:
                Replace(Before(at), at, "");
                break;
            case Key.Delete:
                Replace(at, After(at), "");
                break;
            case Key.Left:
                MoveTo(Before(at));
                break;
            case Key.Right:
                MoveTo(After(at));
                break;
            case Key.Home:
                MoveTo(0);
                break;
            case Key.End:
                MoveTo(Text.Length);
                break;
            case Key.Enter or Key.Escape:
                Input.Use(stroke.Key);
                DropFocus();
                break;
        }
    }

    // The caret moves first, because a listener of the change may set another text.
    void Replace(int from, int to, string text)
    {
        var changed = string.Concat(Text.AsSpan(0, from), text, Text.AsSpan(to));
        caret.Letter = from + text.Length;
        Text = changed;
    }

    void MoveTo(int letter)
    {
        caret.Letter = letter;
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
        caret.Hide();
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

        // The part stays where it is as long as it holds the caret and leaves no room unused.
        first = Math.Clamp(Math.Min(first, caret.Letter), Reach(label, caret.Letter, -1), Reach(label, Text.Length, -1));
        end = Reach(label, first, 1);
        (label.Wrap, label.RichText, label.Text) = (false, false, Text[first..end]);
    }

    /// <summary>How far the label can show the text from a place on, to the left (-1) or to the right (1).</summary>
    int Reach(Label label, int from, int way)
    {
        const float Tolerance = 0.01f;
        var room = label.Owner.Rect!.Width + Tolerance;
        for (var at = from; ; at += way)
        {
            var letter = way < 0 ? at - 1 : at;
            if (letter < 0 || letter == Text.Length)
                return at;

            room -= label.Advance(Text[letter], label.Size);
            if (room < 0)
                return at;
        }
    }

    // Some characters, emoji among them, consist of two halves that must not part.
    int Before(int letter) => Math.Max(0, letter - (IsWithin(Text, letter - 1) ? 2 : 1));

    int After(int letter) => Math.Min(Text.Length, letter + (IsWithin(Text, letter + 1) ? 2 : 1));

    static string Cut(string text, int length) =>
        text.Length <= length ? text : text[..Math.Max(0, IsWithin(text, length) ? length - 1 : length)];

    static bool IsWithin(string text, int at) => at > 0 && at < text.Length && char.IsSurrogatePair(text[at - 1], text[at]);
}
