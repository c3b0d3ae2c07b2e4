namespace Brenk;

/// <summary>How a page view is laid out and when it turns, as its template says.</summary>
public sealed class PageViewConfig : Behaviour
{
    public enum eMoveType
    {
        Speed,
        Distance,
    }

    /// <summary>What turns the page when the finger lets go before the next one is in the middle.</summary>
    [TemplateField] public eMoveType MoveType { get; set; }

    /// <summary>Of an item; zero takes the template's size.</summary>
    [TemplateField] public Vector2 CellSize { get; set; }

    [TemplateField] public Vector2 Spacing { get; set; }

    /// <summary>Items in a row, or in a column where pages turn sideways.</summary>
    [TemplateField] public int maxPerLine { get; set; } = 1;

    [TemplateField] public int EachPageCount { get; set; } = 1;

    /// <summary>The dots that show the present page.</summary>
    [TemplateField] public PageIndex? pageIndex { get; set; }

    /// <summary>Units per second.</summary>
    [TemplateField] public float move2NextSpeed { get; set; } = 1000;

    [TemplateField] public float MoveDistance { get; set; } = 200;

    /// <summary>Whether a page is as large as the view.</summary>
    [TemplateField] public bool IsFullSize { get; set; } = true;
}
