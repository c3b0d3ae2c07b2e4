using Brenk;

/// <summary>The ends of the lanes, which the player defends.</summary>
[Lua]
public sealed class EndPointsMgr
{
    /// <summary>Targets on the ground and in the air.</summary>
    const int ReachesAll = 3;

    // The shine that stays, and the flash of each time.
    const int ProtectedFx = 6000;
    const int ProtectionFx = 6001;

    readonly OrderedDictionary<int, AttributeEndPoint> mPathToEndPoints = [];

    /// <summary>In the order they were made.</summary>
    public List<AttributeEndPoint> EndPointList { get; } = [];
    public OrderedDictionary<int, AttributeEndPoint> GetPathToEndPoints() => mPathToEndPoints;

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

    public AttributeEndPoint? GetEntity(int id)
    {
        foreach (var endPoint in EndPointList)
        {
            if (endPoint.ID == id)
                return endPoint;
        }

        return null;
    }

    public void AddEndPointAttribute(int path, long maxHp, Vector3 point)
    {
        var endPoint = BattleFactory.Create<AttributeEndPoint>();
        endPoint.InitAttri(0);
        endPoint.Side = eBattleSide.Defense;
        endPoint.AttackType = ReachesAll;
        endPoint.InitHp(maxHp);
        endPoint.PosCurrent = point;
        endPoint.PathIndex = path;
        endPoint.Source = endPoint;

        if (mPathToEndPoints.ContainsKey(path))
            Logger.LogError($"error path {path} hp {maxHp} point {point}");
        mPathToEndPoints[path] = endPoint;
        EndPointList.Add(endPoint);
    }

    /// <summary>Shows its lives.</summary>
    public void UpdateEndPointHp(int path)
    {
        if (this[path] is { } endPoint)
            Stage.Current.Refresh(endPoint);
    }

    /// <summary>A guest has taken lives there.</summary>
    public void DamageEndPoint(int path) => this[path]?.OnDamaged();

    /// <summary>A protected end has kept its last life.</summary>
    public void OnProtectTrigger(int path, bool isFirstProtect)
    {
        if (mPathToEndPoints.TryGetValue(path, out var endPoint))
            CreateProtectEffect(endPoint, isFirstProtect);
    }

    public static void CreateProtectEffect(AttributeEntity attr, bool isFirstProtect)
    {
        UtilEffect.CreateEffectForAttr(ProtectionFx, attr);
        if (!isFirstProtect)
            return;

        UtilEffect.CreateEffectForAttr(ProtectedFx, attr)?.SetAsNotDisapear();
        Facade.DispatchLuaCtrl(ConstCtrl.OnEndPointProtect, (int)attr.Category);
    }

    /// <summary>Gives a skill to each of them.</summary>
    public void AddSkill(int skillId, eSkillTriggerType type)
    {
        SkillKinds.CheckAim(skillId, type);
        foreach (var endPoint in EndPointList)
        {
            if (SkillMgr.Instance.GetSkill(skillId) is { } skill)
                endPoint.Skills?.AddSkill(type, skill);
        }
    }

    public void AddBubbleEvent(BubbleData listBubble)
    {
        foreach (var endPoint in EndPointList)
        {
            foreach (var line in listBubble.BubbleUnits)
                BattleController.Instance.GenBubbleCSByData(line, endPoint.ID, true);
        }
    }

    /// <summary>One of them has fallen and is yet to use its skill for that.</summary>
    public bool IsHasDeadEndPoints
    {
        get
        {
            foreach (var endPoint in EndPointList)
            {
                if (endPoint.IsDead && endPoint.Skills?.IsHasSkillByTriggerType(eSkillTriggerType.DieSkill) == true)
                    return true;
            }

            return false;
        }
    }

    public void Clear()
    {
        mPathToEndPoints.Clear();
        EndPointList.Clear();
    }
}
