/*
 * Builds those who take part in a battle and lets the waiting ones in. Make creates and
 * initialises an entity, OnItsOwn or SetSource settles whom it answers to, and PutOnLane or Stay
 * gives it a place. Queue then notes its frame and hands it to Datas; guests from GetEnemy, GetNpc
 * and CreateWandererMonster get there through the matching Set call, while towers and pieces are
 * returned without being queued here. HandleAddEmeny and HandleAddOther judge one entity for the
 * given frame: false means not yet, true that its waiting is over.
 */
namespace Brenk;

// Makes whoever takes part. Guests need two commands: GetEnemy makes one for the scripts to complete, SetEnemyData lets him wait for
// his entry. The same goes for NPCs and wanderers.
public sealed partial class BattleController
{
    const int LanesBeside = 2;

    // For the scripts.
    public AttributeEnemy GetEnemy(int id) => OnItsOwn(Make<AttributeEnemy>(id));

    public AttributeEnemy SetEnemyData(AttributeEnemy attr, int appearFrame, int path, int splitIndex, BubbleData? listBubble)
    {
        // 0 is the lane itself, 1 and 2 are those beside it. Anything else is logged and falls
        // back to 0, so the guest still comes.
        if (splitIndex is < 0 or > LanesBeside)
        {
            Logger.LogError($"SetEnemyData: there are {LanesBeside} lanes beside lane {path}, not {splitIndex}.");
            splitIndex = 0;
        }

        if (splitIndex > 0)
        {
            var beside = UtilBattle.GetSplitPathIndex(path, splitIndex);
            // Lanes beside are made on first use, and must exist before PutOnLane asks for their
            // path.
            if (!Proxy.Map.Paths.ContainsKey(beside))
                Proxy.Map.SplitAttackLine(path);
            path = beside;
        }

        PutOnLane(attr, path);
        attr.listBubble = listBubble;
        return Queue(attr, appearFrame);
    }

    public AttributePieceEnemy GetPieceEnemy(int id, float backTime, int backSkill, int pieceId, AttributeEntity owerEntity)
    {
        var piece = Make<AttributePieceEnemy>(id);
        piece.MoveFrames = UtilBattle.GetFrameByTime(backTime);
        piece.targetPosition = owerEntity.PosCurrent;
        piece.PieceId = pieceId;
        piece.PieceBackSkill = backSkill;
        SetSource(owerEntity, piece);
        // The first piece with this number opens the group, later ones join it.
        if (!Proxy.MonsterPieceDict.TryGetValue(pieceId, out var group))
            Proxy.MonsterPieceDict[pieceId] = group = [];
        group.Add(new(piece));
        return piece;
    }

    public void SetPieceEnmemyStartPoint(AttributePieceEnemy attr, float x, float y, float z) => attr.startPos = attr.PosCurrent = new Vector3(x, y, z);

    public AttributeNpc GetNpc(int id) => OnItsOwn(Make<AttributeNpc>(id));

    public AttributeNpc SetNpcData(AttributeNpc attr, int appearFrame, int path, BubbleData? listNpcBubble, string fallDownAnimation, string NPCName)
    {
        PutOnLane(attr, path);
        attr.listNpcBubble = listNpcBubble;
        attr.OtherAnimationName = fallDownAnimation;
        attr.Name = NPCName;
        return Queue(attr, appearFrame);
    }

    public AttributeTower GetTower(int parterId, float x, float y, float z, eAttackDamageType atkType)
    {
        var tower = GetTower<AttributeTower>(parterId, x, y, z);
        tower.DamageType = atkType;
        return tower;
    }

    public AttributeTower GetSimpleTower(int id, float x, float y, float z) => GetTower<AttributeSimpleTower>(id, x, y, z);

    public AttributeBox CreateBoxByIdAndPos(float x, float y, float z, int monsterID, int boxID)
    {
        var box = Stay(Make<AttributeBox>(monsterID), x, y, z);
        box.BoxID = boxID;
        return Queue(box, 0);
    }

    public AttributeStaticMosnter CreateStaicMonster(float x, float y, float z, int monsterID) =>
        Queue(OnItsOwn(Stay(Make<AttributeStaticMosnter>(monsterID), x, y, z)), 0);

    public AttributeStaticMosnter SetStaticMonsterData(AttributeStaticMosnter attr, int path)
    {
        // Changes only the path; unlike PutOnLane, it does not move him to its first point.
        attr.GetComp<ComForward>()!.AttackPaths = Proxy.Map.GetPath(path);
        return attr;
    }

    public AttributeWanderer CreateWandererMonster(float x, float y, float z, int monsterID) =>
        OnItsOwn(Stay(Make<AttributeWanderer>(monsterID), x, y, z));

    public AttributeWanderer SetWandererMonsterData(AttributeWanderer attr, int appearFrame, BubbleData? listBubble)
    {
        attr.listBubble = listBubble;
        return Queue(attr, appearFrame);
    }

