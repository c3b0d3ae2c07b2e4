/*
 * Holds the state of one battle: entities in lists by kind, those still waiting in two queues, the
 * counters for new ids, the marked targets and the artifacts. An entity given to Add waits in a
 * queue until its frame; Enter puts it into the lists of its kind, and Leave takes it out again.
 * BattleProxy calls Enter and Leave, and with them keeps its own records of who may live and who
 * is to be given back. Most work on the whole field runs over the one array of lists, so a kind
 * missing there would get no clearing, no hash and no check of its ids. Clear brings everything
 * back to the start for the next battle.
 */
namespace Brenk;

/// <summary>Everybody and everything in the battle against guests.</summary>
[Lua]
public sealed partial class BattleDatas : IBattleData
{
    /// <summary>
    /// Lies below the first id that is given out, since 0 is a valid id.
    /// </summary>
    const int Nobody = -1;
    const int AUTO_ID_BASE = 0;
    /// <summary>
    /// The first id that is not given out: the counter runs from 0 to 199,999 and so stays clear of
    /// the end points, which start at 300,000.
    /// </summary>
    const int AUTO_ID_END = 200_000;
    const int EndPoint_AUTO_ID_BASE = 300_000;

    int mClientAutoIncreaseID = AUTO_ID_BASE;
    int mEndPointAutoId = EndPoint_AUTO_ID_BASE;

    readonly IAttribues[] mLists;

    /// <summary>
    /// Property initializers run before this body, so the lists exist here. Their order is the
    /// order of turns: moving one changes how a battle goes, and its hash.
    /// </summary>
    public BattleDatas() =>
        mLists = [Towers, Attacks, Defense, Effects, Obstacles, SummonAllies, Affects, NPCs, Boxes, MidSides, EmptyTowers, EndPoints];

    public PVEAttributes<AttributeTower> Towers { get; } = new();
    public PVEAttributes<AttributeEntity> Attacks { get; } = new();
    public PVEAttributes<AttributeEntity> Defense { get; } = new();
    public PVEAttributes<AttributeEntity> Effects { get; } = new();
    public PVEAttributes<AttributeEntity> Obstacles { get; } = new();
    public PVEAttributes<AttributeEntity> SummonAllies { get; } = new();
    public PVEAttributes<AttributeEntity> Affects { get; } = new();
    public PVEAttributes<AttributeEntity> NPCs { get; } = new();
    public PVEAttributes<AttributeEntity> Boxes { get; } = new();
    public PVEAttributes<AttributeEntity> MidSides { get; } = new();
    public PVEAttributes<AttributeEntity> EmptyTowers { get; } = new();
    public PVEAttributes<AttributeEntity> EndPoints { get; } = new();

    /// <summary>In the order in which they have their turn.</summary>
    public IAttribues[] Alllist => mLists;

    /// <summary>Puts an entity into the lists of its kind. Boxes and wanderers stand in two and have two turns.</summary>
    public void Enter(AttributeEntity attr)
    {
        // Whoever is not on the attacking side counts as defense. Only enemies, static monsters
        // and boxes use this; a wanderer goes to Attacks whatever its side.
        var side = attr.Side == eBattleSide.Attack ? Attacks : Defense;
        switch (attr.Category)
        {
            case eEntityCategory.Tower: Towers.Add((AttributeTower)attr); break;
            case eEntityCategory.Enemy or eEntityCategory.StaticMonster: side.Add(attr); break;
            case eEntityCategory.Affect: Affects.Add(attr); break;
            case eEntityCategory.Obstacle: Obstacles.Add(attr); break;
            case eEntityCategory.SummonAlly: SummonAllies.Add(attr); break;
            case eEntityCategory.EndPoint: EndPoints.Add(attr); break;
            case eEntityCategory.Npc: NPCs.Add(attr); break;
            case eEntityCategory.EmptyTower or eEntityCategory.SimpleTower: EmptyTowers.Add(attr); break;
            case eEntityCategory.Box:
                Boxes.Add(attr);
                side.Add(attr);
                break;
            case eEntityCategory.Wanderer:
                MidSides.Add(attr);
                Attacks.Add(attr);
                break;
            // Every category without a case of its own lands here, so a new one becomes an effect
            // until it gets a case.
            default: Effects.Add(attr); break;
        }
    }

