using Brenk;

/// <summary>The ends of the lanes, which the player defends.</summary>
[Lua]
public sealed class EndPointsMgr
{
    readonly OrderedDictionary<int, AttributeEndPoint> mPathToEndPoints = [];

    /// <summary>In the order they were made.</summary>
    public List<AttributeEndPoint> EndPointList { get; } = [];
    public IReadOnlyDictionary<int, AttributeEndPoint> GetPathToEndPoints() => mPathToEndPoints;

    /// <summary>One of them by the number that lanes lead to it by.</summary>
    public AttributeEndPoint? this[int path]
    {
        get
        {
            if (!mPathToEndPoints.TryGetValue(path, out var endPoint))
                Logger.LogError($"没有终点 {path}{BattleProxy.Instance.BrushInfo}");
            return endPoint;
        }
    }

    public AttributeEndPoint? GetEntity(int id) => EndPointList.Find(endPoint => endPoint.ID == id);

    public void AddEndPointAttribute(int path, long maxHp, Vector3 point) => throw new NotImplementedException();

    /// <summary>Shows its lives.</summary>
    public void UpdateEndPointHp(int path) => throw new NotImplementedException();

    /// <summary>A guest has taken lives there.</summary>
    public void DamageEndPoint(int path) => throw new NotImplementedException();
    public void OnProtectTrigger(int path, bool isFirstProtect) => throw new NotImplementedException();

    public void AddSkill(int skillId, eSkillTriggerType type) => throw new NotImplementedException();
    public void AddBubbleEvent(BubbleData listBubble) => throw new NotImplementedException();

    /// <summary>One of them has a skill for its end.</summary>
    public bool IsHasDeadEndPoints => throw new NotImplementedException();

    public void Clear()
    {
        mPathToEndPoints.Clear();
        EndPointList.Clear();
    }
}
