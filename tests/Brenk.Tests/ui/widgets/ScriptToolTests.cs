/*
 * Checks helper functions for scripts, some through Lua and some called directly from C#. Answer
 * evaluates one Lua expression per case and compares it as text; the other tests look at the log,
 * at materials, at click handlers and at fading. Objects made in C# are handed to Lua as arguments
 * of a global function that the test has defined before.
 */
namespace Brenk.Tests;

/// <summary>Small functions that scripts call through UtilLua and ViewTool.</summary>
[Collection(RunningGame.Collection)]
public sealed class ScriptToolTests(RunningGame game)
{
    /// <summary>
    /// A colour channel of 0.5 is cut down to 127, which is 7f. DiffLong gives -1, 0 and 1, joined
    /// to "-101". For EscapeText the backslashes are halved by C# and again by Lua, so four here
    /// stand for one in the result; the round trip before "and" must hold, or the answer is
    /// "false".
    /// </summary>
    [Theory]
    [InlineData("U.GetHash('') .. ' ' .. U.GetHash('abc')", "371857150 1099313834")]
    [InlineData("U.GetLog(1, nil, 'x')", "1, , x")]
    [InlineData("U.GetLog(Color(0, 0.5, 1), 5)", "<color=#007fff>5</color>")]
    [InlineData("U.DiffLong(-1, 1) .. U.DiffLong(7, 7) .. U.DiffLong(9, 3)", "-101")]
    [InlineData("U.GetFrameByTime(1)", "30")]
    [InlineData("U.UnescapeText(U.EscapeText('a.b\\t(c)')) == 'a.b\\t(c)' and U.EscapeText('a.b c')", "a\\\\.b\\\\ c")]
    [InlineData("U.Base64Decrypt(U.Base64Encrypt('一杯茶'))", "一杯茶")]
    [InlineData("select(2, pcall(U.Base64Encrypt, 'a', nil, 1)):match('invalid.*')", "invalid arguments to method: Brenk.UtilLua.Base64Encrypt")]
    [InlineData("U.SetClipboard('tea') and U.GetClipBoard()", "tea")]
    [InlineData("U.PlayAnimLua(T.NewUIObject('still'), 'hop')", "-1")]
    [InlineData("T.GetLocalPosWith(T.NewUIObject('a'), T.NewUIObject('b')) == Vector3(0, 0, 0)", "true")]
    [InlineData("T.GetComp(T.NewUIObject('a'), 'Image')", "nil")]
    [InlineData("pcall(T.SetText, T.GetComp(T.NewUIObject('a'), 'UIRect'), 'tea')", "false")]
    [InlineData("T.GetParentCanvasEnabledByGO(T.NewUIObject('a'))", "false")]
    public void Answer(string question, string answer) =>
        game.Run($"local U, T = Brenk.UtilLua, Brenk.ViewTool local is = tostring(({question})) assert(is == '{answer}', is)");

    [Fact]
    public void ComplainAboutWhatIsMissing()
    {
        game.Run("Brenk.UtilLua.SetAnimatorSpeed(nil, 1) Brenk.UtilLua.LogC(5)");
        // The whole log is searched, so a matching line from an earlier test would do as well.
        Assert.Contains(game.Log, line => line.Text == "SetAnimatorSpeed go is null");
        Assert.Contains(game.Log, line => line.Text == "<color=#85e1ff>5</color>");
    }

    [Fact]
    public void MaterialsChangeToShadersByTheEndingsOfTheirNames()
    {
        ShaderMgr.LoadShader();
        game.RunUntil(() => ShaderMgr.Res != null);
        var graphic = new SceneObject("cup").Add<Image>();
        var plain = graphic.Material.Shader;

        var soft = ViewTool.GetSoftClip(graphic, 0.1f, 0.2f, true, false)!;
        Assert.Equal((plain.Name + "SoftClipLeftBottom", 0.2f), (soft.Shader.Name, soft.GetFloat("_ClipSoftY")));
        // With neither side to clip, the plain shader is expected back.
        Assert.Same(plain, ViewTool.GetSoftClip(graphic, 0, 0, false, false)!.Shader);

        var material = MaterialMgr.CreateMat(graphic.Material);
        ViewTool.UpdateMaterial(material, "Gray", true);
        // The second call must not add the ending again, or the name would end in "GrayGray".
        ViewTool.UpdateMaterial(material, "Gray", true);
        Assert.Equal(plain.Name + "Gray", material.Shader.Name);
        ViewTool.UpdateMaterial(material, "Gray", false);
        Assert.Same(plain, material.Shader);
        graphic.Owner.Destroy();
        game.Step();
    }

    [Fact]
    public void AClickThatFailsSilencesNoOther()
    {
        // The handler that fails is bound first, so the other one runs only if the error is caught
        // between them.
        game.Run("""
            function Hang(bell)
              Brenk.ViewTool.BindClick(bell, function() error('cracked') end)
              Brenk.ViewTool.BindClick(bell, function() HasRung = true end)
            end
            """);
        var bell = new SceneObject("bell").Add<ButtonEx>();
        LuaMgr.Instance.GetFunction("Hang")!.Call(bell.Owner);
        // Raise skips the pointer, but clicks too close together are still ignored, so wait until
        // one counts.
        game.RunUntil(UtilClick.IsVaildTouch);
        bell.Clicked.Raise();
        game.Run("assert(HasRung)");
        bell.Owner.Destroy();
    }

    [Fact]
    public void TextsDoNotFade()
    {
        var top = new SceneObject("top");
        var (text, image) = (new SceneObject("text", top).Add<Label>(), new SceneObject("image", top).Add<Image>());
        game.Run("Fade = function(go, to) Brenk.ViewTool.TeewAlpha(go, to, 0.1) end");
        LuaMgr.Instance.GetFunction("Fade")!.Call(top, 0.5f);
        // Seven frames have to outlast the fade of 0.1 seconds, because the alpha is compared with
        // its final value.
        game.Step(7);
        // The text is switched off instead of fading, while the image beside it reaches 0.5.
        Assert.Equal((false, 0.5f), (text.Enabled, image.Color.A));
        top.Destroy();
        game.Step();
    }
}
