/*
 * Pauses an enemy by two counters: CurStandCDFrameCount must exceed StandCDFrameCount for a stand,
 * and CurStandFrameCount then measures how long it lasts.
 */
namespace Brenk;

/// <summary>Stops for a breath now and then, and says something.</summary>
public sealed class StateEnemyStand() : State(new ActionIdle())
{
    public override bool Check(AttributeEntity attributeBase, BattleDatas datas) =>
        attributeBase is AttributeEnemy { StandFrameCount: > 0 } enemy &&
        enemy.CurStandCDFrameCount > enemy.StandCDFrameCount && enemy.CurStandFrameCount < enemy.StandFrameCount;

    public override void Execute(AttributeEntity attributeBase, BattleDatas datas)
    {
        base.Execute(attributeBase, datas);
        var enemy = (AttributeEnemy)attributeBase;
        // The count is zero only before the first step of a stand, so it speaks once per stand.
        if (enemy.CurStandFrameCount == 0)
            StateNearMonster.SayAnything(enemy, enemy.listBubble);

        enemy.CurStandFrameCount++;
        // With StandFrameCount 3, the third Execute resets both.
        if (enemy.CurStandFrameCount >= enemy.StandFrameCount)
            (enemy.CurStandFrameCount, enemy.CurStandCDFrameCount) = (0, 0);
    }
}
