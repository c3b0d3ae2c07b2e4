/*
 * Remembers the last blending, depth, mask and culling settings and calls OpenGL only when a
 * wanted one differs. Forget must be called when other code has changed these settings, or a
 * needed call is skipped. It is a struct, so a copy remembers on its own: keep one and change it
 * in place.
 */
using Silk.NET.OpenGL;

namespace Motor;

/// <summary>What OpenGL is set to, so that only changes are said again.</summary>
internal struct State
{
    /// <summary>
    /// Null means unknown and equals no wanted value, so the first request after Forget goes
    /// through.
    /// </summary>
    Blending? blending;
    (bool Test, bool Write)? depth;
    (MaskStep Step, byte Level)? mask;
    bool? cull;

    public void Forget() => this = default;

    public void Blend(GL gl, Blending wanted)
    {
        if (blending == wanted)
            return;

        blending = wanted;
        if (wanted == Blending.Solid)
        {
            gl.Disable(EnableCap.Blend);
            return;
        }

        gl.Enable(EnableCap.Blend);
        var over = wanted == Blending.Add ? BlendingFactor.One : BlendingFactor.OneMinusSrcAlpha;
        gl.BlendFuncSeparate(BlendingFactor.SrcAlpha, over, BlendingFactor.One, over);
    }

    public void Depth(GL gl, bool test, bool write)
    {
        if (depth == (test, write))
            return;

        depth = (test, write);
        gl.DepthMask(write);
        if (!test && !write)
        {
            gl.Disable(EnableCap.DepthTest);
            return;
        }

        // OpenGL writes no depth while the test is off, so writing alone keeps it on and lets
        // everything pass.
        gl.Enable(EnableCap.DepthTest);
        gl.DepthFunc(test ? DepthFunction.Lequal : DepthFunction.Always);
    }

    public void Mask(GL gl, MaskStep step, byte level)
    {
        if (mask == (step, level))
            return;

        mask = (step, level);
        var shows = step != MaskStep.Leave;
        gl.ColorMask(shows, shows, shows, shows);
        if (step == MaskStep.Test && level == 0)
        {
            gl.Disable(EnableCap.StencilTest);
            return;
        }

        gl.Enable(EnableCap.StencilTest);
        // Passes where the stencil is at least level: Enter at 1 turns 1 into 2, Leave at 2 turns
        // it back into 1.
        gl.StencilFunc(StencilFunction.Lequal, level, 0xFF);
        gl.StencilOp(StencilOp.Keep, StencilOp.Keep, step switch { MaskStep.Enter => StencilOp.Incr, MaskStep.Leave => StencilOp.Decr, _ => StencilOp.Keep });
    }

    public void Cull(GL gl, bool on)
    {
        if (cull == on)
            return;

        cull = on;
        if (on)
            gl.Enable(EnableCap.CullFace);
        else
            gl.Disable(EnableCap.CullFace);
    }
}
