using Silk.NET.OpenGL;

namespace Motor;

/// <summary>Draws the frame's list with OpenGL 3.3. It knows neither scene nor materials: one item, one call.</summary>
internal sealed unsafe class Drawing : IDrawing, IDisposable
{
    const int InstanceFloats = 40;
    const int QuietRate = 20;                        // pictures a second of an interface that is left alone

    readonly GL gl;
    readonly IWindow window;
    readonly Textures textures;
    readonly Meshes meshes;
    readonly Programs programs;
    readonly EdgeTarget? edges;
    readonly bool isSoftware;                        // there is no graphics chip
    readonly uint instances, vertices, indices, free;
    readonly Between between = new();
    DrawList frame = new();
    State state;
    int lastWithEdges;
    bool hasTextures, isWhole;                       // what the frame draws into textures is drawn; its own picture is the last

    public Drawing(GL gl, IWindow window)
    {
        this.gl = gl;
        this.window = window;
        instances = gl.GenBuffer();
        vertices = gl.GenBuffer();
        indices = gl.GenBuffer();
        textures = new Textures(gl);
        meshes = new Meshes(gl);
        programs = new Programs(gl);
        isSoftware = IsSoftware(window.GraphicsName);
        edges = isSoftware ? new BlendedEdges(gl, programs) : SampledEdges.ArePossible(gl) ? new SampledEdges(gl) : null;
        free = gl.GenVertexArray();
        gl.BindVertexArray(free);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertices);
        Meshes.Describe(gl, hasNormals: false, (uint)sizeof(DrawVertex));
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, indices);

        gl.FrontFace(FrontFaceDirection.CW);
        gl.PixelStore(PixelStoreParameter.UnpackAlignment, 1);
        gl.PixelStore(PixelStoreParameter.PackAlignment, 1);
    }

    /// <summary>Draw calls of the last frame.</summary>
    public int Calls { get; private set; }

    /// <summary>Nobody has touched the window for a while.</summary>
    public bool IsLeftAlone { get; set; }

    /// <summary>There is a new picture for the window.</summary>
    public bool HasPicture { get; private set; }

    public bool WantsPast => (!isSoftware || Desktop.MixesAlways) && Device.Quality > 0;

    /// <summary>Takes the list of a new frame, to be painted once or more often.</summary>
    public void Draw(DrawList frame)
    {
        this.frame = frame;
        (hasTextures, isWhole) = (false, false);
        foreach (var gone in frame.Gone)
        {
            textures.Free(gone);
            meshes.Free(gone);
        }

        lastWithEdges = LastWithEdges(frame);
        HasPicture = !CanWait();
    }

    /// <summary>
    /// Draws the frame, or a picture with so much of the way there. What goes with the pointer is moved by so many pixels more.
    /// </summary>
    public void Paint(float share = 1, Vector2 pointer = default)
    {
        isWhole = share == 1 && pointer == default;
        Paint(isWhole ? frame : between.Mix(frame, share, pointer));
        hasTextures = true;
    }

    // Without a graphics chip even a quiet title would keep two cores busy.
    bool CanWait()
    {
        var isQuiet = isSoftware && IsLeftAlone && lastWithEdges < 0;
        return isQuiet && Clock.Frame % Math.Max(1, Clock.TargetRate / QuietRate) != 0;
    }

    void Paint(DrawList frame)
    {
        Calls = 0;
        Upload(BufferTargetARB.ArrayBuffer, instances, frame.Instances);
        Upload(BufferTargetARB.ArrayBuffer, vertices, frame.Vertices);
        gl.BindVertexArray(free);
        Upload(BufferTargetARB.ElementArrayBuffer, indices, frame.Indices);

        var lastSmooth = Device.Quality > 0 && edges != null ? lastWithEdges : -1;
        for (var i = 0; i < frame.Passes.Length; i++)
        {
            ref readonly var pass = ref frame.Passes[i];
            if (pass.Target is { } target)
            {
                if (hasTextures)
                    continue;
                textures.Target(target);
            }
            else if (window.IsHidden)
                break;
            else if (i <= lastSmooth)
                edges!.Bind(window.Width, window.Height);
            else
                gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);

            Begin(pass);
            var items = frame.Items.Slice(pass.FirstItem, pass.ItemCount);
            if (i == lastSmooth)
            {
                // Bars, numbers and signs over the field stay crisp.
                var flat = FirstFlat(items);
                Draw(frame, items[..flat]);
                ShowSmooth();
                Begin(pass with { Clear = CameraClear.Nothing });
                items = items[flat..];
            }

            Draw(frame, items);
        }
    }

    /// <summary>Reads the frame's picture, before the window shows it.</summary>
    public void Read(Rect pixels, Span<Color32> into)
    {
        if (!isWhole)
            Paint();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        fixed (Color32* data = into)
            gl.ReadPixels((int)pixels.X, (int)pixels.Y, (uint)pixels.Width, (uint)pixels.Height, PixelFormat.Rgba, PixelType.UnsignedByte, data);
    }

    public void Dispose()
    {
        textures.Dispose();
        meshes.Dispose();
        programs.Dispose();
        edges?.Dispose();
        gl.DeleteVertexArray(free);
        gl.DeleteBuffer(instances);
        gl.DeleteBuffer(vertices);
        gl.DeleteBuffer(indices);
    }

    static bool IsSoftware(string graphics) => graphics.Contains("llvmpipe") || graphics.Contains("softpipe") || graphics.Contains("SwiftShader");

    void Upload<T>(BufferTargetARB target, uint buffer, ReadOnlySpan<T> data) where T : unmanaged
    {
        gl.BindBuffer(target, buffer);
        if (data.Length > 0)
            gl.BufferData(target, data, BufferUsageARB.StreamDraw);
    }

    // Only models have edges to smooth: the interface comes after them, and its pictures fade out by themselves.
    static int LastWithEdges(DrawList frame)
    {
        for (var i = frame.Passes.Length - 1; i >= 0; i--)
        {
            ref readonly var pass = ref frame.Passes[i];
            if (pass.Target != null)
                break;

            foreach (ref readonly var item in frame.Items.Slice(pass.FirstItem, pass.ItemCount))
            {
                var isBehindModels = pass.Clear == CameraClear.Nothing && item.TestDepth;
                if (item.Family == ShaderFamily.Model || isBehindModels)
                    return i;
            }
        }

        return -1;
    }

    // Where pictures begin that lie over all models. They fade out by themselves, as the interface does.
    static int FirstFlat(ReadOnlySpan<DrawItem> items)
    {
        var first = items.Length;
        while (first > 0 && !items[first - 1].TestDepth && items[first - 1].Mask == MaskStep.Test)
            first--;
        return first;
    }

    void ShowSmooth()
    {
        edges!.Show();
        gl.DepthMask(true);
        gl.Clear(ClearBufferMask.DepthBufferBit | ClearBufferMask.StencilBufferBit);
    }

    void Begin(in DrawPass pass)
    {
        var (width, height) = pass.Target is { } target ? (target.Width, target.Height) : (window.Width, window.Height);
        var (left, low) = ((int)MathF.Round(pass.Viewport.X * width), (int)MathF.Round(pass.Viewport.Y * height));
        var (right, high) = ((int)MathF.Round(pass.Viewport.Max.X * width), (int)MathF.Round(pass.Viewport.Max.Y * height));
        gl.Viewport(left, low, (uint)(right - left), (uint)(high - low));
        state.Forget();
        Clear(pass, new Rect(left, low, right - left, high - low));
        programs.Begin(pass);
    }

    void Draw(DrawList frame, ReadOnlySpan<DrawItem> items)
    {
        foreach (ref readonly var item in items)
            Draw(item, frame.Instances.Slice(item.FirstInstance, item.InstanceCount));
    }

    void Clear(in DrawPass pass, Rect area)
    {
        if (pass.Clear == CameraClear.Nothing)
            return;

        gl.Enable(EnableCap.ScissorTest);                           // a camera clears only its share of the screen
        gl.Scissor((int)area.X, (int)area.Y, (uint)area.Width, (uint)area.Height);
        gl.DepthMask(true);
        gl.ColorMask(true, true, true, true);
        var what = ClearBufferMask.DepthBufferBit | ClearBufferMask.StencilBufferBit;
        if (pass.Clear == CameraClear.Color)
        {
            var color = pass.Background;
            gl.ClearColor(color.R, color.G, color.B, color.A);
            what |= ClearBufferMask.ColorBufferBit;
        }

        gl.Clear(what);
        gl.Disable(EnableCap.ScissorTest);
    }

    void Draw(in DrawItem item, ReadOnlySpan<DrawInstance> instances)
    {
        programs.Use(item, instances);
        Apply(item);
        nint first;
        if (item.Mesh != null)
        {
            if (meshes.Bind(item.Mesh, item.Family) == 0)
                return;
            first = 0;
        }
        else
        {
            gl.BindVertexArray(free);
            first = item.FirstIndex * sizeof(int);
        }

        BindInstances(item.FirstInstance);
        var count = (uint)(item.Mesh?.Triangles.Length ?? item.IndexCount);
        gl.DrawElementsInstanced(PrimitiveType.Triangles, count, DrawElementsType.UnsignedInt, (void*)first, (uint)item.InstanceCount);
        Calls++;
    }

    // OpenGL 3.3 has no first instance to pass, so the attributes start there.
    void BindInstances(int first)
    {
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, instances);
        var start = (nint)first * InstanceFloats * sizeof(float);
        for (uint i = 0; i < InstanceFloats / 4; i++)
            gl.VertexAttribPointer(Meshes.FirstInstanceAttribute + i, 4, VertexAttribPointerType.Float, false, InstanceFloats * sizeof(float), start + (nint)i * 16);
    }

    void Apply(in DrawItem item)
    {
        gl.ActiveTexture(TextureUnit.Texture0);
        textures.Bind(item.Texture);
        if (item.Second != null)
        {
            gl.ActiveTexture(TextureUnit.Texture1);
            textures.Bind(item.Second);
        }

        state.Blend(gl, item.Blending);
        state.Depth(gl, item.TestDepth, item.WriteDepth);
        state.Mask(gl, item.Mask, item.MaskLevel);
        state.Cull(gl, item.Family == ShaderFamily.Model);
    }
}
