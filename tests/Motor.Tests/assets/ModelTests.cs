/*
 * Checks that models in GLB files arrive in the scene with their places, shapes, clips and skins.
 * Two tests write a ModelNode with GlbFile and load it back, so writer and loader have to agree.
 * The skin test builds its file with SharpGLTF instead, and therefore also shows how the file's
 * axes are turned into those of the engine.
 */
using System.Runtime.InteropServices;
using Builder;
using SharpGLTF.Memory;
using SharpGLTF.Schema2;

namespace Motor.Tests;

public sealed class ModelTests : IDisposable
{
    readonly TestFolder folder = new();
    readonly Headless game = new();

    public void Dispose()
    {
        game.Dispose();
        folder.Dispose();
    }

    /// <summary>
    /// Gives the template that the store makes of the file. It is named after the file, and the
    /// given node hangs below it, hence paths such as "body/lid".
    /// </summary>
    SceneObject Load(ModelNode node, params ModelClip[] clips)
    {
        GlbFile.Write(folder["pot.glb"], [node], clips);
        return (SceneObject)AssetStore.Folder(folder.Place).Load("pot.glb")!;
    }

    static Shape Triangle()
    {
        // The three corners differ in place, colour and texture point, so swapped axes, channels
        // or corners would show. Each corner needs one entry in Uvs, in the same order.
        var shape = new Shape();
        shape.Corner(new Vector3(1, 0, 0), -Vector3.UnitZ, new Color32(255, 128, 0, 255));
        shape.Corner(new Vector3(2, 3, 0), -Vector3.UnitZ, new Color32(1, 2, 3, 0));
        shape.Corner(new Vector3(4, 0, 5), -Vector3.UnitZ, new Color32(0, 0, 0, 128));
        shape.Uvs.AddRange([new Vector2(0, 0), new Vector2(0.25f, 1), new Vector2(1, 0.5f)]);
        shape.Triangle(0, 1, 2);
        return shape;
    }

    [Fact]
    public void ModelsStandInTheWorldAsTheyWereMade()
    {
        var shape = Triangle();
        var body = new ModelNode("body") { At = new Vector3(1, 2, 3), Turn = Angles.ToRotation(new Vector3(20, 30, 40)), Shader = "Effect/Default" };
        body.Children.Add(new ModelNode("lid") { At = new Vector3(-4, 5, 6), Shape = shape });

        var model = Load(body);
        var lid = model.Find("body/lid")!;
        var mesh = lid.Get<MeshRenderer>()!.Mesh!;

        Assert.True(model.IsTemplate);
        Assert.Equal("pot", model.Name);
        Assert.Equal(new Vector3(1, 2, 3), model.Find("body")!.LocalPosition);
        // The turn goes through a quaternion and back to angles, which costs some precision, while
        // places have to come back exactly.
        Assert.True(Vector3.Distance(new Vector3(20, 30, 40), model.Find("body")!.LocalEuler) < 0.01f);
        Assert.Equal(new Vector3(-4, 5, 6), lid.LocalPosition);
        Assert.Equal(shape.Vertices, mesh.Vertices);
        Assert.Equal(shape.Normals, mesh.Normals);
        Assert.Equal(shape.Colors, mesh.Colors);
        Assert.Equal(shape.Uvs, mesh.Uv);
        Assert.Equal(shape.Triangles, mesh.Triangles);
    }

    [Fact]
    public void ClonesPlayTheClipsOfTheirModel()
    {
        var body = new ModelNode("body");
        body.Children.Add(new ModelNode("lid"));
        // The track names only "lid", though that object lies below the body.
        var track = new ModelTrack("lid")
        {
            At = new() { [0] = new Vector3(1, 0, 0), [1] = new Vector3(3, 0, 0) },
            Turn = new() { [0] = Quaternion.Identity, [1] = Angles.ToRotation(new Vector3(0, 80, 0)) }
        };
        var pot = Load(body, new ModelClip("hop", Loop: true, [track])).Clone();

        pot.Get<ClipPlayer>()!.Play("hop");
        // The 30 steps have to come to half a second: halfway from 1 to 3 is 2, and halfway from 0
        // to 80 degrees is 40.
        game.Step(30);

        var lid = pot.Find("body/lid")!;
        Assert.Equal(WrapMode.Loop, pot.Get<ClipPlayer>()!["hop"]!.Clip.Wrap);
        Assert.Equal(2, lid.LocalPosition.X, 0.01f);
        Assert.Equal(40, lid.LocalEuler.Y, 0.1f);
        Assert.IsType<Clip>(AssetStore.Folder(folder.Place).Load("pot.glb#hop"));
    }

    [Fact]
    public void BonesPullTheirSkin()
    {
        var model = ModelRoot.CreateModel();
        var scene = model.UseScene(0);
        var arm = scene.CreateNode("arm");
        var hand = arm.CreateNode("hand");
        arm.LocalMatrix = Matrix4x4.CreateTranslation(-1, 0, 0);
        hand.LocalMatrix = Matrix4x4.CreateTranslation(0, 2, 0);
        var mesh = model.CreateMesh("skin");
        var part = mesh.CreatePrimitive();
        Add("POSITION", AttributeFormat.Float3, Vector3.Zero, new Vector3(0, 2, 0), new Vector3(0, 3, 0));
        // These are ints of 4 bytes, so each fills one element of four joint numbers: 1 is stored
        // as 1, 0, 0, 0. With the weights below, only the first joint pulls.
        Add("JOINTS_0", new AttributeFormat(DimensionType.VEC4, EncodingType.UNSIGNED_BYTE), 0, 1, 1);
        Add("WEIGHTS_0", AttributeFormat.Float4, Vector4.UnitX, Vector4.UnitX, Vector4.UnitX);
        var skin = model.CreateSkin();
        skin.BindJoints(arm, hand);     // at rest the arm is where the skin begins
        var node = scene.CreateNode("body");
        (node.Mesh, node.Skin) = (mesh, skin);
        model.SaveGLB(folder["arm.glb"]);

        var clone = ((SceneObject)AssetStore.Folder(folder.Place).Load("arm.glb")!).Clone();
        clone.Find("arm/hand")!.LocalEuler = new Vector3(0, 0, 90);     // counter-clockwise, so what was above it is now on its left
        var baked = clone.Find("body")!.Get<SkinnedRenderer>()!.Bake().Vertices;

        // The file's x is mirrored, so the arm at -1 stands at 1. The first corner follows the arm
        // to (1, 0, 0) and the second sits on the hand at (1, 2, 0). The third was one above the
        // hand, and the turn of 90 degrees brings it to its left, (0, 2, 0).
        foreach (var (expected, actual) in new[] { new Vector3(1, 0, 0), new Vector3(1, 2, 0), new Vector3(0, 2, 0) }.Zip(baked))
            Assert.True(Vector3.Distance(expected, actual) < 0.001f, $"{actual} is not {expected}");

        void Add<T>(string name, AttributeFormat format, params T[] values) where T : unmanaged
        {
            var accessor = model.CreateAccessor();
            // The values are copied as raw bytes, so the size of T must match the format. The
            // count is in elements, not bytes.
            accessor.SetVertexData(model.UseBufferView(MemoryMarshal.AsBytes(values.AsSpan()).ToArray(), 0, null, 0, BufferMode.ARRAY_BUFFER), 0, values.Length, format);
            part.SetVertexAccessor(name, accessor);
        }
    }
}
