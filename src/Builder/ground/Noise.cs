namespace Builder;

/// <summary>Random values that belong to a place, so that they are the same in every build.</summary>
static class Noise
{
    /// <summary>0 to 1 for a cell of a grid; each kind has its own values.</summary>
    public static float Cell(int x, int y, int kind = 0)
    {
        var h = (uint)x * 374761393 + (uint)y * 668265263 + (uint)kind * 2246822519;
        h = (h ^ (h >> 13)) * 1274126177;
        h ^= h >> 16;
        return (h & 0xffffff) / (float)0x1000000;
    }

    /// <summary>Clouds of 0 to 1 with details of a half and a quarter of their size.</summary>
    public static float Soft(float x, float y) =>
        0.55f * Smooth(x, y, 1) + 0.29f * Smooth(x * 2.03f, y * 2.03f, 2) + 0.16f * Smooth(x * 4.12f, y * 4.12f, 3);

    static float Smooth(float x, float y, int kind)
    {
        var (left, below) = ((int)MathF.Floor(x), (int)MathF.Floor(y));
        var across = Tone.Step(0, 1, x - left);
        var up = Tone.Step(0, 1, y - below);
        var low = float.Lerp(Cell(left, below, kind), Cell(left + 1, below, kind), across);
        var high = float.Lerp(Cell(left, below + 1, kind), Cell(left + 1, below + 1, kind), across);
        return float.Lerp(low, high, up);
    }
}
