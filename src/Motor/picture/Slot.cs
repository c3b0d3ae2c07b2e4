namespace Motor;

/// <summary>Where the backend finds a material's property. All but the textures are four numbers.</summary>
internal enum Slot
{
    Tint,
    Blend,
    Uv,
    Clip,
    Soft,
    Extra,
    Step,
    Rim,
    Glaze,
    Texture,
    Second,

    /// <summary>Kept for whoever asks, but not drawn.</summary>
    None
}
