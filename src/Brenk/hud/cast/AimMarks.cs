namespace Brenk;

/// <summary>The marks that show on the ground where a trick will land.</summary>
[Flags]
public enum AimMarks
{
    None = 0,

    /// <summary>How far it may be aimed.</summary>
    SelfRange = 1,
    SingleTarget = 2,
    Area = 4,
    FullScreen = 8,

    /// <summary>A band from the tower to wherever it is aimed, and one across the field.</summary>
    Scrape = 16,
    ScrapeHorizontal = 32,
    EightDirections = 64,
    FanSplit = 128,

    // For tricks that help a tower.
    AllySelfRange = 256,
    AllySingleTarget = 512,
    AllyArea = 1024,
    AllyFullScreen = 2048,
    TargetMarks = 4096,
}
