namespace Brenk;

/// <summary>Shows a tower. The rules turn it; here it only looks where they say.</summary>
public class EntityTower : EntityTowerBase
{
    /// <summary>The entrance that a cut scene plays.</summary>
    const int ThroughCutScene = 4;

    /// <summary>How long a tower is still seen when it has gone: by then whoever takes over its stand is there.</summary>
    const float SecondsToWait = 0.1f;

    TowerEntrance? mEntrance;
    TowerHud? mHud;

    public AttributeTower Attr => (AttributeTower)ComAttribute;
    protected override eModelShaderType ShaderType => eModelShaderType.PVE;

    protected override void InitView(SceneObject model)
    {
        base.InitView(model);
        Layer!.InitLayer(ConstLayer.Attacker);
        mEntrance = Comps.AddComponent(new TowerEntrance(Attr, Owner, model));
        mHud = Comps.AddComponent(new TowerHud(Attr, mEntrance));
        ShotModels.Prepare(Attr.Skills);
        if (Attr.ShowUp == ThroughCutScene)
            CommonCutSceneController.InitCutScene1(this);
    }

    protected override void OnShown()
    {
        PveStage.Views.Leaving.GiveWay(Attr.PosCurrent);
        base.OnShown();
    }

    internal override float SecondsToStay => View == null ? 0 : SecondsToWait;

    internal override void OnLeaving()
    {
        if (mHud != null)
            Comps.Remove(mHud);
    }

    /// <summary>It was sold.</summary>
    internal override void OnLeft() => TowerEntrance.RaiseDust(Owner.LocalPosition);

    public override void OnFrame()
    {
        if (!Attr.ShowingUp)
            base.OnFrame();
    }

    protected override void UpdatePos()
    {
        if (mEntrance is not { IsComing: true } && !Attr.ShowingUp)
            base.UpdatePos();
    }

    protected override bool IsShownOff => Attr.ShowingUp || base.IsShownOff;

    /// <summary>It has made its entrance. Its trick can be offered.</summary>
    public void BackToIdleAnimation()
    {
        Attr.IsClearAnimation = true;
        Attr.SetAnimation(eAnimationState.Idle);
        OnFrame();
        Facade.CtrlChannel.AnnounceCSAndLua<AttributeEntity>(ConstCtrl.BattleActiveSkillRefresh, Attr);
        CheckStill();
    }

    protected override void UpdateRotation()
    {
        Owner.LocalEuler = new Vector3(0, Attr.Aim.BodyYaw, 0);
        if (ComBattlePoint?.TurnGo is { } turn)
            turn.LocalEuler = new Vector3(0, Attr.Aim.TurnYaw, 0);
    }

    /// <summary>Looks at once where the rules say, also while they stand still.</summary>
    internal void FaceNow() => UpdateRotation();

    public override void DoTouch() => mHud?.Touch();
    internal bool IsOnTrick(Vector2 screen) => mHud?.IsOnTrick(screen) == true;

    public override void RecoverShape()
    {
        base.RecoverShape();
        if (!ComAttribute.IsDeleteFun)
            UtilEffect.CreateEffectForAttr(Const.TowerChangeModelFxID, ComAttribute);
    }
}

/// <summary>Shows a tower without clips.</summary>
public sealed class EntitySimpleTower : EntityTower
{
    protected override eModelShaderType ShaderType => eModelShaderType.NULL;
    protected override RenderComAnimateBase? MakeAnimation(SceneObject model) => null;
}

/// <summary>A place where a tower could stand. It can be touched.</summary>
public sealed class EntityEmptyTower : EntityBattle
{
    const float TouchReach = 500;
    BoxCollider? mBox;

    protected override void InitView(SceneObject model)
    {
        base.InitView(model);
        mBox = Owner.Add<BoxCollider>();
        (mBox.Size, mBox.Center) = (new Vector3(3), new Vector3(0, 1.5f, 0));
    }

    public bool IsRayHitCollider(Ray ray) => mBox.IsAlive() && mBox.Hits(ray, TouchReach, out _);
}
