using System.Diagnostics;
using Brenk;
using Brenk.Tests;
using Motor.Lua;

namespace Bench;

/// <summary>The tea book: how long it takes to open, and what a hundred turned pages cost and leave behind.</summary>
static class Book
{
    public const string Name = "Gallery";
    public const int FramesEach = 100;      // a page takes that long
    const int Openings = 20, Pages = 100;

    // Through all who help and all who come by night, again and again.
    const string Script = """
        local turned, wanted = 0, 0
        function Turn()
          local book = Screens.Gallery
          assert(book.page == wanted, 'a page has not turned')
          turned = turned + 1
          if turned % 20 == 1 then book:Open(turned % 40 == 1 and 'guests' or 'helpers') end
          wanted = turned % #book.rows
          book:Turn(wanted + 1)
        end
        """;

    public static void Run()
    {
        Row.Title("The tea book");
        using var game = new Headless(Setup.Options());
        game.RunUntil(() => LuaPanel.TryFindPanel("Main"), 2000);
        game.Step(200);
        MeasureOpening(game);
        MeasurePages(game);
    }

    static void MeasureOpening(Headless game)
    {
        // Time enough for other threads, so that no frame waits for a file: in a window none does.
        Assets.LoadFrames = 30;
        var idle = Enumerable.Range(0, 100).Min(_ => Step(game));
        var first = Open(game, idle, 10);
        Assets.LoadFrames = 1;

        var best = double.MaxValue;
        for (var i = 0; i < Openings; i++)
        {
            Facade.Open("Main");
            Facade.Close(Name);
            game.Step(30);
            best = Math.Min(best, Open(game, idle, 0));
        }

        Row.Print("opened for the first time", Row.Time(first), "the runtime compiles much of it");
        Row.Print("opened again", Row.Time(best), "under 30 ms");
    }

    /// <summary>By how much its frames are longer than others, until it is drawn.</summary>
    static double Open(Headless game, double idle, int pause)
    {
        var clock = Stopwatch.StartNew();
        Facade.Open(Name);
        var seconds = clock.Elapsed.TotalSeconds;
        while (!LuaPanel.TryFindPanel(Name))
        {
            seconds += Math.Max(0, Step(game) - idle);
            Thread.Sleep(pause);
        }

        return seconds + Math.Max(0, Step(game) - idle);
    }

    /// <summary>Turns to the next page of the open book.</summary>
    public static LuaFunction PageTurner()
    {
        OwnScripts.Run("BookBench", Script);
        return LuaMgr.Instance.GetFunction("Turn")!;
    }

    static void MeasurePages(Headless game)
    {
        using var turn = PageTurner();

        var frames = new double[FramesEach * Pages];
        TurnPages(40);      // until each has been seen
        var (objects, textures) = (Engine.Stats.Objects, Engine.Stats.TextureBytes);
        TurnPages(Pages);
        Array.Sort(frames);
        Row.Print($"{Pages} pages turned: a frame, on average", Row.Time(frames.Average()), "under 16 ms, with its drawing");
        Row.Print("the same, the slowest of a hundred", Row.Time(frames[frames.Length * 99 / 100]));
        Row.Print("left behind: objects", $"{Engine.Stats.Objects - objects}", "0");
        Row.Print("bytes of textures", $"{Engine.Stats.TextureBytes - textures}", "0");

        void TurnPages(int pages)
        {
            for (var frame = 0; frame < pages * FramesEach; frame++)
            {
                var clock = Stopwatch.StartNew();
                if (frame % FramesEach == 0)
                    turn.Call<object>();
                game.Step();
                frames[frame] = clock.Elapsed.TotalSeconds;
            }
        }
    }

    static double Step(Headless game)
    {
        var clock = Stopwatch.StartNew();
        game.Step();
        return clock.Elapsed.TotalSeconds;
    }
}
