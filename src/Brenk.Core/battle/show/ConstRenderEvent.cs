namespace Brenk;

/// <summary>The events of <see cref="ComRenderEvent"/>.</summary>
public static class ConstRenderEvent
{
    public const int RestoreLayer = 1;

    /// <summary>With the id of the other model.</summary>
    public const int OnChangeShape = 2;
    public const int RecoverShape = 3;

    /// <summary>With whom to look at.</summary>
    public const int ForceFace = 4;

    /// <summary>With the layer.</summary>
    public const int SetLayer = 5;
}
