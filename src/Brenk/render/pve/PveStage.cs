namespace Brenk;

/// <summary>Shows the battle against guests in the scene.</summary>
public sealed partial class PveStage : Stage
{
    public static BattleRender Views { get; } = new();

    public PveStage()
    {
        Gamer.Get<CompTimer>()!.EveryFrame(1, Views.CheckStill);
        Facade.AddViewListener<int>(ConstView.BattleSetFire, (_, _) => Views.Ring.Refresh());
        Facade.AddViewListener(ConstView.BattleClearSetFire, _ => Views.Ring.Refresh());
        Facade.CtrlChannel.AddListener<AttributeBase>(ConstCtrl.BattleForceColor, (_, owner) =>
        {
            if (owner is AttributeEntity entity)
                Views.ForceSetColor(entity);
        });
    }

    // What the bars, the tricks and the effects need at these moments.
    partial void PrepareTexts();
    partial void PrepareCasts();
    partial void PrepareEffects();
    partial void ClearTexts();
    partial void ClearCasts();
    partial void ClearEffects();

    public override void Prepare()
    {
        PrepareTexts();
        PrepareCasts();
        PrepareEffects();
        CommonCutSceneController.Prepare();
    }

    public override void Clear()
    {
        ClearTexts();
        ClearCasts();
        ClearEffects();
        BattleHud.Clear();
        Views.Clear();
    }

    public override void Add(AttributeEntity entity) => Views.AddEntity(entity);
    public override void Remove(AttributeEntity entity) => Views.SafeDeleteEntity(entity);
    public override void Rename(AttributeEntity entity, int id) => Views.Rename(entity, id);
    public override void Refresh(AttributeEntity entity) => Views.SafeGetEntityBy(entity)?.OnFrame();
    public override Vector3 Point(AttributeEntity entity, eHangingPoint point) => Views.GetPoint(point, entity);

    public override void Flash(AttributeEntity entity)
    {
        Views.SetColorAutoRestore(entity);
        if (entity is AttributeEnemy { HurtAudioId: > 0 } guest)
            Cry(guest);
    }

    public override void PlayClip(AttributeEntity entity, string clip) => Views.SafeGetEntityBy(entity)?.ComAnimation?.PlayFromStart(clip);
    public override void HitStop(AttributeEntity entity, int frames, float ratio) => Views.SafeGetEntityBy(entity)?.ComAnimation?.SetSlowFrame(frames, ratio);

    public override void ChangeShape(AttributeEntity entity, int? model)
    {
        if (Views.SafeGetEntityBy(entity) is not EntityAttacker view)
            return;

        if (model is { } other)
            view.OnChangeShape(other);
        else
            view.RecoverShape();
    }
}
