using Silk.NET.OpenGL;

namespace Motor;

/// <summary>The graphics card's copy of every texture in use, renewed when its version changes.</summary>
internal sealed unsafe class Textures : IDisposable
{
    readonly GL gl;
    readonly Dictionary<int, Copy> copies = [];
    readonly uint white;

    public Textures(GL gl)
    {
        this.gl = gl;
        white = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, white);
        var pixel = uint.MaxValue;
        gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, 1, 1, 0, PixelFormat.Rgba, PixelType.UnsignedByte, &pixel);
        Filter(smooth: false, mipmaps: false, repeat: false);
    }

    /// <summary>Binds a texture to the active unit; none is plain white.</summary>
    public void Bind(Texture? texture)
    {
        if (texture == null)
            gl.BindTexture(TextureTarget.Texture2D, white);
        else
            Renew(texture);
    }

    /// <summary>Draws into a texture from here on.</summary>
    public void Target(RenderTexture texture)
    {
        var copy = Renew(texture);
        if (copy.Frame != 0)
        {
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, copy.Frame);
            return;
        }

        copy.Frame = gl.GenFramebuffer();
        copy.Depth = gl.GenRenderbuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, copy.Frame);
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, copy.Depth);
        gl.RenderbufferStorage(RenderbufferTarget.Renderbuffer, InternalFormat.Depth24Stencil8, (uint)texture.Width, (uint)texture.Height);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, copy.Name, 0);
        gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthStencilAttachment, RenderbufferTarget.Renderbuffer, copy.Depth);
    }

    public void Free(int id)
    {
        if (!copies.Remove(id, out var copy))
            return;

        gl.DeleteTexture(copy.Name);
        if (copy.Frame == 0)
            return;

        gl.DeleteFramebuffer(copy.Frame);
        gl.DeleteRenderbuffer(copy.Depth);
    }

    public void Dispose()
    {
        foreach (var id in copies.Keys.ToArray())
            Free(id);
        gl.DeleteTexture(white);
    }

    Copy Renew(Texture texture)
    {
        if (!copies.TryGetValue(texture.Id, out var copy))
            copies.Add(texture.Id, copy = new Copy { Name = gl.GenTexture(), Version = texture.Version - 1 });
        gl.BindTexture(TextureTarget.Texture2D, copy.Name);
        if (copy.Version == texture.Version)
            return copy;

        copy.Version = texture.Version;
        Upload(texture, copy);
        return copy;
    }

    void Upload(Texture texture, Copy copy)
    {
        var isFont = texture.Channels == 1;
        var (inner, format) = isFont ? (InternalFormat.R8, PixelFormat.Red) : (InternalFormat.Rgba8, PixelFormat.Rgba);
        var mipmaps = !isFont && texture is not RenderTexture;
        fixed (byte* data = texture.Pixels)
        {
            if (copy.Size == (texture.Width, texture.Height) && data != null)
                gl.TexSubImage2D(TextureTarget.Texture2D, 0, 0, 0, (uint)texture.Width, (uint)texture.Height, format, PixelType.UnsignedByte, data);
            else
                gl.TexImage2D(TextureTarget.Texture2D, 0, inner, (uint)texture.Width, (uint)texture.Height, 0, format, PixelType.UnsignedByte, data);
        }

        if (isFont)
            ReadAsWhite();
        copy.Size = (texture.Width, texture.Height);
        if (mipmaps)
            gl.GenerateMipmap(TextureTarget.Texture2D);
        Filter(texture.Smooth, mipmaps, texture.Repeat);
    }

    // Letters are white and as opaque as their pixels say, so any shader can draw them.
    void ReadAsWhite()
    {
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureSwizzleR, (int)GLEnum.One);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureSwizzleG, (int)GLEnum.One);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureSwizzleB, (int)GLEnum.One);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureSwizzleA, (int)GLEnum.Red);
    }

    void Filter(bool smooth, bool mipmaps, bool repeat)
    {
        var small = (smooth, mipmaps) switch
        {
            (true, true) => TextureMinFilter.LinearMipmapLinear,
            (true, false) => TextureMinFilter.Linear,
            _ => TextureMinFilter.Nearest,
        };
        var wrap = (int)(repeat ? TextureWrapMode.Repeat : TextureWrapMode.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)small);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)(smooth ? TextureMagFilter.Linear : TextureMagFilter.Nearest));
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, wrap);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, wrap);
    }

    sealed class Copy
    {
        public uint Name, Frame, Depth;
        public int Version;
        public (int, int) Size;
    }
}
