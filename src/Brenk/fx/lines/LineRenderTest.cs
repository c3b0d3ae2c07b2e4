/*
 * Rebuilds one point list on each Update, from the owner's position and the living objects in
 * trans, and gives it to all lines found at Start. Lines added below it later are not picked up.
 */
namespace Brenk;

/// <summary>Draws the lines below it from its own place through others.</summary>
public sealed class LineRenderTest : Behaviour
{
    readonly List<Vector3> PositionList = [];
    List<LineRenderer> mLineRenderers = [];

    [TemplateField] public SceneObject?[] trans { get; set; } = [];

    protected override void Start() => mLineRenderers = Owner.GetAllInChildren<LineRenderer>(inactive: false);

    protected override void Update(float seconds)
    {
        PositionList.Clear();
        if (trans.Length > 0)
            PositionList.Add(Owner.Position);
        foreach (var next in trans)
        {
            if (next.IsAlive())
                PositionList.Add(next.Position);
        }

        // With trans empty the list is empty too, so the lines get no points.
        foreach (var line in mLineRenderers)
            line.SetPoints(System.Runtime.InteropServices.CollectionsMarshal.AsSpan(PositionList));
    }
}
