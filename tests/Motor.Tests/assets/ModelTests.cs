using Builder;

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

    SceneObject Load(ModelNode node, params ModelClip[] clips)
    {
        GlbFile.Write(folder["pot.glb"], [node], clips);
        return (SceneObject)AssetStore.Folder(folder.Place).Load("pot.glb")!;
    }

    static Shape Triangle()
    {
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
        Assert.True(Vector3.Distance(new Vector3(20, 30, 40), model.Find("body")!.LocalEuler) < 0.01f);
        Assert.Equal(new Vector3(-4, 5, 6), lid.LocalPosition);
        Assert.Equal(shape.Vertices, mesh.Vertices);
        Assert.Equal(shape.Normals, mesh.Normals);
        Assert.Equal(shape.Colors, mesh.Colors);
        Assert.Equal(shape.Uvs, mesh.Uv);
        Assert.Equal(shape.Triangles, mesh.Triangles);
    }
}
