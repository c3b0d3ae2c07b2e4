namespace Brenk;

/// <summary>Where the content comes from.</summary>
public enum ResourceStorageType
{
    MotorEditor,

    /// <summary>Loose files.</summary>
    Resources,

    /// <summary>Bundles: those that were updated, else those that came with the game.</summary>
    PersistentDataPath_StreamingAsset,
}
