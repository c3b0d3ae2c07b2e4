using System.Diagnostics;
using SDL;
using static SDL.SDL3;

namespace Bench;

/// <summary>How long the built program takes to its first picture, beside a program that only opens the window.</summary>
static class Starts
{
    public const string BareArgument = "bare-window";

    const int Files = 3000;

    public static void Run()
    {
        Row.Title("From the start of the program to its first picture");
        if (!HasDisplay())
            return;

        var bare = Best(Environment.ProcessPath!, BareArgument);
        var game = Path.Combine(AppContext.BaseDirectory, "../../../game/Game");
        var picture = Best(game, "--first-picture");
        Row.Print("a bare program that opens the same window and clears it", Row.Time(bare));
        Row.Print("the game", Row.Time(picture), $"{picture / bare:0.0} times, at most 3");

        var content = FillContent();
        var started = Best(game, "--started", "--content", content);
        Row.Print($"the game, until its scripts have taken over, {Files} files", Row.Time(started), $"{started - bare:0.00} s more, at most 1.5");
        Directory.Delete(content, recursive: true);
    }

    /// <summary>Says what to do when there is none.</summary>
    public static bool HasDisplay()
    {
        var has = Environment.GetEnvironmentVariable("DISPLAY") is not (null or "") || !OperatingSystem.IsLinux();
        if (!has)
            Row.Print("no display: xvfb-run build/bin/Bench/release/Bench", "-");
        return has;
    }

    /// <summary>The game's content among many other files.</summary>
    static string FillContent()
    {
        var folder = Content.Link();
        var more = Directory.CreateDirectory(Path.Combine(folder, "More"));
        for (var i = Directory.GetFiles(Content.Built, "*", SearchOption.AllDirectories).Length; i < Files; i++)
            File.WriteAllText(Path.Combine(more.FullName, $"{i}.json"), "{}");
        return folder;
    }

    /// <summary>The bare program.</summary>
    public static unsafe int OpenWindow()
    {
        SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        var window = SDL_CreateWindow("bare", 1136, 640, SDL_WindowFlags.SDL_WINDOW_OPENGL);
        var context = SDL_GL_CreateContext(window);
        var clear = (delegate* unmanaged[Cdecl]<uint, void>)SDL_GL_GetProcAddress("glClear");
        clear(0x4000);
        SDL_GL_SwapWindow(window);
        SDL_GL_DestroyContext(context);
        SDL_Quit();
        return 0;
    }

    static double Best(string program, params string[] arguments)
    {
        var best = double.MaxValue;
        for (var i = 0; i < 5; i++)
        {
            var watch = Stopwatch.StartNew();
            using var process = Process.Start(new ProcessStartInfo(program, arguments) { RedirectStandardOutput = true, RedirectStandardError = true })!;
            process.WaitForExit();
            best = Math.Min(best, watch.Elapsed.TotalSeconds);
        }

        return best;
    }
}
