/*
 * Compiles shader programs when they are first needed and picks one for each draw. Begin must come
 * first in a pass: it fills the uniform buffer that holds camera and light. Use then chooses the
 * program for an item, binds it if it is not the current one, and sends only those uniforms that
 * differ from what that program last got. UseEdges binds a separate program outside this choice.
 */
using Silk.NET.OpenGL;

namespace Motor;

/// <summary>
/// The shader programs and what a pass tells them: one for models and one for all that has no light, each with a larger
/// form for the few things that need more. Without a graphics chip the small ones are drawn in half the time.
/// </summary>
internal sealed unsafe class Programs : IDisposable
{
    const float Endless = 10000;        // clip boxes that reach so far cut nothing

    readonly GL gl;
    /// <summary>
    /// By place: 0 plain model, 1 textured model, 2 flat, 3 flat in its full form.
    /// </summary>
    readonly Program?[] programs = new Program?[4];
    readonly uint passBuffer;
    Program? edges, current;

    public Programs(GL gl)
    {
        this.gl = gl;
        passBuffer = gl.GenBuffer();
        // Binding point 0 keeps this buffer; Make ties each program's "Pass" block to the same
        // point, so one upload serves them all.
        gl.BindBufferBase(BufferTargetARB.UniformBuffer, 0, passBuffer);
    }

    public void Begin(in DrawPass pass)
    {
        // OpenGL's depth runs from -1 to 1, ours from 0 to 1.
        var depth = Matrix4x4.Identity;
        // Vectors stand on the left, so the new depth is 2z - w: z = 0 gives -w and z = w gives w,
        // the two ends of OpenGL's range.
        depth.M33 = 2;
        depth.M43 = -1;
        Matrix4x4.Invert(pass.View, out var camera);
        // M44 is 0 in a perspective projection and 1 in an orthographic one. Without perspective
        // all lines of sight are parallel, so Eye holds a direction with W = 0 instead of the
        // camera's position with W = 1.
        var isFlat = pass.Projection.M44 != 0;
        var data = new PassData
        {
            ViewProjection = pass.View * pass.Projection * depth,
            Eye = isFlat ? new Vector4(-camera.M31, -camera.M32, -camera.M33, 0) : new Vector4(camera.M41, camera.M42, camera.M43, 1),
            Moon = new Vector4(Vec.Normalize(-pass.LightDirection), 0),
            Light = pass.Light.ToVector(),
            Sky = pass.Sky.ToVector(),
            Equator = pass.Equator.ToVector(),
            Ground = pass.Ground.ToVector(),
        };
        gl.BindBuffer(BufferTargetARB.UniformBuffer, passBuffer);
        gl.BufferData(BufferTargetARB.UniformBuffer, (nuint)sizeof(PassData), &data, BufferUsageARB.StreamDraw);
        // Makes the first item of the pass bind its program anew, whatever was bound in the
        // meantime.
        current = null;
    }

    public void Use(in DrawItem item, ReadOnlySpan<DrawInstance> instances)
    {
        var isModel = item.Family == ShaderFamily.Model;
        var isLarge = isModel ? item.Texture != null : !IsPlain(item, instances);
        // A textured model gets 0 + 1 = 1, a masked picture 2 + 1 = 3. The reference lets the next
        // line store a new program in its place.
        ref var program = ref programs[(isModel ? 0 : 2) + (isLarge ? 1 : 0)];
        program ??= isModel ? Make("Model", isLarge ? "TEXTURED" : "") : Make("Flat", isLarge ? "FULL" : "");
        if (program != current)
        {
            gl.UseProgram(program.Name);
            current = program;
        }

        // Uniforms go to the program in use, so these calls must follow the binding above. The
        // small flat form is sent none.
        if (isModel)
        {
            Set(program.Step, ref program.LastStep, item.Step);
            Set(program.Rim, ref program.LastRim, item.Rim);
            Set(program.Glaze, ref program.LastGlaze, item.Glaze);
        }
        else if (isLarge)
        {
            Set(program.HasSecond, ref program.LastHasSecond, item.Second != null);
            Set(program.IsMask, ref program.LastIsMask, item.Mask != MaskStep.Test);
        }
    }

    /// <summary>For the finished picture, see <see cref="BlendedEdges"/>.</summary>
    public void UseEdges()
    {
        edges ??= Make("Edges", "");
        gl.UseProgram(edges.Name);
        current = edges;
    }

    public void Dispose()
    {
        // Programs that were never needed are null.
        foreach (var program in programs.Append(edges))
        {
            if (program != null)
                gl.DeleteProgram(program.Name);
        }

        gl.DeleteBuffer(passBuffer);
    }

