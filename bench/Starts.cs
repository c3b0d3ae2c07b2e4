using System.Diagnostics;
using SDL;
using static SDL.SDL3;

namespace Bench;

/// <summary>How long the built program takes to its first picture, beside a program that only opens the window.</summary>
static class Starts
{
    public const string BareArgument = "bare-window";

    public static void Run()
    {
        Row.Title("From the start of the program to its first picture");
        if (Environment.GetEnvironmentVariable("DISPLAY") is null or "" && OperatingSystem.IsLinux())
        {
            Row.Print("no display: xvfb-run build/bin/Bench/release/Bench", "-");
            return;
        }

        var bare = Best(Environment.ProcessPath!, BareArgument);
        var game = Best(Path.Combine(AppContext.BaseDirectory, "../../../game/Game"), "--first-picture");
        Row.Print("a bare program that opens the same window and clears it", Row.Time(bare));
        Row.Print("the game", Row.Time(game), $"{game / bare:0.0} times, at most 3");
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

    static double Best(string program, string argument)
    {
        var best = double.MaxValue;
        for (var i = 0; i < 5; i++)
        {
            var watch = Stopwatch.StartNew();
            using var process = Process.Start(new ProcessStartInfo(program, argument) { RedirectStandardError = true })!;
            process.StandardError.ReadToEnd();
            process.WaitForExit();
            best = Math.Min(best, watch.Elapsed.TotalSeconds);
        }

        return best;
    }
}
