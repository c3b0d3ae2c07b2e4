/*
 * Draws texts, buttons and pictures at once through one brush, and keeps nothing of them, so
 * callers repeat their calls in each frame. Begin has to run before them: it puts the label lines
 * back to the top and notes where a press started. Fill and Write share one mesh, which each
 * clears before use, and turn places from the upper left into the screen's, which count from
 * below.
 */
namespace Motor;

/// <summary>Writes and draws on top of everything, anew in each frame: for debugging. Places are pixels from the upper left.</summary>
public sealed class Overlay
{
    const int Margin = 8, TextSize = 16;

    static readonly Color ButtonColor = new(0.1f, 0.1f, 0.15f, 0.8f), HeldColor = new(0.3f, 0.3f, 0.4f, 0.8f);

    readonly Brush brush;
    readonly Material plain = new(Shader.Find("UI/Default")!);
    readonly UIMesh mesh = new();
    /// <summary>
    /// Stays after the release, because Button needs it in that very frame.
    /// </summary>
    Vector2 pressed;
    int nextLine;

    internal Overlay(Brush brush) => this.brush = brush;

    static Vector2 Pointer => new(Input.Pointer.X, Screen.Height - Input.Pointer.Y);

    /// <summary>Below the last one, the first at the upper left.</summary>
    public void Label(string text, int size = TextSize, Color? color = null)
    {
        foreach (var line in text.AsSpan().EnumerateLines())
        {
            Write(line, Margin, nextLine, size, color ?? Color.White);
            nextLine += Font.Default.LineHeight(size);
        }
    }

    public void Label(Rect area, string text) => Write(text, area.X, area.Y, TextSize, Color.White);

    /// <summary>Whether it has just been clicked.</summary>
    public bool Button(Rect area, string text)
    {
        // Press and pointer must both lie in the area, so dragging onto a button or off it is no
        // click.
        var isHeld = area.Contains(pressed) && area.Contains(Pointer);
        Fill(area, null, isHeld && Input.IsDown(0) ? HeldColor : ButtonColor);
        Write(text, area.X + Margin, area.Y + (area.Height - Font.Default.LineHeight(TextSize)) / 2, TextSize, Color.White);
        return isHeld && Input.Released(0);
    }

    public void Image(Rect area, Texture texture) => Fill(area, texture, Color.White);

    internal void Begin()
    {
        nextLine = Margin;
        if (Input.Pressed(0))
            pressed = Pointer;
    }

    void Fill(Rect area, Texture? texture, Color color)
    {
        mesh.Clear();
        // The lower edge counts from below: on a screen 600 high, an area at 10 with height 20
        // starts at 570.
        mesh.Quad(new Rect(area.X, Screen.Height - area.Y - area.Height, area.Width, area.Height), new Rect(0, 0, 1, 1), color.ToBytes());
        brush.Draw(mesh, plain, texture);
    }

    void Write(ReadOnlySpan<char> text, float left, float top, int size, Color color)
    {
        mesh.Clear();
        var font = Font.Default;
        // The pen stands on the baseline, one ascent below the top, and starts on whole pixels.
        var pen = new Vector2(MathF.Round(left), MathF.Round(Screen.Height - top - font.Ascent(size)));
        foreach (var letter in text)
        {
            var glyph = font.Get(letter, size, FontStyle.Normal, scale: 1);
            mesh.Letter(glyph, pen, color.ToBytes());
            pen.X += glyph.Advance;
        }

        brush.Draw(mesh, font.Material, font.Texture);
    }
}
