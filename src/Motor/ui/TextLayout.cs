/*
 * Turns a label's text into letters and lines that are ready to draw. Write reads the text into
 * one long run of letters, then cuts that run into lines; Place, called after it, drops lines
 * without room and gives the rest their pens. Letters and lines live in buffers that the next
 * Write reuses, so a caller of the shared instance must be done with one text before the next is
 * written.
 */
using System.Runtime.InteropServices;

namespace Motor;

/// <summary>Breaks a text into lines and places its letters along them. One serves all texts in turn.</summary>
internal sealed class TextLayout
{
    readonly TextTags tags = new();
    readonly List<TextLine> lines = [];
    TextLetter[] letters = new TextLetter[64];
    int count;

    public static TextLayout Shared { get; } = new();

    /// <summary>Whether a word was longer than its line.</summary>
    public bool HasCutWord { get; private set; }

    public ReadOnlySpan<TextLetter> Letters => letters.AsSpan(0, count);
    /// <summary>
    /// A view into the list itself: it must not be held while lines are added or removed.
    /// </summary>
    public ReadOnlySpan<TextLine> Lines => CollectionsMarshal.AsSpan(lines);

    /// <summary>Lays a label's text out into lines that are at most so wide.</summary>
    public void Write(Label label, string text, float width)
    {
        Read(label, text);
        Break(label, width);
    }

    public float Width
    {
        get
        {
            var widest = 0f;
            foreach (var line in lines)
                widest = Math.Max(widest, line.Width);
            return widest;
        }
    }

    public float Height
    {
        get
        {
            var height = 0f;
            foreach (var line in lines)
                height += line.Height;
            return height;
        }
    }

    /// <summary>Aligns the lines within a label's rectangle and drops those that find no room.</summary>
    public void Place(Label label, Rect area)
    {
        if (!label.Overflow)
            DropLines(label.Size, area.Height);

        // The align's row, 0 to 2, moves the block down by no, half or all of the spare height: in
        // 100 with lines of 40, the middle row starts 30 below the top. Height is read after
        // dropping, so only remaining lines count.
        var top = area.Y + area.Height - (area.Height - Height) * ((int)label.Align / 3) / 2;
        foreach (ref var line in CollectionsMarshal.AsSpan(lines))
        {
            var left = area.X + (area.Width - line.Width) * ((int)label.Align % 3) / 2;
            line = line with { Pen = new Vector2(left, top - line.Baseline) };
            top -= line.Height;
        }
    }

    /// <summary>Whether all lines fit into so much height.</summary>
    public bool HasRoom(int size, float room) => CountLines(size, room) == lines.Count;

    void DropLines(int size, float room)
    {
        var count = CountLines(size, room);
        lines.RemoveRange(count, lines.Count - count);
    }

    // The first line always stays. Others fit when their letters do, which are lower than the line.
    int CountLines(int size, float room)
    {
        // There is a first line after any Write, as Break ends one even for an empty text.
        var height = lines[0].Height;
        for (var i = 1; i < lines.Count; i++)
        {
            // With size 20, lines of 24 and room of 45, the second line stays, since 24 + 20 fits
            // although 48 would not.
            if (height + Math.Min(lines[i].Height, size) > room + 0.01f)
                return i;

            height += lines[i].Height;
        }

        return lines.Count;
    }

    void Read(Label label, string text)
    {
        count = 0;
        // A character yields at most one letter, so the text's length is enough; the doubling
        // saves later growth.
        if (letters.Length < text.Length)
            letters = new TextLetter[text.Length * 2];

        var pen = 0f;
        tags.Start(label.Size, label.Style, label.Color.ToBytes());
        var (size, style, color) = (tags.Size, tags.Style, tags.Color);
        for (var i = 0; i < text.Length; i++)
        {
            var c = text[i];
            if (c == '<' && label.RichText && tags.Read(text, i) is > 0 and var length)
            {
                (size, style, color) = (tags.Size, tags.Style, tags.Color);
                // The loop itself steps over the tag's last character.
                i += length - 1;
                continue;
            }

            if (c == '\r')
                continue;
            if (c == '\t')
                c = ' ';

            var advance = c == '\n' ? 0 : label.Advance(c, size);
            // Pens run on through the whole text and don't restart at a line, so widths are
            // differences between pens.
            letters[count++] = new TextLetter(c, style, size, color, pen, advance);
            pen += advance;
        }
    }

    void Break(Label label, float width)
    {
        lines.Clear();
        HasCutWord = false;
        var (first, breakAt) = (0, 0);
        for (var i = 0; i < count; i++)
        {
            ref readonly var letter = ref letters[i];
            if (letter.Value == '\n')
            {
                End(label, first, i);
                first = breakAt = i + 1;
                continue;
            }

            // The check against first keeps a letter of the line before from offering a break.
            if (i > first && LineBreaks.MayPart(letters[i - 1].Value, letter.Value))
                breakAt = i;

            // Spaces may hang over the edge. Only a word longer than the line is cut.
            while (letter.Value != ' ' && i > first && letter.Pen + letter.Advance - letters[first].Pen > width + 0.01f)
            {
                // With letters 10 wide and a width of 35, "ab cd" overflows at c and breaks there,
                // after the space. Without a break since first, the word is cut before this
                // letter. The rest may still be too wide, hence the loop; a lone letter always
                // stays.
                var at = breakAt > first ? breakAt : i;
                HasCutWord |= at == i && breakAt != i;
                End(label, first, at);
                first = at;
            }
        }

        End(label, first, count);
    }

    void End(Label label, int first, int end)
    {
        // An empty line has no letters to measure, so the label's own size gives its height.
        var size = first == end ? label.Size : 0;
        for (var i = first; i < end; i++)
            size = Math.Max(size, letters[i].Size);

        // Trailing spaces stay in the line's range but not in its width, so they don't disturb
        // alignment.
        var last = end - 1;
        while (last >= first && letters[last].Value == ' ')
            last--;
        var width = last < first ? 0 : letters[last].Pen + letters[last].Advance - letters[first].Pen;

        var height = label.LineHeight(size);
        // Extra spacing is split around the letters: height 20 at spacing 1.5 gives a line of 30
        // whose baseline lies 5 lower.
        var lead = height * (label.LineSpacing - 1);
        lines.Add(new TextLine(first, end, width, height + lead, label.Ascent(size) + lead / 2, default));
    }
}
