namespace Brenk;

/// <summary>Shows what sticks to somebody. The more its end will do, the more of it is seen.</summary>
public sealed class PVPRenderStickyBullet : PVPRenderBase
{
    PVPEntityStickyBullet Bullet => (PVPEntityStickyBullet)ComData;

    protected override void UpdatePos() => Owner.LocalPosition = PVPRenderCtrl.Instance.GetPoint(Bullet.AttackData.DefenseId, (int)eHangingPoint.Hit);
    protected override void UpdateRotation() { }

    public override void OnUpdate()
    {
        base.OnUpdate();
        if (View is { Children: [{ } levels, ..] })
            Levels.ShowUpTo(levels, Bullet.GetCurAddDamageLevel());
    }
}
