namespace Brenk;

/// <summary>Fills its parent, but for an inset at both sides.</summary>
public sealed class PavoFullScreen : Behaviour
{
    /// <summary>The inset of all screens.</summary>
    public static float Width { get; set; }

    [TemplateField] public bool IsFullScreen { get; set; } = true;
}