    /// <summary>
    /// Compares the entity itself, not its id. AddEntity asks this first, so that adding somebody
    /// twice does not enter or start him twice.
    /// </summary>
    public bool IsOnField(AttributeEntity attr)
    {
        foreach (var list in mLists)
        {
            if (list.Contains(attr))
                return true;
        }

        return false;
    }

    /// <summary>Takes it out of wherever it stands: it may have changed sides.</summary>
    public void Leave(AttributeEntity attr)
    {
        // A list passes over entities that are not of its type, so asking Towers about a guest
        // does no harm. The waiting queues are not touched; DeleteEntity empties those through
        // RemoveAddList.
        foreach (var list in mLists)
            list.Remove(attr);
    }

    /// <summary>Finds somebody by a new id from now on, unless another one has it.</summary>
    public bool Rename(AttributeEntity attr, int id)
    {
        // Finding the entity itself under the id is no conflict, so renaming to the id it already
        // has succeeds.
        if (GetEntity(id) is { } other && other != attr)
        {
            Logger.LogError($"{attr} {attr.ID} cannot have the id {id} of {other}");
            return false;
        }

        // A box or wanderer stands in two lists, and both must know it by the same id.
        foreach (var list in mLists)
            list.Rename(attr, id);
        return true;
    }

    /// <summary>
    /// Guests wait apart from all others: BattleProxy reads from this queue whether guests are
    /// still to come, and counts only the other one towards a full field.
    /// </summary>
    public EntityQueue EnemyQueue { get; } = new();
    public EntityQueue OtherQueue { get; } = new();
    public LimitEnemy Limit { get; } = new();

    public EndPointsMgr EndPointsMgr { get; } = new();
    public WallHp comWallHP { get; } = new();
    public bool IsShowEndPoint { get; set; }

    /// <summary>The battle plays by itself while nobody looks.</summary>
    public bool IsGuaji { get; set; }

    public int FrameCount => BattleModel.Instance.Now;
    public int BattleSpeed => BattleModel.Instance.BattleSpeed;

    /// <summary>A new id for each question. Bullets use them up, so in long battles they come again, but not those of the living.</summary>
    public int ClientAutoID
    {
        get
        {
            while (true)
            {
                var id = mClientAutoIncreaseID;
                // Moves on before the check, so a taken id is skipped at the next turn of the
                // loop. After 199,999 comes 0 again.
                mClientAutoIncreaseID = id + 1 < AUTO_ID_END ? id + 1 : AUTO_ID_BASE;
                if (!IsTaken(id))
                    return id;
            }
        }
    }

    bool IsTaken(int id)
    {
        foreach (var list in mLists)
        {
            if (list.ContainsKey(id))
                return true;
        }

        // Those who wait have their id already, though they stand in no list yet.
        return EnemyQueue.GetEntityById(id) != null || OtherQueue.GetEntityById(id) != null;
    }

    public int EndPointID => mEndPointAutoId++;

    // The targets that the player has marked: for his towers, and on the screen.
    public int FireId { get; private set; } = Nobody;
    public int FocusID { get; set; } = Nobody;
    public bool IsSetedFocusID => FocusID != Nobody;
    public void SetFireId(int id) => FireId = id;
    public void ClearFireId() => FireId = Nobody;
    public AttributeEntity? GetFireEntity() => GetEntity(FireId);
    public AttributeEntity? GetFocusEntity() => GetEntity(FocusID);

    /// <summary>Takes the mark away from whoever is dead, gone or cannot be seen.</summary>
    public void CheckFocus()
    {
        // True for a missing target as well as a dead one; only a living one is asked whether it
        // can be seen. FireId is left as it is.
        if (IsSetedFocusID && (GetFocusEntity() is not { IsDead: false } target || !target.GetVisible()))
            FocusID = Nobody;
    }

    public AttributeEntity? GetChaseTarget(AttributeEntity en) => en.ChaseTargetId == Nobody ? null : GetEntity(en.ChaseTargetId);
    /// <summary>One step, with the face to the goal.</summary>
    public void WalkTo(AttributeEntity data, Vector3 goal, float step)
    {
        MoveTo(data, Vec.MoveTowards(data.PosCurrent, goal, step));
        data.SetPosDst(goal);
    }

    public void MoveTo(AttributeEntity data, Vector3 pos) => data.PosCurrent = pos;

