using System.Text.Json;

namespace Motor.Tests;

/// <summary>A running engine with one camera at the origin, which looks along +z, and short ways to put things before it.</summary>
sealed class Studio : IDisposable
{
    public static readonly Shader Effect = Shader.Find("Effect/Default")!;
    public static readonly Shader Model = Shader.Find("Model/Default")!;

    readonly Headless game = new();

    public Studio() => Camera = AddCamera("camera");

    public Camera Camera { get; }

    public DrawList Frame => game.Frame;

    /// <summary>What the last frame shows, by name and in drawing order.</summary>
    public string Order
    {
        get
        {
            var names = new List<string>();
            foreach (var part in Frame.Parts)
                names.Add(part.Source.Name);
            return string.Join(" ", names);
        }
    }

    public static Material Material(string shader) => new(Read(shader));

    public static Shader Read(string json) => Shader.Read("test", JsonDocument.Parse(json).RootElement);

    public Camera AddCamera(string name, SceneObject? parent = null) => new SceneObject(name, parent).Add<Camera>();

    public MeshRenderer AddQuad(string name, Vector3 at, Material material, int sorting = 0)
    {
        var quad = new SceneObject(name) { Position = at };
        return quad.Add(new MeshRenderer { Mesh = Mesh.Quad, SharedMaterial = material, SortingOrder = sorting });
    }

    public void Step(int frames = 1) => game.Step(frames);

    public void Dispose() => game.Dispose();
}
