/*
 * Gives scripts one-step access to rectangles and canvases: loose floats are packed into vectors
 * here and passed on without range checks. Nothing is kept between calls. A missing canvas group
 * comes back as null, while a missing parent canvas counts as not drawn.
 */
namespace Brenk;

// Rectangles, canvas groups and canvases.
public static partial class ViewTool
{
    public static void SetRectSize(UIRect rect, float width, float height) => rect.SizeDelta = new Vector2(width, height);
    /// <summary>
    /// Both corners are set together; 0, 0, 1, 1 gives a minimum of (0, 0) and a maximum of (1, 1).
    /// </summary>
    public static void SetRectAnchor(UIRect rect, float minX, float minY, float maxX, float maxY) => (rect.AnchorMin, rect.AnchorMax) = (new Vector2(minX, minY), new Vector2(maxX, maxY));
    public static void SetRectOffsetMin(UIRect rect, float x, float y) => rect.OffsetMin = new Vector2(x, y);
    public static void SetRectOffsetMax(UIRect rect, float x, float y) => rect.OffsetMax = new Vector2(x, y);
    public static void SetRectPivot(UIRect rect, float x, float y) => rect.Pivot = new Vector2(x, y);
    /// <summary>
    /// The second argument is the one that changes.
    /// </summary>
    public static void SetRectPivotByRect(UIRect source, UIRect target) => target.Pivot = source.Pivot;

    /// <summary>In the world.</summary>
    public static void SetRectPosition(UIRect rect, float x, float y, float z) => rect.Owner.Position = new Vector3(x, y, z);

    /// <summary>Puts the second where the first one is.</summary>
    public static void SetRectPositionByTransform(SceneObject source, SceneObject target) => target.Position = source.Position;

    /// <summary>From its anchors; there is no depth.</summary>
    public static void SetRectAnchorPosition(UIRect rect, float x, float y, float z) => rect.AnchoredPosition = new Vector2(x, y);

    /// <summary>
    /// Any component on the object will do, since the lookup goes through its owner.
    /// </summary>
    public static CanvasGroup? GetCanvasGroup(Component comp) => GetCanvasGroupByGO(comp.Owner);
    public static CanvasGroup? GetCanvasGroupByGO(SceneObject go) => go.Get<CanvasGroup>();
    /// <summary>
    /// Needs a real group, so test what the lookups above return before passing it on.
    /// </summary>
    public static void SetCanvasGroupAlpha(CanvasGroup group, float alpha) => group.Alpha = alpha;

    /// <summary>Whether the canvas that it lies on is drawn.</summary>
    public static bool GetParentCanvasEnabledByGO(SceneObject go) => go.GetInParents<Canvas>()?.Enabled == true;
}
