namespace Motor;

/// <summary>The texture that holds a font's drawn letters, put side by side on shelves.</summary>
internal sealed class GlyphAtlas(int size)
{
    readonly List<Shelf> shelves = [];
    int top;

    public Texture Texture { get; } = new(size, size, channels: 1);

    /// <summary>Finds room for a letter and a free pixel around it; false when there is none left.</summary>
    public bool TryTake(int width, int height, out int x, out int y)
    {
        // Letters of nearly the same height share a shelf.
        var shelfHeight = (height + 1 + 3) / 4 * 4;
        var at = shelves.FindIndex(shelf => shelf.Height == shelfHeight && shelf.End + width < size);
        if (at < 0 && top + shelfHeight < size && width < size)
        {
            at = shelves.Count;
            shelves.Add(new Shelf(top + 1, shelfHeight, 1));
            top += shelfHeight;
        }

        (x, y) = at < 0 ? default : (shelves[at].End, shelves[at].Y);
        if (at >= 0)
            shelves[at] = shelves[at] with { End = x + width + 1 };
        return at >= 0;
    }

    public void Clear()
    {
        shelves.Clear();
        top = 0;
        Texture.Edit().Clear();
    }

    /// <summary>One empty box as large as the texture, for a font without shapes.</summary>
    public void DrawFrame()
    {
        var pixels = Texture.Edit();
        if (pixels.IsEmpty)
            return;

        var line = size / 16;
        for (var y = 0; y < size; y++)
        {
            var row = pixels.Slice(y * size, size);
            row.Fill((byte)(y < line || y >= size - line ? 255 : 0));
            row[..line].Fill(255);
            row[^line..].Fill(255);
        }
    }

    readonly record struct Shelf(int Y, int Height, int End);
}
