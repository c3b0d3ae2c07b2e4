namespace Brenk;

// Who is there.
public sealed partial class BattleProxy
{
    readonly List<AttributeEntity> mFound = [];

    public bool IsHasEmeny() => Datas.EnemyQueue.Count > 0;

    /// <summary>Nobody is left who has to die.</summary>
    public bool IsAttackAllDead => CheckAllAttackDead(true);

    /// <summary>Without the argument, guests that come with an event do not count either.</summary>
    public bool CheckAllAttackDead(bool ignoreEventBrush)
    {
        if (IsHasEmeny())
            return false;

        for (var i = 0; i < Datas.Attacks.Count; i++)
        {
            if (Datas.Attacks.GetIndex(i) is AttributeEnemy enemy && (ignoreEventBrush || !enemy.IsEventBrush) &&
                enemy.IsCheckBattleEnd() && !enemy.IsStateDead && enemy.NeedToKill)
                return false;
        }

        return true;
    }

    /// <summary>The same, and the last body is gone.</summary>
    public bool IsAttackAllDeadAndDisappear
    {
        get
        {
            if (IsHasEmeny())
                return false;

            var left = -Datas.Boxes.Count - DontNeedKillCount - Datas.MidSides.Count;
            for (var i = 0; i < Datas.Attacks.Count; i++)
                left += Datas.Attacks.GetIndex(i) is AttributeEnemy enemy && enemy.IsCheckBattleEnd() ? 1 : 0;
            return left < 1;
        }
    }

    public int GetRemainEnemyCount()
    {
        var count = 0;
        for (var i = 0; i < Datas.Attacks.Count; i++)
            count += Datas.Attacks.GetIndex(i) is AttributeEnemy { IsStateDead: false, NeedToKill: true } ? 1 : 0;
        return count;
    }

    /// <summary>Somebody whom a skill can hurt; sorted, the one who has come furthest. Beyond 100, the whole field is in range.</summary>
    public AttributeEntity? GetUndeadMonsterInRange(Vector3 center, float radius, bool needSort)
    {
        mFound.Clear();
        if (IsAutoFight)
            Search(Datas.Boxes, center, radius, true);
        Search(Datas.Attacks, center, radius, true);
        return First(needSort);
    }

    public AttributeEntity? GetTowerInRange(Vector3 center, float radius, bool needSort)
    {
        mFound.Clear();
        Search(Datas.Towers, center, radius, false);
        return First(needSort);
    }

    void Search<T>(PVEAttributes<T> entities, Vector3 center, float radius, bool isToHurt) where T : AttributeEntity
    {
        for (var i = 0; i < entities.Count; i++)
        {
            var entity = entities.GetIndex(i);
            if (PVESkill.IsForSkillAttack(entity) && (entity.IsHurtable || !isToHurt) &&
                (radius > 100 || Vec.FlatDistance(center, entity.PosCurrent) < radius))
                mFound.Add(entity);
        }
    }

    AttributeEntity? First(bool needSort)
    {
        var first = mFound.Count > 0 ? mFound[0] : null;
        if (!needSort)
            return first;

        // Of equal ones, the later stands first, as in every choice of targets.
        foreach (var entity in mFound)
        {
            if (ComForward.CompareWay(first!, entity) >= 0)
                first = entity;
        }

        return first;
    }
}
