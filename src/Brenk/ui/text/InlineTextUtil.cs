/*
 * Turns marked-up text into the string that is laid out and a list of tags whose indexes count
 * letters in that string. Parse goes from one '<' to the next and lets Read tell whether a known
 * tag begins there; what Read refuses stays as plain text. InlineLayout walks through both results
 * side by side, so the list must belong to the very string returned with it.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Brenk;

/// <summary>Finds the tags of rich text. They stay in the text; whoever lays it out passes over them.</summary>
static partial class InlineTextUtil
{
    public const int RICHTEXT_EMOTE_BASE = 10000;
    public const int RICHTEXT_RES_PATH_BASE = 10200;
    public const int RICHTEXT_COLOR_BASE = 20000;
    public const int RICHTEXT_LINK_BASE = 20100;
    public const int RICHTEXT_UNDER_LINE_BASE = 20200;
    public const int RICHTEXT_LINK_END = 20300;
    public const int RICHTEXT_COLOR_END = 20400;
    public const int RICHTEXT_UNDER_LINE_END = 20600;
    public const int RICHTEXT_BOLD_BASE = 20700;
    public const int RICHTEXT_BOLD_END = 20800;
    public const int RICHTEXT_ITALIC_BASE = 20900;
    public const int RICHTEXT_ITALIC_END = 21000;
    public const int RICHTEXT_SIZE_BASE = 21100;
    public const int RICHTEXT_SIZE_END = 21200;
    public const int RICHTEXT_DELETE_LINE_BASE = 21300;
    public const int RICHTEXT_DELETE_LINE_END = 21400;

    const string NewLine = "<r>";
    const float MostSpriteSize = 2000;
    const int MostFrames = 60;

    /// <summary>
    /// Every one ends in '&gt;', so none is the beginning of another and their order does not
    /// matter.
    /// </summary>
    static readonly (string Text, int Code)[] mPlain =
    [
        ("</color>", RICHTEXT_COLOR_END), ("</url>", RICHTEXT_LINK_END), ("</size>", RICHTEXT_SIZE_END),
        ("<u>", RICHTEXT_UNDER_LINE_BASE), ("</u>", RICHTEXT_UNDER_LINE_END),
        ("<b>", RICHTEXT_BOLD_BASE), ("</b>", RICHTEXT_BOLD_END),
        ("<i>", RICHTEXT_ITALIC_BASE), ("</i>", RICHTEXT_ITALIC_END),
        ("<d>", RICHTEXT_DELETE_LINE_BASE), ("</d>", RICHTEXT_DELETE_LINE_END),
    ];

    // What each says is its first group.
    static readonly (string Start, Regex Pattern, int Code)[] mTelling =
    [
        ("<color=", ColorTag(), RICHTEXT_COLOR_BASE), ("<url=", LinkTag(), RICHTEXT_LINK_BASE),
        ("<size=", SizeTag(), RICHTEXT_SIZE_BASE), ("<res=", PictureTag(), RICHTEXT_RES_PATH_BASE),
    ];

    /// <summary>
    /// The layout takes the first eight digits for the top of the letters and the last eight for
    /// the bottom: FF0000FF00FF00FF runs from one colour to another, while FF0000FF alone gives
    /// both ends the same.
    /// </summary>
    [GeneratedRegex(@"\G<color=#([0-9a-fA-F]{8}|[0-9a-fA-F]{16})>")]
    private static partial Regex ColorTag();

    [GeneratedRegex(@"\G<url=([^>]+)>")]
    private static partial Regex LinkTag();

    /// <summary>
    /// Digits too many for an int still match; InlineLayout then refuses the tag and shows it as
    /// letters.
    /// </summary>
    [GeneratedRegex(@"\G<size=(\d+)>")]
    private static partial Regex SizeTag();

    [GeneratedRegex(@"\G<res=(.+\.png)>")]
    private static partial Regex PictureTag();

    /// <summary>
    /// Matches more than is accepted: frame=1.5 or w=50% gets through here and is refused in
    /// ReadSprite.
    /// </summary>
    [GeneratedRegex(@"\G<sprite=(.+?)\s+w=(\d*\.?\d+%?)\s+h=(\d*\.?\d+%?)\s?frame=(\d*\.?\d+%?)/>")]
    private static partial Regex SpriteTag();

    /// <summary>Gives the text that is laid out, which always ends a line, and fills in its tags in their order.</summary>
    public static string Parse(string str, List<InlineTag> tags, bool enableRichText)
    {
        tags.Clear();
        if (!enableRichText)
            return str + '\n';

        // This comes before the search, as the indexes must fit the returned text: in "a<r><b>x"
        // the bold tag gets index 2, behind the "a" and the line end. The line end added last
        // makes the layout finish the last line.
        str = str.Replace(NewLine, "\n") + '\n';
        for (var at = str.IndexOf('<'); at >= 0; at = str.IndexOf('<', at))
        {
            if (Read(str, at) is { } tag)
            {
                tags.Add(tag);
                at += tag.Length;
            }
            else
            {
                // Only one letter on, so the bold tag within "<color=<b>" is still found.
                at++;
            }
        }

        return str;
    }

    static InlineTag? Read(string str, int at)
    {
        foreach (var (text, code) in mPlain)
        {
            if (IsAt(str, at, text))
                return new InlineTag(at, text.Length, code);
        }

        foreach (var (start, pattern, code) in mTelling)
        {
            // \G ties the pattern to this place; without it the match could be a later tag, with a
            // length that does not belong here.
            if (IsAt(str, at, start))
                return pattern.Match(str, at) is { Success: true } match ? new InlineTag(at, match.Length, code, match.Groups[1].Value) : null;
        }

        return IsAt(str, at, "<sprite=") ? ReadSprite(SpriteTag().Match(str, at)) : null;
    }

    /// <summary>
    /// Case counts, so "&lt;B&gt;" is text.
    /// </summary>
    static bool IsAt(string str, int at, string text) => str.AsSpan(at).StartsWith(text);

    // Players write them, too. One whose name leads elsewhere, or whose numbers end in "%", is text.
    static InlineTag? ReadSprite(Match match)
    {
        var name = match.Groups[1].Value;
        if (!match.Success || !UtilPath.IsInside(name) || !TryNumber(match.Groups[2], out var width) || !TryNumber(match.Groups[3], out var height) ||
            !int.TryParse(match.Groups[4].ValueSpan, NumberStyles.None, CultureInfo.InvariantCulture, out var frames))
            return null;

        var sprite = new InlineSprite(name, width, height, Math.Min(frames, MostFrames));
        return new InlineTag(match.Index, match.Length, RICHTEXT_EMOTE_BASE, Sprite: sprite);
    }

    static bool TryNumber(Group digits, out float number)
    {
        var isNumber = float.TryParse(digits.ValueSpan, NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out number);
        // A width of 5000 becomes 2000; the tag is kept.
        number = Math.Min(number, MostSpriteSize);
        return isNumber;
    }
}
