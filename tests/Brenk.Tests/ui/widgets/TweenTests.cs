/*
 * Plays the tweens of the running game through script calls and looks at the widgets after a
 * counted number of frames. xUnit makes a new instance for each test, so each gets a fresh
 * WidgetView, while the game itself is shared through the collection. A test starts a tween with
 * game.Run, lets time pass with game.Step, and then reads the component or the words that Hear has
 * gathered.
 */
namespace Brenk.Tests;

/// <summary>The tweens that scripts ask for. A tenth of a second is six frames.</summary>
[Collection(RunningGame.Collection)]
public sealed class TweenTests(RunningGame game) : IDisposable
{
    readonly WidgetView mView = new(game);

    Label Text => mView["txt_name"].Get<Label>()!;

    /// <summary>
    /// The first column is what stands there before any frame has passed. "0" means that the text
    /// is still empty, while the time starts with the bare 90 and ends as 125 seconds, 2 * 60 + 5,
    /// written 02:05.
    /// </summary>
    [Theory]
    [InlineData("L:SetTxtNumberAnim(H'txt_name', 40, 0.1)", "0", "40")]
    [InlineData("L:SetTxtNumberAnimWithFmt(H'txt_name', 7, 9, '{0} cups', 0.1)", "", "9 cups")]
    [InlineData("L:SetTxtTimeAnim(H'txt_name', 90, 125, 0.1)", "90", "02:05")]
    public void NumbersCount(string call, string first, string last)
    {
        Text.Text = "";
        game.Run(call);
        Assert.Equal(first == "0" ? "" : first, Text.Text);
        game.Step(7);
        Assert.Equal(last, Text.Text);
    }

    /// <summary>A widget follows what it was told last.</summary>
    [Fact]
    public void ANewCountEndsTheOneBefore()
    {
        game.Run("""
            L:SetTxt(H'txt_name', 0) L:SetTxtNumberAnim(H'txt_name', 900, 0.4) L:SetSldValueAnim(H'sld_bar', 1, 0.4)
            """);
        game.Step(6);
        game.Run("""
            L:SetTxt(H'txt_name', 0) L:SetTxtNumberAnim(H'txt_name', 5, 0.1) L:SetSldValue(H'sld_bar', 0) L:SetSldValueAnim(H'sld_bar', 0.5, 0.1)
            """);
        // The first count would last 24 frames, of which 6 have passed. If it lived on beside the
        // new one, it would end within these 30 and leave 900 and 1.
        game.Step(30);
        Assert.Equal(("5", 0.5f), (Text.Text, mView["sld_bar"].Get<Slider>()!.Value));

        game.Run("L:SetTxtNumberAnim(H'txt_name', 9, 0.1) L:SetTxt(H'txt_name', 'tea') L:SetSldValueAnim(H'sld_bar', 1, 0.1) L:SetSldValue(H'sld_bar', 0)");
        game.Step(10);
        Assert.Equal(("tea", 0), (Text.Text, mView["sld_bar"].Get<Slider>()!.Value));
    }

    /// <summary>A script goes on in the function that it gave along.</summary>
    [Theory]
    [InlineData("L:SetSldValue(H'sld_bar', 0.25)", "slid", 0.25f)]
    [InlineData("U.PlaySliderTo(L:GetSlider(H'sld_bar'), 0.5, 0.1, Hear 'other')", "slid other", 0.5f)]
    [InlineData("U.KillTween(Slide)", "", null)]
    public void WhoeverWaitsForASliderHearsOfItsEnd(string then, string heard, float? value)
    {
        // Setting the value by hand or starting another tween counts as the end of the first, so
        // "slid" is heard before "other". A killed tween tells nobody, and null leaves open where
        // the slider stopped.
        game.Run("U = Brenk.UtilLua Slide = U.PlaySliderTo(L:GetSlider(H'sld_bar'), 1, 0.1, Hear 'slid')");
        game.Step(2);
        game.Run(then);
        game.Step(12);
        Assert.Equal(heard, mView.Heard());
        if (value != null)
            Assert.Equal(value, mView["sld_bar"].Get<Slider>()!.Value);
    }

