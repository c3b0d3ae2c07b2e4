/*
 * Gives a landed bullet a second, scaled flight by rewriting its ComCurve on entry; the inherited
 * action carries it out. Bullets with another DisappearWay or no curve are left alone.
 */
namespace Brenk;

/// <summary>Jumps off the place where it has landed.</summary>
public sealed class ActionBulletReflect : ActionChaseCurve
{
    public override void OnEnter(AttributeEntity entity, BattleDatas datas)
    {
        var bullet = (AttributeBullet)entity;
        if (bullet.DisappearWay != eBulletDisappearWay.Reflect || bullet.GetComp<ComCurve>() is not { } flight)
            return;

        for (var i = 0; i < flight.Curve.Count; i++)
        {
            var key = flight.Curve[i];
            // With a factor of 0.5, a height of 4 becomes 2, while a slope of 1.6 becomes 1, not
            // 0.8, as Slope allows nothing lower.
            flight.Curve[i] = new CurveKey(key.Time, key.Value * bullet.ReflectFactor, Slope(key.In), Slope(key.Out));
        }

        // Direction and new end come from the old flight, so both are worked out before StartPos
        // is overwritten.
        var ahead = Vec.Normalize(flight.EndPos - flight.StartPos with { Y = flight.EndPos.Y });
        var end = flight.EndPos + ahead * UtilBattle.GetEllipseB(flight.High);
        flight.StartPos = bullet.PosCurrent;
        flight.EndPos = end with { Y = bullet.ReflectY };
        flight.StartFrame = datas.FrameCount;
        flight.CalcTotalTime(flight.Distance, bullet.MoveSpeed);
        flight.TotalFrame = Math.Max(1, flight.TotalFrame);
        bullet.SetDisappearTime(datas.FrameCount, flight.TotalFrame + UtilBattle.GetFrameByTime(bullet.ReflectDelay));

        var landing = new EntityRef<AttributeBullet>(bullet);
        BattleController.Instance.RunFrame(flight.TotalFrame, _ =>
        {
            if (landing.Value is { } landed)
                landed.IsLanded = true;
        });

        float Slope(float tangent) => MathF.Max(1, tangent * bullet.ReflectFactor);
    }
}
