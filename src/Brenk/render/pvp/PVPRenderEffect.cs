/*
 * Draws an effect either at its own position or, while it has a ChaseTarget, at a point of that
 * entity's model. Position, speed and visibility are brought up to date on each OnUpdate. Rotation
 * is split: FollowHangPoint copies the point's rotation every time, while the options handled in
 * Turn are applied once, when the model is there.
 */
namespace Brenk;

/// <summary>Shows an effect, which may keep to a point of somebody's model.</summary>
public sealed class PVPRenderEffect : PVPRenderBase
{
    const float AboveHead = 1;

    /// <summary>
    /// Null until InitView has run, hence the null check in OnUpdate.
    /// </summary>
    RenderCompEffectSpeed? mSpeed;

    PVPEntityEffect Effect => (PVPEntityEffect)ComData;

    protected override void InitView(SceneObject model)
    {
        base.InitView(model);
        mSpeed = Comps.AddComponent(new RenderCompEffectSpeed(model));
        Turn();
    }

    /// <summary>Those of somebody who stands out do so with him.</summary>
    protected override bool IsInFocus() => base.IsInFocus() || Effect.ChaseTarget is { } target && PVPMotorBridging.Views.Get(target.ID) is { IsLit: true };

    public override void OnUpdate()
    {
        base.OnUpdate();
        // Set again at each update, so a change of battle speed also reaches effects that are
        // already playing.
        mSpeed?.SetSpeed(BattleModel.Instance.BattleSpeed);
        // Switches only when the two differ, so Active is not written at every update.
        if (Owner.Active != Effect.GetVisible())
            Owner.Active = !Owner.Active;
    }

    protected override void UpdatePos()
    {
        // Without a target it keeps to the render position of its own data, as the base class
        // does.
        if (Effect.ChaseTarget is not { } target)
        {
            base.UpdatePos();
            return;
        }

        var place = PVPRenderCtrl.Instance.GetPointForEffect(target, target.ID, Effect.ChaseTargetPoint);
        // Only buff effects at the Top point are raised, by one unit and their own offset; at
        // other points they sit exactly on the point.
        if (Effect is { IsBuffEffect: true, ChaseTargetPoint: (int)eHangingPoint.Top })
            place += Vector3.UnitY * AboveHead + Effect.HangingPointOffsetPos;
        Owner.Position = place;
    }

    /// <summary>
    /// Replaces the base turning towards NextTargetPos, which would undo what Turn has set. If the
    /// point is missing, the last rotation stays.
    /// </summary>
    protected override void UpdateRotation()
    {
        if (Effect is { RatateOption: eEffectRotateOption.FollowHangPoint, ChaseTarget: { } target } &&
            PVPMotorBridging.Views.GetPointTrans(target.ID, Effect.ChaseTargetPoint) is { } point)
            Owner.Rotation = point.Rotation;
    }

    /// <summary>All others are turned once.</summary>
    void Turn()
    {
        var isOwn = Effect.Side == eBattleSide.Attack;
        switch (Effect.RatateOption)
        {
            case eEffectRotateOption.Flip:
                // Mirrors along X for the defending side instead of rotating.
                Owner.LocalScale = new Vector3(isOwn ? 1 : -1, 1, 1);
                break;
            // The guard belongs to both options. When it fails, the next case takes the same two
            // options and turns the effect to its target position.
            case eEffectRotateOption.None or eEffectRotateOption.Default when Effect.UseDirectionBySide:
                Owner.LocalEuler = new Vector3(0, isOwn ? 180 : 0, 0);
                break;
            case eEffectRotateOption.None or eEffectRotateOption.Default:
                Face(Owner, Effect.BaseData.TargetPosition);
                break;
        }
    }
}
