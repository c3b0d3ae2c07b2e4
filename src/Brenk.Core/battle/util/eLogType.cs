namespace Brenk;

/// <summary>The battle logs, each in a folder of its name.</summary>
public enum eLogType
{
    PVP = 0,
    Error = 1,
    Start = 2,
    End = 3,
}
