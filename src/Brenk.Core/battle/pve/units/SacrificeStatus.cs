namespace Brenk;

/// <summary>A guest gives its health to another one and flies there.</summary>
public sealed class SacrificeStatus
{
    const int Nobody = -1;
    const float FlyHeight = 3;

    public int targetId { get; set; } = Nobody;
    public float speed { get; set; }
    public int startFrame { get; set; }
    public Vector3 startPos { get; set; }
    public Vector3 endPos { get; set; }

    /// <summary>The part of its health that it gives.</summary>
    public float hpPercernt { get; set; }

    /// <summary>Nobody can hurt it any more.</summary>
    public bool IsOnItsWay { get; set; }

    /// <summary>Nobody sees it any more either.</summary>
    public bool IsSwallowed { get; set; }

    public int FloatFxId { get; set; }
    public int FlyFxId { get; set; }

    public void Init(AttributeEntity t, AttributeEntity src)
    {
        targetId = t.ID;
        startFrame = BattleModel.Instance.Now;
        startPos = src.PosCurrent;
        endPos = startPos + new Vector3(0, FlyHeight, 0);
        speed = 1;
        (IsOnItsWay, IsSwallowed) = (true, false);
    }

    /// <summary>It is bound to go, even if nobody is there any more to take its health.</summary>
    public bool IsPromised => targetId != Nobody;
    public bool IsInSacrificeState(BattleDatas datas) => IsPromised && datas.GetEntity(targetId) != null;
    public void ClearState() => targetId = Nobody;
}
