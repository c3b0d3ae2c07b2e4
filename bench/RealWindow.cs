/*
 * Starts this program again as a child that opens the real window, once with all cores and once
 * with two, and lets it print its own rows. In the child, Play hands a Player to the desktop loop,
 * and its routine goes through title, book and night, measuring each for a fixed time. Engine.Quit
 * ends the child, for which Run waits before it starts the next. The night itself comes from the
 * class Night.
 */
using System.Diagnostics;
using Brenk;

namespace Bench;

/// <summary>Pictures a second in the game's own window, on all cores and on two: the title, the tea book, and the full field of <see cref="Night"/>.</summary>
static class RealWindow
{
    /// <summary>
    /// Program compares its single argument with this before it looks up the names of parts, so no
    /// part may have the same name.
    /// </summary>
    public const string Argument = "play-window";

    const float Seconds = 10;
    const int FramesToFill = 700;

    static readonly Process process = Process.GetCurrentProcess();

    public static void Run()
    {
        Row.Title("In the window, 1136 x 640");
        if (!Starts.HasDisplay())
            return;

        // On Linux a child inherits the affinity of its parent, so the mask is set on this process
        // first. Two cores give (1 << 2) - 1 = 3, the lowest two bits.
        foreach (var cores in (int[])[Environment.ProcessorCount, 2])
        {
            // The driver counts the cores when the window opens, so the program begins with them.
            if (OperatingSystem.IsLinux())
                process.ProcessorAffinity = (nint)((1L << cores) - 1);
            using var player = Process.Start(Environment.ProcessPath!, Argument);
            player.WaitForExit();
        }
    }

    /// <summary>The program that plays.</summary>
    public static int Play()
    {
        Console.SetError(TextWriter.Null);      // the game's log
        return Desktop.Run(Setup.Options(), "bench", 1136, 640, () => new SceneObject("bench").Add<Player>());
    }

    sealed class Player : Behaviour
    {
        /// <summary>
        /// This is the routine below, not the outer Play that opens the window.
        /// </summary>
        protected override void Start() => StartRoutine(Play());

        protected override void Update(float seconds)
        {
            // The order matters: until Night.Begin has loaded the script there is no HasBegun to
            // call, and title and book run before that.
            if (Night.IsLoaded && Night.HasBegun())
                Night.KeepLives();
        }

        static IEnumerator<Wait?> Play()
        {
            Row.Print($"{Environment.ProcessorCount} cores, {Device.GraphicsName}", "");
            yield return Wait.Until(() => LuaPanel.TryFindPanel("Main"));
            yield return Wait.Seconds(3);
            foreach (var wait in Measure("the title", "less than 1 core"))
                yield return wait;

            Facade.Open(Book.Name);
            yield return Wait.Until(() => LuaPanel.TryFindPanel(Book.Name));
            using (var turn = Book.PageTurner())
            {
                // The callback gets the number of pictures so far, beginning with 0, so the first
                // page turns at once. The turner must live until the measuring is over.
                foreach (var wait in Measure("the tea book, its pages turned", "60 a second on 8 cores", picture =>
                {
                    if (picture % Book.FramesEach == 0)
                        turn.Call<object>();
                }))
                    yield return wait;
            }

            Facade.Close(Book.Name);
            Night.Begin();
            yield return Wait.Until(Night.HasBegun);
            Night.Fill();
            // Each null waits one frame. The field fills as in Night.Run, uncounted.
            for (var i = 0; i < FramesToFill; i++)
                yield return null;
            foreach (var wait in Measure("the full field", "30 a second on 8 cores, 28 on 2"))
                yield return wait;

            // Their rules must not wait for pictures that the machine has no time for.
            Desktop.MixesAlways = true;
            foreach (var wait in Measure("the same, with a try at pictures between frames", "as many"))
                yield return wait;

            Engine.Quit();
        }

        /// <summary>
        /// An iterator: nothing runs until the caller's loop asks for the first wait, which also
        /// starts the clock. The caller must pass each wait on, or no frame goes by between two
        /// pictures.
        /// </summary>
        static IEnumerable<Wait?> Measure(string what, string wanted, Action<int>? each = null)
        {
            var (clock, spent, pictures) = (Stopwatch.StartNew(), Spent(), 0);
            while (clock.Elapsed.TotalSeconds < Seconds)
            {
                each?.Invoke(pictures);
                pictures++;
                yield return null;
            }

            var (seconds, busy) = (clock.Elapsed.TotalSeconds, Spent() - spent);
            // With 300 pictures and 15 processor seconds in 10 seconds, this prints 50 ms a
            // picture, 1.5 cores busy and 30.0 a second.
            Row.Print($"{what}: {busy / pictures * 1000:0} ms of all cores a picture, {busy / seconds:0.0} cores busy", $"{pictures / seconds:0.0} a second", wanted);
        }

        /// <summary>
        /// Processor time of all threads together, so it can grow faster than the clock. Refresh
        /// drops cached values first, so that two readings differ.
        /// </summary>
        static double Spent()
        {
            process.Refresh();
            return process.TotalProcessorTime.TotalSeconds;
        }
    }
}
