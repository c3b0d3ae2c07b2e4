/*
 * Holds an object at a corner of the target, or midway between two of them. Update recomputes the
 * place each frame and moves the object only when it differs. A move calls OnPosChange, which
 * OnCreate ties to the anchor that hangs on this one, so a chain settles within one frame.
 */
namespace Brenk;

/// <summary>Keeps its object at an edge or a corner of another one.</summary>
public sealed class PavoAnchor : Behaviour
{
    public enum eAnchorType
    {
        Top,
        Bottom,
        Left,
        Right,
        TopLeft,
        TopRight,
        BottomLeft,
        BottonRight,
    }

    [TemplateField] public eAnchorType anchor { get; set; }
    [TemplateField] public UIRect? target { get; set; }
    [TemplateField] public Vector3 offSet { get; set; }

    /// <summary>
    /// Holds one listener, because OnCreate assigns it; other anchors on the same target follow in
    /// their own Update.
    /// </summary>
    public Action? OnPosChange { get; set; }

    public void UpdatePositionByAnchor()
    {
        if (!target.IsAlive())
            return;

        Span<Vector3> corners = stackalloc Vector3[4];
        target.Corners(corners);
        var (bottomLeft, topLeft, topRight, bottomRight) = (corners[0], corners[1], corners[2], corners[3]);
        var point = anchor switch
        {
            eAnchorType.Top => (topLeft + topRight) / 2,
            eAnchorType.Bottom => (bottomLeft + bottomRight) / 2,
            eAnchorType.Left => (bottomLeft + topLeft) / 2,
            eAnchorType.Right => (topRight + bottomRight) / 2,
            eAnchorType.TopLeft => topLeft,
            eAnchorType.TopRight => topRight,
            eAnchorType.BottomLeft => bottomLeft,
            _ => bottomRight,
        };
        // The offset counts in the parent's space, after the conversion. Without a parent, Top
        // between (0, 100) and (200, 100) with offset (0, -10) gives (100, 90).
        point = (Owner.Parent?.PointToLocal(point) ?? point) + offSet;
        if (point == Owner.LocalPosition)
            return;

        Owner.LocalPosition = point;
        OnPosChange?.Invoke();
    }

    // Those that hang on each other move in the same frame.
    protected override void OnCreate() => target?.Owner.Get<PavoAnchor>()?.OnPosChange = UpdatePositionByAnchor;

    protected override void Update(float seconds) => UpdatePositionByAnchor();
}
