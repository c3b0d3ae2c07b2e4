/*
 * Gives the scene a texture to be drawn into, then draws that texture to the window through a
 * program that smooths edges. Attach makes the storage for a size, Show puts the picture on the
 * screen and Free deletes what Attach made. Attach binds no framebuffer itself, so the one to be
 * filled must be bound before the call.
 */
using Silk.NET.OpenGL;

namespace Motor;

/// <summary>
/// Smooth edges by a look at the finished picture. Without a graphics chip several samples cost as much as all the rest of it;
/// this costs a tenth.
/// </summary>
internal sealed unsafe class BlendedEdges(GL gl, Programs programs) : EdgeTarget(gl)
{
    readonly GL gl = gl;
    uint picture, depth, corners;

    protected override void Attach(uint width, uint height)
    {
        // The names are made once; a later call only gives them new storage, so a change of size
        // leaves nothing behind.
        if (picture == 0)
            (picture, depth, corners) = (gl.GenTexture(), gl.GenRenderbuffer(), gl.GenVertexArray());

        gl.ActiveTexture(TextureUnit.Texture0);
        gl.BindTexture(TextureTarget.Texture2D, picture);
        gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, width, height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, null);
        // Only level 0 exists, and OpenGL's default filter wants smaller levels, too; without this
        // line the texture would be incomplete.
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)TextureMinFilter.Linear);
        // By default a look past the border would fetch pixels from the opposite side.
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)TextureWrapMode.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)TextureWrapMode.ClampToEdge);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, picture, 0);

        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, depth);
        gl.RenderbufferStorage(RenderbufferTarget.Renderbuffer, InternalFormat.Depth24Stencil8, width, height);
        gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthStencilAttachment, RenderbufferTarget.Renderbuffer, depth);
    }

    protected override void Show(int width, int height)
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        gl.Viewport(0, 0, (uint)width, (uint)height);
        var state = new State();
        // What the scene left set for blending, depth, mask or culling could otherwise hide or
        // tint the triangle.
        state.Blend(gl, Blending.Solid);
        state.Depth(gl, test: false, write: false);
        state.Mask(gl, MaskStep.Test, 0);
        state.Cull(gl, on: false);

        gl.ActiveTexture(TextureUnit.Texture0);
        gl.BindTexture(TextureTarget.Texture2D, picture);
        gl.BindVertexArray(corners);
        programs.UseEdges();
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
    }

    protected override void Free()
    {
        // OpenGL ignores the name 0, so this also works when Attach has never run.
        gl.DeleteTexture(picture);
        gl.DeleteRenderbuffer(depth);
        gl.DeleteVertexArray(corners);
    }
}
