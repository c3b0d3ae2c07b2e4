/*
 * Small actions that choose what an entity shows while it stands, is hurt or waits. For towers
 * they share counters kept on the entity: ActionForceIdle counts the idle frames, and
 * ActionAct.IsDue compares them with idleToActFrame to begin a play. ActionMoveCamera works by a
 * timer instead, whose handle in FaceTimer links OnEnter, OnExit and Turn.
 */
namespace Brenk;

/// <summary>A tower that has nothing to do plays a little.</summary>
public sealed class ActionAct : PVE_ActionBase
{
    /// <summary>
    /// Not a pure question: when a play becomes due it also notes the start frame. Execute must
    /// then set the Act animation, since the next call tells by it that the play is running.
    /// </summary>
    public static bool IsDue(AttributeEntity entity, BattleDatas datas)
    {
        var tower = (AttributeTower)entity;
        // Started at frame 100 with a length of 30, the play holds up to and including frame 130.
        if (tower.AnimationState == eAnimationState.Act)
            return tower.actStartFrame + tower.ActAnimFrameLength >= datas.FrameCount;
        // The count must exceed the limit: with idleToActFrame 60, it takes 61 idle frames.
        if (tower.idleFrameCount <= tower.idleToActFrame)
            return false;

        tower.actStartFrame = datas.FrameCount;
        return true;
    }

    public override void Execute(AttributeEntity entity, BattleDatas datas) => entity.ForceChangeAnimation(eAnimationState.Act);
}

public sealed class ActionIdle : PVE_ActionBase
{
    public override void OnEnter(AttributeEntity entity, BattleDatas datas) => entity.SetAnimation(eAnimationState.Idle);
}

/// <summary>Stands, and a tower counts how long.</summary>
public sealed class ActionForceIdle : PVE_ActionBase
{
    public override void Execute(AttributeEntity entity, BattleDatas datas)
    {
        entity.ForceChangeAnimation(eAnimationState.Idle);
        if (entity is AttributeTower tower)
            tower.idleFrameCount++;
    }

    public override void OnExit(AttributeEntity entity, BattleDatas datas)
    {
        // Any interruption starts the wait from zero, so only unbroken standing leads to a play.
        if (entity is AttributeTower tower)
            tower.idleFrameCount = 0;
    }
}

public sealed class ActionGotHurt : PVE_ActionBase
{
    public override void OnEnter(AttributeEntity entity, BattleDatas datas) => entity.SetAnimation(eAnimationState.GotHurt);

    public override void Execute(AttributeEntity entity, BattleDatas datas)
    {
        var isOther = entity.IsInAlterShape();
        // The two shapes have different hurt animations, so the old one is cleared when the other
        // shape is on.
        entity.IsClearAnimation |= isOther;
        entity.SetAnimNameWithState(eAnimationState.GotHurt, isOther ? ConstString.Hurt02 : ConstString.Hurt);
        entity.SetAnimation(eAnimationState.GotHurt);
    }
}

public sealed class ActionWaitResurrection : PVE_ActionBase
{
    public override void OnEnter(AttributeEntity entity, BattleDatas datas) => entity.SetAnimation(eAnimationState.Dead);
}

public sealed class ActionPlayBuffAnim : PVE_ActionBase
{
    public override void OnEnter(AttributeEntity entity, BattleDatas datas) => entity.PlayBuffAnim();

    /// <summary>
    /// Asks for a clear, so the buff animation does not outlast the state.
    /// </summary>
    public override void OnExit(AttributeEntity entity, BattleDatas datas) => entity.IsClearAnimation = true;
}

/// <summary>A tower that has stood for a while turns its face to the player.</summary>
public sealed class ActionMoveCamera : PVE_ActionBase
{
    const float Patience = 3;
    static readonly Vector3 ToPlayer = new(0, 0, -3);

    public override void OnEnter(AttributeEntity entity, BattleDatas datas)
    {
        // The handle is kept on the tower because this action object is shared by all entities.
        if (entity is AttributeTower tower)
            tower.FaceTimer = BattleController.Instance.RunFrame(UtilBattle.GetFrameByTime(Patience), Turn, tower);
    }

    public override void OnExit(AttributeEntity entity, BattleDatas datas)
    {
        // None means that no timer is pending, either because it has fired or because none was
        // started.
        if (entity is not AttributeTower { FaceTimer: not BattleProxy.None } tower)
            return;

        BattleController.Instance.RemoveTimer(tower.FaceTimer);
        tower.FaceTimer = BattleProxy.None;
    }

    static void Turn(object? data)
    {
        // Skips a tower that was deleted or whose timer was taken back in the meantime.
        if (data is not AttributeTower { IsDeleteFun: false, FaceTimer: not BattleProxy.None } tower)
            return;

        // Only the destination is set, three units along negative Z; the tower itself does not
        // move.
        tower.SetPosDst(tower.PosCurrent + ToPlayer);
        tower.FaceTimer = BattleProxy.None;
    }
}
