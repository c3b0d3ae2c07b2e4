/*
 * Places the model where the rules have the bullet and turns it by the phase of its flight. During
 * the delay a missile swings from its InitDir to the target, follows him as he moves, and once the
 * delay is over looks one last time along its path and keeps that. Bullets of other kinds turn as
 * the base class does.
 */
namespace Brenk;

/// <summary>Shows what comes from above, or sweeps over the field. A missile turns to its target while it waits, and keeps to that.</summary>
public sealed class PVPRenderMissileBullet : PVPRenderBase
{
    const float TurningFrames = 5;

    PVPEntity? Target => PVPController.Instance.DatasInstance.Get(((PVPEntityBullet)ComData).AttackData.DefenseId);

    Vector3 HitPoint(PVPEntity target) => PVPRenderCtrl.Instance.GetPoint(target.ID, (int)eHangingPoint.Hit);

    protected override void UpdatePos()
    {
        // With IsSpecialLookAt the model is raised by the height of the target's hit point above
        // his own position: a hit point at 1.2 over ground at 0.2 adds 1. If the target is gone,
        // the model stays where it was.
        if (ComData is not PVPEntityMissileBullet { IsSpecialLookAt: true })
            Owner.LocalPosition = ComData.BaseData.Position;
        else if (Target is { } target)
            Owner.LocalPosition = ComData.BaseData.Position + Vector3.UnitY * (HitPoint(target).Y - target.BaseData.Position.Y);
    }

    protected override void UpdateRotation()
    {
        if (ComData is not PVPEntityMissileBullet { BulletData: { } flight } missile)
        {
            base.UpdateRotation();
            return;
        }

        // The delay is over. IsLooked lives in the flight data and lets the final turn happen
        // once.
        if (flight.CurDelayFrames >= flight.DelayFrames)
        {
            if (!flight.IsLooked)
                Look(missile.BaseData.TargetPosition - missile.BaseData.Position);
            flight.IsLooked = true;
        }
        else if (Target is { } target)
        {
            var way = HitPoint(target) - missile.BaseData.Position;
            // The share of InitDir shrinks over TurningFrames: all of it at frame 0, 0.6 at frame
            // 2, none from frame 5 on. A default InitDir means looking straight at the target.
            Look(missile.InitDir == default ? way : Vector3.Lerp(way, missile.InitDir, 1 - Math.Min(1, flight.CurDelayFrames / TurningFrames)));
        }
    }

    void Look(Vector3 way)
    {
        // A direction of almost no length gives no rotation, so the old one is kept.
        if (way.LengthSquared() > 1e-6f)
            Owner.Rotation = Angles.Look(way);
    }
}
