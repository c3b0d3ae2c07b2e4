namespace Brenk;

/// <summary>A panel that the player can move about within an area.</summary>
public sealed class DragUI : SBehaviour, IPointerDown, IDrag
{
    // As the area sees them: the panel may lie deeper.
    Vector3 mOriginalLocalPointerPosition, mOriginalPanelLocalPosition;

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
        if (panelRectTransform.IsAlive() && FindFinger(e, out var finger))
            (mOriginalPanelLocalPosition, mOriginalLocalPointerPosition) = (Place, finger);
    }

    public void OnDrag(PointerEvent e)
    {
        if (!panelRectTransform.IsAlive() || !AreaRectTransform.IsAlive())
            return;

        var place = FindFinger(e, out var finger) ? mOriginalPanelLocalPosition + finger - mOriginalLocalPointerPosition : Place;
        var (panel, area) = (panelRectTransform.Area, AreaRectTransform.Area);
        var (min, max) = (area.Min - panel.Min, area.Max - panel.Max);
        Place = new Vector3(Within(place.X, min.X, max.X), Within(place.Y, min.Y, max.Y), mOriginalPanelLocalPosition.Z);
    }

    Vector3 Place
    {
        get => AreaRectTransform!.Owner.PointToLocal(panelRectTransform!.Owner.Position);
        set => panelRectTransform!.Owner.Position = AreaRectTransform!.Owner.PointToWorld(value);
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
