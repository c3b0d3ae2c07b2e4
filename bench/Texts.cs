using Brenk;

namespace Bench;

/// <summary>Rich text beside a plain label of the same length.</summary>
static class Texts
{
    const int Letters = 1000;

    public static void Run()
    {
        Row.Title($"Texts of {Letters:N0} letters, written anew");
        using var game = new Headless(new EngineOptions { Content = Content.Built });
        new SceneObject("camera").Add(new Camera { Orthographic = true, HalfHeight = 320, Near = -10, Far = 10 });
        var canvas = new SceneObject("canvas").Add<Canvas>().Owner;

        var words = string.Concat(Enumerable.Repeat("<color=#804020ff>a cup of</color> <b>tea</b> 一壶茶 ", Letters))[..Letters];
        var label = new SceneObject("label", canvas) { Active = false }.Add(new Label { Overflow = true, Text = words });
        var rich = new SceneObject("rich", canvas) { Active = false }.Add(new InlineText { verticalOverflow = 1, text = words });
        label.Owner.Rect!.Width = rich.Owner.Rect!.Width = 600;

        var idle = Row.Best(() => game.Step(), times: 4000).Seconds;
        label.Owner.Active = true;
        var plain = Frame("a label", () => label.LineSpacing = 3 - label.LineSpacing);
        label.Owner.Active = false;
        rich.Owner.Active = true;
        var tagged = Frame("rich text", () => rich.lineSpacing = 1 - rich.lineSpacing);
        Row.Print("times a label's", $"{tagged / plain:0.0}", "at most 2");

        double Frame(string what, Action change)
        {
            var (seconds, bytes) = Row.Best(() =>
            {
                change();
                game.Step();
            }, times: 4000);
            Row.Print(what, Row.Time(seconds - idle), $"{bytes,6} B");
            return seconds - idle;
        }
    }
}
