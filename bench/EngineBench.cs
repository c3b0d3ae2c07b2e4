/*
 * Times a running battle without a window and prints time, garbage and draw calls. Run warms the
 * scene up with 300 steps, measures its step, and passes the game to Draw, which draws the frame
 * left by the last step again and again through empty OpenGL functions. BareWindow gives the
 * drawing a size and otherwise does nothing.
 */
using System.Diagnostics;
using Brenk;
using Silk.NET.OpenGL;

/// <summary>What a frame costs, in the engine and in the window's drawing.</summary>
static class EngineBench
{
    public static void Run()
    {
        Row.Title("A running battle: 60 guests, 20 towers, 150 bullets, 30 texts, 400 pictures");
        using var game = new Headless(Setup.Options());
        Clock.TargetRate = 30;
        var scene = new BattleScene();
        for (var i = 0; i < 300; i++)
            scene.Step();

        Row.Print("Engine.Step with its draw list", Row.Time(Row.Best(300, scene.Step)), "under 3 ms");
        Row.Print("allocated per frame", $"{Row.Bytes(300, scene.Step)} B", "0 B");
        Draw(game);
    }

    static void Draw(Headless game)
    {
        using var drawing = new Drawing(EmptyGraphics.Make(), new BareWindow());
        // Warms up the drawing code before it is timed; the scene stands still meanwhile.
        for (var i = 0; i < 300; i++)
            drawing.Draw(game.Frame);
        Row.Print("drawing it, OpenGL's functions replaced by empty ones", Row.Time(Row.Best(300, () => drawing.Draw(game.Frame))), "under 0.3 ms");
        Row.Print("draw calls", $"{drawing.Calls}", "at most 200");
    }

    /// <summary>
    /// Its fixed size matches the 1136 x 640 of the other battle measurement, and the safe area is
    /// the whole of it.
    /// </summary>
    sealed class BareWindow : IWindow
    {
        public int Width => 1136;
        public int Height => 640;
        public Rect SafeArea => new(0, 0, Width, Height);
        public bool IsClosed => false;
        public string GraphicsName => "none";
        public int GraphicsMemory => 0;
        public bool IsHidden => false;
        public bool HasFocus => true;
        public string Clipboard { get; set; } = "";
        public void SetFullScreen(bool on) { }
        public void KeepAwake(bool on) { }
        public void TakeText(bool on, Rect caret) { }
    }
}
