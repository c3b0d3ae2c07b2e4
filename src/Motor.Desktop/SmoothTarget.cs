/*
 * Keeps one framebuffer with multisampled colour and depth, and resolves it into the window. A
 * frame calls Bind, draws, then calls Show, which copies the size that Bind last stored. The
 * OpenGL objects are made at the first Bind, so without one Dispose has nothing to delete.
 */
using Silk.NET.OpenGL;

namespace Motor;

/// <summary>Where the picture is drawn with smooth edges before it goes to the window. Apart from the window, so that this can change while the game runs.</summary>
internal sealed class SmoothTarget(GL gl) : IDisposable
{
    const int Samples = 4;

    uint frame, color, depth;
    int width, height;

    /// <summary>Some drivers offer OpenGL 3.3 without it.</summary>
    public bool IsPossible { get; } = gl.GetInteger(GLEnum.MaxSamples) >= Samples;

    public void Bind(int wantedWidth, int wantedHeight)
    {
        if (frame == 0)
        {
            frame = gl.GenFramebuffer();
            color = gl.GenRenderbuffer();
            depth = gl.GenRenderbuffer();
        }

        gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame);
        // The framebuffer is bound before this return, since drawing must go there even when the
        // size is unchanged.
        if (width == wantedWidth && height == wantedHeight)
            return;

        (width, height) = (wantedWidth, wantedHeight);
        // Attach reads width and height from the fields, so they are stored first.
        Attach(color, InternalFormat.Rgba8, FramebufferAttachment.ColorAttachment0);
        Attach(depth, InternalFormat.Depth24Stencil8, FramebufferAttachment.DepthStencilAttachment);
    }

    public void Show()
    {
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, frame);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, 0);
        // Only colours are copied; depth and stencil stay behind. Resolving allows no scaling, so
        // both rectangles match.
        gl.BlitFramebuffer(0, 0, width, height, 0, 0, width, height, ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
    }

    public void Dispose()
    {
        if (frame == 0)
            return;

        gl.DeleteFramebuffer(frame);
        gl.DeleteRenderbuffer(color);
        gl.DeleteRenderbuffer(depth);
    }

    void Attach(uint buffer, InternalFormat format, FramebufferAttachment place)
    {
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, buffer);
        gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, (uint)Samples, format, (uint)width, (uint)height);
        gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, place, RenderbufferTarget.Renderbuffer, buffer);
    }
}
