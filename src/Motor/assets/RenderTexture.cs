namespace Motor;

/// <summary>A texture that cameras draw into.</summary>
public sealed class RenderTexture(int width, int height, int depthBits = 16) : Texture(width, height)
{
    internal int DepthBits { get; } = depthBits;
}