    /// <summary>
    /// The first hit wins, in this order. Boxes and MidSides need no search of their own, since
    /// whoever stands there is also in Attacks or Defense. Those still waiting in a queue are not
    /// found.
    /// </summary>
    public AttributeEntity? GetEntity(int id) =>
        GetEntityByAttack(id) ?? GetEntityByDefense(id) ?? GetEntityByTower(id) ?? GetEntityByEffect(id) ?? GetEntityByAffect(id) ??
        GetEntityByNpc(id) ?? GetEntityByEmptyTower(id) ?? GetArtifactEntityByEntityId(id) ?? (AttributeEntity?)EndPointsMgr.GetEntity(id);

    public AttributeEntity? GetEntityByTower(int id) => Towers.TryGet(id);
    public AttributeEntity? GetEntityByDefense(int id) => Defense.TryGet(id);
    public AttributeEntity? GetEntityByAttack(int id) => Attacks.TryGet(id);
    public AttributeEntity? GetEntityByEffect(int id) => Effects.TryGet(id);
    public AttributeEntity? GetEntityByAffect(int id) => Affects.TryGet(id);
    public AttributeEntity? GetEntityByNpc(int id) => NPCs.TryGet(id);
    public AttributeEntity? GetEntityByEmptyTower(int id) => EmptyTowers.TryGet(id);

    /// <summary>
    /// Several guests may share a config; the first in the list is taken, and null means none is
    /// there.
    /// </summary>
    public AttributeEntity? GetEntityByCfg(int cfgId)
    {
        for (var i = 0; i < Attacks.Count; i++)
        {
            if (Attacks.GetIndex(i).ConfigId == cfgId)
                return Attacks.GetIndex(i);
        }

        return null;
    }

    /// <summary>
    /// Includes boxes and wanderers, and the dead until they leave.
    /// </summary>
    public int GetAttacksCount() => Attacks.Count;

    // The artifact of each side.
    readonly Dictionary<eBattleSide, AttributeArtifactSkill> mArtifactSkills = [];
    /// <summary>
    /// A second artifact for the same side replaces the first. Artifacts stand in no list and so
    /// have no turn there.
    /// </summary>
    public void AddArtifactSkill(AttributeArtifactSkill en, eBattleSide side) => mArtifactSkills[side] = en;
    public AttributeArtifactSkill? GetArtifactEntity(eBattleSide side) => mArtifactSkills.GetValueOrDefault(side);

    public AttributeArtifactSkill? GetArtifactEntityByEntityId(int entityId)
    {
        foreach (var entity in mArtifactSkills.Values)
        {
            if (entity.ID == entityId)
                return entity;
        }

        return null;
    }

    /// <summary>Lets an entity wait for its frame.</summary>
    public void Add(AttributeEntity e) => QueueOf(e).AddByAppearFrame(e);
    public void RemoveAddList(AttributeEntity e) => QueueOf(e).Remove(e);
    /// <summary>
    /// Goes by type, which cannot change, so removing looks in the same queue that adding used.
    /// </summary>
    EntityQueue QueueOf(AttributeEntity e) => e is AttributeEnemy ? EnemyQueue : OtherQueue;

    /// <summary>
    /// The order of the calls is part of the result. FocusID stays out, being the mark on the
    /// screen, while FireId steers the towers.
    /// </summary>
    public void AddTo(ref StateHash hash)
    {
        hash.Add(mClientAutoIncreaseID, Limit.GetDelayFrame());
        hash.Add(FireId);
        foreach (var list in mLists)
            list.AddTo(ref hash);
        AddTo(ref hash, EnemyQueue);
        AddTo(ref hash, OtherQueue);
    }

    static void AddTo(ref StateHash hash, EntityQueue queue)
    {
        foreach (var entity in queue.GetList())
            hash.Add(entity.ID, entity.AppearFrame);
    }

    public void Clear()
    {
        IsShowEndPoint = false;
        IsGuaji = false;
        Limit.Clear();
        EnemyQueue.Clear();
        OtherQueue.Clear();
        comWallHP.Clear();
        foreach (var list in mLists)
            list.Clear();
        EndPointsMgr.Clear();

        // The counter goes into the hash, so a repeated battle must start from the same id to
        // match.
        mClientAutoIncreaseID = AUTO_ID_BASE;
        mEndPointAutoId = EndPoint_AUTO_ID_BASE;
        FireId = Nobody;
        FocusID = Nobody;
        mArtifactSkills.Clear();
        BattleFactory.Clear<AttributeEntity>();
    }
}
