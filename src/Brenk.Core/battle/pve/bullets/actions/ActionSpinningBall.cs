/*
 * Moves the ball along its radius, turns the new place about the start point, then lets the
 * inherited Sweep work from there.
 */
namespace Brenk;

/// <summary>Sweeps in circles.</summary>
public sealed class ActionSpinningBall : ActionScrapeEnemy
{
    public override void Execute(AttributeEntity entity, BattleDatas datas)
    {
        var ball = (AttributeSpinningBall)entity;
        Spin(ball, datas);
        Sweep(ball, datas);
        if (ball.CheckTurn())
            ball.IsStayAtFarthest = true;
    }

    static void Spin(AttributeSpinningBall ball, BattleDatas datas)
    {
        var pos = ball.PosCurrent;
        // While the stay lasts, only the turn below moves the ball, which keeps its radius.
        if (ball.IsStayAtFarthest && ball.SpinningStayFrame > 0)
            ball.SpinningStayFrame--;
        else
            pos += ball.MoveDir * ball.MoveSpeed;

        pos = ball.PosStart + Vec.TurnY(pos - ball.PosStart, ball.Angle);
        datas.MoveTo(ball, pos);
        // The turn has changed the radius, so the old direction would lead off it.
        ball.MoveDir = Vec.Normalize(ball.IsBackward ? ball.PosStart - pos : pos - ball.PosStart);
    }
}
