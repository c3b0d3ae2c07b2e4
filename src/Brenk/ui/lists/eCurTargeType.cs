namespace Brenk;

/// <summary>Where scrolling to a row brings it.</summary>
public enum eCurTargeType
{
    Center,
    Top,
}
