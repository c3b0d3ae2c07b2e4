namespace Brenk;

/// <summary>A panel that the player can move about within an area.</summary>
public sealed class DragUI : SBehaviour, IPointerDown, IDrag
{
    Vector3 originalLocalPointerPosition, originalPanelLocalPosition;

    /// <summary>What is moved; its own rectangle when there is none.</summary>
    [TemplateField] public UIRect? panelRectTransform { get; set; }

    /// <summary>Where it stays inside; the whole canvas when there is none.</summary>
    [TemplateField] public UIRect? AreaRectTransform { get; set; }

    protected override void InitMono()
    {
        panelRectTransform ??= Owner.Rect;
        AreaRectTransform ??= Owner.GetInParents<Canvas>()?.Owner.Rect;
    }

    protected override void DestroyMono() { }

    public void OnPointerDown(PointerEvent e)
    {
        if (!panelRectTransform.IsAlive() || !FindFinger(e, out var finger))
            return;

        (originalPanelLocalPosition, originalLocalPointerPosition) = (panelRectTransform.Owner.LocalPosition, finger);
    }

    public void OnDrag(PointerEvent e)
    {
        if (!panelRectTransform.IsAlive() || !AreaRectTransform.IsAlive())
            return;

        var (panel, place) = (panelRectTransform, panelRectTransform.Owner.LocalPosition);
        if (FindFinger(e, out var finger))
            place = originalPanelLocalPosition + finger - originalLocalPointerPosition;

        var (min, max) = (AreaRectTransform.Area.Min - panel.Area.Min, AreaRectTransform.Area.Max - panel.Area.Max);
        panel.Owner.LocalPosition = new Vector3(Within(place.X, min.X, max.X), Within(place.Y, min.Y, max.Y), originalPanelLocalPosition.Z);
    }

    // A panel that is larger than its area has no room to move.
    static float Within(float value, float min, float max) => MathF.Max(min, MathF.Min(max, value));

    bool FindFinger(PointerEvent e, out Vector3 place)
    {
        place = default;
        if (!AreaRectTransform.IsAlive() || !AreaRectTransform.FromScreen(e.Position, e.Press.Camera, out var world))
            return false;

        place = AreaRectTransform.Owner.PointToLocal(world) with { Z = 0 };
        return true;
    }
}
