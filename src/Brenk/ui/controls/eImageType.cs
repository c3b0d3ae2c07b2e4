namespace Brenk;

/// <summary>Where an image has its sprite from.</summary>
public enum eImageType
{
    Atlas,
    Single,

    /// <summary>From its template.</summary>
    Default,
}
