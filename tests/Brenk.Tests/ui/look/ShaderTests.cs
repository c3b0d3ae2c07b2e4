/*
 * Checks shader swaps on live scene objects: gray and back for pictures and labels, the shader a
 * model gets from its path and place, and materials that change with time. The constructor asks
 * for the shaders and runs the game until the gray one is there, so a test can turn things gray at
 * once. Pictures load over frames too, so Picture runs the game until the sprite has come.
 */
namespace Brenk.Tests;

/// <summary>Shaders by name: gray pictures and texts, and the look of models.</summary>
[Collection(RunningGame.Collection)]
public class ShaderTests
{
    readonly RunningGame mGame;

    public ShaderTests(RunningGame game)
    {
        mGame = game;
        UtilLua.LoadShader();
        game.RunUntil(() => ShaderMgr.Load("UI/DefaultGray") != null);
    }

    static T New<T>() where T : Component, new() => new SceneObject { Name = "thing" }.Add<T>();

    static bool IsGray(Graphic graphic) => graphic.Material.Shader.Name.EndsWith("Gray");

    ImageEx Picture(string sprite)
    {
        var image = New<ImageEx>();
        var isThere = false;
        // The callback may come at once or some frames later; the flag serves both, as RunUntil
        // looks at it.
        BrenkExt.SetSpriteWithAction(image, sprite, () => isThere = true);
        mGame.RunUntil(() => isThere);
        return image;
    }

    [Fact]
    public void PicturesAndTextsTurnGrayAndBack()
    {
        var (seal, tag, head) = (Picture("seal"), Picture("tag"), Picture("head_3001"));
        foreach (var image in new[] { seal, tag, head })
        {
            // Kept to prove that SetDefault gives back the very same material, not an equal copy.
            var before = image.Material;
            GrayMgr.SetGray(image);
            image.IsGray = true;
            Assert.True(IsGray(image));

            GrayMgr.SetDefault(image);
            image.IsGray = false;
            Assert.Same(before, image.Material);
        }

        GrayMgr.SetGray(seal);
        GrayMgr.SetGray(tag);
        // Both pictures must share one gray material; one for each picture would fail here.
        Assert.Same(seal.Material, tag.Material);

        var text = New<Label>();
        GrayMgr.SetGray(text);
        // Gray twice must still be undone by one SetDefault, which leads back to the font's own
        // material.
        GrayMgr.SetGray(text);
        Assert.Equal("Text/DefaultGray", text.Material.Shader.Name);
        GrayMgr.SetDefault(text);
        Assert.Same(text.Font.Material, text.Material);
    }

    [Theory]
    [InlineData("cup")]            // still has to be loaded
    [InlineData("seal")]
    public void AGrayPictureStaysGrayWithAnotherSprite(string next)
    {
        var image = Picture("tag");
        GrayMgr.SetGray(image);
        image.IsGray = true;
        BrenkExt.SetSprite(image, next);
        mGame.RunUntil(() => image.Sprite?.Name == next);
        Assert.True(IsGray(image));
    }

    [Theory]
    [InlineData("Battle/Role/2006.tmpl", eModelShaderType.PVE, "Custom/bulingbuling-boss")]
    [InlineData("Battle/Role/2006.tmpl", eModelShaderType.PVP, "Custom/bulingbuling")]
    [InlineData("Battle/Role/2001.tmpl", eModelShaderType.PVE, "Custom/bulingbuling")]
    [InlineData("Battle/Role/2001.tmpl", eModelShaderType.NULL, "Model/Default")]
    public void ModelsLookAsTheirTableSays(string path, eModelShaderType place, string shader)
    {
        var model = new SceneObject("model");
        var body = new SceneObject("body", model).Add<MeshRenderer>();
        // What lies under "_shaderExceptEffect" keeps its shader, though body and glow start with
        // one shared material: the change must not reach glow through it.
        var glow = new SceneObject("glow", new SceneObject("_shaderExceptEffect", model)).Add<MeshRenderer>();
        body.SharedMaterial = glow.SharedMaterial = new Material(Shader.Find("Model/Default")!);

        ShaderMgr.SetShaderModelTypeData(path, model, place);
        Assert.Equal((shader, "Model/Default"), (body.Material.Shader.Name, glow.Material.Shader.Name));

        if (place == eModelShaderType.NULL)
            return;

        ShaderMgr.SetGray(model, true);
        // A second call must not add a second "-Gray" to the shader's name, and one call with
        // false undoes both.
        ShaderMgr.SetGray(model, true);
        Assert.Equal(shader + "-Gray", body.Material.Shader.Name);
        ShaderMgr.SetGray(model, false);
        Assert.Equal(shader, body.Material.Shader.Name);
    }

    [Fact]
    public void MaterialsTakeTurns()
    {
        var renderer = New<MeshRenderer>();
        var materials = Enumerable.Range(0, 4).Select(i => new Material(Shader.Find("Model/Default")!) { Name = $"{i}" }).ToArray();
        renderer.Owner.Add(new ChangeMaterial { name = "A", Materials = materials[..3], FrameIntervalTime = 0.5f });
        renderer.Owner.Add(new ChangeMaterial { name = "B", Materials = materials[3..] });
        renderer.Owner.Add(new ChangeMaterialQueue { Names = ["A", "B"], Times = [0, 2], LoopTime = 3 });

        string After(float seconds)
        {
            // The cast cuts off part frames: 0.1 seconds are 6 frames, 0.5 are 30.
            mGame.Step((int)(seconds * 60));
            return renderer.SharedMaterial!.Name;
        }

        // The times add up, as the calls run from left to right: at 0.1, 0.6 and 1.1 seconds A
        // shows 0, 1, 2, at 1.6 it has begun again, at 2.1 B shows 3, and at 3.1 the queue has
        // looped back to A.
        Assert.Equal(["0", "1", "2", "0", "3", "0"], [After(0.1f), After(0.5f), After(0.5f), After(0.5f), After(0.5f), After(1)]);
    }
}