    public void SetBoxAttr(AttributeBox attr, float eulerAngleX, float eulerAngleY, float eulerAngleZ) => attr.InitedEulerAngles = new Vector3(eulerAngleX, eulerAngleY, eulerAngleZ);
    public void SetBoxStatixMonster(AttributeStaticMosnter attr, float eulerAngleX, float eulerAngleY, float eulerAngleZ) => attr.InitedEulerAngles = new Vector3(eulerAngleX, eulerAngleY, eulerAngleZ);
    /// <summary>
    /// An unknown entity, or one that is no box, gives NoBox.
    /// </summary>
    public int GetBoxIDByEntityID(int id) => Datas.GetEntity(id) is AttributeBox box ? box.BoxID : AttributeBox.NoBox;

    public void CreateAffectAtBirthPoint(int index, int affectId)
    {
        if (UtilAffect.CreateAffectByAffectId(null, null, null, Proxy.Map.GetBirthPoint(index), affectId) is { } affect)
            affect.Side = eBattleSide.Attack;
    }

    public AttributeTower? GetRandomTowerData() => Datas.Towers.Count == 0 ? null : Datas.Towers.GetIndex(Rng.Shared.Int(0, Datas.Towers.Count));

    public void AddBuffForEnemy(AttributeEnemy enemy)
    {
        foreach (var buff in Proxy.ListBuffForEnemy)
            BuffMgr.AddBuff(buff, enemy, enemy, null, Datas);
    }

    /// <summary>Who was made by somebody carries on what that one began.</summary>
    internal static T SetSource<T>(AttributeEntity? from, T newAttr) where T : AttributeEntity
    {
        newAttr.Creator = from;
        // The source is handed down the chain: if a tower fires a bullet and the bullet makes an
        // effect, the effect has the bullet as Creator and the tower as Source.
        newAttr.Source = from?.Source ?? from;
        return newAttr;
    }

    internal static T Make<T>(int id) where T : AttributeEntity, new()
    {
        var entity = BattleFactory.Create<T>();
        entity.InitAttri(id);
        return entity;
    }

    internal static T OnItsOwn<T>(T entity) where T : AttributeEntity
    {
        entity.Creator = entity;
        // A source that is already set is kept; only the creator is replaced.
        entity.Source ??= entity;
        return entity;
    }

    static T GetTower<T>(int id, float x, float y, float z) where T : AttributeTower, new()
    {
        var tower = OnItsOwn(Make<T>(id));
        // Set after Make, so it replaces any rate that InitAttri has stored.
        tower.EnergyRecovorPerFrame = Const.ENERGY_RECOVER_FRAMES;
        tower.SetPosition(x, y, z);
        return tower;
    }

    static void PutOnLane(AttributeEnemy guest, int path)
    {
        var way = guest.GetComp<ComForward>()!;
        // The path has to be set first, since the starting position is its point 0.
        way.AttackPaths = Proxy.Map.GetPath(path);
        guest.PosCurrent = way.GetPoint(0);
    }

    static T Stay<T>(T entity, float x, float y, float z) where T : AttributeEntity
    {
        entity.SetPosition(x, y, z);
        entity.SetAsNotDisapear();
        return entity;
    }

    static T Queue<T>(T entity, int appearFrame) where T : AttributeEntity
    {
        entity.AppearFrame = appearFrame;
        Datas.Add(entity);
        return entity;
    }

    /// <summary>Whether a waiting guest enters now.</summary>
    bool HandleAddEmeny(AttributeBase entity, int now)
    {
        // Whoever waits may have been let in already.
        var guest = (AttributeEntity)entity;
        if (Datas.IsOnField(guest))
            return true;
        // Only guests marked IsLimit are held back by the limit; others go straight to the check
        // of their frame.
        if (guest is AttributeEnemy { IsLimit: true } && Datas.Limit.IsLimit(Datas.GetAttacksCount(), now))
            return false;
        // With AppearFrame 100 and a delay of 30, he enters from frame 130 on.
        if (now < guest.AppearFrame + Datas.Limit.GetDelayFrame())
            return false;

        // Entering and the scripts' answer to it can end this guest. Life is compared as well as
        // IsDestory, because the same object may by then be living another life, which must not be
        // set up here.
        var life = guest.Life;
        AddEntity(guest);
        if (guest.IsDestory || guest.Life != life)
            return true;

        Facade.DispatchLuaCtrl(ConstCtrl.OnAddMonster, guest.ConfigId);
        if (guest.IsDestory || guest.Life != life)
            return true;

        // Comes after OnAddMonster, so that what scripts change there is counted in.
        guest.CalAttribute();
        if (guest is AttributeEnemy)
            InitEntity(guest);
        return true;
    }

    /// <summary>Whether anything else that waits does.</summary>
    bool HandleAddOther(AttributeBase entity, int now)
    {
        var other = (AttributeEntity)entity;
        if (now < other.AppearFrame)
            return false;

        // Asked only once its frame has come, so the answer fits the battle as it is now. Neither
        // the limit nor the delay for guests applies here.
        if (other.IsValid(Datas))
        {
            other.Init(Datas);
            AddEntity(other);
        }
        else
        {
            // It never enters, so it is disposed of here, and true is still returned because its
            // waiting is over.
            BattleFactory.Dispose(other);
        }

        return true;
    }
}
