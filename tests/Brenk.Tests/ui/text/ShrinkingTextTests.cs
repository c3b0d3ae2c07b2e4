namespace Brenk.Tests;

[Collection(RunningGame.Collection)]
public class ShrinkingTextTests(RunningGame game)
{
    // Every letter is half as wide as it is high, a Chinese one as wide; a line is a fifth higher.
    [Theory]
    [InlineData("Tea contest", 20)]
    [InlineData("夜里守茶仓天天守", 20)]
    [InlineData("Teewettbewerb", 15)]               // a word is not broken
    [InlineData("a contest for the best of all teas", 14)]
    [InlineData("An endless text: nobody could read letters that are smaller than these, whatever they say", 10)]
    public void ItsLettersGrowSmallerUntilThereIsRoom(string text, int size)
    {
        var canvas = new SceneObject("canvas");
        canvas.Add<Canvas>();
        var o = new SceneObject("text", canvas);
        var rect = o.Add<UIRect>();
        (rect.Width, rect.Height) = (100, 48);
        var label = o.Add(new Label { Size = 20, Text = text });
        o.Add<ShrinkingText>();

        game.Step(2);
        Assert.Equal(size, label.Size);
        label.Text = "tea";
        game.Step();
        Assert.Equal(20, label.Size);
        canvas.Destroy();
    }
}
