/*
 * Fills one headless scene with endless motions and times a whole step of it, then builds a
 * dictionary and times its conversion to Lua text. Both timings go through Row.Run, which warms up
 * before it measures. The scene is complete before the first step, so no setup is counted.
 */
using Brenk;

namespace Bench;

/// <summary>What moves by itself on a screen, and the text of a table for scripts.</summary>
static class Moving
{
    const int Tweeners = 100, Panels = 50, Entries = 10_000;

    public static void Run()
    {
        Row.Title("What moves by itself");
        using var game = new Headless();
        var screen = new SceneObject("screen");
        for (var i = 0; i < Tweeners; i++)
        {
            new SceneObject("mover", screen).Add(new PavoTweenPosition { to = new(100, 50, 0), style = PavoTweener.Style.PingPong, method = PavoTweener.Method.EaseInOut });
            new SceneObject("grower", screen).Add(new PavoTweenScale { to = new(2), style = PavoTweener.Style.Loop });
        }

        // They take so long that none ends meanwhile.
        for (var i = 0; i < Panels; i++)
            new SceneObject("panel", screen).Add(new AnimationScale { TargetScale = new(2), Time = 10_000 });
        Row.Run($"frame with {2 * Tweeners} tweeners and {Panels} panel motions", () => game.Step(), times: 2000, wanted: "under 0.1 ms, nothing allocated");

        // Numbers and texts alternate: entry 0 holds 0, entry 1 a text with quotes and a line
        // break, which need care in Lua.
        var data = new Dictionary<string, object>();
        for (var i = 0; i < Entries; i++)
            data[$"entry {i}"] = i % 2 == 0 ? i : $"\"text\" {i}\n";
        Row.Run($"Json2Lua of {Entries} entries", () => Util.Json2Lua(data, "T"), times: 50, wanted: "under 5 ms");
    }
}