    [Fact]
    public void ATextThatFlashesTwiceIsAsItWas()
    {
        var before = (Text.Color, Text.Size, Text.Owner.LocalScale);
        game.Run("L:SetTxtAnim(H'txt_name', 'one', 60)");
        game.Step(10);
        Assert.Equal((new Color(0, 1, 0), 60), (Text.Color, Text.Size));

        // The second flash begins while the first still holds green and 60, so it must go back to
        // the look before both.
        game.Run("Brenk.TweenUtil.TweenText(L:GetComp(1, H'txt_name'), 'two', 3, 0.1)");
        game.Step(6);
        Assert.Equal(3, Text.Owner.LocalScale.X, 0.01f);
        game.Step(30);
        Assert.Equal((before, "two"), ((Text.Color, Text.Size, Text.Owner.LocalScale), Text.Text));
    }

    [Fact]
    public void ObjectsMoveAndTellWhenTheyHaveArrived()
    {
        // The cup takes x and y of the start but z of the goal at once, hence (0, 0, 1). The box
        // heads for where the cup is at the call and does not follow it to (10, 0, 1).
        game.Run("""
            local U, box, cup = Brenk.UtilLua, L:GetGO(8, H'rect_box'), L:GetGO(3, H'img_cup')
            U.PlayPathMoveTween(cup, Vector3(0, 0, 5), Vector3(10, 0, 1), 0.1, 0)
            assert(cup.Position == Vector3(0, 0, 1))
            U.PlayMoveTween(box, cup, 0.1, Hear 'moved')
            U.PlaySliderTo(L:GetSlider(H'sld_bar'), 1, 0.1, nil)
            U.KillTween(U.TweenDoMove(cup, Vector3(50, 50, 50), 0.1))
            U.KillTween(nil)
            Brenk.TweenUtil.TweenChildScale(box, 0, 2, 1)
            assert(Brenk.TweenUtil() and Brenk.UtilLua.GetUICam():FromScenePoint(Vector3(0, 0, 0)))
            """);
        game.Step(8);
        Assert.Equal("moved", mView.Heard());
        Assert.Equal(1, mView["sld_bar"].Get<Slider>()!.Value);
        Assert.Equal(new Vector3(10, 0, 1), mView["img_cup"].Position);
        Assert.Equal(new Vector3(0, 0, 1), mView["rect_box"].Position);
    }

    [Fact]
    public void TweensOfTemplatesAnswerToTheirId()
    {
        var box = mView["rect_box"];
        box.Add(new TweenAnimation { Id = "grow", Kind = "Scale", To = new Vector4(2), Seconds = 0.1f, AutoPlay = false });
        game.Step();
        // Lua works out the right side first, so TweenNotify keeps the real Notify, to which the
        // new table passes what it lacks.
        game.Run("""
            Notify, TweenNotify = setmetatable({ ViewCsToLua = Hear 'ended' }, { __index = Notify }), Notify
            L:AddCompleteViewNotify(8, H'rect_box', 'grow', 5)
            L:TweenRestartByID(8, H'rect_box', 'grow')
            """);
        game.Step(8);
        // Notify is put back before the assert, since a failing one would leave the shared game
        // with the replaced table.
        game.Run("Notify = TweenNotify assert(Last[1] == 5)");
        Assert.Equal("ended", mView.Heard());
        Assert.Equal(2, box.LocalScale.X);

        game.Run("L:AddCompleteViewNotify(8, H'rect_box', 'shrink', 5)");
        Assert.Contains(game.Log, line => line.Text.Contains("Can't find any tween by id:shrink"));
    }

    public void Dispose() => mView.Dispose();
}
