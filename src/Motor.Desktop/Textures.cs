/*
 * Keeps an OpenGL texture for each Texture id in use and brings it up to date when it is asked
 * for. Bind and Target both go through Renew, which makes the copy on first use, sets its filter
 * and uploads pixels if the version differs; Upload picks the way for letters, render textures or
 * pictures. Renew leaves the copy bound, and the upload and filter methods work on whatever is
 * bound. Copies stay until Free gets their id or Dispose runs.
 */
using System.Buffers;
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
        // Four bytes of 255 make one opaque white pixel.
        var pixel = uint.MaxValue;
        gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, 1, 1, 0, PixelFormat.Rgba, PixelType.UnsignedByte, &pixel);
        Filter(smooth: false, mipmaps: false, repeat: false);
    }

    /// <summary>Binds a texture to the active unit; none is plain white.</summary>
    public void Bind(Texture? texture)
    {
        if (texture == null || texture.Bytes == 0)
            gl.BindTexture(TextureTarget.Texture2D, white);
        else
            Renew(texture);
    }

    /// <summary>Draws into a texture from here on.</summary>
    public void Target(RenderTexture texture)
    {
        // Renew comes first because the texture needs its storage before it is attached to a
        // framebuffer.
        var copy = Renew(texture);
        if (copy.Frame != 0)
        {
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, copy.Frame);
            return;
        }

        // Made only for textures that are drawn into; Frame stays 0 for the others, which tells
        // Free that there is no framebuffer or depth buffer to delete.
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
        // Free takes entries out of copies, so the loop runs over a snapshot of the keys.
        foreach (var id in copies.Keys.ToArray())
            Free(id);
        gl.DeleteTexture(white);
    }

    Copy Renew(Texture texture)
    {
        // A version one lower forces the first upload, as the null Filter forces the first filter
        // setting.
        if (!copies.TryGetValue(texture.Id, out var copy))
            copies.Add(texture.Id, copy = new Copy { Name = gl.GenTexture(), Version = texture.Version - 1 });
        gl.BindTexture(TextureTarget.Texture2D, copy.Name);

        // Before the pixels come: OpenGL then takes no memory for smaller versions that nobody wants.
        if (copy.Filter != (texture.Smooth, texture.Repeat))
        {
            copy.Filter = (texture.Smooth, texture.Repeat);
            Filter(texture.Smooth, HasMipmaps(texture), texture.Repeat);
        }

        if (copy.Version != texture.Version)
        {
            copy.Version = texture.Version;
            Upload(texture, isNew: copy.Size != (texture.Width, texture.Height));
            copy.Size = (texture.Width, texture.Height);
        }

        return copy;
    }

    /// <summary>
    /// Must agree with Upload: only SendPicture sends smaller levels, and a mipmap filter on a
    /// texture without them leaves it incomplete for OpenGL.
    /// </summary>
    static bool HasMipmaps(Texture texture) => texture.Channels > 1 && texture is not RenderTexture;

    void Upload(Texture texture, bool isNew)
    {
        if (texture.Channels == 1)
            SendLetters(texture, isNew);
        else if (texture is RenderTexture)
            Send(0, texture.Width, texture.Height, texture.Pixels, isNew);
        else
            SendPicture(texture, isNew);
    }

    // Letters come one by one into a large texture: only the rows that they stand in are sent.
    void SendLetters(Texture texture, bool isNew)
    {
        if (isNew)
        {
            gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.R8, (uint)texture.Width, (uint)texture.Height, 0, PixelFormat.Red, PixelType.UnsignedByte, null);
            ReadAsWhite();
        }

        // The end is exclusive. With a width of 512 and rows from 10 to 14, sending starts at byte
        // 5120 and takes 4 rows, 2048 bytes at one byte per pixel.
        var (first, end) = texture.TakeChangedRows();
        if (first < end && !texture.Pixels.IsEmpty)
            gl.TexSubImage2D(TextureTarget.Texture2D, 0, 0, first, (uint)texture.Width, (uint)(end - first), PixelFormat.Red, PixelType.UnsignedByte, texture.Pixels[(first * texture.Width)..]);
    }

    void SendPicture(Texture texture, bool isNew)
    {
        var (width, height) = (texture.Width, texture.Height);
        // Without pixels, zeros stand in, so that Halve has a full level to read.
        ReadOnlySpan<byte> pixels = texture.Pixels.IsEmpty ? new byte[texture.Bytes] : texture.Pixels;
        Send(0, width, height, pixels, isNew);

        // Room for the largest of the smaller levels: a picture of 256 by 64 needs 128 * 32 * 4 =
        // 16384 bytes. Max keeps a side of 1 from becoming 0.
        var room = ArrayPool<byte>.Shared.Rent(Math.Max(1, width / 2) * Math.Max(1, height / 2) * 4);
        for (var level = 1; width > 1 || height > 1; level++)
        {
            // Halve changes width and height through ref, and the loop ends at 1 by 1; OpenGL
            // needs the chain complete down to there.
            pixels = Mipmaps.Halve(pixels, room, ref width, ref height);
            Send(level, width, height, pixels, isNew);
        }

        ArrayPool<byte>.Shared.Return(room);
    }

    void Send(int level, int width, int height, ReadOnlySpan<byte> pixels, bool isNew)
    {
        fixed (byte* data = pixels)
        {
            // An empty span is pinned as null, for which TexImage2D reserves storage with
            // undefined content. TexSubImage2D can't take null that way, so this case goes here
            // even when the size is unchanged.
            if (isNew || data == null)
                gl.TexImage2D(TextureTarget.Texture2D, level, InternalFormat.Rgba8, (uint)width, (uint)height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, data);
            else
                gl.TexSubImage2D(TextureTarget.Texture2D, level, 0, 0, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, data);
        }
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
        // One smaller version at a time is enough and costs half; in between, the larger one is chosen rather early, because it is crisp.
        if (mipmaps)
            gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureLodBias, -0.25f);
        // Needed for textures without mipmaps too, because OpenGL's default filter for shrinking
        // expects them. Without smooth, the full size is read even where smaller levels exist.
        var small = (smooth, mipmaps) switch
        {
            (true, true) => TextureMinFilter.LinearMipmapNearest,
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
        /// <summary>
        /// Size of the storage on the card; while it equals the texture's, an upload goes into that
        /// storage instead of reserving it anew.
        /// </summary>
        public (int, int) Size;
        public (bool Smooth, bool Repeat)? Filter;
    }
}
