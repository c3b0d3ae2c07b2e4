/*
 * Finds entities by id, by place in the line-up or by distance, and answers whether a side can
 * still fight. An entity may be on the field, in a delay queue, in reserve or among the dead, and
 * the searches differ in which of these they look through. Null or 0 stands for nobody found.
 * Nothing here changes the battle; GetAllyInRange fills a list that belongs to its caller.
 */
namespace Brenk;

// Who is there.
public sealed partial class PVPDatas
{
    public AttributeBase? GetEntity(int id) => Get(id);

    /// <summary>
    /// The first match wins, from the field to the delay queues. The dead and the reserves are
    /// found as well, so whoever needs somebody on the field should ask GetRole.
    /// </summary>
    public PVPEntity? Get(int id) =>
        GetRole(id) ?? Others.TryGet(id) ?? Find(mArtifactSkillDic, id) ?? Find(_dictElf, id) ?? (PVPGod?.ID == id ? PVPGod : null) ??
        Find(DeadRoleList, id) ?? GetReserve(id) ?? GetEntityByDelay(id);

    public PVPEntity? GetRole(int id) => AttackGenerals.TryGet(id) ?? DefenseGenerals.TryGet(id);
    public PVPEntity? GetEntityByDelay(int id) => (PVPEntity?)(HeroDelayList.GetEntityById(id) ?? OtherDelayList.GetEntityById(id));

    static PVPEntity? Find<T>(SlotMap<T> entities, int id) where T : PVPEntity
    {
        // These maps have the side as their key, so the id must be compared one by one.
        foreach (var entity in entities)
        {
            if (entity.ID == id)
                return entity;
        }

        return null;
    }

    // Rules ask in every frame. A search with a lambda would allocate each time.
    static PVPEntity? Find<T>(List<T> entities, int id) where T : PVPEntity
    {
        foreach (var entity in entities)
        {
            if (entity.ID == id)
                return entity;
        }

        return null;
    }

    PVPEntity? GetReserve(int id)
    {
        foreach (var reserves in ReserveRoleDict)
        {
            if (Find(reserves, id) is { } role)
                return role;
        }

        return null;
    }

    /// <summary>A general by his place in the line-up: on the field, on his way there, or in reserve. His images have the same place.</summary>
    public PVPEntityRole? GetRoleIncludeDelay(eBattleSide side, int index)
    {
        foreach (var general in GetGenerals(side))
        {
            if (IsAt(general, index))
                return (PVPEntityRole)general;
        }

        foreach (var entity in HeroDelayList.GetList())
        {
            // Both sides wait in the same queue, hence the check of the side.
            if (entity is PVPEntityRole role && role.Side == side && IsAt(role, index))
                return role;
        }

        if (ReserveRoleDict.TryGet((int)side) is not { } reserves)
            return null;

        foreach (var reserve in reserves)
        {
            if (reserve.PosIndex == index)
                return reserve;
        }

        return null;

        // A general without PVPComClone passes, too, as null is compared with null. An image has a
        // CloneParent and is passed over, so the true general is found.
        static bool IsAt(PVPEntity general, int index) => general.PosIndex == index && general.GetComp<PVPComClone>()?.CloneParent == null;
    }

    /// <summary>
    /// 0 for the dead as well as for an empty place.
    /// </summary>
    public float GetHpPercent(eBattleSide side, int index) => GetRoleIncludeDelay(side, index) is { IsDead: false } role ? role.GetHpRatio() : 0;
    public long GetMaxHp(eBattleSide side, int index) => GetRoleIncludeDelay(side, index)?.MaxHp ?? 0;
    /// <summary>
    /// Capped before the cast, so 3000000000 shows as 2147483647 and does not wrap to a negative
    /// number.
    /// </summary>
    public int GetCurHp(eBattleSide side, int index) => (int)Math.Min(GetRoleIncludeDelay(side, index)?.Hp ?? 0, int.MaxValue);

    public int GetReserveCount(eBattleSide side) => ReserveRoleDict.TryGet((int)side)?.Count ?? 0;
    /// <summary>
    /// Goes by who is in the list, not by Hp: a fallen general counts until he is removed.
    /// </summary>
    public bool IsAllAttackSideDead => AttackGenerals.Count == 0 && GetReserveCount(eBattleSide.Attack) == 0;
    public bool IsAllDefenseSideDead => DefenseGenerals.Count == 0 && GetReserveCount(eBattleSide.Defense) == 0;

    /// <summary>Whether one of its generals lives or is still to come.</summary>
    internal bool HasFighter(eBattleSide side)
    {
        // Here Hp decides, unlike in IsAllAttackSideDead. Those in HeroDelayList are not looked
        // at; NoteTimeLeft asks that queue itself.
        foreach (var general in GetGenerals(side))
        {
            if (general.Hp > 0)
                return true;
        }

        return GetReserveCount(side) > 0;
    }

    public bool IsHasUndeadAlly(PVPEntity entity)
    {
        foreach (var ally in GetGenerals(entity.Side))
        {
            if (ally != entity && !ally.IsDead)
                return true;
        }

        return false;
    }

    /// <summary>Fills the list with the living of its side, itself too.</summary>
    public void GetAllyInRange(PVPEntity entity, float radius, List<PVPEntity> allies)
    {
        // The list is emptied first, so a caller can use the same one again. An ally exactly at
        // the radius is in.
        allies.Clear();
        foreach (var ally in GetGenerals(entity.Side))
        {
            if (!ally.IsDead && Vec.FlatDistance(ally.BaseData.Position, entity.BaseData.Position) <= radius)
                allies.Add(ally);
        }
    }

    /// <summary>The middle of one side: of the attacker's own, or of the other.</summary>
    public Vector3 GetCenterPos(PVPEntity? atk, int chaseType)
    {
        if (atk == null)
        {
            Logger.LogError("没有攻击者");
            return default;
        }

        // Every other chase type means the opponents.
        var isOwn = chaseType == (int)eEffectChaseType.SameSideCenter;
        // The first general sets both corners, so the zeros here do not pull the box towards the
        // origin.
        var (low, high, isEmpty) = (Vector3.Zero, Vector3.Zero, true);
        foreach (var general in isOwn ? GetGenerals(atk.Side) : GetOpponents(atk))
        {
            var place = general.BaseData.Position;
            (low, high, isEmpty) = isEmpty ? (place, place, false) : (Vector3.Min(low, place), Vector3.Max(high, place), false);
        }

        // The middle of the box, not the average: places 0, 0 and 10 on one axis give 5. With no
        // general it is the origin.
        return (low + high) / 2;
    }

    public int GetCampCountByBattleSide(eBattleSide side, int camp)
    {
        var count = 0;
        foreach (var general in GetGenerals(side))
            count += general.GetCamp() == camp ? 1 : 0;
        return count;
    }

    /// <summary>How many are in the fight who are no clones, nor, if asked for, reserves.</summary>
    public int GetRealPartnerCount(eBattleSide side, bool isIncludeReserve)
    {
        var count = 0;
        // A true isIncludeReserve leaves reserves out. Of one clone, one reserve and three others,
        // false counts 4 and true counts 3.
        foreach (var general in GetGenerals(side))
            count += general is PVPEntityClone || isIncludeReserve && general is PVPEntityReserve ? 0 : 1;
        return count;
    }
}
