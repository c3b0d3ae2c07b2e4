namespace Brenk;

/// <summary>Whether a sound may start while it still loads for an earlier call.</summary>
public enum EAudioType
{
    Null,
    Add,
    IsReplace,
}
