namespace Brenk;

/// <summary>A lane: the points that guests walk from one to the next.</summary>
public sealed class AttackLine(int id)
{
    const float Farthest = 99_999;

    readonly List<Vector3> mPaths = [];

    /// <summary>How long the way to each point is from the one before.</summary>
    readonly List<float> mDistance = [];

    public int Id { get; } = id;
    public int Count => mPaths.Count;
    public IReadOnlyList<Vector3> Paths => mPaths;

    public void AddPoint(Vector3 vec)
    {
        mDistance.Add(mPaths.Count == 0 ? 0 : Vec.Distance(mPaths[^1], vec));
        mPaths.Add(vec);
    }

    /// <summary>Beyond its ends, the nearest point there is.</summary>
    public Vector3 GetPoint(int index)
    {
        if (index < 0)
            Logger.LogError($"index 小于0 {index}");
        else if (index >= Count)
            Logger.LogInfo($"获取越界索引， 自动修正 {index}");
        return mPaths[Math.Clamp(index, 0, Count - 1)];
    }

    /// <summary>The way to this point from the one before.</summary>
    public float GetSectionDistance(int index) => mDistance[index];
    public float GetDistance(Vector3 pos, int index) => Vec.Distance(pos, mPaths[Math.Min(index, Count - 1)]);

    /// <summary>What is left to walk from a place, when this point comes next.</summary>
    public float GetDistanceToPathEnd(Vector3 pos, int index)
    {
        index = Math.Min(index, Count - 1);
        var distance = GetDistance(pos, index);
        for (var i = index + 1; i < Count; i++)
            distance += mDistance[i];
        return distance;
    }

    /// <summary>The nearest place on the lane, and the point after it.</summary>
    public ComForwardData GetNearLinePoint(Vector3 pos)
    {
        var nearest = default(ComForwardData);
        var best = Farthest;
        for (var i = 1; i < Count; i++)
        {
            var point = Line.ClosestPointOnSegment(Flat(mPaths[i - 1]), Flat(mPaths[i]), Flat(pos));
            var place = new Vector3(point.X, 0, point.Y);
            var distance = Vec.DistanceSquared(pos, place);
            if (distance <= best)
                (nearest, best) = (new ComForwardData(place, i), distance);
        }

        return nearest;
    }

    /// <summary>The nearest of its points but the first.</summary>
    public ComForwardData GetClosestPoint(Vector3 pos)
    {
        var nearest = default(ComForwardData);
        var best = Farthest;
        for (var i = 1; i < Count; i++)
        {
            var distance = Vec.FlatDistance(pos, mPaths[i]);
            if (distance <= best)
                (nearest, best) = (new ComForwardData(mPaths[i], i), distance);
        }

        return nearest;
    }

    static Vector2 Flat(Vector3 point) => new(point.X, point.Z);

    public override string ToString() => string.Concat(mPaths.Select((point, index) => $"[{index} : {point.X}_{point.Y}_{point.Z}] "));
}
