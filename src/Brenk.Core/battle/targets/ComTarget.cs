namespace Brenk;

/// <summary>Where a unit looks for targets, and for which. Whoever lets it look sets this first.</summary>
public sealed class ComTarget : ICom
{
    readonly List<int> mMonsterTypes = [];

    /// <summary>How many are kept; −1: all.</summary>
    public int number { get; set; } = -1;
    public Vector3 Pos { get; set; }
    public List<int>? ExcludeTargetType { get; set; }
    public bool ExcludeStealthMode { get; set; }

    // Whom a general means.
    public int MoveTargetId { get; set; }
    public int AttackTargetId { get; set; }
    public bool IsLockTarget { get; set; }

    /// <summary>How a bullet chooses whom its burst meets.</summary>
    public int AOEConfigId { get; set; }

    public eRangeType RangeType { get; set; } = eRangeType.Circle;

    /// <summary>The radius of a circle, or the length of a rectangle along x.</summary>
    public float Width { get; set; }

    /// <summary>The inner radius of a ring, or the length of a rectangle along z.</summary>
    public float Height { get; set; }

    public void SetRange(eRangeType t, float w, float h) => (RangeType, Width, Height) = (t, w, h);

    /// <summary>Which guests count; none: all.</summary>
    public IReadOnlyList<int> MonsterTypes => mMonsterTypes;

    public void SetMonsterTypes(List<int>? list)
    {
        mMonsterTypes.Clear();
        if (list != null)
            mMonsterTypes.AddRange(list);
    }

    public bool IsInRange(Vector3 curPos, Vector3 targetPos, float hitRaidus) => IsInRange(curPos, targetPos, Width, Height, RangeType, hitRaidus);

    public static bool IsInRange(Vector3 curPos, Vector3 targetPos, float Width, float Height, eRangeType RangeType, float hitRaidus)
    {
        switch (RangeType)
        {
            case eRangeType.Circle:
                return Vec.FlatDistance(curPos, targetPos) < Width + hitRaidus;
            case eRangeType.Ring:
                var distance = Vec.FlatDistance(curPos, targetPos);
                return distance < Width + hitRaidus && distance > Height - hitRaidus;
            case eRangeType.Rect:
                return MathF.Abs(targetPos.X - curPos.X) <= (Width + hitRaidus) / 2 && MathF.Abs(targetPos.Z - curPos.Z) <= (Height + hitRaidus) / 2;
            default:
                return false;
        }
    }

    /// <summary>Whether a target is in a fan that opens by angle to either side. One beyond the arc is not, even if it touches it.</summary>
    public static bool IsInFan(Vector3 oriPos, Vector3 forwardDir, Vector3 targetPos, float radius, float angle, float targetRadius)
    {
        var target = targetPos with { Y = oriPos.Y };
        if (Vec.Distance(oriPos, target) > radius + targetRadius)
            return false;

        if (Vec.Angle(forwardDir, target - oriPos) <= angle)
            return true;

        return targetRadius > 0 && (IsOnEdge(-angle) || IsOnEdge(angle));

        bool IsOnEdge(float degrees)
        {
            var end = oriPos + Vec.TurnY(Vec.Normalize(forwardDir), degrees) * radius;
            return Line.IsCircleIntersectLineSeg(targetPos.X, targetPos.Z, targetRadius, oriPos.X, oriPos.Z, end.X, end.Z);
        }
    }

    /// <summary>Whether a circle touches a rectangle, given by its corners in order.</summary>
    public static bool RectCircleIntersect(ReadOnlySpan<Vector2> rectPoints, Vector2 circleCenter, float circleRadius)
    {
        if (Polygon.isBelong(rectPoints, circleCenter))
            return true;

        for (var i = 0; i < rectPoints.Length; i++)
        {
            var distance = Line.distanceFromPointToSegment(rectPoints[i], rectPoints[(i + 1) % rectPoints.Length], circleCenter);
            if (distance < circleRadius || Vec.Distance(rectPoints[i], circleCenter) <= circleRadius)
                return true;
        }

        return false;
    }

    protected override void OnDispose()
    {
        mMonsterTypes.Clear();
        number = -1;
        Pos = default;
        ExcludeTargetType = null;
        ExcludeStealthMode = false;
        MoveTargetId = AttackTargetId = AOEConfigId = 0;
        IsLockTarget = false;
        SetRange(eRangeType.Circle, 0, 0);
    }
}
