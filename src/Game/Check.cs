/*
 * Lets the game run for two seconds, saves the screen as a picture and counts its colours, then
 * quits. Begin starts the routine Look, which sets Result just before it asks the engine to quit,
 * so a run that ends earlier keeps the failing 1.
 */
namespace Brenk;

/// <summary>Looks at the game for a moment and ends it: is there a picture at all?</summary>
sealed class Check(string picture)
{
    const float Seconds = 2;
    const int FewestColors = 100;

    /// <summary>The program's exit code.</summary>
    public int Result { get; private set; } = 1;

    public void Begin() => new SceneObject("check").Add<Watch>().StartRoutine(Look());

    IEnumerator<Wait?> Look()
    {
        yield return Wait.Seconds(Seconds);
        yield return Wait.EndOfFrame;

        var shown = Screen.Read(new Rect(0, 0, Screen.Width, Screen.Height));
        File.WriteAllBytes(picture, shown.ToPng());
        var colors = CountColors(shown);
        Console.WriteLine($"{Screen.Width} x {Screen.Height}, {colors} colours, {Device.GraphicsName}");
        Result = colors >= FewestColors ? 0 : 1;
        Engine.Quit();
    }

    static int CountColors(Texture shown)
    {
        var seen = new HashSet<int>();
        var pixels = shown.Pixels;
        // The fourth byte of each pixel is left out, so transparency alone makes no new colour.
        for (var i = 0; i + 3 < pixels.Length; i += 4)
            seen.Add(pixels[i] << 16 | pixels[i + 1] << 8 | pixels[i + 2]);
        return seen.Count;
    }

    sealed class Watch : Behaviour;
}
