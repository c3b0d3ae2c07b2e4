namespace Brenk;

// Who stands in an area. For the moment of a cast and for its preview: every answer is a new list.
public abstract partial class PVESkill
{
    const int AreaBullet = 1;
    const float FanStep = 15;

    static BattleDatas Field => BattleProxy.Instance.Datas;
    protected ConfigItemCfgBullet? Bullet => Config is { buttleId: > 0 } row ? ConfigMgr.GetBulletConfig().GetItem(row.buttleId) : null;
    float HalfWidth => (Bullet?.aoeRangeWidth ?? 0) * 0.5f;

    public static bool IsForSkillAttack(AttributeEntity entity) =>
        !entity.IsDestory && !entity.IsDead && entity.Category != eEntityCategory.Npc;

    public List<AttributeEntity> GetEnemiesInRangeBySkillPos(Vector3 pos) =>
        WithAffects(GetGuests(guest => !guest.IsDead && !guest.IsCanNotAttacked && IsInArea(pos, guest)), affect => IsInArea(pos, affect));

    /// <summary>Along a line, on one side of the owner.</summary>
    public List<AttributeEntity> GetEnemiesInScrapeDirection(Plane scrapePlane, Plane sidePlane, bool isPositiveSide) =>
        GetEnemies(entity => IsNear(scrapePlane, entity) && IsOnSide(sidePlane, isPositiveSide, entity));

    /// <summary>Along five lines that fan out from a point; nobody for skills that do not cast so.</summary>
    public List<AttributeEntity> GetEnemiesInSplitFan(Vector3 atkPos, Plane sidePlane, Vector3 selectPos, bool isPositiveSide)
    {
        if (this is not SkillFanSplit)
            return [];

        Plane[] rays = [.. Enumerable.Range(-2, 5).Select(i => Upright(atkPos, Vec.TurnY(selectPos - atkPos, i * FanStep)))];
        return GetEnemies(entity => IsOnSide(sidePlane, isPositiveSide, entity) && rays.Any(ray => IsNear(ray, entity)));
    }

    /// <summary>Along the four lines through a point that lead in all eight directions.</summary>
    public List<AttributeEntity> GetEnemiesInEightScrapeDirection(Vector3 atkPos)
    {
        Plane[] lines = [.. Enumerable.Range(0, 4).Select(i => Upright(atkPos, Vec.TurnY(Vector3.UnitZ, i * 45)))];
        return GetEnemies(entity => lines.Any(line => IsNear(line, entity)));
    }

    public List<AttributeEntity> GetEnemiesInScrapeHorizontal(float zPos) =>
        GetGuests(guest => IsForSkillAttack(guest) && MathF.Abs(guest.PosCurrent.Z - zPos) <= HalfWidth + guest.HitRadius);

    public bool HasAnyInRange(AttributeEntity owner)
    {
        for (var i = 0; i < Field.Attacks.Count; i++)
        {
            var guest = Field.Attacks.GetIndex(i);
            if (!guest.IsDead && guest.Category != eEntityCategory.Box && IsInArea(owner.PosCurrent, guest))
                return true;
        }

        return false;
    }

    List<AttributeEntity> GetEnemies(Func<AttributeEntity, bool> isIn) => WithAffects(GetGuests(guest => IsForSkillAttack(guest) && isIn(guest)), isIn);

    static List<AttributeEntity> GetGuests(Func<AttributeEntity, bool> isIn)
    {
        var list = new List<AttributeEntity>();
        for (var i = 0; i < Field.Attacks.Count; i++)
        {
            if (isIn(Field.Attacks.GetIndex(i)))
                list.Add(Field.Attacks.GetIndex(i));
        }

        return list;
    }

    static List<AttributeEntity> WithAffects(List<AttributeEntity> list, Func<AttributeEntity, bool> isIn)
    {
        for (var i = 0; i < Field.Affects.Count; i++)
        {
            if (Field.Affects.GetIndex(i) is AttributeAffect { Side: eBattleSide.Attack } affect && affect.IsCanAttacked() && isIn(affect))
                list.Add(affect);
        }

        return list;
    }

    /// <summary>Its area is that of its bullet; without one, all that its owner reaches.</summary>
    bool IsInArea(Vector3 center, AttributeEntity entity)
    {
        var (width, height, type) = Bullet is { isAOE: AreaBullet } bullet
            ? (bullet.aoeRangeWidth, bullet.aoeRangeHeight, (eRangeType)bullet.aoeRangeType)
            : (AttackRange, AttackRange, eRangeType.Circle);
        return ComTarget.IsInRange(center, entity.PosCurrent, width, height, type, entity.HitRadius);
    }

    /// <summary>The upright plane through a point that runs in this direction.</summary>
    static Plane Upright(Vector3 point, Vector3 direction)
    {
        var normal = Vec.Normalize(new Vector3(direction.Z, 0, -direction.X));
        return new Plane(normal, -Vec.Dot(normal, point));
    }

    static float Distance(Plane plane, AttributeEntity entity) => Vec.Dot(plane.Normal, entity.PosCurrent) + plane.D;
    bool IsNear(Plane line, AttributeEntity entity) => MathF.Abs(Distance(line, entity)) <= entity.HitRadius + HalfWidth;
    static bool IsOnSide(Plane plane, bool isPositive, AttributeEntity entity) => Distance(plane, entity) > 0 == isPositive;
}
