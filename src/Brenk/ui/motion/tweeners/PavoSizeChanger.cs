/*
 * Sets the height or width of its own rect in each frame to Offset plus the lengths of the listed
 * rects that are alive and active.
 */
namespace Brenk;

/// <summary>Makes its object as long as several others together.</summary>
public sealed class PavoSizeChanger : Behaviour
{
    [TemplateField] public List<UIRect> IncludeRects { get; set; } = [];
    [TemplateField] public bool IsVertical { get; set; } = true;
    [TemplateField] public float Offset { get; set; }

    protected override void Update(float seconds)
    {
        var (length, own) = (Offset, Owner.Rect!);
        foreach (var rect in IncludeRects)
        {
            if (rect.IsAlive() && rect.Owner.ActiveInHierarchy)
                length += IsVertical ? rect.Height : rect.Width;
        }

        // Writes only a changed length, so a settled layout is not set again in every frame.
        if (IsVertical && own.Height != length)
            own.Height = length;
        else if (!IsVertical && own.Width != length)
            own.Width = length;
    }
}
