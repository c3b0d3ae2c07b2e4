/*
 * Draws small scenes with the real engine and compares single pixels. Each test puts pictures or
 * meshes before the Easel's camera, and See steps the engine by a frame and reads one pixel, so a
 * change made between two calls shows in the second. Pixels are counted from the middle, so x runs
 * from -32 to 31 and y from -16 to 15. An empty spot is black, the camera's background.
 */
namespace Motor.Tests;

public sealed class DrawingTests : IDisposable
{
    static readonly Color Red = new(1, 0, 0);
    static readonly Rect All = new(-32, -16, 64, 32);

    readonly Easel easel = new();

    public void Dispose() => easel.Dispose();

    [Fact]
    public void MasksCutWithinEachOther()
    {
        var inner = easel.Canvas;
        for (var i = 1; i <= 8; i++)
        {
            // Each lies in the middle of the one before and leaves a rim of a pixel to it.
            inner = easel.Add(new Rect(i - 16, i - 16, 32 - 2 * i, 32 - 2 * i), Color.White, parent: inner).Owner;
            // The masks' own white is not drawn, so a pixel in a rim stays black instead of hiding
            // a wrong cut.
            inner.Add(new Mask { ShowGraphic = false });
        }

        // The eighth mask is 16 wide and spans x from -8 to 7. Red must therefore show at -8,
        // while -9, still inside the seventh, is cut. The white picture hangs on the canvas
        // itself, and no mask may reach it.
        easel.Add(All, Red, parent: inner);
        easel.Add(new Rect(20, 0, 4, 4), Color.White);

        Assert.Equal(Red.ToBytes(), easel.See(-8, 0));
        Assert.Equal(Color.Black.ToBytes(), easel.See(-9, 0));
        Assert.Equal(Color.White.ToBytes(), easel.See(21, 1));
    }

    [Fact]
    public void PicturesShrinkToTheirMean()
    {
        var stripes = new Texture(30, 30);
        // The width is even, so the two colours stand in columns. At half size a pixel covers two
        // of them: (200 + 0) / 2 = 100 for red, and 50 each for green and blue.
        stripes.SetPixels([.. Enumerable.Range(0, 900).Select(i => i % 2 == 0 ? new Color32(200, 0, 100, 255) : new Color32(0, 100, 0, 255))]);
        easel.Add(new Rect(-8, -8, 15, 15), Color.White, stripes);

        Assert.Equal(new Color32(100, 50, 50, 255), easel.See(0, 0));
    }

    [Fact]
    public void OnlyChangedRowsOfLettersAreSent()
    {
        var letters = new Texture(4, 4, channels: 1);
        letters.Smooth = false;
        letters.Edit().Clear();
        easel.Add(new Rect(0, 0, 4, 4), Color.White, letters);
        // This frame brings the empty picture to the screen first, so that the edits below are
        // changes to something already drawn.
        Assert.Equal(Color.Black.ToBytes(), easel.See(1, 1));

        // Edit names the first row and the number of rows, but its span starts at the whole
        // picture's beginning: row 1 of 4 letters lies at 4, row 3 at 12. Both edits fall before
        // the same frame, and row 2 between them must stay black.
        letters.Edit(1, 1).Slice(4, 4).Fill(255);
        letters.Edit(3, 1).Slice(12, 4).Fill(255);
        Assert.Equal(Color.White.ToBytes(), easel.See(1, 1));
        Assert.Equal(Color.Black.ToBytes(), easel.See(1, 2));
        Assert.Equal(Color.White.ToBytes(), easel.See(1, 3));
    }

    [Fact]
    public void ShowsWhatAnotherCameraDrew()
    {
        var target = new RenderTexture(8, 8);
        // With a mask of 0 this camera draws no objects, so its target holds nothing but the red
        // background.
        new SceneObject("second").Add(new Camera { Target = target, Background = Red, Mask = 0 });
        easel.Add(new Rect(0, 0, 8, 8), Color.White, target);

        Assert.Equal(Red.ToBytes(), easel.See(4, 4));
    }

    [Fact]
    public void AnArrayCountsWhenItIsSetAgain()
    {
        // This triangle lies above the line from (-9, 0) to (0, 9), and the pixel at (-2, 1) below
        // it. The corners 0, 2 and 3, set later, cover that pixel. A mesh without a material shows
        // in magenta.
        var mesh = new Mesh { Vertices = [new(-9, 0, 5), new(-9, 9, 5), new(0, 9, 5), new(0, 0, 5)], Triangles = [0, 1, 2] };
        new SceneObject("thing").Add(new MeshRenderer { Mesh = mesh });
        Assert.Equal(Color.Black.ToBytes(), easel.See(-2, 1));

        var triangles = mesh.Triangles;
        (triangles[1], triangles[2]) = (2, 3);
        mesh.Triangles = triangles;
        Assert.Equal(new Color32(255, 0, 255, 255), easel.See(-2, 1));
    }

