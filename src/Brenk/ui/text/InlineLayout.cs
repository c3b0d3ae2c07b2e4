using System.Globalization;
using static Brenk.InlineTextUtil;

namespace Brenk;

/// <summary>Walks through a rich text once and breaks it into lines. One serves all texts in turn.</summary>
sealed class InlineLayout
{
    const char Ink = '▇', Stroke = '_';     // strokes are cut out of the first and as thick as the second
    const char Picture = '\uFFFC';
    const int MostSize = 300;

    // A stroke below or through letters, and a link, that have begun and not ended yet.
    readonly record struct Wire(float Begin, Color32 Color);
    readonly record struct Link(float Begin, string Arg);

    // How far it has come, and all that tags change. A word that is too long for its line begins anew from here in the next.
    struct State
    {
        public int At, NextTag, Size;
        public FontStyle Style;
        public Color32 Top, Bottom;
        public Wire? Underline, Strike;
        public Link? Link;
        public float Pen, Ink;      // the second is behind the last letter that is no space
        public char Last;
        public LineData.Mark Line;
    }

    readonly Stack<LineData> mSpare = new();
    InlineText mText = null!;
    List<LineData> mLines = null!;
    LineData mLine = null!;
    Font mFont = null!;
    Color32 mPlain;
    State mNow;
    State? mWord;
    float mGap, mWrapWidth, mWidest, mTotal;
    bool mIsFull;

    public static InlineLayout Shared { get; } = new();

    /// <summary>Fills in the lines and gives the size that they need.</summary>
    public Vector2 Write(InlineText text, string parsed, List<InlineTag> tags, List<LineData> lines)
    {
        Begin(text, lines);
        while (mNow.At < parsed.Length && !mIsFull)
        {
            if (mNow.NextTag < tags.Count && tags[mNow.NextTag].Index == mNow.At && Obey(tags[mNow.NextTag++]))
                mNow.At += tags[mNow.NextTag - 1].Length;
            else if (Add(parsed[mNow.At]))
                mNow.At++;
        }

        mSpare.Push(mLine);
        return new Vector2(mWidest, Math.Max(mTotal - text.lineSpacing, 0));
    }

    void Begin(InlineText text, List<LineData> lines)
    {
        foreach (var line in lines)
            mSpare.Push(line);
        lines.Clear();

        (mText, mLines, mFont) = (text, lines, text.font);
        mPlain = text.Color.ToBytes();
        mNow = new State { Size = text.fontSize, Top = mPlain, Bottom = mPlain };
        (mGap, mWidest, mTotal, mIsFull) = (text.offCharX, 0, 0, false);
        mWrapWidth = text.horizontalOverflow != 0 ? float.PositiveInfinity :
            text.isCustomWidthToNewLine ? text.customWidthToNewLine : text.Owner.Rect!.Width;
        BeginLine();
    }

    void BeginLine()
    {
        mLine = mSpare.TryPop(out var spare) ? spare : new LineData();
        mLine.Clear(mText.lineHeght);
        (mNow.Pen, mNow.Ink, mNow.Last, mWord) = (0, 0, '\n', null);
    }

    // False: its word did not fit, and begins anew in the next line.
    bool Add(char c)
    {
        if (c == '\n')
        {
            Break(HasRoom(0) ? mNow.Pen : mNow.Ink);
            return true;
        }

        if (c == '\t')
            c = ' ';
        var glyph = mFont.Get(c, mNow.Size, mNow.Style);
        if (glyph.Advance == 0 && glyph.MinX == glyph.MaxX)
            return true;     // it shows nothing itself

        // Spaces may hang over the edge. Only a word longer than the line is cut.
        var mayPart = mNow.Ink > 0 && LineBreaks.MayPart(mNow.Last, c);
        if (c != ' ' && !HasRoom(glyph.Advance))
        {
            if (!mayPart && mWord is { } word)
            {
                mNow = word;
                mLine.TakeBack(word.Line);
                Break(mNow.Ink);
                return false;
            }

            Break(mNow.Ink);
        }
        else if (mayPart)
        {
            mNow.Line = mLine.End;
            mWord = mNow;
        }

        mLine.AddCharData(glyph, mNow.Pen, mNow.Top, mNow.Bottom);
        Go(glyph.Advance, c);
        return true;
    }

    bool AddSprite(InlineSprite sprite)
    {
        if (!HasRoom(sprite.Width))
            Break(mNow.Ink);
        mLine.AddAssetData(sprite, mNow.Pen);
        Go(sprite.Width, Picture);
        mWord = null;
        return true;
    }

    bool HasRoom(float width) => mNow.Pen + width < mWrapWidth;

    void Go(float width, char last)
    {
        mNow.Pen += width + mGap;
        mNow.Last = last;
        if (last != ' ')
            mNow.Ink = mNow.Pen;
    }

