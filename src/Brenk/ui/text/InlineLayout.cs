using System.Globalization;
using static Brenk.InlineTextUtil;

namespace Brenk;

/// <summary>Walks through a rich text once and breaks it into lines. One serves all texts in turn.</summary>
sealed class InlineLayout
{
    const char Ink = '▇', Stroke = '_';     // strokes are cut out of the first and as thick as the second
    const int MostSize = 300;

    // What has begun and not ended yet.
    readonly record struct Wire(float Begin, Color32 Color);
    readonly record struct Link(float Begin, string Arg);

    readonly Stack<LineData> mSpare = new();
    InlineText mText = null!;
    List<LineData> mLines = null!;
    LineData mLine = null!;
    Font mFont = null!;
    FontStyle mStyle;
    Color32 mPlain, mTop, mBottom;
    Wire? mUnderline, mStrike;
    Link? mLink;
    int mSize;
    float mPen, mGap, mWrapWidth, mWidest, mTotal;
    bool mIsFull;

    public static InlineLayout Shared { get; } = new();

    /// <summary>Fills in the lines and gives the size that they need.</summary>
    public Vector2 Write(InlineText text, string parsed, List<InlineTag> tags, List<LineData> lines)
    {
        Begin(text, lines);
        var next = 0;
        for (var at = 0; at < parsed.Length && !mIsFull;)
        {
            if (next < tags.Count && tags[next].Index == at && Obey(tags[next++]))
                at += tags[next - 1].Length;
            else
                Add(parsed[at++]);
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
        (mSize, mStyle, mGap) = (text.fontSize, FontStyle.Normal, text.offCharX);
        mPlain = mTop = mBottom = text.Color.ToBytes();
        (mUnderline, mStrike, mLink) = (null, null, null);
        (mPen, mWidest, mTotal, mIsFull) = (0, 0, 0, false);
        mWrapWidth = text.horizontalOverflow != 0 ? float.PositiveInfinity :
            text.isCustomWidthToNewLine ? text.customWidthToNewLine : text.Owner.Rect!.Width;
        BeginLine();
    }

    void BeginLine()
    {
        mLine = mSpare.TryPop(out var spare) ? spare : new LineData();
        mLine.Clear(mText.lineHeght);
    }

    void Add(char c)
    {
        if (c == '\n')
        {
            Break();
            return;
        }

        var glyph = mFont.Get(c == '\t' ? ' ' : c, mSize, mStyle);
        if (glyph.Advance == 0 && glyph.MinX == glyph.MaxX)
            return;     // it shows nothing itself

        MakeRoom(glyph.Advance);
        mLine.AddCharData(glyph, mPen, mTop, mBottom);
        mPen += glyph.Advance + mGap;
    }

    bool AddSprite(InlineSprite sprite)
    {
        MakeRoom(sprite.Width);
        mLine.AddAssetData(sprite, mPen);
        mPen += sprite.Width + mGap;
        return true;
    }

    void MakeRoom(float width)
    {
        if (mPen + width >= mWrapWidth)
            Break();
    }

    // What has not ended goes on in the next line.
    void Break()
    {
        var end = mPen - mGap;
        mPen = 0;
        mLine.Width = Math.Max(end, 0);
        if (mUnderline is { } underline)
        {
            AddWire(CharType.UnderWire, underline, end);
            mUnderline = underline with { Begin = 0 };
        }

        if (mStrike is { } strike)
        {
            AddWire(CharType.DeleteWire, strike, end);
            mStrike = strike with { Begin = 0 };
        }

        if (mLink is { } link)
        {
            mLine.LinkDatas.Add(new LinkData(link.Begin, end, link.Arg));
            mLink = link with { Begin = 0 };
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
            case RICHTEXT_BOLD_BASE: mStyle |= FontStyle.Bold; break;
            case RICHTEXT_BOLD_END: mStyle &= ~FontStyle.Bold; break;
            case RICHTEXT_ITALIC_BASE: mStyle |= FontStyle.Italic; break;
            case RICHTEXT_ITALIC_END: mStyle &= ~FontStyle.Italic; break;
            case RICHTEXT_SIZE_BASE: return SetSize(tag.Argument);
            case RICHTEXT_SIZE_END: mSize = mText.fontSize; break;
            case RICHTEXT_COLOR_BASE: SetColors(ToColor(tag.Argument[..8]), ToColor(tag.Argument[^8..])); break;
            case RICHTEXT_COLOR_END: SetColors(mPlain, mPlain); break;
            case RICHTEXT_UNDER_LINE_BASE: mUnderline = new Wire(mPen, mTop); break;
            case RICHTEXT_UNDER_LINE_END: return End(ref mUnderline, CharType.UnderWire);
            case RICHTEXT_DELETE_LINE_BASE: mStrike = new Wire(mPen, mPlain); break;
            case RICHTEXT_DELETE_LINE_END: return End(ref mStrike, CharType.DeleteWire);
            case RICHTEXT_LINK_BASE: mLink = new Link(mPen, tag.Argument); break;
            case RICHTEXT_LINK_END: return EndLink();
        }

        return true;
    }

    bool SetSize(string digits)
    {
        if (!int.TryParse(digits, NumberStyles.None, CultureInfo.InvariantCulture, out var size))
            return false;

        mSize = Math.Clamp(size, 1, MostSize);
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
        (mTop, mBottom) = (top, bottom);
        if (mUnderline is { } underline)
            mUnderline = new Wire(AddWire(CharType.UnderWire, underline, mPen - mGap) ? mPen - mGap : mPen, top);
    }

    bool End(ref Wire? wire, CharType type)
    {
        if (wire is not { } open)
            return false;

        AddWire(type, open, mPen - mGap);
        wire = null;
        return true;
    }

    bool EndLink()
    {
        if (mLink is not { } link)
            return false;

        mLine.LinkDatas.Add(new LinkData(link.Begin, mPen - mGap, link.Arg));
        mLink = null;
        (mTop, mBottom) = (mPlain, mPlain);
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