    [Fact]
    public void PicturesCanBeGrayClippedAndPierced()
    {
        var material = Studio.Material("""
            { "family": "UI", "properties": {
              "_Gray": { "slot": "Soft.z", "value": 1 }, "_MinX": { "slot": "Clip.x", "value": 0 }, "_MaxX": { "slot": "Clip.z", "value": 10000 },
              "_MinY": { "slot": "Clip.y", "value": -10000 }, "_MaxY": { "slot": "Clip.w", "value": 10000 }, "_Hole": { "slot": "Extra", "value": [0.25, 0.25, 0, 0] } } }
            """);
        easel.Add(All, Red).Material = material;

        // Red turns into a gray of 76, about 0.299 × 255. Clipping starts at x = 0, so -20 is cut
        // away, and (4, 0) lies in the hole.
        Assert.Equal(new Color32(76, 76, 76, 255), easel.See(20, 0));
        Assert.Equal(Color.Black.ToBytes(), easel.See(-20, 0));
        Assert.Equal(Color.Black.ToBytes(), easel.See(4, 0));
        Assert.Equal(new Color32(76, 76, 76, 255), easel.See(7, 3));        // the hole has round corners
    }

    [Fact]
    public void ModelsAreLitAndPainted()
    {
        // Seen by the moon and the camera alike, of matt white and with a picture of red.
        easel.Camera.Owner.LookAt(new Vector3(0.50f, -0.80f, 0.34f));
        var red = new Texture(1, 1);
        red.SetPixels([Red.ToBytes()]);
        var material = new Material(Studio.Model);
        var quad = new SceneObject("quad") { LocalScale = new Vector3(20), Position = easel.Camera.Owner.Forward * 9, Euler = easel.Camera.Owner.Euler };
        quad.Add(new MeshRenderer { Mesh = Mesh.Quad, SharedMaterial = material });
        Assert.Equal(new Color32(255, 255, 250, 255), easel.See(0, 0));

        material.MainTexture = red;
        Assert.Equal(Red.ToBytes(), easel.See(0, 0));

        // Turned by 85 degrees, the surface catches less light. Of its 20 units about 20 × cos 85°
        // = 1.7 remain in height, enough to cover the middle pixel.
        quad.Turn(new Vector3(85, 0, 0));
        Assert.InRange(easel.See(0, 0).R, 100, 200);
    }

    [Fact]
    public void EdgesOfModelsAreSmoothAndPicturesOverThemCrisp()
    {
        var glow = new Color32(255, 255, 255, 0);
        var half = new Mesh { Vertices = [new(-16, -16, 5), new(-16, 16, 5), new(16, 16, 5)], Colors = [glow, glow, glow], Triangles = [0, 1, 2] };
        new SceneObject("half").Add(new MeshRenderer { Mesh = half, SharedMaterial = new Material(Studio.Model) });
        easel.Add(new Rect(8, -16, 8, 32), Red);

        // The slanted edge runs through the middle, so of the six pixels from -3 to 2 the first is
        // full, the last empty, and one between them must be mixed.
        var seen = Enumerable.Range(-3, 6).Select(x => (int)easel.See(x, 0).R).ToArray();
        Assert.Equal(255, seen[0]);
        Assert.Equal(0, seen[^1]);
        Assert.Contains(seen, light => light is > 30 and < 225);
        Assert.Equal(Color.Black.ToBytes(), easel.See(7, 0));
        Assert.Equal(Red.ToBytes(), easel.See(8, 0));
    }

    [Fact]
    public void WhatHasNoContentHurtsNobody()
    {
        easel.Add(new Rect(0, 0, 8, 8), Color.White, new Texture(0, 0));
        easel.Add(new Rect(8, 0, 8, 8), Red, new Texture(3, 1));
        var triangle = new Mesh { Vertices = [new(-9, 0, 5), new(-9, 9, 5), new(0, 9, 5)], Triangles = [0, 1, 2] };
        // The sound triangle comes last: it shows that an empty mesh, or one whose triangles point
        // to missing vertices, does not stop the drawing.
        foreach (var mesh in (Mesh[])[new Mesh(), new Mesh { Triangles = [0, 1, 2] }, triangle])
            new SceneObject("thing").Add(new MeshRenderer { Mesh = mesh });

        Assert.Equal(new Color32(255, 0, 255, 255), easel.See(-8, 7));
        Assert.Equal(Color.White.ToBytes(), easel.See(4, 4));
        Assert.Equal(Color.Black.ToBytes(), easel.See(12, 4));
    }
}
