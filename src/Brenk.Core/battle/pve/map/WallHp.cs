namespace Brenk;

/// <summary>The lives that are left, and which lane leads to which of them.</summary>
[Lua]
public sealed class WallHp
{
    static EndPointsMgr EndPoints => BattleProxy.Instance.Datas.EndPointsMgr;

    readonly Dictionary<int, int> mLineToPath = [];

    /// <summary>All lives that were given.</summary>
    public int MaxHP { get; private set; }

    public int CurHP
    {
        get
        {
            var hp = 0;
            foreach (var endPoint in EndPoints.GetPathToEndPoints().Values)
                hp += (int)endPoint.Hp;
            return hp;
        }
    }

    public float HPPercent => (float)CurHP / MaxHP;

    /// <summary>One end has fallen.</summary>
    public bool IsEnd()
    {
        foreach (var endPoint in EndPoints.GetPathToEndPoints().Values)
        {
            if (endPoint.Hp <= 0)
                return true;
        }

        return false;
    }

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

    public void AddLife(int path, int life)
    {
        SetHpByPath(path, life);
        MaxHP += life;
    }

    public long GetLifeByPath(int path) => EndPoints[path]?.Hp ?? 0;
    public void SetHpByPath(int path, long hp) => EndPoints[path]?.SetHp(hp);

    /// <summary>0 for a lane that leads nowhere.</summary>
    public long GetHpByLine(int lineId) => mLineToPath.TryGetValue(lineId, out var path) ? GetLifeByPath(path) : 0;
    public void SetHpByLine(int lineId, long hp) => SetHpByPath(mLineToPath[lineId], hp);

    /// <summary>Takes lives, and gives back what is left.</summary>
    public long DelHp(int lineId, int life)
    {
        // The scripts hear of a protected end and may clear the battle, and then nobody finds it any more.
        var end = EndPoints[GetPathByLine(lineId)];
        var before = end?.Hp ?? 0;
        var hp = Math.Max(0, CheckEndPointProtect(lineId, before, before - life));
        end?.SetHp(hp);
        return hp;
    }

    /// <summary>A protected end keeps its last life.</summary>
    long CheckEndPointProtect(int lineId, long prevHp, long hp)
    {
        var path = GetPathByLine(lineId);
        if (hp > 1 || !BattleProxy.Instance.IsEndPointProtect && EndPoints[path] is not { IsProtect: true })
            return hp;

        EndPoints.OnProtectTrigger(path, prevHp > 1);
        return 1;
    }

    public void Clear()
    {
        MaxHP = 0;
        mLineToPath.Clear();
    }
}
