namespace Brenk;

/// <summary>
/// Draws a fading ribbon behind two points of a moving thing, like the edge of a blade. What it has recorded is smoothed,
/// so that quick swings look round.
/// </summary>
public sealed class SfxTrail : Behaviour
{
    const int NodesToSmooth = 4;

    // Oldest first. Several smoothed ones may be the same point: what moves it moves them all.
    readonly List<Point> mPoints = [];
    readonly List<Point> mSmoothPoints = [];
    readonly RibbonMesh mRibbon = new();
    SceneObject? mTrailGO;
    Vector3 mLastPos;

    [TemplateField] public bool emit { get; set; } = true;

    /// <summary>Seconds of recording that are left; 0: without end.</summary>
    [TemplateField] public float emitTime { get; set; }
    [TemplateField] public Material? material { get; set; }

    /// <summary>Seconds that a point is seen.</summary>
    [TemplateField] public float lifeTime { get; set; } = 1;

    /// <summary>From a new point to an old one, evenly.</summary>
    [TemplateField] public Color[] colors { get; set; } = [];

    /// <summary>The same way: how much wider than from base to tip.</summary>
    [TemplateField] public float[] sizes { get; set; } = [];

    /// <summary>Moves that are shorter are not recorded, longer ones than the next always.</summary>
    [TemplateField] public float minVertexDistance { get; set; } = 0.1f;
    [TemplateField] public float maxVertexDistance { get; set; } = 10;

    /// <summary>Degrees. In between, only turns beyond it are recorded.</summary>
    [TemplateField] public float maxAngle { get; set; } = 3;

    /// <summary>Its object goes with the last of the ribbon.</summary>
    [TemplateField] public bool autoDestruct { get; set; }

    /// <summary>Steps between two points; 0: it stays edged.</summary>
    [TemplateField] public int subdivisions { get; set; } = 4;
    [TemplateField] public SceneObject? baseGO { get; set; }
    [TemplateField] public SceneObject? tipGO { get; set; }

    bool IsSmooth => subdivisions >= 1;
    internal IReadOnlyList<Point> Shown => IsSmooth ? mSmoothPoints : mPoints;

    internal sealed class Point(Vector3 basePosition, Vector3 tipPosition, float timeCreated)
    {
        public float timeCreated = timeCreated;
        public Vector3 basePosition = basePosition, tipPosition = tipPosition;
    }

    // Its points are places of the world, so the ribbon's own object stands in the middle of it.
    protected override void OnEnable()
    {
        mLastPos = Owner.Position;
        mPoints.Clear();                // of where it was before it waited in a pool
        mSmoothPoints.Clear();
        mTrailGO = new SceneObject("Trail") { Layer = Owner.Layer };
        mTrailGO.Add(new MeshRenderer { Mesh = mRibbon.Make(Owner.Name + "TrailMesh"), SharedMaterial = material });
    }

    protected override void OnDisable()
    {
        mTrailGO?.Destroy();
        mRibbon.Destroy();
    }

    protected override void Update(float seconds)
    {
        if (emit && emitTime != 0)
        {
            emitTime -= seconds;
            emit = emitTime > 0;
            if (emitTime == 0)
                emitTime = -1;
        }

        if (!emit && mPoints.Count == 0 && autoDestruct)
        {
            Owner.Destroy();
            return;
        }

        if (!Camera.Main.IsAlive() || !baseGO.IsAlive() || !tipGO.IsAlive())
            return;

        if (emit)
            Record(baseGO.Position, tipGO.Position);
        RemoveOldPoints(mPoints);
        if (mPoints.Count == 0)
            mRibbon.Clear();
        RemoveOldPoints(mSmoothPoints);
        if (Shown.Count >= 2)
            mRibbon.Draw(this);
    }

    void Record(Vector3 basePosition, Vector3 tipPosition)
    {
        var way = Vector3.DistanceSquared(mLastPos, Owner.Position);
        if (way > minVertexDistance * minVertexDistance && (mPoints.Count < 3 || HasTurned() || way > maxVertexDistance * maxVertexDistance))
        {
            mPoints.Add(new Point(basePosition, tipPosition, Clock.Game));
            mLastPos = Owner.Position;
            if (IsSmooth)
                Smooth();
            return;
        }

        Follow(mPoints.LastOrDefault());
        if (IsSmooth)
            Follow(mSmoothPoints.LastOrDefault());

        void Follow(Point? last)
        {
            if (last != null)
                (last.basePosition, last.tipPosition) = (basePosition, tipPosition);
        }
    }

    bool HasTurned() =>
        Vec.Angle(mPoints[^2].tipPosition - mPoints[^3].tipPosition, mPoints[^1].tipPosition - mPoints[^2].tipPosition) > maxAngle;

    // A new point changes the curve through the three parts before it.
    void Smooth()
    {
        for (var i = mPoints.Count == 1 ? subdivisions : 0; i <= subdivisions; i++)
            mSmoothPoints.Add(mPoints[^1]);
        if (mPoints.Count < NodesToSmooth)
            return;

        Span<Vector3> tips = stackalloc Vector3[NodesToSmooth], bases = stackalloc Vector3[NodesToSmooth];
        for (var i = 0; i < NodesToSmooth; i++)
            (tips[i], bases[i]) = (mPoints[mPoints.Count - NodesToSmooth + i].tipPosition, mPoints[mPoints.Count - NodesToSmooth + i].basePosition);

        var (from, to) = (mPoints[^NodesToSmooth].timeCreated, mPoints[^1].timeCreated);
        var count = (NodesToSmooth - 1) * (subdivisions + 1) + 1;
        for (var n = 0; n < count; n++)
        {
            var index = mSmoothPoints.Count - count + n;
            if (index >= 0)
                mSmoothPoints[index] = new Point(OnCurve(bases, n), OnCurve(tips, n), from + (to - from) * n / count);
        }
    }

    /// <summary>The place after so many steps on the curve through some points.</summary>
    Vector3 OnCurve(ReadOnlySpan<Vector3> nodes, int step)
    {
        var steps = subdivisions + 1;
        var part = Math.Min(step / steps, nodes.Length - 2);
        return CatmullRom(nodes[Math.Max(0, part - 1)], nodes[part], nodes[part + 1], nodes[Math.Min(nodes.Length - 1, part + 2)], step - part * steps, steps);
    }

    /// <summary>Between the second and the third point, after a share of the time.</summary>
    public static Vector3 CatmullRom(Vector3 previous, Vector3 start, Vector3 end, Vector3 next, float elapsedTime, float duration)
    {
        var t = elapsedTime / duration;
        var (t2, t3) = (t * t, t * t * t);
        return previous * (t2 - 0.5f * t3 - 0.5f * t) + start * (1.5f * t3 - 2.5f * t2 + 1) + end * (0.5f * t + 2 * t2 - 1.5f * t3) + next * (0.5f * t3 - 0.5f * t2);
    }

    void RemoveOldPoints(List<Point> points)
    {
        var old = 0;
        while (old < points.Count && Clock.Game - points[old].timeCreated > lifeTime)
            old++;
        points.RemoveRange(0, old);
    }
}