    /// <summary>
    /// All instances of an item share one draw call, so a single one with a clip box, softness or
    /// blend moves the whole item to the larger form.
    /// </summary>
    static bool IsPlain(in DrawItem item, ReadOnlySpan<DrawInstance> instances)
    {
        if (item.Mask != MaskStep.Test || item.Second != null)
            return false;

        foreach (ref readonly var instance in instances)
        {
            var (clip, soft) = (instance.Clip, instance.Soft);
            // A box from -20000 to 20000 on both axes cuts nothing; a left edge at -500 does.
            var isCut = clip.X > -Endless || clip.Y > -Endless || clip.Z < Endless || clip.W < Endless || instance.Extra.X > 0;
            if (isCut || instance.Blend.W != 0 || soft.X != 0 || soft.Y != 0 || soft.Z != 0)
                return false;
        }

        return true;
    }

    /// <summary>
    /// OpenGL keeps uniforms with their program, even while another is in use, so the last value is
    /// remembered per program. Both sides start at zero after linking, which makes the very first
    /// comparison right.
    /// </summary>
    void Set(int place, ref Vector4 last, Vector4 value)
    {
        if (last == value)
            return;

        last = value;
        gl.Uniform4(place, value.X, value.Y, value.Z, value.W);
    }

    void Set(int place, ref bool last, bool value)
    {
        if (last == value)
            return;

        last = value;
        gl.Uniform1(place, value ? 1 : 0);
    }

    Program Make(string file, string form)
    {
        var name = gl.CreateProgram();
        var vertex = Compile(ShaderType.VertexShader, file, "VERTEX", form);
        var fragment = Compile(ShaderType.FragmentShader, file, form);
        gl.AttachShader(name, vertex);
        gl.AttachShader(name, fragment);
        gl.LinkProgram(name);
        if (gl.GetProgram(name, ProgramPropertyARB.LinkStatus) == 0)
            throw Refused(file, gl.GetProgramInfoLog(name));

        // Attached shaders are only marked here; the driver lets them go together with the
        // program.
        gl.DeleteShader(vertex);
        gl.DeleteShader(fragment);
        gl.UniformBlockBinding(name, gl.GetUniformBlockIndex(name, "Pass"), 0);
        // A sampler can only be set while its program is in use. Unit 1 is where Drawing binds an
        // item's second texture. Use binds again afterwards, since a new program is never the
        // current one.
        gl.UseProgram(name);
        gl.Uniform1(gl.GetUniformLocation(name, "Second"), 1);
        // A uniform that this form lacks gets place -1, which OpenGL ignores when a value is set.
        return new Program
        {
            Name = name,
            Step = gl.GetUniformLocation(name, "Step"),
            Rim = gl.GetUniformLocation(name, "Rim"),
            Glaze = gl.GetUniformLocation(name, "Glaze"),
            HasSecond = gl.GetUniformLocation(name, "HasSecond"),
            IsMask = gl.GetUniformLocation(name, "IsMask"),
        };
    }

    uint Compile(ShaderType type, string file, params string[] words)
    {
        var shader = gl.CreateShader(type);
        // Both stages come from one file and are told apart by VERTEX. The words "VERTEX" and
        // "TEXTURED" give two #define lines; an empty form gives none.
        var defines = string.Concat(words.Where(word => word != "").Select(word => $"#define {word}\n"));
        // The version has to stand first, and the defines before both files so that either can
        // test them.
        gl.ShaderSource(shader, "#version 330 core\n" + defines + Read("Common") + Read(file));
        gl.CompileShader(shader);
        if (gl.GetShader(shader, ShaderParameterName.CompileStatus) == 0)
            throw Refused(file, gl.GetShaderInfoLog(shader));
        return shader;
    }

    static DesktopException Refused(string file, string reason) =>
        new($"The graphics driver does not take the game's shader \"{file}\": {reason.ReplaceLineEndings(" ").Trim()}");

    static string Read(string file)
    {
        using var stream = typeof(Programs).Assembly.GetManifestResourceStream($"Motor.Desktop.shaders.{file}.glsl")!;
        return new StreamReader(stream).ReadToEnd();
    }

    /// <summary>
    /// Copied to the buffer byte for byte, so order and types must agree with the shaders' "Pass"
    /// block. A matrix of 64 bytes and six vectors of 16 make 160, with no gaps.
    /// </summary>
    struct PassData
    {
        public Matrix4x4 ViewProjection;
        public Vector4 Eye, Moon, Light, Sky, Equator, Ground;
    }

    sealed class Program
    {
        public uint Name;
        public int Step, Rim, Glaze, HasSecond, IsMask;
        public Vector4 LastStep, LastRim, LastGlaze;
        public bool LastHasSecond, LastIsMask;
    }
}
