namespace Motor;

/// <summary>Shows a text.</summary>
public class Label : Graphic, ILayoutSize
{
    float preferredWidth = float.NaN, preferredHeight = float.NaN, heightIsFor;

    public string Text { get; set => Set(ref field, value ?? ""); } = "";

    public Font Font
    {
        get => field.OrNull() ?? Font.Default;
        set => Set(ref field, value == Font.Default ? null! : value);
    } = null!;

    public int Size { get; set => Set(ref field, Math.Max(1, value)); } = 24;
    public FontStyle Style { get; set => Set(ref field, value); }
    public Align Align { get; set => Set(ref field, value); }

    /// <summary>A factor on the height of each line.</summary>
    public float LineSpacing { get; set => Set(ref field, value); } = 1;

    /// <summary>Breaks lines that are wider than the rectangle.</summary>
    public bool Wrap { get; set => Set(ref field, value); } = true;

    /// <summary>Also shows the lines that find no room in the rectangle; the first one always shows.</summary>
    public bool Overflow { get; set => Set(ref field, value); }

    /// <summary>Heeds tags: &lt;color=#rrggbb&gt;, &lt;size=n&gt;, &lt;b&gt;, &lt;i&gt;.</summary>
    public bool RichText { get; set => Set(ref field, value); } = true;

    public override Texture? MainTexture => Font.Texture;

    /// <summary>What it needs to show each of its lines unbroken.</summary>
    public float PreferredWidth
    {
        get
        {
            if (float.IsNaN(preferredWidth))
                preferredWidth = MathF.Ceiling(Lay(float.PositiveInfinity).Width);
            return preferredWidth;
        }
    }

    /// <summary>What it needs at its present width.</summary>
    public float PreferredHeight
    {
        get
        {
            var width = WrapWidth;
            if (float.IsNaN(preferredHeight) || heightIsFor != width)
                (preferredHeight, heightIsFor) = (MathF.Ceiling(Lay(width).Height), width);
            return preferredHeight;
        }
    }

    /// <summary>Whether its rectangle has room for every line, and its lines for every word.</summary>
    public bool HasRoom
    {
        get
        {
            var text = Lay(WrapWidth);
            return !text.HasCutWord && text.HasRoom(Size, Owner.Rect!.Height);
        }
    }

    public virtual float Min(int axis) => 0;
    public virtual float Preferred(int axis) => axis == 0 ? PreferredWidth : PreferredHeight;
    public virtual float Flexible(int axis) => -1;
    public virtual int Priority => 0;

    protected internal override Material DefaultMaterial => Font.Material;
    protected internal override bool IsText => true;

    float WrapWidth => Wrap ? Owner.Rect!.Width : float.PositiveInfinity;

    protected override void Build(UIMesh mesh)
    {
        var text = Lay(WrapWidth);
        text.Place(this, Owner.Rect!.Area);
        var scale = PixelsPerUnit;
        foreach (var line in text.Lines)
            Draw(mesh, text.Letters[line.First..line.End], line.Pen, scale);
    }

    // The measures of its letters, in units of its canvas.
    internal virtual float Advance(char c, int size) => Font.Advance(c, size);
    internal virtual float LineHeight(int size) => Font.LineHeight(size);
    internal virtual float Ascent(int size) => Font.Ascent(size);

    /// <summary>The place in its rectangle before one of its letters, or after the last; only for plain text.</summary>
    internal Rect CaretAt(int letter)
    {
        var text = Lay(WrapWidth);
        text.Place(this, Owner.Rect!.Area);

        var line = text.Lines[0];
        foreach (var other in text.Lines)
            if (other.First <= letter)
                line = other;

        letter = Math.Min(letter, line.End);
        var x = letter == line.First ? 0 : text.Letters[letter - 1].Pen + text.Letters[letter - 1].Advance - text.Letters[line.First].Pen;
        return new Rect(line.Pen.X + x, line.Pen.Y + line.Baseline - line.Height, 0, line.Height);
    }

    /// <summary>Draws the letters of a line, beginning with the pen at the given place.</summary>
    private protected virtual void Draw(UIMesh mesh, ReadOnlySpan<TextLetter> line, Vector2 pen, float scale)
    {
        // Letters are sharp where their pixels lie on those of the screen.
        var y = MathF.Round(pen.Y * scale) / scale;
        foreach (ref readonly var letter in line)
        {
            var glyph = Font.Get(letter.Value, letter.Size, letter.Style, scale);
            var x = MathF.Round((pen.X + letter.Pen - line[0].Pen) * scale) / scale;
            mesh.Letter(glyph, new Vector2(x, y), letter.Color);
        }
    }

    TextLayout Lay(float width)
    {
        TextLayout.Shared.Write(this, Text, width);
        return TextLayout.Shared;
    }

    internal override void Activated()
    {
        base.Activated();
        TellLayout();
    }

    // Only texts whose size is asked for: most are not.
    void TellLayout()
    {
        if (Owner.Get<ContentFitter>() != null || Owner.Parent?.Get<LayoutGroup>() != null)
            Layout.Touch(Owner);
    }

    void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;

        field = value;
        TextChanged();
    }

    /// <summary>Its letters are others, or are drawn otherwise: it is measured and written anew.</summary>
    private protected void TextChanged()
    {
        (preferredWidth, preferredHeight) = (float.NaN, float.NaN);
        if (!IsActive)
            return;

        MarkDirty();
        TellLayout();
    }
}
