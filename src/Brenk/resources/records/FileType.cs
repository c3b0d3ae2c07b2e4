namespace Brenk;

/// <summary>What is loaded.</summary>
public enum FileType
{
    Scene,
    Asset,

    /// <summary>A script, read as bytes.</summary>
    Lua,
    Text,
}
