/*
 * Draws a bullet by the share of its flight frames that has passed, between a start fixed at
 * binding and an end that follows the target's hit point. UpdatePos also works out the place of
 * the next frame and stores it in PosNext, which UpdateRotation then uses to turn the bullet along
 * its path.
 */
namespace Brenk;

/// <summary>Shows a bullet on its way from a point of the shooter's model to whom it will hit, wherever he goes meanwhile.</summary>
public sealed class PVPRenderBullet : PVPRenderBase
{
    ComCurve mFlight = null!;

    PVPEntityBullet Bullet => (PVPEntityBullet)ComData;

    protected override void OnRenderInit()
    {
        var (bullet, data) = (Bullet, ComData.BaseData);
        mFlight = bullet.CheckAndAddComp<ComCurve>();
        if (ConfigMgr.GetBulletConfig().GetItem(bullet.AttackData.BulletId) is { } row)
            bullet.InitMoveWay(row, bullet.SouceSkill);
        // The start is taken once and does not follow the shooter. Without an owner, or without a
        // point on his model, the bullet starts from its own position in the data.
        mFlight.StartPos = bullet.Owner is { } shooter ? PVPMotorBridging.Views.GetPoint(shooter.ID, bullet.hangingPoint) ?? data.Position : data.Position;
        mFlight.EndPos = data.TargetPosition;
        UpdatePos();
    }

    protected override void InitView(SceneObject model)
    {
        base.InitView(model);
        foreach (var tween in model.GetAllInChildren<TweenAnimation>(inactive: true))
            tween.Restart(withDelay: false);
    }

    protected override void UpdatePos()
    {
        // If the target has no such point any more, EndPos keeps its last value and the bullet
        // flies on to there.
        if (PVPMotorBridging.Views.GetPoint(Bullet.AttackData.DefenseId, (int)eHangingPoint.Hit) is { } hit)
            mFlight.EndPos = hit;
        var flight = Bullet.BulletData!;
        // At least 1, so a flight of 0 frames does not divide by zero. With 20 frames in total and
        // 5 done, the bullet is at 0.25 and PosNext at 0.3.
        var length = Math.Max(1f, flight.TotalMoveFrames);
        Owner.LocalPosition = At(flight.CurMoveFrames / length);
        Bullet.PosNext = At((flight.CurMoveFrames + 1) / length);
    }

    /// <summary>
    /// The share is capped at 1, so PosNext does not overshoot the end on the last frame. An empty
    /// curve adds no height.
    /// </summary>
    Vector3 At(float share) => Vector3.Lerp(mFlight.StartPos, mFlight.EndPos, Math.Min(1, share)) + Vector3.UnitY * (mFlight.Curve.Count > 0 ? mFlight.Curve.At(share) : 0);

    protected override void UpdateRotation()
    {
        // At the end both places fall together and give no direction, so the last rotation stays.
        if (Vector3.DistanceSquared(Bullet.PosNext, Owner.Position) > 1e-6f)
            Owner.LookAt(Bullet.PosNext);
    }
}
