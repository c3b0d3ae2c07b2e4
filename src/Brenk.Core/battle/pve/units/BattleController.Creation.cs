namespace Brenk;

// Who takes part. What a command gives back unqueued, its caller completes and hands to the second one.
public sealed partial class BattleController
{
    const float TowerEnergyPerFrame = 1.1f;
    const int LanesBeside = 2;

    // For the scripts.
    public AttributeEnemy GetEnemy(int id) => OnItsOwn(Make<AttributeEnemy>(id));

    public AttributeEnemy SetEnemyData(AttributeEnemy attr, int appearFrame, int path, int splitIndex, BubbleData? listBubble)
    {
        if (splitIndex is < 0 or > LanesBeside)
        {
            Logger.LogError($"SetEnemyData: there are {LanesBeside} lanes beside lane {path}, not {splitIndex}.");
            splitIndex = 0;
        }

        if (splitIndex > 0)
        {
            var beside = UtilBattle.GetSplitPathIndex(path, splitIndex);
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
        if (!Proxy.MonsterPieceDict.TryGetValue(pieceId, out var group))
            Proxy.MonsterPieceDict[pieceId] = group = [];
        group.Add(new(piece));
        return piece;
    }

    public void SetPieceEnmemyStartPoint(AttributePieceEnemy attr, float x, float y, float z) => attr.startPos = new Vector3(x, y, z);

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
    public int GetBoxIDByEntityID(int id) => Datas.GetEntity(id) is AttributeBox box ? box.BoxID : AttributeBox.NoBox;

    public void CreateAffectAtBirthPoint(int index, int affectId)
    {
        if (CreateAffectByAffectId(null, null, null, Proxy.Map.GetBirthPoint(index), affectId) is { } affect)
            affect.Side = eBattleSide.Attack;
    }

    public AttributeTower? GetRandomTowerData() => Datas.Towers.Count == 0 ? null : Datas.Towers.GetIndex(Proxy.ComRandom.PVERange(0, Datas.Towers.Count));

    // For skills and what they make.
    public void CreateObstacle(Vector3 pos, int skillId, int phyAtk)
    {
        if (ConfigMgr.GetSkillConfig().GetItem(skillId) is { } row)
            PutThere(Make<AttributeObstacle>(row.ObstacleId), pos, skillId, phyAtk);
    }

    public AttributeAlly CreateSummonAlly(Vector3 pos, int skillId, int phyAtk, int delayFrames)
    {
        var ally = OnItsOwn(Make<AttributeAlly>(ConfigMgr.GetSkillConfig().GetItem(skillId)?.summonId ?? 0));
        ally.DelayFrame = delayFrames;
        ally.AttackDamageType = (int)eAttackDamageType.PhysicalAttack;
        PutThere(ally, pos, skillId, phyAtk);
        return ally;
    }

    /// <summary>The place that a bullet leaves where it lands.</summary>
    public void CreateAffect(PVESkill? sourceSkill, AttributeEntity atk, AttributeEntity? def, Vector3 pos) =>
        CreateAffectByAffectId(sourceSkill, atk, def, pos, ConfigMgr.GetBulletConfig().GetItem(atk.ConfigId)?.affect ?? 0);

    public AttributeAffect? CreateAffectByAffectId(PVESkill? sourceSkill, AttributeEntity? atk, AttributeEntity? def, Vector3 pos, int affectId)
    {
        if (affectId < 1 || ConfigMgr.GetConfigCfgAffect().GetItem(affectId) is not { } row)
            return null;

        var affect = Make<AttributeAffect>(affectId);
        if (atk != null)
            TakeAfter(affect, atk);
        affect.HpDamageType = row.hpDamageType;
        affect.PosCurrent = UtilEffect.SetEffectChaseTarget(affect, atk, def, pos);
        affect.SetPosDst(affect.PosCurrent);
        if (sourceSkill != null)
        {
            affect.SouceSkillId = sourceSkill.SkillConfigId;
            affect.ReturnRaius = row.returnRadius;
        }

        AddDelayEntity(affect);
        return atk == null ? OnItsOwn(affect) : SetSource(atk, affect);
    }

    /// <summary>A way in and a way out, on the lane ahead.</summary>
    public void CreateGate(AttributeEnemy owner, int skillID)
    {
        var id = ConfigMgr.GetSkillConfig().GetItem(skillID)?.gateID ?? 0;
        if (ConfigMgr.GetGate().GetItem(id) is not { } row || owner.GetComp<ComForward>() is not { HasLine: true })
            return;

        var entrance = CreateGate(owner, row.gateFromPos, id, row.effectRes, row);
        var exit = CreateGate(owner, row.gateToPos, id, row.effectResExit, row);
        entrance.AddGate(exit);
        Proxy.AddEntityAfter(entrance, UtilBattle.GetFrameByTime(row.delayGateFrom));
        Proxy.AddEntityAfter(exit, UtilBattle.GetFrameByTime(row.delayGateTo));
    }

    public void AddBuffForEnemy(AttributeEnemy enemy)
    {
        foreach (var buff in Proxy.ListBuffForEnemy)
            BuffMgr.AddBuff(buff, enemy, enemy, null, Datas);
    }

    /// <summary>Who was made by somebody carries on what that one began.</summary>
    internal static T SetSource<T>(AttributeEntity? from, T newAttr) where T : AttributeEntity
    {
        newAttr.Creator = from;
        newAttr.Source = from?.Source ?? from;
        return newAttr;
    }

    internal static T Make<T>(int id) where T : AttributeEntity, new()
    {
        var entity = BattleFactory.Create<T>();
        entity.InitAttri(id);
        return entity;
    }

    static T OnItsOwn<T>(T entity) where T : AttributeEntity
    {
        entity.Creator = entity;
        entity.Source ??= entity;
        return entity;
    }

    static T GetTower<T>(int id, float x, float y, float z) where T : AttributeTower, new()
    {
        var tower = OnItsOwn(Make<T>(id));
        tower.EnergyRecovorPerFrame = TowerEnergyPerFrame;
        tower.SetPosition(x, y, z);
        return tower;
    }

    static void PutOnLane(AttributeEnemy guest, int path)
    {
        var way = guest.GetComp<ComForward>()!;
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

    void PutThere(AttributeEntity entity, Vector3 pos, int skillId, int phyAtk)
    {
        entity.SetPosDst(pos);
        entity.PosCurrent = pos;
        entity.PhysicalAttack = phyAtk;
        if (entity.GetComp<ComAttack>() is { } attack)
            attack.SkillId = skillId;
        AddDelayEntity(entity);
    }

    static void TakeAfter(AttributeAffect affect, AttributeEntity atk)
    {
        if (atk.GetComp<ComForward>() is { HasLine: true } way)
        {
            var own = affect.GetComp<ComForward>()!;
            own.AttackPaths = way.AttackPaths;
            own.NextAttackPathIndex = way.NextAttackPathIndex;
        }

        affect.AttackDamageType = (atk.Source ?? atk).AttackDamageType;
        affect.Side = atk.Side;
        affect.PhysicalAttack = atk.PhysicalAttack;
    }

    static AttributeGate CreateGate(AttributeEnemy owner, float distance, int id, string? look, ConfigItemCfgGate row)
    {
        var gate = Make<AttributeGate>(id);
        gate.EffectPath = look ?? "";
        gate.IDEffectOnTransferCompleteFrom = row.effectIDOnCompleteFrom;
        gate.IDEffectOnTransferCompleteTo = row.effectIDOnCompleteTo;
        gate.LoadConfigGate(row);
        gate.DataTransfer = owner.GetComp<ComForward>()!.GetForwardData(distance, owner.PosCurrent);
        gate.PosCurrent = gate.DataTransfer.Pos;
        return SetSource(owner, gate);
    }

    /// <summary>Whether a waiting guest enters now.</summary>
    bool HandleAddEmeny(AttributeBase entity, int now)
    {
        // Whoever waits may have been let in already.
        var guest = (AttributeEntity)entity;
        if (Datas.IsOnField(guest))
            return true;
        if (guest is AttributeEnemy { IsLimit: true } && Datas.Limit.IsLimit(Datas.GetAttacksCount(), now))
            return false;
        if (now < guest.AppearFrame + Datas.Limit.GetDelayFrame())
            return false;

        var life = guest.Life;
        AddEntity(guest);
        if (guest.IsDestory || guest.Life != life)
            return true;

        Facade.DispatchLuaCtrl(ConstCtrl.OnAddMonster, guest.ConfigId);
        if (guest.IsDestory || guest.Life != life)
            return true;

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

        if (other.IsValid(Datas))
        {
            other.Init(Datas);
            AddEntity(other);
        }
        else
        {
            BattleFactory.Dispose(other);
        }

        return true;
    }
}
