namespace Motor;

/// <summary>What can happen to a film, as the scripts know it.</summary>
public enum VideoEvent
{
    MetaDataReady = 0,
    Ready = 1,
    Started = 2,
    FirstFrameReady = 3,
    Finished = 4,
    Closing = 5,
    Error = 6,
}
