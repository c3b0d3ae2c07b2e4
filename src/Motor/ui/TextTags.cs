/*
 * Keeps the style in force while a text is walked letter by letter. Start lays down the text's own
 * size, style and colour and has to come first, since Color and Size peek at stacks that are empty
 * until then. At a possible tag Read asks Begin or End, which change the state that the three
 * properties report.
 */
using System.Globalization;

namespace Motor;

/// <summary>Follows the tags within a text: &lt;color=#rrggbb&gt;, &lt;size=n&gt;, &lt;b&gt; and &lt;i&gt;, each with its end. Anything else is text.</summary>
internal sealed class TextTags
{
    /// <summary>
    /// The text's own value lies at the bottom of both stacks and is not popped by an end tag.
    /// </summary>
    readonly Stack<Color32> colors = [];
    readonly Stack<int> sizes = [];
    FontStyle plainStyle;
    byte alpha;
    int bold, italic;

    public Color32 Color => colors.Peek();
    public int Size => sizes.Peek();
    public FontStyle Style => plainStyle | (bold > 0 ? FontStyle.Bold : 0) | (italic > 0 ? FontStyle.Italic : 0);

    public void Start(int size, FontStyle style, Color32 color)
    {
        colors.Clear();
        colors.Push(color);
        sizes.Clear();
        sizes.Push(size);
        (plainStyle, alpha, bold, italic) = (style, color.A, 0, 0);
    }

    /// <summary>Takes in the tag that begins here and returns its length; 0 when there is none.</summary>
    public int Read(string text, int at)
    {
        // Counts both brackets: "<b>" gives 3. Without a ">" it is 0 and for "<>" it is 2, so past
        // this check the tag has a first character to look at.
        var length = text.AsSpan(at).IndexOf('>') + 1;
        if (length < 3)
            return 0;

        var tag = text.AsSpan(at + 1, length - 2);
        var rest = text.AsSpan(at + length);
        return (tag[0] == '/' ? End(tag[1..]) : Begin(tag, rest)) ? length : 0;
    }

    /// <summary>
    /// A tag counts only if its end follows somewhere later; otherwise nothing changes and it stays
    /// visible as text.
    /// </summary>
    bool Begin(ReadOnlySpan<char> tag, ReadOnlySpan<char> rest)
    {
        if (tag is "b" && rest.Contains("</b>", StringComparison.Ordinal))
            bold++;
        else if (tag is "i" && rest.Contains("</i>", StringComparison.Ordinal))
            italic++;
        else if (tag.StartsWith("color=#") && rest.Contains("</color>", StringComparison.Ordinal) && TryColor(tag[7..], out var color))
            colors.Push(color);
        else if (tag.StartsWith("size=") && rest.Contains("</size>", StringComparison.Ordinal) && TrySize(tag[5..], out var size))
            sizes.Push(size);
        else
            return false;
        return true;
    }

    bool End(ReadOnlySpan<char> tag)
    {
        if (tag is "b" && bold > 0)
            bold--;
        else if (tag is "i" && italic > 0)
            italic--;
        else if (tag is "color" && colors.Count > 1)
            colors.Pop();
        else if (tag is "size" && sizes.Count > 1)
            sizes.Pop();
        else
            return false;
        return true;
    }

    static bool TrySize(ReadOnlySpan<char> text, out int size) =>
        int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out size) && size is > 0 and < 1000;

    // The text's own alpha stays in force.
    bool TryColor(ReadOnlySpan<char> text, out Color32 color)
    {
        color = default;
        if (text.Length is not (6 or 8) || !uint.TryParse(text, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var value))
            return false;

        // Without an alpha of its own a colour is opaque: ff8000 becomes ff8000ff.
        if (text.Length == 6)
            value = value << 8 | 0xFF;
        // The two alphas multiply: 128 in the tag and 128 in the text give 64.
        color = new Color32((byte)(value >> 24), (byte)(value >> 16), (byte)(value >> 8), (byte)((value & 0xFF) * alpha / 255));
        return true;
    }
}
