namespace Motor;

public sealed class RenderTexture(int width, int height, int depthBits = 16) : Texture(width, height);
