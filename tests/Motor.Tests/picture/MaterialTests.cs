/*
 * Checks how a shader's properties and a material's values end up in the frame's instances and
 * items, and who owns a material. Tests read a small shader from JSON or take a stock one, draw a
 * mesh with it and compare the numbers in the frame.
 */
namespace Motor.Tests;

public sealed class MaterialTests : IDisposable
{
    readonly Studio studio = new();

    public void Dispose() => studio.Dispose();

    [Fact]
    public void PropertiesFillTheSlotsTheShaderNames()
    {
        var material = Studio.Material("""
            { "family": "Model", "properties": {
                "_Color": { "slot": "Tint", "value": [1, 0.5, 1, 1] }, "_Alpha": { "slot": "Tint.w", "value": 1 },
                "_ColorBlend": { "slot": "Blend" }, "_MinX": { "slot": "Clip.x", "value": -10000 },
                "_Mood": { "value": 7 } } }
            """);
        material.SetColor("_Color", new Color(0.5f, 0.5f, 0.5f, 0.8f));
        material.SetFloat("_Alpha", 0.5f);
        material.SetFloat("_MinX", 3);
        material.SetFloat("_Unheard", 4);
        material.SetTexture("_MainTex", new Texture(2, 2));
        material.SetTiling("_MainTex", new Vector2(2, 3), new Vector2(0.25f, 0.5f));
        studio.AddQuad("quad", new Vector3(0, 0, 10), material);
        studio.Step();

        var instance = studio.Frame.Instances[0];
        // _Color fills the whole tint and _Alpha then multiplies its w: 0.8 * 0.5 = 0.4.
        Assert.Equal(new Vector4(0.5f, 0.5f, 0.5f, 0.4f), instance.Tint);
        Assert.Equal(Vector4.Zero, instance.Blend);
        // The shader names only x; the other three keep the slot's own limits.
        Assert.Equal(new Vector4(3, -10000, 10000, 10000), instance.Clip);
        Assert.Equal(new Vector4(2, 3, 0.25f, 0.5f), instance.Uv);
        Assert.Equal((7f, 4f), (material.GetFloat("_Mood"), material.GetFloat("_Unheard")));
        // A value set under a name that the shader lacks can be read back, but Has still says no.
        Assert.Equal((true, false), (material.Has("_Mood"), material.Has("_Unheard")));

        // A solid model that fades has to blend over what is behind it.
        Assert.Equal(Blending.Alpha, studio.Frame.Items[0].Blending);
        Assert.Equal(3000, material.Look.Queue);
    }

    [Theory]
    [InlineData(900, 1100, 0)]
    [InlineData(1100, 900, 0)]
    [InlineData(1000, 1000, 0.5f)]
    public void WithLittleDetailSomeColoursAreBlack(int ofShader, int ofAll, float expected)
    {
        var material = Studio.Material("""{ "family": "Model", "properties": { "_Rim": { "slot": "Rim", "level": 1000, "value": [0.5, 0.5, 0.5, 1] } } }""");
        studio.AddQuad("quad", new Vector3(0, 0, 10), material);
        studio.Step();
        // The limit is static, so it is put back before the assertion, which might throw and leave
        // it changed for other tests.
        var before = Shader.GlobalMaxLevel;
        (material.Shader.MaxLevel, Shader.GlobalMaxLevel) = (ofShader, ofAll);
        studio.Step();
        Shader.GlobalMaxLevel = before;
        // The smaller of the two limits counts: 900 is below the level of 1000 and leaves black,
        // 1000 just reaches it. Alpha stays 1.
        Assert.Equal(new Vector4(expected, expected, expected, 1), studio.Frame.Items[0].Rim);
    }

    [Fact]
    public void ReadingARenderersMaterialMakesItsOwn()
    {
        var shared = new Material(Studio.Model);
        var first = studio.AddQuad("first", new Vector3(0, 0, 10), shared);
        var second = studio.AddQuad("second", new Vector3(0, 0, 10), shared);

        // The first read of Material copies the shared one for this renderer; later reads return
        // that copy, which ends with its owner.
        first.Material.SetColor("_Color", new Color(1, 0, 0));
        var own = first.Material;

        Assert.Equal(Color.White, second.SharedMaterial!.GetColor("_Color"));
        Assert.Same(own, first.Material);
        first.Owner.Destroy();
        studio.Step(2);
        Assert.Equal((false, true), (own.IsAlive(), shared.IsAlive()));
    }

    [Fact]
    public void WithoutAMaterialItIsMagenta()
    {
        new SceneObject("bare") { Position = new Vector3(0, 0, 10) }.Add(new MeshRenderer { Mesh = Mesh.Cube });
        studio.Step();

        Assert.Equal(new Vector4(1, 0, 1, 1), studio.Frame.Instances[0].Tint);
        Assert.Null(Shader.Find("Model/Unheard"));
    }
}
