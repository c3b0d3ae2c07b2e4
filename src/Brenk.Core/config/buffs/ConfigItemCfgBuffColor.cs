/*
 * Gives a buff its tint through effectColor; the channels are fixed once built.
 */
namespace Brenk;

/// <summary>A tint, 0 to 255 each.</summary>
public sealed class ConfigItemCfgBuffColor : IConfigItem
{
    public int r { get; init; }
    public int g { get; init; }
    public int b { get; init; }
    public int a { get; init; }
}
