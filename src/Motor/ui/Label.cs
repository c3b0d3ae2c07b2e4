namespace Motor;

/// <summary>Shows a text.</summary>
public class Label : Graphic, ILayoutSize
{
    float preferredWidth = float.NaN, preferredHeight = float.NaN, heightIsFor;

    public string Text { get; set => Set(ref field, value ?? ""); } = "";

    public Font Font
    {
        get => field.OrNull() ?? Font.Default;
        set => Set(ref field, value);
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

    public virtual float Min(int axis) => 0;
    public virtual float Preferred(int axis) => axis == 0 ? PreferredWidth : PreferredHeight;
    public virtual float Flexible(int axis) => -1;
    public virtual int Priority => 0;

    internal override Material DefaultMaterial => Font.Material;

    float WrapWidth => Wrap ? Owner.Rect!.Width : float.PositiveInfinity;

    protected override void Build(UIMesh mesh)
    {
        var text = Lay(WrapWidth);
        var scale = Root?.TextScale.Value ?? 1;
        var area = Owner.Rect!.Area;
        var (count, height) = Fitting(text.Lines, area.Height);

        var top = area.Y + area.Height - (area.Height - height) * ((int)Align / 3) / 2;
        for (var i = 0; i < count; i++)
        {
            var line = text.Lines[i];
            var left = area.X + (area.Width - line.Width) * ((int)Align % 3) / 2;
            Draw(mesh, text.Letters[line.First..line.End], new Vector2(left, top - line.Baseline), scale);
            top -= line.Height;
        }
    }

    /// <summary>Draws the letters of a line, beginning with the pen at the given place.</summary>
    private protected virtual void Draw(UIMesh mesh, ReadOnlySpan<TextLetter> line, Vector2 pen, float scale)
    {
        // Letters are sharp where their pixels lie on those of the screen.
        var y = MathF.Round(pen.Y * scale) / scale;
        foreach (ref readonly var letter in line)
        {
            var glyph = Font.Get(letter.Value, letter.Size, letter.Style, scale);
            if (glyph.MaxX == glyph.MinX)
                continue;

            var x = MathF.Round((pen.X + letter.Pen - line[0].Pen) * scale) / scale;
            var first = mesh.Vertex(new(x + glyph.MinX, y + glyph.MinY, 0), letter.Color, glyph.LowerLeft);
            mesh.Vertex(new(x + glyph.MinX, y + glyph.MaxY, 0), letter.Color, glyph.UpperLeft);
            mesh.Vertex(new(x + glyph.MaxX, y + glyph.MaxY, 0), letter.Color, glyph.UpperRight);
            mesh.Vertex(new(x + glyph.MaxX, y + glyph.MinY, 0), letter.Color, glyph.LowerRight);
            mesh.Triangle(first, first + 1, first + 2);
            mesh.Triangle(first + 2, first + 3, first);
        }
    }

    private protected virtual TextLayout Lay(float width)
    {
        TextLayout.Shared.Write(this, Text, width);
        return TextLayout.Shared;
    }

    // A line fits when its letters do: they are lower than the line.
    (int Count, float Height) Fitting(IReadOnlyList<TextLine> lines, float room)
    {
        var height = 0f;
        for (var i = 0; i < lines.Count; i++)
        {
            if (i > 0 && !Overflow && height + Math.Min(lines[i].Height, Size) > room + 0.01f)
                return (i, height);
            height += lines[i].Height;
        }

        return (lines.Count, height);
    }

    void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;

        field = value;
        (preferredWidth, preferredHeight) = (float.NaN, float.NaN);
        MarkDirty();
    }
}
