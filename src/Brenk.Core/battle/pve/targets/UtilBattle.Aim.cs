namespace Brenk;

// Whom a touch or a skill finds at a place.
public static partial class UtilBattle
{
    const int NotFound = -1;

    public static bool IsCanAttack(AttributeEntity atk, AttributeEntity def) =>
        IsCanAttack(atk.AttackType, def.DefenseType) && !def.IsCanNotAttacked;

    /// <summary>How wide the area is that the bullet of a skill meets.</summary>
    public static float GetAOERange(PVESkill? skill) =>
        skill?.Config is { buttleId: > 0 } row ? ConfigMgr.GetBulletConfig().GetItem(row.buttleId)?.aoeRangeWidth ?? 0 : 0;

    /// <summary>The distance to a place, or −1 when it is not below the shortest so far, or out of range.</summary>
    public static float CheckMinRange(float aoeRange, Vector3 worldPos, AttributeEntity enemy, float minDist)
    {
        var distance = Vec.FlatDistance(enemy.PosCurrent, worldPos);
        return distance < aoeRange + enemy.HitRadius && distance < minDist ? distance : NotFound;
    }

    /// <summary>The guest, or the place of the guests with health of its own, that is nearest and can be hit.</summary>
    public static AttributeEntity? GetClosestMonster(float aoeRange, Vector3 worldPos, AttributeEntity? excludeAttr)
    {
        var datas = BattleProxy.Instance.Datas;
        AttributeEntity? closest = null;
        var best = float.MaxValue;
        for (var i = 0; i < datas.Attacks.Count; i++)
        {
            var guest = datas.Attacks.GetIndex(i);
            if (guest is AttributeEnemy { IsInvisible: true } || guest.IsDead || guest.IsCanNotAttacked)
                continue;

            if (guest != excludeAttr && NewTargetMgr.CanSelect(guest))
                Compare(guest);
        }

        for (var i = 0; i < datas.Affects.Count; i++)
        {
            if (datas.Affects.GetIndex(i) is AttributeAffect { Side: eBattleSide.Attack } affect && affect.IsCanAttacked())
                Compare(affect);
        }

        return closest;

        void Compare(AttributeEntity entity)
        {
            var distance = CheckMinRange(aoeRange, worldPos, entity, best);
            if (distance >= 0)
                (closest, best) = (entity, distance);
        }
    }

    /// <summary>Whether a tower is near enough for the active skill of another one.</summary>
    public static bool IsVallidTowerTarget(AttributeEntity owner, AttributeEntity target, PVESkill activeSkill) =>
        Vec.FlatDistance(owner.PosCurrent, target.PosCurrent) < activeSkill.CastPreviewRange() + GetAOERange(owner.CurActiveSkill);

    /// <summary>The tower nearest to a place, but nearer than the range, that the active skill of its owner can help.</summary>
    public static AttributeTower? GetClosestTower(
        AttributeEntity owner, PVESkill activeSkill, Vector3 worldPos, float range, Predicate<AttributeTower>? isWanted = null)
    {
        var towers = BattleProxy.Instance.Datas.Towers;
        AttributeTower? closest = null;
        for (var i = 0; i < towers.Count; i++)
        {
            var tower = towers.GetIndex(i);
            var distance = Vec.FlatDistance(tower.PosCurrent, worldPos);
            if (distance < range && IsVallidTowerTarget(owner, tower, activeSkill) && isWanted?.Invoke(tower) != false)
                (closest, range) = (tower, distance);
        }

        return closest;
    }
}
