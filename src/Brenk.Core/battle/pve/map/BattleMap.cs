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

        Logger.LogError($"怪物出生点只有{BirthPoints.Count}  但是尝试获取{index + 1}");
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

    /// <summary>Makes the two lanes that run beside this one.</summary>
    public void SplitAttackLine(int pathId) => throw new NotImplementedException();

    /// <summary>The beginnings of the lanes, moved so far along them.</summary>
    public List<Vector3> GetStartPointListByOffSet(float offset) => throw new NotImplementedException();

    public void Clear()
    {
        Paths.Clear();
        BirthPoints.Clear();
        UnNomalLineIndex.Clear();
    }
}
