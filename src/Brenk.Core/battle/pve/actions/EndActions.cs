namespace Brenk;

/// <summary>A heavy bullet shakes the ground.</summary>
public sealed class ActionCameraShake : PVE_ActionBase
{
    public override void OnEnter(AttributeEntity entity, BattleDatas datas)
    {
        if (((AttributeBullet)entity).CamShake is { } shake)
            UtilEffect.DelayShakeCamera(shake.duration, shake.x, shake.y, shake.delayTime, UtilBattle.CreateCurveFromConfig(shake.motionCurve));
    }
}

/// <summary>A bullet has reached its point. One that met nobody may stick there for a while.</summary>
public sealed class ActionShotPlane : PVE_ActionBase
{
    public override void OnEnter(AttributeEntity entity, BattleDatas datas)
    {
        var bullet = (AttributeBullet)entity;
        if (bullet.DisappearWay != 0)
            return;

        var isMiss = datas.GetChaseTarget(bullet) is not { IsDead: false };
        bullet.SetDisappearTime(datas.FrameCount, isMiss ? bullet.ShotPlaneDisappearFC : 0);
        bullet.IsLanded = true;
    }
}

public sealed class ActionNowDisappear : PVE_ActionBase
{
    public override void OnEnter(AttributeEntity entity, BattleDatas datas) => entity.SetDisappearTime(datas.FrameCount, 0);
}

/// <summary>Leaves the battle with the next frame.</summary>
public sealed class ActionDeleteEntity : PVE_ActionBase
{
    public override void OnEnter(AttributeEntity entity, BattleDatas datas)
    {
        if (!entity.IsDelete)
            BattleProxy.Instance.AddDeleteAttr(entity);
    }
}
