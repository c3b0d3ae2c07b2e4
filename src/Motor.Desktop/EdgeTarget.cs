using Silk.NET.OpenGL;

namespace Motor;

/// <summary>Where models are drawn before they go to the window with smooth edges. Apart from the window, so that this can change while the game runs.</summary>
internal abstract class EdgeTarget(GL gl) : IDisposable
{
    int width, height;

    protected uint Frame { get; private set; }

    public void Bind(int wantedWidth, int wantedHeight)
    {
        if (Frame == 0)
            Frame = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, Frame);
        if (width == wantedWidth && height == wantedHeight)
            return;

        (width, height) = (wantedWidth, wantedHeight);
        Attach((uint)width, (uint)height);
    }

    /// <summary>Brings the picture to the window, which is bound afterwards.</summary>
    public void Show()
    {
        Show(width, height);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
    }

    public void Dispose()
    {
        if (Frame == 0)
            return;

        gl.DeleteFramebuffer(Frame);
        Free();
    }

    /// <summary>Gives the frame that is bound its colours and its depth, of this size.</summary>
    protected abstract void Attach(uint width, uint height);

    protected abstract void Show(int width, int height);

    protected abstract void Free();
}
