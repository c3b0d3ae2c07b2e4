namespace Brenk;

/// <summary>The place of an icon in its atlas.</summary>
public sealed record ConfitAtlasItem(
    string name, float x, float y, float w, float h, float borderX, float borderY, float borderW, float borderH);
