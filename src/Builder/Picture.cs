using System.Runtime.InteropServices;
using StbImageSharp;
using StbImageWriteSharp;

namespace Builder;

/// <summary>A picture in memory, row by row from above, its colours not multiplied by their alpha.</summary>
public sealed class Picture(int width, int height)
{
    static Picture()
    {
        // Differences from row to row: the file is no larger than with a choice for each row, and read in half the time.
        StbImageWrite.stbi_write_force_png_filter = 2;
    }

    public int Width => width;
    public int Height => height;
    public Color32[] Pixels { get; } = new Color32[width * height];

    public ref Color32 this[int x, int y] => ref Pixels[y * width + x];

    /// <exception cref="FormatException">The file is no picture.</exception>
    public static Picture Load(string file)
    {
        try
        {
            var image = ImageResult.FromMemory(File.ReadAllBytes(file), StbImageSharp.ColorComponents.RedGreenBlueAlpha);
            var picture = new Picture(image.Width, image.Height);
            MemoryMarshal.Cast<byte, Color32>(image.Data).CopyTo(picture.Pixels);
            return picture;
        }
        catch (Exception e) when (e is not IOException)
        {
            throw new FormatException($"{file} is no picture: {e.Message}", e);
        }
    }

    public void Save(string file)
    {
        using var stream = File.Create(file);
        var bytes = MemoryMarshal.AsBytes<Color32>(Pixels).ToArray();
        new ImageWriter().WritePng(bytes, width, height, StbImageWriteSharp.ColorComponents.RedGreenBlueAlpha, stream);
    }

    /// <summary>The same at half the width and height. Clear pixels lend it no colour.</summary>
    public Picture Halved()
    {
        var half = new Picture(width / 2, height / 2);
        for (var y = 0; y < half.Height; y++)
        {
            for (var x = 0; x < half.Width; x++)
                half[x, y] = Mean([this[x * 2, y * 2], this[x * 2 + 1, y * 2], this[x * 2, y * 2 + 1], this[x * 2 + 1, y * 2 + 1]]);
        }

        return half;
    }

    /// <summary>
    /// Gives clear pixels the colour of what lies nearest to them. Whatever blends neighbours, a half-size copy or a
    /// turned sprite, would else mix in the colour that happens to stand there.
    /// </summary>
    public void SpreadColours(int distance)
    {
        var edge = new List<int>();
        var known = new bool[Pixels.Length];
        for (var i = 0; i < Pixels.Length; i++)
        {
            known[i] = Pixels[i].A > 0;
            if (known[i])
                edge.Add(i);
            else
                Pixels[i] = default;
        }

        for (; distance > 0 && edge.Count > 0; distance--)
        {
            var next = new List<int>();
            foreach (var i in edge)
            {
                var (x, y) = (i % width, i / width);
                Spread(i, i - 1, x > 0);
                Spread(i, i + 1, x < width - 1);
                Spread(i, i - width, y > 0);
                Spread(i, i + width, y < height - 1);
            }

            edge = next;

            void Spread(int from, int to, bool inside)
            {
                if (!inside || known[to])
                    return;

                known[to] = true;
                Pixels[to] = Pixels[from] with { A = 0 };
                next.Add(to);
            }
        }
    }

    static Color32 Mean(ReadOnlySpan<Color32> pixels)
    {
        var (red, green, blue, alpha) = (0, 0, 0, 0);
        foreach (var pixel in pixels)
            (red, green, blue, alpha) = (red + pixel.R * pixel.A, green + pixel.G * pixel.A, blue + pixel.B * pixel.A, alpha + pixel.A);
        return alpha == 0 ? default : new((byte)(red / alpha), (byte)(green / alpha), (byte)(blue / alpha), (byte)(alpha / pixels.Length));
    }
}
