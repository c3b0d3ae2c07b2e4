namespace Brenk;

/// <summary>The lives that are left, and which lane leads to which of them.</summary>
[Lua]
public sealed class WallHp
{
    readonly Dictionary<int, int> mLineToPath = [];

    /// <summary>All lives that were given.</summary>
    public int MaxHP { get; private set; }
    public int CurHP => throw new NotImplementedException();
    public float HPPercent => (float)CurHP / MaxHP;

    /// <summary>One end has fallen.</summary>
    public bool IsEnd() => throw new NotImplementedException();

    public void AddLine(int lineId, int pathId) => mLineToPath[lineId] = pathId;
    public void AddLineByOldLineId(int lineId, int oldLineId) => AddLine(lineId, GetPathByLine(oldLineId));

    /// <summary>−1: the lane leads nowhere.</summary>
    public int GetPathByLine(int lineId)
    {
        if (mLineToPath.TryGetValue(lineId, out var path))
            return path;

        Logger.LogError($"没有lineID {lineId}");
        return -1;
    }

    public void AddLife(int path, int life) => throw new NotImplementedException();
    public long GetLifeByPath(int path) => throw new NotImplementedException();
    public void SetHpByPath(int path, long hp) => throw new NotImplementedException();
    public long GetHpByLine(int lineId) => throw new NotImplementedException();
    public void SetHpByLine(int lineId, long hp) => throw new NotImplementedException();

    /// <summary>Takes lives, and gives back what is left.</summary>
    public long DelHp(int lineId, int life) => throw new NotImplementedException();

    public void Clear()
    {
        MaxHP = 0;
        mLineToPath.Clear();
    }
}
