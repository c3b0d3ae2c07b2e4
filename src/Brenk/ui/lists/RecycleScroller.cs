namespace Brenk;

/// <summary>A list of equal cells that are used again, filled by its data source.</summary>
public sealed class RecycleScroller : Behaviour
{
    /// <summary>Where its cells come from.</summary>
    public ScrollerControllerLua? Controller { get; set; }

    /// <summary>Whether the last cell is followed by the first.</summary>
    [TemplateField] public bool Loop { get; set; }
}
