namespace Motor;

/// <summary>A part of a texture, shown by images.</summary>
public sealed class Sprite : EngineObject
{
    public Sprite(Texture texture, Rect pixels, Vector2 pivot, float pixelsPerUnit = 100, string name = "")
    {
        Texture = texture;
        Pixels = pixels;
        Pivot = pivot;
        PixelsPerUnit = pixelsPerUnit;
        Name = name;
    }

    public Texture Texture { get; }

    /// <summary>Its place in the texture, from the lower left.</summary>
    public Rect Pixels { get; }
    public Vector2 Pivot { get; }

    /// <summary>How many of its pixels fill a unit of the interface.</summary>
    internal float PixelsPerUnit { get; }

    /// <summary>Left, bottom, right and top: the parts that keep their size when it is stretched, counted from the picture's edge.</summary>
    public Vector4 Border { get; set; }

    /// <summary>How far it reaches beyond the rectangle that shows it.</summary>
    public float Margin { get; set; }

    /// <summary>A part of its texture's pixels, as shares of the texture.</summary>
    internal Rect Share(Rect pixels) => new(
        pixels.X / Texture.Width, pixels.Y / Texture.Height, pixels.Width / Texture.Width, pixels.Height / Texture.Height);
}
