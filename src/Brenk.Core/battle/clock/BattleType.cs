/*
 * Tells the two kinds of battle apart; BattleModel.SetBattleType derives UtilBattle.IsPVE from it.
 */
namespace Brenk;

public enum BattleType
{
    PVP = 0,
    PVE = 1,
}
