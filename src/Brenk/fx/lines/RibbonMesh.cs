/*
 * Turns the points of a trail into a strip of triangles. Each point gives two vertices, base and
 * tip, and each pair of neighbours gives two triangles. Make has to come first, since Draw does
 * nothing without a mesh. The arrays are kept between draws and rewritten from the trail each
 * time.
 */
namespace Brenk;

/// <summary>The triangles of a <see cref="SfxTrail"/>. Its arrays only grow; what is left over of them shows nothing.</summary>
sealed class RibbonMesh
{
    Mesh? mMesh;
    Vector3[] mVertices = [];
    Color32[] mColors = [];
    Vector2[] mUv = [];
    int[] mTriangles = [];

    public Mesh Make(string name) => mMesh = new Mesh { Name = name };

    public void Destroy()
    {
        mMesh?.Destroy();
        mMesh = null;
    }

    public void Clear() => mMesh?.Clear();

    /// <summary>
    /// Needs at least two shown points, which SfxTrail checks; with none, the index of the last
    /// vertex would be negative.
    /// </summary>
    public void Draw(SfxTrail trail)
    {
        if (mMesh is not { } mesh)
            return;

        var count = trail.Shown.Count;
        Grow(count);
        for (var i = 0; i < count; i++)
            Write(trail, i, count);
        // Unused vertices gather on the last tip and unused triangles become 0, 0, 0, which has no
        // area. Three points use 6 vertices and 12 indices.
        Array.Fill(mVertices, mVertices[2 * count - 1], 2 * count, mVertices.Length - 2 * count);
        Array.Clear(mTriangles, 6 * (count - 1), mTriangles.Length - 6 * (count - 1));
        (mesh.Vertices, mesh.Colors, mesh.Uv, mesh.Triangles) = (mVertices, mColors, mUv, mTriangles);
    }

    void Grow(int points)
    {
        if (2 * points <= mVertices.Length)
            return;

        // At least doubles the room, so that growing stays rare: from 4 points, a fifth makes room
        // for 8. Old contents are dropped, as Draw writes everything anew.
        var room = Math.Max(points, mVertices.Length);
        (mVertices, mColors, mUv, mTriangles) = (new Vector3[2 * room], new Color32[2 * room], new Vector2[2 * room], new int[6 * room]);
    }

    void Write(SfxTrail trail, int i, int count)
    {
        var point = trail.Shown[i];
        var age = (Clock.Game - point.timeCreated) / trail.lifeTime;
        // Half is added at each end, so a size of 1 doubles the width.
        var wider = (point.tipPosition - point.basePosition) * (SizeAt(trail.sizes, age) * 0.5f);
        var color = ColorAt(trail.colors, age).ToBytes();
        var (first, second) = (2 * i, 2 * i + 1);
        (mVertices[first], mVertices[second]) = (point.basePosition - wider, point.tipPosition + wider);
        (mColors[first], mColors[second]) = (color, color);
        (mUv[first], mUv[second]) = (new Vector2((float)i / count, 0), new Vector2((float)i / count, 1));
        if (i == 0)
            return;

        // The previous point's base vertex. For i = 1 the triangles are 0, 1, 2 and 3, 2, 1, which
        // share an edge and wind the same way.
        var corner = first - 2;
        var piece = mTriangles.AsSpan(6 * (i - 1), 6);
        (piece[0], piece[1], piece[2]) = (corner, corner + 1, corner + 2);
        (piece[3], piece[4], piece[5]) = (corner + 3, corner + 2, corner + 1);
    }

    static Color ColorAt(Color[] colors, float age)
    {
        if (colors.Length == 0)
            return Color.Lerp(Color.White, Color.Clear, age);

        var (from, to, share) = Between(colors.Length, age);
        return Color.Lerp(colors[from], colors[to], share);
    }

    static float SizeAt(float[] sizes, float age)
    {
        if (sizes.Length == 0)
            return 0;

        var (from, to, share) = Between(sizes.Length, age);
        return Numbers.Lerp(sizes[from], sizes[to], share);
    }

    static (int From, int To, float Share) Between(int count, float age)
    {
        // Three entries at age 0.75 give place 1.5: halfway from entry 1 to 2. At age 1 both
        // indices are the last entry.
        var place = Numbers.Clamp01(age) * (count - 1);
        var from = Math.Min((int)place, count - 1);
        return (from, Math.Min(from + 1, count - 1), place - from);
    }
}
