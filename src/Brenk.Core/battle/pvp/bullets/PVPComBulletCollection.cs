namespace Brenk;

/// <summary>Bullets that a general holds around himself before he throws them.</summary>
public sealed class PVPComBulletCollection : ComUpdateBase
{
    readonly List<BulletUnit> mBulletCollection = [];

    /// <summary>How many he has been given so far.</summary>
    public int AddBulletIndex { get; set; }

    public int GetBulletCount() => mBulletCollection.Count;
    public void AddBullet(int fxId, int bulletId, int liveTime, PVPEntity entity, IBattleData datas, PVPSkillBase skill) { }
    public void ThrowCollection(PVPEntity entity, PVPSkillBase skillBase, PVPDatas datas) { }
    public override void Update(AttributeBase data, int now, IBattleData datas) { }
    public void Clear() => mBulletCollection.Clear();

    protected override void OnDispose()
    {
        Clear();
        AddBulletIndex = 0;
    }
}

/// <summary>One of them.</summary>
public sealed class BulletUnit
{
    public int bullectId { get; init; }
    public PVPEntity? FxEntity { get; init; }
    public int DeleteFrame { get; init; }

    public void CheckAddBuff(PVPEntity owner, IBattleData datas) { }
    public void CheckRemoveBuff() { }
}
