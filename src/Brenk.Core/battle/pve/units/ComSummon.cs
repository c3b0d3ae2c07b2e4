namespace Brenk;

/// <summary>Whom a guest is calling, and where they are to appear. The scripts make them.</summary>
[Lua]
public sealed class ComSummon : ICom
{
    EntityRef<AttributeEntity> mOwner;

    public AttributeEntity? Owner { get => mOwner.Value; set => mOwner = new(value); }
    public int SkillId { get; set; }
    public ConfigItemCfgSummon? Config => ConfigMgr.GetSkillConfig().GetItem(SkillId) is { } skill ? ConfigMgr.GetSummonConfig().GetItem(skill.summonId) : null;

    /// <summary>How many they are.</summary>
    public int Count => Math.Min(Config?.count ?? 0, SkillBase.MostAtOnce);
    public eBattleSide side { get; set; }
    public Vector3 SummonPos { get; set; }

    public AttackLine? AttackPaths { get; set; }
    public int AttackPathIndex { get; set; }

    /// <summary>Seconds until they can be seen whole, and until they walk.</summary>
    public int BornTime { get; set; }
    public int BornToMoveTime { get; set; }

    // For each of them: where it begins, where it meets the lane, and the point after that.
    public List<Vector3> CurPos { get; } = [];
    public List<Vector3> EndPos { get; } = [];
    public List<int> NextIndex { get; } = [];

    public void Clear()
    {
        CurPos.Clear();
        EndPos.Clear();
        NextIndex.Clear();
    }

    protected override void OnDispose()
    {
        Clear();
        mOwner = default;
        SkillId = 0;
        side = eBattleSide.Attack;
        SummonPos = default;
        AttackPaths = null;
        AttackPathIndex = 0;
        BornTime = 0;
        BornToMoveTime = 0;
    }
}
