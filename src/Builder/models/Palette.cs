using Motor.Maths;

namespace Builder;

/// <summary>The colours of the game by name. A recipe may also write them out ("#RRGGBB").</summary>
public sealed class Palette(IReadOnlyDictionary<string, string> colors, IReadOnlyDictionary<string, string> swap)
{
    /// <summary>A colour with its surface: 0 shines, 0.5 is matt, 1 is glazed.</summary>
    public Color32 Paint(string name, float surface = 0.5f)
    {
        var color = swap.GetValueOrDefault(name) ?? colors.GetValueOrDefault(name) ?? name;
        return Color.Parse(color).WithAlpha(surface).ToBytes();
    }
}
