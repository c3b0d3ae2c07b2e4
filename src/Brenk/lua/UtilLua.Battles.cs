/*
 * Gives scripts the battle's two singletons and the flags over a map. SetFlag takes a flag from
 * the pool by the map's row in the scripts' own table, and RemoveFlag hands it back.
 */
namespace Brenk;

// The battles.
public static partial class UtilLua
{
    public static BattleController GetBattleController() => BattleController.Instance;
    public static BattleProxy GetBattleProxy() => BattleProxy.Instance;

    /// <summary>What the guests are after, in the look that the scripts have for this map. None without one.</summary>
    public static Flag? SetFlag(SceneObject parent, int mapId, int maxHp, int curHp)
    {
        // Null covers three cases: no script state, no table, or no row for this map. Callers must
        // expect it.
        if (Host.Scripts?.Table("CfgNumPath") is not { } looks || looks.Get<LuaTable>(mapId) is not { } row)
        {
            Logger.LogError($"CfgNumPath 没有配置{mapId}");
            return null;
        }

        // One number serves twice: flag 3 asks the pool for "3" and also passes 3.
        var type = row.Get<int>("flag");
        var flag = GOMonoPoolMgr.Instance.GetObject<Flag>($"{type}", type);
        flag.Owner.Name = $"flag_{mapId}";
        flag.Owner.SetParent(parent, keepWorld: false);
        UtilGameObject.Reset(flag.Owner);
        flag.MaxValue = maxHp;
        flag.CurValue = curHp;
        return flag;
    }

    public static void RemoveFlag(Flag flag)
    {
        SceneRoot.Instance.AddTo(RootTag.Pool, flag.Owner);
        GOMonoPoolMgr.Instance.Dispose(flag);
    }
}
