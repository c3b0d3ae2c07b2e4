/*
 * Draws a five-cornered shape from shares between the middle and the outer points. refresh works
 * out the corners and marks the mesh dirty; Build makes triangles of them round the middle. After
 * a change to Values or maxPoints, refresh must be called, or the old corners stay.
 */
namespace Brenk;

/// <summary>Shows five values as a star with five corners.</summary>
public sealed class Radar : Graphic
{
    readonly Vector2[] mVertexes = new Vector2[5];
    Texture? mTex;

    /// <summary>Shares of the way to each outer point.</summary>
    [TemplateField] public float[] Values { get; set; } = [];
    [TemplateField] public UIRect[] maxPoints { get; set; } = [];

    public override Texture? MainTexture => mTex;

    protected override void OnEnable() => refresh();

    public void refresh()
    {
        // A corner without a value or an outer point keeps its last place, at first the middle.
        for (var i = 0; i < Math.Min(mVertexes.Length, Math.Min(maxPoints.Length, Values.Length)); i++)
            mVertexes[i] = Vec.Lerp(Vector2.Zero, maxPoints[i].AnchoredPosition, Values[i]);
        MarkDirty();
    }

    protected override void Build(UIMesh mesh)
    {
        mTex = Material.MainTexture;
        var white = Color.White.ToBytes();
        foreach (var corner in mVertexes)
            mesh.Vertex(new Vector3(corner, 0), white, Vector2.UnitY);
        var middle = mesh.Vertex(Vector3.Zero, white, new Vector2(0.5f));
        // The remainder closes the ring: the last triangle joins corners 4 and 0.
        for (var i = 0; i < mVertexes.Length; i++)
            mesh.Triangle(i, (i + 1) % mVertexes.Length, middle);
    }
}
