namespace Brenk;

/// <summary>A scroll view: its content follows the finger, swings out and springs back at its ends.</summary>
public class ScrollRectEx : ISCVCenter, IDragInit, IDragBegin, IDrag, IDragEnd, IScroll
{
    [TemplateField] public override UIRect? content { get; set; }
    [TemplateField] public UIRect? viewport { get; set; }
    [TemplateField] public override bool horizontal { get; set; } = true;
    [TemplateField] public bool vertical { get; set; } = true;
    [TemplateField] public override MovementType movementType { get; set; } = MovementType.Elastic;
    [TemplateField] public float elasticity { get; set; } = 0.1f;
    [TemplateField] public override bool inertia { get; set; } = true;
    [TemplateField] public float decelerationRate { get; set; } = 0.135f;
    [TemplateField] public float scrollSensitivity { get; set; } = 1;
    [TemplateField] public Scrollbar? horizontalScrollbar { get; set; }
    [TemplateField] public Scrollbar? verticalScrollbar { get; set; }

    public override Vector2 velocity { get; set; }

    /// <summary>Whether drags move the content.</summary>
    public bool contentMoveEnable { get; set; } = true;

    /// <summary>Another control hands its drags over and keeps the content in bounds itself.</summary>
    public bool IsDragByOther { get; set; }

    /// <summary>Where the content is, from 0 to 1.</summary>
    public Signal<Vector2> onValueChanged { get; } = new();

    public virtual float horizontalNormalizedPosition
    {
        get => throw new NotImplementedException();
        set => throw new NotImplementedException();
    }

    public virtual float verticalNormalizedPosition
    {
        get => throw new NotImplementedException();
        set => throw new NotImplementedException();
    }

    public void SetEnable(bool enable) => throw new NotImplementedException();
    public void UpdateBounds() => throw new NotImplementedException();
    public void ScrolllToHorizontalPercent(float endValue, float time) => throw new NotImplementedException();
    public override void StopMovement() => velocity = Vector2.Zero;

    public virtual void OnDragInit(PointerEvent e) => throw new NotImplementedException();
    public virtual void OnDragBegin(PointerEvent e) => throw new NotImplementedException();
    public virtual void OnDrag(PointerEvent e) => throw new NotImplementedException();
    public virtual void OnDragEnd(PointerEvent e) => throw new NotImplementedException();
    public virtual void OnScroll(PointerEvent e) => throw new NotImplementedException();
}
