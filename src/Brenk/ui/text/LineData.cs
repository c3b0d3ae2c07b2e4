/*
 * Collects what one line shows while InlineLayout moves its pen, then places and draws it. Letters
 * and pictures come in with positions counted from the line's left end and may raise its height.
 * OnFinish fixes the corner from which MiddleOf, LinkAt and OnPopulateCharMesh reckon, so it must
 * run before them, and again when the rectangle or the height changes. Lines are used again for
 * other texts, which is why Clear must reset them first.
 */
using System.Runtime.InteropServices;

namespace Brenk;

/// <summary>A line of rich text with all that it shows.</summary>
sealed class LineData
{
    static readonly Vector2[] mOutLineOffsetPos = [new(1, 1), new(1, -1), new(-1, -1), new(-1, 1)];

    /// <summary>How much is in a line.</summary>
    public readonly record struct Mark(int Letters, int Pictures, int Links, float Height, float Lowest, float Highest);

    /// <summary>
    /// The extent of the letters around their baseline at 0. Both begin at 0, so the first is never
    /// above the baseline and the second never below it.
    /// </summary>
    float mLowest, mHighest;
    float mLettersBase;

    public List<CharData> CharDatas { get; } = [];
    public List<AssetData> AssetDatas { get; } = [];
    public List<LinkData> LinkDatas { get; } = [];

    public float Width { get; set; }
    public float Height { get; private set; }

    public Mark End => new(CharDatas.Count, AssetDatas.Count, LinkDatas.Count, Height, mLowest, mHighest);

    // Where it was placed: its left end and its lower edge.
    Vector2 Corner { get; set; }

    float LettersHeight => mHighest - mLowest;

    public void Clear(float height)
    {
        (Width, Height, mLowest, mHighest) = (0, height, 0, 0);
        CharDatas.Clear();
        AssetDatas.Clear();
        LinkDatas.Clear();
    }

    /// <summary>Takes out what has come in since.</summary>
    public void TakeBack(in Mark end)
    {
        // Since the mark the lists have grown only at their ends, so counts are enough: with 5
        // letters noted and 8 there now, those at 5 to 7 go. Strokes count among the letters.
        CharDatas.RemoveRange(end.Letters, CharDatas.Count - end.Letters);
        AssetDatas.RemoveRange(end.Pictures, AssetDatas.Count - end.Pictures);
        LinkDatas.RemoveRange(end.Links, LinkDatas.Count - end.Links);
        (Height, mLowest, mHighest) = (end.Height, end.Lowest, end.Highest);
    }

    public void AddCharData(in Glyph glyph, float pen, Color32 top, Color32 bottom)
    {
        (mLowest, mHighest) = (Math.Min(mLowest, glyph.MinY), Math.Max(mHighest, glyph.MaxY));
        Height = Math.Max(Height, LettersHeight);
        // A glyph without width leaves nothing to draw, though its height has counted above.
        if (glyph.MaxX > glyph.MinX)
            CharDatas.Add(new CharData(CharType.Normal, pen, new Rect(glyph.MinX, glyph.MinY, glyph.MaxX - glyph.MinX, glyph.MaxY - glyph.MinY), glyph, top, bottom));
    }

    public void AddAssetData(InlineSprite sprite, float pen)
    {
        // The letters' extent stays as it is, since OnFinish aligns them by it within the higher
        // line.
        Height = Math.Max(Height, sprite.Height);
        AssetDatas.Add(new AssetData(sprite, pen));
    }

    /// <summary>Places it: its left upper corner, and which row of alignments its letters follow: 0 hang, 1 float, 2 stand.</summary>
    public void OnFinish(float x, float y, int row)
    {
        Corner = new Vector2(x, y - Height);
        // With a height of 40 and letters 26 high this gives 14, 7 or 0 for rows 0, 1 and 2.
        mLettersBase = (Height - LettersHeight) * (2 - row) / 2;
    }

    /// <summary>The middle of one of its pictures. They stand on its lower edge.</summary>
    public Vector2 MiddleOf(AssetData asset) => Corner + new Vector2(asset.X + asset.Sprite.Width / 2, asset.Sprite.Height / 2);

    public string? LinkAt(Vector2 point)
    {
        foreach (var link in LinkDatas)
        {
            if (new Rect(Corner.X + link.Left, Corner.Y, link.Right - link.Left, Math.Max(Height, LettersHeight)).Contains(point))
                return link.Arg;
        }

        return null;
    }

    /// <summary>Draws its letters and strokes for a screen with so many pixels a unit.</summary>
    public void OnPopulateCharMesh(UIMesh mesh, float scale, Color32? outline)
    {
        foreach (ref readonly var letter in CollectionsMarshal.AsSpan(CharDatas))
        {
            // A letter's area counts from the baseline, a stroke's from its own lower edge. With
            // mLowest at -6 and mLettersBase at 7 the baseline lies 13 above the corner, so a
            // letter that reaches down to -6 begins at 7, level with the underline.
            var place = OnPixel(Corner + new Vector2(letter.Pen, mLettersBase + letter.Type switch
            {
                CharType.UnderWire => 0,
                CharType.DeleteWire => LettersHeight / 2,
                _ => -mLowest,
            }), scale);
            if (outline is { } color && letter.Type == CharType.Normal)
            {
                // The four shifted copies come first, so that the letter itself is drawn over
                // them.
                foreach (var offset in mOutLineOffsetPos)
                    Draw(mesh, letter, place + offset, color, color);
            }

            Draw(mesh, letter, place, letter.Top, letter.Bottom);
        }
    }

    // There they are sharp.
    static Vector2 OnPixel(Vector2 place, float scale) => new(MathF.Round(place.X * scale) / scale, MathF.Round(place.Y * scale) / scale);

    static void Draw(UIMesh mesh, in CharData letter, Vector2 place, Color32 top, Color32 bottom)
    {
        var (left, low) = (place.X + letter.Area.X, place.Y + letter.Area.Y);
        var (right, high) = (left + letter.Area.Width, low + letter.Area.Height);
        // The triangles count on from this first number, so the four corners must be added in a
        // row, clockwise from the upper left.
        var first = mesh.Vertex(new Vector3(left, high, 0), top, letter.Face.UpperLeft);
        mesh.Vertex(new Vector3(right, high, 0), top, letter.Face.UpperRight);
        mesh.Vertex(new Vector3(right, low, 0), bottom, letter.Face.LowerRight);
        mesh.Vertex(new Vector3(left, low, 0), bottom, letter.Face.LowerLeft);
        mesh.Triangle(first, first + 1, first + 2);
        mesh.Triangle(first, first + 2, first + 3);
    }
}
