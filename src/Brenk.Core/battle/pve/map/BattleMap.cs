namespace Brenk;

/// <summary>The field: the lanes, and where guests appear.</summary>
public sealed class BattleMap
{
    public int MapId { get; set; }
    public OrderedDictionary<int, AttackLine> Paths { get; } = [];
    public List<Vector3> BirthPoints { get; } = [];

    /// <summary>Lanes whose beginning is not shown.</summary>
    public List<int> UnNomalLineIndex { get; } = [];

    public void AddAttackLine(int id, Vector3 pos)
    {
        if (!Paths.TryGetValue(id, out var line))
            Paths[id] = line = new AttackLine(id);
        line.AddPoint(pos);
    }

    public void AddBirthPoint(float x, float y, float z) => BirthPoints.Add(new Vector3(x, y, z));
    public void AddUnNormalLine(int index) => UnNomalLineIndex.Add(index);

    public Vector3 GetBirthPoint(int index)
    {
        if (index >= 0 && index < BirthPoints.Count)
            return BirthPoints[index];

        Logger.LogErrorOnce($"怪物出生点只有{BirthPoints.Count}  但是尝试获取{index + 1}");
        return default;
    }

    /// <summary>Throws when there is no such lane.</summary>
    public AttackLine GetPath(int key)
    {
        if (!Paths.TryGetValue(key, out var line))
            Logger.LogError($"路径不存在{key}  BrushInfo: {BattleProxy.Instance.BrushInfo}");
        return line ?? throw new KeyNotFoundException($"There is no lane {key}.");
    }

    public Vector3 GetPathEndPointPos(int pathIndex) => GetPath(pathIndex).Paths[^1];
    public Vector3 GetPathPointPos(int pathIndex, int pointIndex) => GetPath(pathIndex).GetPoint(pointIndex);
    public ComForwardData GetNearPoint(int pathIndex, Vector3 cur) => GetPath(pathIndex).GetNearLinePoint(cur);
    public ComForwardData GetClosestPoint(int pathIndex, Vector3 cur) => GetPath(pathIndex).GetClosestPoint(cur);

    /// <summary>Makes the two lanes that run beside this one, to its left and to its right, unless they are there.</summary>
    public void SplitAttackLine(int pathId)
    {
        AddLaneBeside(pathId, 1, 1);
        AddLaneBeside(pathId, 2, -1);
    }

    void AddLaneBeside(int pathId, int splitIndex, int side)
    {
        var id = UtilBattle.GetSplitPathIndex(pathId, splitIndex);
        if (Paths.ContainsKey(id))
            return;

        var points = GetPath(pathId).Paths;
        for (var i = 0; i < points.Count; i++)
            AddAttackLine(id, points[i] + Beside(points, i) * side);
        BattleProxy.Instance.Datas.comWallHP.AddLineByOldLineId(id, pathId);
    }

    /// <summary>The way from a point to the lane on its left. In a corner, that is where both sections of it meet.</summary>
    static Vector3 Beside(IReadOnlyList<Vector3> points, int index)
    {
        if (points.Count == 1)
            return Vector3.Zero;
        if (index == 0)
            return Left(points[1] - points[0]);

        var before = points[index] - points[index - 1];
        if (index == points.Count - 1)
            return Left(before);

        var after = points[index + 1] - points[index];
        var (from, to) = (Vec.Normalize(before), Vec.Normalize(after));
        var corner = Vec.Length(Vec.Cross(from, to)) / MathF.Max(1 + Vec.Dot(from, to), 1e-6f);
        var turnsLeft = Vec.Dot(Left(before), points[index + 1] - points[index - 1]) > 0;
        return Left(after) + to * (turnsLeft ? corner : -corner);
    }

    static Vector3 Left(Vector3 way) => Vec.Normalize(new Vector3(-way.Z, 0, way.X));

    /// <summary>The beginnings of the lanes, moved so far along them.</summary>
    public List<Vector3> GetStartPointListByOffSet(float offset)
    {
        var points = new List<Vector3>();
        foreach (var (id, line) in Paths)
        {
            if (!UnNomalLineIndex.Contains(id))
                points.Add(line.GetPoint(0) + Vec.Normalize(line.GetPoint(1) - line.GetPoint(0)) * offset);
        }

        return points;
    }

    public void Clear()
    {
        Paths.Clear();
        BirthPoints.Clear();
        UnNomalLineIndex.Clear();
    }
}
