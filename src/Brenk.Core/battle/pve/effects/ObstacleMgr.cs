/*
 * Tells whether an entity is held, by asking the battle's obstacles in turn until one says yes;
 * with no obstacles the answer is no.
 */
namespace Brenk;

public static class ObstacleMgr
{
    /// <summary>Whether anything holds this one.</summary>
    public static bool CheckAttriEntityInObstacle(AttributeEntity target)
    {
        var obstacles = BattleProxy.Instance.Datas.Obstacles;
        for (var i = 0; i < obstacles.Count; i++)
        {
            if (obstacles.GetIndex(i) is AttributeObstacle obstacle && obstacle.IsTarget(target))
                return true;
        }

        return false;
    }
}
