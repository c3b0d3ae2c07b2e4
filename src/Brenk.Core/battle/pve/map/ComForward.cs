namespace Brenk;

/// <summary>How far somebody has come on his lane.</summary>
public sealed class ComForward : ICom
{
    /// <summary>A place that comes before the points of the lane.</summary>
    Vector3? mNextPos;

    AttackLine? mAttackPaths;
    bool mIsReverse;

    /// <summary>Throws for those who have no lane.</summary>
    public AttackLine AttackPaths
    {
        get => mAttackPaths ?? throw new InvalidOperationException("Somebody without a lane was asked for it.");
        set => mAttackPaths = value;
    }

    public bool HasLine => mAttackPaths != null;
    public bool HasWay => mNextPos != null || HasLine;

    /// <summary>The point of the lane that he walks to. Whoever sets it sends him there at once.</summary>
    public int NextAttackPathIndex
    {
        get;
        set
        {
            field = value;
            mNextPos = null;
        }
    }

    /// <summary>The point towards the end of the lane. Who walks back counts the one behind him.</summary>
    int PointAhead => mIsReverse ? NextAttackPathIndex + 1 : NextAttackPathIndex;

    /// <summary>He has been set down before this point of the lane, whichever way he walks.</summary>
    public void StandBefore(int point) => NextAttackPathIndex = mIsReverse ? Math.Max(0, point - 1) : point;

    /// <summary>Frames until he can be seen whole, and until he walks.</summary>
    public int BornFrames { get; set; }
    public int BornToMoveFrames { get; set; }

    public Vector3 NextPos
    {
        get => mNextPos ?? GetPoint(NextAttackPathIndex);
        set => mNextPos = value;
    }

    /// <summary>The point behind him.</summary>
    public Vector3 CurrentAttackPoint => GetPoint(PointAhead - 1);
    public Vector3 GetPoint(int index) => AttackPaths.GetPoint(index);

    /// <summary>Walks back the way he came.</summary>
    public bool IsReverseForward
    {
        get => mIsReverse;
        set
        {
            if (mIsReverse == value)
                return;

            mIsReverse = value;
            if (!value)
                NextAttackPathIndex++;
            else if (NextAttackPathIndex > 0)
                NextAttackPathIndex--;
            mNextPos = GetPoint(NextAttackPathIndex);
        }
    }

    /// <summary>He has reached <see cref="NextPos"/>.</summary>
    public void GoNextPoint()
    {
        if (mNextPos != null)
            mNextPos = null;
        else if (!mIsReverse)
            NextAttackPathIndex++;
        else if (NextAttackPathIndex > 0)
            NextAttackPathIndex--;
    }

    /// <summary>Sorts those who are nearest to the end of their lanes to the front. On one lane the next point tells, even before the distance.</summary>
    public static int CompareWay(AttributeEntity a, AttributeEntity b)
    {
        if (a.GetComp<ComForward>() is not { } wayA || b.GetComp<ComForward>() is not { } wayB)
            return 0;

        if (wayA.mAttackPaths != wayB.mAttackPaths)
            return wayA.WayLeft(a).CompareTo(wayB.WayLeft(b));
        if (wayA.NextAttackPathIndex != wayB.NextAttackPathIndex)
            return wayB.NextAttackPathIndex.CompareTo(wayA.NextAttackPathIndex);
        return wayA.WayToNext(a).CompareTo(wayB.WayToNext(b));
    }

    float WayLeft(AttributeEntity entity) => mAttackPaths?.GetDistanceToPathEnd(entity.PosCurrent, NextAttackPathIndex) ?? float.MaxValue;
    float WayToNext(AttributeEntity entity) => mAttackPaths?.GetDistance(entity.PosCurrent, NextAttackPathIndex) ?? float.MaxValue;

    /// <summary>Goes on with another lane, from its nearest place.</summary>
    public void MoveTo(Vector3 position, int line)
    {
        if (!BattleProxy.Instance.Map.Paths.TryGetValue(line, out var lane))
        {
            Logger.LogError($"路径不存在{line}");
            return;
        }

        var near = lane.GetNearLinePoint(position);
        AttackPaths = lane;
        StandBefore(near.NextIndex);
        NextPos = near.Pos;
    }

    /// <summary>The place so far ahead on the lane, or behind.</summary>
    public ComForwardData GetData(float distance, Vector3 curPos) => distance switch
    {
        > 0 => GetForwardData(distance, curPos),
        < 0 => GetReturnData(-distance, curPos),
        _ => new ComForwardData(curPos, PointAhead),
    };

    public ComForwardData GetForwardData(float distance, Vector3 curPos)
    {
        var from = curPos;
        for (var index = Math.Max(0, PointAhead); index < AttackPaths.Count; index++)
        {
            var point = AttackPaths.Paths[index];
            var section = Vec.Distance(from, point);
            if (distance < section)
                return new ComForwardData(Vec.Lerp(from, point, distance / section), index);

            distance -= section;
            from = point;
        }

        return new ComForwardData(AttackPaths.Paths[^1], AttackPaths.Count - 1);
    }

    public ComForwardData GetReturnData(float distance, Vector3 curPos)
    {
        var from = curPos;
        for (var index = Math.Clamp(PointAhead, 1, AttackPaths.Count) - 1; index >= 0; index--)
        {
            var point = AttackPaths.Paths[index];
            var section = Vec.Distance(from, point);
            if (distance < section)
                return new ComForwardData(Vec.Lerp(from, point, distance / section), index + 1);

            distance -= section;
            from = point;
        }

        return new ComForwardData(AttackPaths.Paths[0], 1);
    }

    protected override void OnDispose()
    {
        mNextPos = null;
        mAttackPaths = null;
        mIsReverse = false;
        NextAttackPathIndex = 0;
        BornFrames = 0;
        BornToMoveFrames = 0;
    }
}
