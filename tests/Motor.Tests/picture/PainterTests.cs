/*
 * Checks what gets into a frame and in which order: sorting, drawing alike things together,
 * leaving out what can't be seen, reporting destroyed assets, and skinning. Tests put meshes
 * before the camera at the origin, step the engine and read the DrawList, where items point into a
 * shared list of instances.
 */
namespace Motor.Tests;

public sealed class PainterTests : IDisposable
{
    readonly Studio studio = new();

    public void Dispose() => studio.Dispose();

    [Fact]
    public void EverythingHasOneOrder()
    {
        var (solid, clear) = (new Material(Studio.Model), new Material(Studio.Effect));
        var ground = new Material(Studio.Model) { Queue = 2100 };
        studio.AddQuad("above", new Vector3(0, 0, 50), solid, sorting: 1);
        studio.AddQuad("near", new Vector3(0, 0, 10), clear);
        studio.AddQuad("far", new Vector3(0, 0, 20), clear);
        studio.AddQuad("equal1", new Vector3(0, 0, 15), clear);
        studio.AddQuad("equal2", new Vector3(0, 0, 15), clear);
        studio.AddQuad("ground", new Vector3(0, 0, 5), ground);
        studio.AddQuad("model", new Vector3(0, 0, 30), solid);
        studio.AddQuad("below", new Vector3(0, 0, 1), clear, sorting: -1);
        studio.Step();

        // The sorting order decides first, then the material's queue, then distance with the far
        // ones first, and last the order of making. So ground at 5 comes before far at 20 by its
        // queue, and equal1 before equal2 only by age.
        Assert.Equal("below model ground far equal1 equal2 near above", studio.Order);
    }

    [Fact]
    public void WhatLooksAlikeIsDrawnAtOnce()
    {
        var material = new Material(Studio.Model);
        var first = studio.AddQuad("a", new Vector3(0, 0, 10), material);
        studio.AddQuad("b", new Vector3(1, 0, 20), new Material(Studio.Model)).Mesh = Mesh.Cube;
        studio.AddQuad("c", new Vector3(2, 0, 30), material);
        // This gives a its own material, yet the tint is kept per instance, so a and c can still
        // share one item.
        first.Material.SetColor("_Color", new Color(1, 0, 0));
        studio.Step();

        var items = studio.Frame.Items.ToArray();
        Assert.Equal([1, 2], items.Select(item => item.InstanceCount).Order());
        var pair = items.Single(item => item.Mesh == Mesh.Quad);
        var instances = studio.Frame.Instances.Slice(pair.FirstInstance, 2);
        // M41 is the shift along x, which tells a at 0 from c at 2.
        Assert.Equal((new Vector4(1, 0, 0, 1), 0f), (instances[0].Tint, instances[0].World.M41));
        Assert.Equal((Vector4.One, 2f), (instances[1].Tint, instances[1].World.M41));
    }

    [Fact]
    public void OnlyWhatTheCameraCanSeeIsShown()
    {
        var material = new Material(Studio.Model);
        var hidden = studio.AddQuad("hidden", new Vector3(0, 0, 10), material);
        hidden.Owner.Layer = 3;
        studio.Camera.Mask = ~(1 << 3);
        studio.AddQuad("behind", new Vector3(0, 0, -10), material);
        studio.AddQuad("aside", new Vector3(30, 0, 10), material);
        studio.AddQuad("clear", new Vector3(0, 0, 10), new Material(material)).Material.SetColor("_Color", Color.Clear);
        // A quad reaches half a unit to each side, so at 10.5 it starts at 10, and at 12 it starts
        // at 11.5; the border of the view has to lie between.
        var edge = studio.AddQuad("edge", new Vector3(10.5f, 0, 10), material);
        studio.Step();
        Assert.Equal("edge", studio.Order);
        Assert.True(studio.Frame.Shows(edge.Owner));

        edge.Owner.Position = new Vector3(12, 0, 10);
        studio.Step();
        Assert.Equal("", studio.Order);
    }

    [Fact]
    public void DestroyedMeshesAndTexturesAreReportedOnce()
    {
        // Uses up whatever was destroyed earlier, so that the next frame lists just these two.
        studio.Step();
        var (mesh, texture) = (new Mesh(), new Texture(2, 2));
        mesh.Destroy();
        texture.Destroy();
        studio.Step();
        Assert.Equal([mesh.Id, texture.Id], studio.Frame.Gone.ToArray());
        studio.Step();
        Assert.Equal([], studio.Frame.Gone.ToArray());
    }

    [Fact]
    public void ASkinnedMeshFollowsItsBones()
    {
        var body = new SceneObject("body") { Position = new Vector3(0, 0, 10) };
        var bone = new SceneObject("bone", body);
        // All four corners hang wholly on bone 0, which starts at the body's origin, so the
        // identity leads from mesh to bone.
        var mesh = new Mesh
        {
            Vertices = Mesh.Quad.Vertices, Normals = Mesh.Quad.Normals, Triangles = Mesh.Quad.Triangles,
            Weights = [.. Enumerable.Repeat(new BoneWeights(0, 0, 0, 0, Vector4.UnitX), 4)], ToBones = [Matrix4x4.Identity]
        };
        var renderer = body.Add(new SkinnedRenderer { Mesh = mesh, Bones = [bone], SharedMaterial = new Material(Studio.Model) });
        studio.Step();
        // The number is kept, not the mesh, which may be the same object in the next frame.
        var version = studio.Frame.Items[0].Mesh!.Version;

        bone.LocalPosition = new Vector3(0, 2, 0);
        studio.Step();

        Assert.NotEqual(version, studio.Frame.Items[0].Mesh!.Version);
        Assert.Equal(new Vector3(0, 2, 10), renderer.Bounds.Center);
        // Baked corners are in the body's space: y is -0.5 + 2 = 1.5, and the body's z of 10 is
        // not in it.
        Assert.Equal(new Vector3(-0.5f, 1.5f, 0), renderer.Bake().Vertices[0]);
        Assert.Equal(new Vector3(-0.5f, -0.5f, 0), mesh.Vertices[0]);
    }
}
