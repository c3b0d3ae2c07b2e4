/*
 * Keeps its points in an array that may be longer than the line, with count marking the part in
 * use. Bounds, copying and drawing all go through the Points span over that part, and Ribbon makes
 * the band from it.
 */
namespace Motor;

/// <summary>A band through points of the world, wherever its object stands.</summary>
public sealed class LineRenderer : Renderer
{
    Vector3[] points = [];
    int count;

    public int Count
    {
        get => count;
        set
        {
            ArgumentOutOfRangeException.ThrowIfNegative(value);
            if (value > points.Length)
                Array.Resize(ref points, Math.Max(value, points.Length * 2));
            // Shrinking leaves old points in the array, so growing again has to zero them: from 5
            // to 2 to 4 clears places 2 and 3.
            if (value > count)
                Array.Clear(points, count, value - count);
            count = value;
        }
    }

    public float StartWidth { get; set; } = 1;
    public float EndWidth { get; set; } = 1;
    public Gradient Colors { get; set; } = new();

    public override Bounds Bounds => Ribbon.BoundsOf(Points, MathF.Max(StartWidth, EndWidth));

    internal override Material Fallback => Effects.Plain;

    Span<Vector3> Points => points.AsSpan(0, count);

    public void SetPoint(int index, Vector3 point) => Points[index] = point;

    /// <summary>All at once; the line then has so many.</summary>
    public void SetPoints(ReadOnlySpan<Vector3> points)
    {
        // Count comes first because it may replace the array that Points looks into.
        Count = points.Length;
        points.CopyTo(Points);
    }

    internal override void Cloned(Component original) => SetPoints(((LineRenderer)original).Points);

    internal override void Write(DrawList frame, Camera camera) =>
        Ribbon.Write(frame, Points, StartWidth, EndWidth, Colors, camera);
}
