/*
 * Gives entities their ids and puts them into the lists, queues and slots where the frame loop and
 * the searches find them. CreateEntity only makes one; it takes part after AddEntity, or waits in
 * a delay queue until its AppearFrame. Generals are kept by side and id, other entities in Others,
 * while reserves, artifact skills and elves have places of their own by side.
 */
namespace Brenk;

// Who comes and goes.
public sealed partial class PVPDatas
{
    readonly Dictionary<eAutoIdKey, int> mLastIds = [];

    /// <summary>
    /// Counts up from the value of the key, so the first id is that value plus 1. Clear forgets the
    /// counts, so the same order of creation gives the same ids again, which the state hash relies
    /// on.
    /// </summary>
    public int GenerateId(eAutoIdKey key) => mLastIds[key] = mLastIds.GetValueOrDefault(key, (int)key) + 1;

    public T CreateEntity<T>() where T : PVPEntity, new()
    {
        var entity = BattleFactory.Create<T>();
        entity.Init();
        entity.SetGeneralId(GenerateId(entity.IdKind));
        return entity;
    }

    /// <summary>
    /// Whatever is not Attack counts as Defense.
    /// </summary>
    public SlotMap<PVPEntity> GetGenerals(eBattleSide side) => side == eBattleSide.Attack ? AttackGenerals : DefenseGenerals;
    public SlotMap<PVPEntity> GetOpponents(PVPEntity entity) => entity.Side == eBattleSide.Attack ? DefenseGenerals : AttackGenerals;

    public void AddEntity(PVPEntity entity)
    {
        // A time of 0 counts as not set; a time given before is kept.
        if (entity.Now == 0)
            entity.Now = Now;

        if (entity.Category != eEntityCategory.Generals)
            Others.Add(entity);
        else if (!GetGenerals(entity.Side).Add(entity.ID, entity))
            Logger.LogError($"{(entity.Side == eBattleSide.Attack ? "error id attack " : "error id DefenseGenerals ")}{entity.ID}");

        Count(entity, 1);
        UtilBattle.Debug($"[AddEntity] {entity.ID} {entity} entity.BaseData.Side {entity.Side}");
        // Comes last, so that the entity can already be found by its id when it reacts.
        entity.OnEntityCreate(this);
    }

    public void RemoveEntity(PVPEntity entity)
    {
        if (entity.Category == eEntityCategory.Generals)
            GetGenerals(entity.Side).Remove(entity.ID);
        else
            Others.Remove(entity);
        Count(entity, -1);
    }

    void Count(PVPEntity entity, int change)
    {
        CountCloneEntity += entity is PVPEntityClone ? change : 0;
        CountReserveEntity += entity is PVPEntityReserve ? change : 0;
    }

    /// <summary>
    /// Only notes it; the entity stays in its list until RemoveEntity.
    /// </summary>
    public void AddDelete(PVPEntity entity) => DeleteList.Add(entity);

    public void AddDelayHeroEntity(PVPEntity entity, int delay)
    {
        entity.AppearFrame = Now + delay;
        HeroDelayList.AddByAppearFrame(entity);
    }

    /// <summary>By the time of who made it.</summary>
    public void AddDelayOtherEntity(PVPEntity entity, int delay)
    {
        // If its maker stands at frame 80 while the battle is at 100, a delay of 10 gives 90, not
        // 110.
        entity.AppearFrame = (entity.Source?.Now ?? Now) + delay;
        OtherDelayList.AddByAppearFrame(entity);
    }

    /// <summary>
    /// Counts from now, not from the old time: 30 at frame 200 gives 230. An id that waits in
    /// neither queue is ignored.
    /// </summary>
    public void SetEntityDelayTime(int id, int delay)
    {
        var queue = HeroDelayList.GetEntityById(id) != null ? HeroDelayList : OtherDelayList;
        if (queue.GetEntityById(id) is not { } entity)
            return;

        // Taken out and put in again, as its place was chosen by the old AppearFrame.
        queue.Remove(entity);
        entity.AppearFrame = Now + delay;
        queue.AddByAppearFrame(entity);
    }

    public void AddReserveRole(PVPEntityRole role, eBattleSide side)
    {
        if (ReserveRoleDict.TryGet((int)side) is not { } list)
            ReserveRoleDict.Add((int)side, list = []);
        list.Add(role);
    }

    public void AddArtifactSkill(eBattleSide side, PVPArtifactSkill entity)
    {
        // SlotMap.Add answers false for a key that is taken, so the old skill has to go first.
        mArtifactSkillDic.Remove((int)side);
        mArtifactSkillDic.Add((int)side, entity);
    }

    public PVPArtifactSkill? GetArtifactSkill(eBattleSide side) => mArtifactSkillDic.TryGet((int)side);
    public PVPElf? GetElf(eBattleSide side) => _dictElf.TryGet((int)side);

    /// <summary>The elf of a side; made when there is none yet.</summary>
    public PVPElf TryGetElf(eBattleSide side)
    {
        if (GetElf(side) is { } elf)
            return elf;

        elf = CreateEntity<PVPElf>();
        elf.Init(this);
        elf.BaseData.Side = side;
        // Elves are kept here and not in Others, so they get their turn in UpdateThoseBeside.
        _dictElf.Add((int)side, elf);
        return elf;
    }
}
