/*
 * Sweeps one frame, then reverses MoveDir if CheckTurn says so, which affects the next frame's
 * movement.
 */
namespace Brenk;

/// <summary>Sweeps out and back.</summary>
public sealed class ActionBoomerangScrape : ActionScrapeEnemy
{
    public override void Execute(AttributeEntity entity, BattleDatas datas)
    {
        base.Execute(entity, datas);
        var bullet = (AttributeBoomerang)entity;
        if (bullet.CheckTurn())
            bullet.MoveDir = -bullet.MoveDir;
    }
}
