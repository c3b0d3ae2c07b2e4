/*
 * Runs the game until its scripts take over, a failure shows or time is up, and turns that into an
 * exit code. Begin starts the routine Look, which waits for that end, may judge a picture and then
 * quits the engine. Result is 0 until Begin sets it to 1, so a trial cut short counts as failed.
 */
namespace Brenk;

/// <summary>Starts the game to see whether it can, and ends it again. With a picture it also looks whether there is something to see.</summary>
sealed class Trial(string? picture)
{
    const float MostSeconds = 40;
    const float SecondsToLook = 2;
    const int FewestColors = 100;

    /// <summary>The program's exit code.</summary>
    public int Result { get; private set; }

    static bool IsOver => GameSettings.IsStarter || NativePanel.Instance is { Failure: not "" } || Clock.Real > MostSeconds;

    public void Begin()
    {
        Result = 1;
        new SceneObject("trial").Add<Watch>().StartRoutine(Look());
    }

    IEnumerator<Wait?> Look()
    {
        yield return Wait.Until(() => IsOver);
        // Of the three ways to be over only this one is a success, even when the time has run out
        // as well.
        Result = GameSettings.IsStarter ? 0 : 1;
        if (picture != null)
        {
            yield return Wait.Seconds(SecondsToLook);
            yield return Wait.EndOfFrame;
            LookAtPicture(picture);
        }

        Engine.Quit();
    }

    void LookAtPicture(string file)
    {
        var shown = Screen.Read(new Rect(0, 0, Screen.Width, Screen.Height));
        File.WriteAllBytes(file, shown.ToPng());
        var colors = CountColors(shown);
        Console.WriteLine($"{Screen.Width} x {Screen.Height}, {colors} colours, {Device.GraphicsName}");
        // The picture can only spoil the result: 99 colours turn a 0 into 1, but 100 do not mend a
        // 1.
        if (colors < FewestColors)
            Result = 1;
    }

    static int CountColors(Texture shown)
    {
        var seen = new HashSet<int>();
        var pixels = shown.Pixels;
        for (var i = 0; i + 3 < pixels.Length; i += 4)
            seen.Add(pixels[i] << 16 | pixels[i + 1] << 8 | pixels[i + 2]);
        return seen.Count;
    }

    public static int WithoutWindow(EngineOptions options)
    {
        Log.Written += entry => Console.WriteLine(entry);
        using var game = new Headless(options);
        Setup.CheckFirstScene();
        var trial = new Trial(picture: null);
        trial.Begin();
        while (!Engine.IsQuitting)
        {
            game.Step();
            // Whole milliseconds: at a rate of 60 it sleeps 16, on top of what the step took.
            Thread.Sleep(1000 / Clock.TargetRate);
        }

        return trial.Result;
    }

    sealed class Watch : Behaviour;
}
