namespace Brenk;

/// <summary>Shows a bomb over the head of whoever carries it, and how many hits it has counted.</summary>
public sealed class PVPRenderHitBomb : PVPRenderBase
{
    PVPEntityHitBomb Bomb => (PVPEntityHitBomb)ComData;

    protected override void UpdatePos()
    {
        if (Bomb.ChaseTarget is not { } carrier)
        {
            base.UpdatePos();
            return;
        }

        var beside = carrier.GetComp<ComHitBomb>()?.GetPosOffSet(Bomb) ?? 0;
        Owner.Position = PVPRenderCtrl.Instance.GetPointForEffect(Bomb, carrier.ID, (int)eHangingPoint.Top) + new Vector3(beside, 1, 0);
    }

    protected override void UpdateRotation() { }

    public override void OnUpdate()
    {
        base.OnUpdate();
        if (View is { } model)
            Levels.ShowOnly(model, Bomb.GetCurLevel());
    }
}
