namespace Brenk;

/// <summary>A window on a desktop, without any shop.</summary>
public sealed class PlatformDesktop : PlatformNoSDK
{
    /// <summary>How many milliseconds after its end the program shall start again; null: not at all.</summary>
    public static int? Again { get; private set; }

    public override void Quit(string data) => Engine.Quit();

    /// <summary>Much of the game lives as long as its process, so only a new one begins anew.</summary>
    public override void Restart(int miliSeconds)
    {
        Again = Math.Max(0, miliSeconds);       // -1 would be for ever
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

    /// <summary>In MB.</summary>
    public override int GetUseMemory() => (int)(Environment.WorkingSet >> 20);

    /// <summary>Puts a picture of the game among the user's own, and calls when that is over.</summary>
    public override void OnSaveImageToAlbum(string fileName, LuaFunction? callback) => Starter.Instance.StartRoutine(SaveScreen(fileName, callback));

    static IEnumerator<Wait?> SaveScreen(string fileName, LuaFunction? callback)
    {
        yield return Wait.EndOfFrame;

        var album = Environment.GetFolderPath(Environment.SpecialFolder.MyPictures, Environment.SpecialFolderOption.DoNotVerify);
        var path = FreePath($"{(album != "" ? album : Folders.PersistentData)}/Screenshots/{Path.GetFileName(fileName)}");
        Logger.LogInfo("截图路径:" + path);
        WriteScreen(path);
        callback?.CallOnce();
    }

    // The name is the time, but two pictures can have the same one.
    static string FreePath(string path)
    {
        var free = path;
        for (var number = 2; File.Exists(free); number++)
            free = $"{Path.ChangeExtension(path, null)}_{number}{Path.GetExtension(path)}";
        return free;
    }

    /// <summary>At the end of a frame. Where nothing can be written there is no picture, and the game goes on.</summary>
    public static void WriteScreen(string path)
    {
        var screen = Screen.Read(new Rect(0, 0, Screen.Width, Screen.Height));
        try
        {
            UtilFile.WriteFile(screen.ToPng(), path);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Logger.LogError($"The picture {path} cannot be written: {e.Message}");
        }

        screen.Destroy();
    }
}
