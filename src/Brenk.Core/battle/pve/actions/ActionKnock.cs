namespace Brenk;

/// <summary>Flies as it was pushed.</summary>
public sealed class ActionKnock : ActionChaseBase
{
    const float Ground = 0.05f;

    public override void OnEnter(AttributeEntity entity, BattleDatas datas)
    {
        entity.SetAnimation(eAnimationState.Move);
        entity.SetAnimation(eAnimationState.Idle);
        entity.IsChase = true;
    }

    /// <summary>Something more urgent came. In the air it goes on later; on the ground this push is over.</summary>
    public override void OnExit(AttributeEntity entity, BattleDatas datas)
    {
        if (entity.GetComp<CommonComKnock>() is { IsKnock: true } knock && entity.PosCurrent.Y <= Ground)
            StateKnock.GoOn(entity, knock);
    }

    protected override Vector3 GetPos(AttributeEntity entity, BattleDatas datas)
    {
        var knock = entity.GetComp<CommonComKnock>()!;
        var t = Numbers.Clamp01((float)(datas.FrameCount - knock.StartFrame) / knock.TotalFrame);
        var height = knock.Curve.At(t);
        return knock.CurKnockType == eKnockType.Up
            ? Vec.Lerp(knock.StartPos, knock.EndPos, height)
            : Vec.Lerp(knock.StartPos, knock.EndPos, t) + new Vector3(0, height, 0);
    }
}
