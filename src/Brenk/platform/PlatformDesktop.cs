namespace Brenk;

/// <summary>A window on a desktop, without any shop.</summary>
public sealed class PlatformDesktop : PlatformNoSDK
{
    /// <summary>How many milliseconds after its end the program shall start again; null: not at all.</summary>
    public static int? Again { get; private set; }

    public override void Quit(string data)
    {
        // A slip of the finger must not end a battle.
        if (data != "UserQuit" || QuitQuestion.IsAnswered())
            Engine.Quit();
    }

    /// <summary>Much of the game lives as long as its process, so only a new one begins anew.</summary>
    public override void Restart(int miliSeconds)
    {
        Again = miliSeconds;
        Engine.Quit();
    }

    /// <summary>Installing is left to the player.</summary>
    public override void GoUpdatePackage(string downloadUrl, string title, string updateTip)
    {
        NativePanel.Instance?.SetText($"{title}\n{updateTip.Trim()}");
        if (downloadUrl.StartsWith("https://", StringComparison.OrdinalIgnoreCase))
            Device.OpenUrl(downloadUrl);
        else
            Logger.LogWarning($"A new version is offered at {downloadUrl}, which is no safe address.");
    }
}
