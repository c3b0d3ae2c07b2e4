/*
 * Builds three scenes, each in a headless game of its own, and times the making of draw lists by
 * calling Painter.Make directly instead of stepping whole frames. A first step fills the frame,
 * whose counts go into the row's name before timing starts. Where things should change between
 * calls, they are nudged by a tiny amount so that the scene stays practically the same.
 */
namespace Bench;

/// <summary>The draw list of a large battle, of a full interface, and posed meshes.</summary>
static class Pictures
{
    /// <summary>
    /// The fixed seed repeats the same places in every run. Battle and Skins draw from it in turn,
    /// so another order or an extra Place moves what follows.
    /// </summary>
    static readonly Rng dice = new(5);

    public static void Run()
    {
        Battle();
        Interface();
        Skins();
    }

    static void Battle()
    {
        using var game = new Headless();
        AddCamera();
        var (model, effect) = (new Material(Shader.Find("Model/Default")!), new Material(Shader.Find("Effect/Default")!));
        // Forty separate mesh objects of the same shape. With 1200 renderers each mesh is used 30
        // times, in rotation.
        var meshes = Enumerable.Range(0, 40).Select(_ => Mesh.Combine([(Mesh.Cube, Matrix4x4.Identity)])).ToArray();
        var moving = new List<SceneObject>();
        for (var i = 0; i < 1200; i++)
            moving.Add(Place(new MeshRenderer { Mesh = meshes[i % meshes.Length], SharedMaterial = model }));
        for (var i = 0; i < 200; i++)
            Place(new MeshRenderer { Mesh = Mesh.Quad, SharedMaterial = effect });
        for (var i = 0; i < 60; i++)
            Place(new ParticleSystem { Loop = true, Rate = 20, Life = new Vector2(0.5f), StartSpeed = new Vector2(1, 3), Spread = 60, Nearer = 1.5f });
        for (var i = 0; i < 40; i++)
            moving.Add(Place(new TrailRenderer { Seconds = 0.5f }));
        // Particles and trails need time to grow before their parts are counted and measured.
        game.Step(60);

        Row.Run($"particles and trails of {game.Frame.Parts.Length} parts", () =>
        {
            // Over 2600 calls, warm-up included, this adds up to 0.026 units, so nothing wanders
            // out of the picture.
            foreach (var o in moving)
                o.LocalPosition += new Vector3(0.00001f, 0, 0);
            Effects.Step(1 / 60f);
        });
        Row.Run($"their draw list, {game.Frame.Items.Length} items", () => Painter.Make());
    }

    static void Interface()
    {
        using var game = new Headless();
        new SceneObject("camera").Add(new Camera { IsMain = true, Orthographic = true });
        var canvas = new SceneObject("canvas").Add(new Canvas { Mode = CanvasMode.Camera }).Owner;
        var textures = Enumerable.Range(0, 5).Select(_ => new Texture(8, 8)).ToArray();
        // Ten neighbours share a texture: pictures 0 to 9 use the first, 10 to 19 the second, and
        // 50 to 59 the first again. That gives 80 runs of equal texture.
        for (var i = 0; i < 800; i++)
            new SceneObject("picture", canvas).Add(new RawImage { Texture = textures[i / 10 % textures.Length] });
        game.Step();

        Row.Run($"draw list of {game.Frame.Parts.Length} graphics, {game.Frame.Items.Length} items", () => Painter.Make());
    }

    static void Skins()
    {
        using var game = new Headless();
        AddCamera();
        var mesh = Mesh.Combine([.. Enumerable.Repeat((Mesh.Cube, Matrix4x4.Identity), 25)]);
        // Every corner follows two bones, with weights that add up to 1. Corner 7 takes 0.6 of
        // bone 3 and 0.4 of bone 0, so the indices stay within the four bones set below.
        mesh.Weights = [.. mesh.Vertices.Select((_, i) => new BoneWeights(i % 4, (i + 1) % 4, 0, 0, new Vector4(0.6f, 0.4f, 0, 0)))];
        mesh.ToBones = [.. Enumerable.Repeat(Matrix4x4.Identity, 4)];
        var bones = new List<SceneObject>();
        for (var i = 0; i < 100; i++)
        {
            var renderer = new SkinnedRenderer { Mesh = mesh };
            var body = Place(renderer);
            // Set after Place, because the bones hang under the body that Place creates.
            renderer.Bones = [.. Enumerable.Range(0, 4).Select(_ => new SceneObject("bone", body))];
            bones.AddRange(renderer.Bones);
        }

        game.Step();
        Row.Run($"draw list with 100 posed meshes of {mesh.Vertices.Length} corners", () =>
        {
            // Moves all 400 bones before each list, so no call finds the pose of the call before.
            foreach (var bone in bones)
                bone.LocalPosition += new Vector3(0.00001f, 0, 0);
            Painter.Make();
        });
    }

    static void AddCamera() =>
        new SceneObject("camera") { Position = new Vector3(0, 30, -20), Euler = new Vector3(55, 0, 0) }.Add(new Camera { IsMain = true });

    static SceneObject Place(Renderer renderer) =>
        new SceneObject("thing") { Position = new Vector3(dice.Float(-10, 10), 0, dice.Float(-8, 8)) }.Add(renderer).Owner;
}
