namespace Brenk;

// The battles.
public static partial class UtilLua
{
    public static BattleController GetBattleController() => BattleController.Instance;
    public static BattleProxy GetBattleProxy() => BattleProxy.Instance;
}
