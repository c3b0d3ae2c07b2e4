/*
 * Draws into colour and depth buffers with several samples per pixel and resolves them into the
 * window. ArePossible tells from the driver's sample limit whether that can work. Attach gives the
 * bound framebuffer storage of the wanted size, Show copies the resolved colours to framebuffer 0,
 * and Free deletes both renderbuffers; these three override EdgeTarget, which also holds Frame.
 */
using Silk.NET.OpenGL;

namespace Motor;

/// <summary>Smooth edges by several samples for each pixel, which a graphics chip takes at little cost.</summary>
internal sealed class SampledEdges(GL gl) : EdgeTarget(gl)
{
    const uint Samples = 4;

    readonly GL gl = gl;
    uint color, depth;

    /// <summary>Some drivers offer OpenGL 3.3 without it.</summary>
    public static bool ArePossible(GL gl) => gl.GetInteger(GLEnum.MaxSamples) >= Samples;

    protected override void Attach(uint width, uint height)
    {
        // The names are made once; a later call with another size only replaces their storage.
        if (color == 0)
            (color, depth) = (gl.GenRenderbuffer(), gl.GenRenderbuffer());
        Attach(color, InternalFormat.Rgba8, FramebufferAttachment.ColorAttachment0, width, height);
        Attach(depth, InternalFormat.Depth24Stencil8, FramebufferAttachment.DepthStencilAttachment, width, height);
    }

    protected override void Show(int width, int height)
    {
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, Frame);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, 0);
        // Samples can't be scaled while they are resolved, so both rectangles are equal.
        gl.BlitFramebuffer(0, 0, width, height, 0, 0, width, height, ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
    }

    protected override void Free()
    {
        gl.DeleteRenderbuffer(color);
        gl.DeleteRenderbuffer(depth);
    }

    void Attach(uint buffer, InternalFormat format, FramebufferAttachment place, uint width, uint height)
    {
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, buffer);
        gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, Samples, format, width, height);
        gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, place, RenderbufferTarget.Renderbuffer, buffer);
    }
}
