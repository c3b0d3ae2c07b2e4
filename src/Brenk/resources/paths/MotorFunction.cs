namespace Brenk;

/// <summary>What the game asks of the engine and its platform. Each can be exchanged.</summary>
public static class MotorFunction
{
    /// <summary>Where a web request finds the files that came with the game.</summary>
    public static Func<string> WWWStreamingAssetPath { get; set; } = Util.WWWStreamingAssetPath;

    /// <summary>The folder of downloaded bundles is named after it.</summary>
    public static Func<string> GetPlatform { get; set; } = () => "Android";

    public static Func<GamePlatform> RunPlatform { get; set; } = UtilPlatform.RunPlatform;

    /// <summary>Folders of this version's files and of those that came with the game.</summary>
    public static Func<string> CompressVersion { get; set; } = () => GameSettings.CompressVersionPath;
    public static Func<string> CompressUnVersion { get; set; } = () => GameSettings.CompressUnVersionPath;

    /// <summary>The name that a file has among those that came with the game.</summary>
    public static Func<string, string> GetStreamAssetingPath { get; set; } = name => name;

    /// <summary>Scene objects, components and assets end only through these two.</summary>
    public static Action<SceneObject?> DestroySelf { get; set; } = o => o?.Destroy();
    public static Action<EngineObject?> DestoryObject { get; set; } = o => o?.Destroy();

    /// <summary>Starts a routine; null when it fails at once, which is logged.</summary>
    public static Routine? InvokeStart(Behaviour initiator, IEnumerator<Wait?> routine)
    {
        try
        {
            return initiator.StartRoutine(routine);
        }
        catch (Exception e)
        {
            Logger.LogException(e);
            return null;
        }
    }
}
