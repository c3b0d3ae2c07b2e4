namespace Motor;

/// <summary>What comes after a clip's end. Default is what the clip itself says.</summary>
public enum WrapMode
{
    Default,
    Once,
    Loop,
}