    // What has not ended goes on in the next line.
    void Break(float pen)
    {
        var end = pen - mGap;
        mLine.Width = Math.Max(end, 0);
        if (mNow.Underline is { } underline)
        {
            AddWire(CharType.UnderWire, underline, end);
            mNow.Underline = underline with { Begin = 0 };
        }

        if (mNow.Strike is { } strike)
        {
            AddWire(CharType.DeleteWire, strike, end);
            mNow.Strike = strike with { Begin = 0 };
        }

        if (mNow.Link is { } link)
        {
            mLine.LinkDatas.Add(new LinkData(link.Begin, end, link.Arg));
            mNow.Link = link with { Begin = 0 };
        }

        mTotal += mLine.Height;
        mIsFull = mText.verticalOverflow == 0 && mTotal > mText.Owner.Rect!.Height;
        if (mIsFull)
            return;

        mWidest = Math.Max(mWidest, mLine.Width);
        mTotal += mText.lineSpacing;
        mLines.Add(mLine);
        BeginLine();
    }

    // False: it does not make sense here, so it is text.
    bool Obey(in InlineTag tag)
    {
        switch (tag.Code)
        {
            case RICHTEXT_EMOTE_BASE: return AddSprite(tag.Sprite);
            case RICHTEXT_RES_PATH_BASE: return AddSprite(new InlineSprite("", 0, 0, 1));
            case RICHTEXT_BOLD_BASE: mNow.Style |= FontStyle.Bold; break;
            case RICHTEXT_BOLD_END: mNow.Style &= ~FontStyle.Bold; break;
            case RICHTEXT_ITALIC_BASE: mNow.Style |= FontStyle.Italic; break;
            case RICHTEXT_ITALIC_END: mNow.Style &= ~FontStyle.Italic; break;
            case RICHTEXT_SIZE_BASE: return SetSize(tag.Argument);
            case RICHTEXT_SIZE_END: mNow.Size = mText.fontSize; break;
            case RICHTEXT_COLOR_BASE: SetColors(ToColor(tag.Argument[..8]), ToColor(tag.Argument[^8..])); break;
            case RICHTEXT_COLOR_END: SetColors(mPlain, mPlain); break;
            case RICHTEXT_UNDER_LINE_BASE: mNow.Underline = new Wire(mNow.Pen, mNow.Top); break;
            case RICHTEXT_UNDER_LINE_END: return End(ref mNow.Underline, CharType.UnderWire);
            case RICHTEXT_DELETE_LINE_BASE: mNow.Strike = new Wire(mNow.Pen, mPlain); break;
            case RICHTEXT_DELETE_LINE_END: return End(ref mNow.Strike, CharType.DeleteWire);
            case RICHTEXT_LINK_BASE: mNow.Link = new Link(mNow.Pen, tag.Argument); break;
            case RICHTEXT_LINK_END: return EndLink();
        }

        return true;
    }

    bool SetSize(string digits)
    {
        if (!int.TryParse(digits, NumberStyles.None, CultureInfo.InvariantCulture, out var size))
            return false;

        mNow.Size = Math.Clamp(size, 1, MostSize);
        return true;
    }

    static Color32 ToColor(string digits)
    {
        var value = uint.Parse(digits, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture);
        return new Color32((byte)(value >> 24), (byte)(value >> 16), (byte)(value >> 8), (byte)value);
    }

    // An underline goes on in the new colour.
    void SetColors(Color32 top, Color32 bottom)
    {
        (mNow.Top, mNow.Bottom) = (top, bottom);
        if (mNow.Underline is { } underline)
            mNow.Underline = new Wire(AddWire(CharType.UnderWire, underline, mNow.Pen - mGap) ? mNow.Pen - mGap : mNow.Pen, top);
    }

    bool End(ref Wire? wire, CharType type)
    {
        if (wire is not { } open)
            return false;

        AddWire(type, open, mNow.Pen - mGap);
        wire = null;
        return true;
    }

    bool EndLink()
    {
        if (mNow.Link is not { } link)
            return false;

        mLine.LinkDatas.Add(new LinkData(link.Begin, mNow.Pen - mGap, link.Arg));
        mNow.Link = null;
        (mNow.Top, mNow.Bottom) = (mPlain, mPlain);
        return true;
    }

    // False: it has no length.
    bool AddWire(CharType type, Wire wire, float end)
    {
        if (wire.Begin > end)
            return false;

        var stroke = mFont.Get(Stroke, mText.fontSize, FontStyle.Normal);
        var area = new Rect(0, 0, end - wire.Begin, stroke.MaxY - stroke.MinY);
        mLine.CharDatas.Add(new CharData(type, wire.Begin, area, Inside(mFont.Get(Ink, mText.fontSize, FontStyle.Normal)), wire.Color, wire.Color));
        return true;
    }

    // The solid middle of a letter's picture.
    static Glyph Inside(Glyph ink)
    {
        var quarter = (ink.UpperRight - ink.LowerLeft) / 4;
        var (min, max) = (ink.LowerLeft + quarter, ink.UpperRight - quarter);
        return ink with { LowerLeft = min, UpperLeft = new Vector2(min.X, max.Y), UpperRight = max, LowerRight = new Vector2(max.X, min.Y) };
    }
}
