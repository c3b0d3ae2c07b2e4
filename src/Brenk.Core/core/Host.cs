namespace Brenk;

/// <summary>What the rules ask of the program around them. Untouched, it serves a test.</summary>
public static class Host
{
    /// <summary>The scripts, once they run.</summary>
    public static LuaState? Scripts { get; set; }

    /// <summary>Reads a text of the content, "Config/ConfigOther.txt"; null when there is none.</summary>
    public static Func<string, string?> ReadText { get; set; } = _ => null;

    /// <summary>Folder of the files that came with the game.</summary>
    public static string StreamingAssets { get; set; } = AppContext.BaseDirectory;

    /// <summary>Folder that the game may write to.</summary>
    public static string PersistentData { get; set; } = Path.Combine(Path.GetTempPath(), "brenk");

    /// <summary>The player as error reports name him.</summary>
    public static Func<string> PlayerId { get; set; } = () => "null";

    /// <summary>Takes how many frames a second the engine shall run.</summary>
    public static Action<int> FrameRate { get; set; } = _ => { };

    /// <summary>Real time since the start.</summary>
    public static Func<float> Seconds { get; set; } = () => 0;

    /// <summary>How long the last frame took.</summary>
    public static Func<float> Delta { get; set; } = () => 1 / 30f;

#pragma warning disable RS0030 // The one place that asks the system.
    public static Func<DateTime> Now { get; set; } = () => DateTime.Now;
#pragma warning restore RS0030
}
