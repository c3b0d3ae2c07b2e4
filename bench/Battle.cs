/*
 * Times one synthetic battle in two ways. Prepare steps it in a Headless game and hands that game
 * to Draw, which times the drawing alone against OpenGL functions that do nothing; Show then
 * steps, paints and shows a battle through a Window. Both build their own BattleScene, and Prepare
 * disposes its game on return, before Show starts the engine again.
 */
using Brenk;
using SDL;

namespace Bench;

/// <summary>What a frame costs, in the engine and in the window's drawing.</summary>
static class Battle
{
    public static void Run()
    {
        Row.Title("A running battle: 60 guests, 20 towers, 150 bullets, 30 texts, 400 pictures");
        Prepare();
        Show();
    }

    static void Prepare()
    {
        using var game = new Headless(Setup.Options() with { FirstScene = "" });
        Clock.TargetRate = 30;
        var scene = new BattleScene();
        // 300 steps of 1/30 s play ten seconds of battle before the first measurement.
        for (var i = 0; i < 300; i++)
            scene.Step();

        Row.Run("a frame up to its draw list", scene.Step, wanted: "under 3 ms, 0 B");
        Draw(game);
    }

    static void Draw(Headless game)
    {
        using var drawing = new Drawing(EmptyGraphics.Make(), new SilentDesktop(1136, 640));
        Row.Run("drawing it, OpenGL's functions replaced by empty ones", () =>
        {
            drawing.Draw(game.Frame);
            drawing.Paint();
        }, wanted: "under 0.3 ms");
        Row.Print("draw calls", $"{drawing.Calls}", "at most 200");
    }

    // As the player sees it, but for the screen.
    static void Show()
    {
        // SDL picks its driver when its video part starts, so the hint has to come before the
        // window.
        SDL3.SDL_SetHint(SDL3.SDL_HINT_VIDEO_DRIVER, "offscreen");
        using var window = new Window("battle", 1136, 640);
        using var drawing = new Drawing(window.Graphics, window);
        var silent = new SilentDesktop(1136, 640);
        Engine.Start(new Backend(window, drawing, silent, silent, silent), Setup.Options() with { FirstScene = "" });
        var scene = new BattleScene();
        Row.Run($"a whole frame with {window.GraphicsName.Split(' ')[0]}", () =>
        {
            scene.Step();
            drawing.Paint();
            window.Show();
        }, times: 30, wanted: "under 33 ms");
        Engine.Stop();
    }
}
