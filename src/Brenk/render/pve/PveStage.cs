/*
 * Passes what the battle reports on to the shared Views, mostly wrapped in Shown.Try. Prepare and
 * Clear frame a battle and call the partial methods for texts, casts and effects. The constructor
 * connects Views to the timer and to the fire and colour messages.
 */
namespace Brenk;

/// <summary>
/// Shows the battle against guests in the scene. What the rules tell of a moment goes through <see cref="Shown"/>: a view that
/// fails must not keep a hit from taking effect.
/// </summary>
public sealed partial class PveStage : Stage
{
    /// <summary>
    /// Static, so code without a stage at hand, such as SkillTargetViews, reaches the same views.
    /// Clear empties it but does not replace it, which keeps the handlers from the constructor
    /// valid.
    /// </summary>
    public static BattleRender Views { get; } = new();

    public PveStage()
    {
        // Registered here and not in Prepare, so that preparing another battle does not add the
        // handlers again.
        Gamer.Get<CompTimer>()!.EveryFrame(1, Views.CheckStill);
        Facade.AddViewListener<int>(ConstView.BattleSetFire, (_, _) => Views.Ring.Refresh());
        Facade.AddViewListener(ConstView.BattleClearSetFire, _ => Views.Ring.Refresh());
        Facade.CtrlChannel.AddListener<AttributeBase>(ConstCtrl.BattleForceColor, (_, owner) =>
        {
            // The message carries any AttributeBase; owners that are not an AttributeEntity are
            // ignored.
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
        // The loaded energy ball survives this, so the next Prepare need not load it again.
        ClearEffects();
        BattleHud.Clear();
        Views.Clear();
        Shown.Forget();
    }

    public override void Add(AttributeEntity entity) => Shown.Try(entity, static entity => Views.AddEntity(entity));
    public override void Remove(AttributeEntity entity) => Shown.Try(entity, static entity => Views.SafeDeleteEntity(entity));
    /// <summary>
    /// The lambdas are static and cannot capture, so several arguments travel as one tuple.
    /// </summary>
    public override void Rename(AttributeEntity entity, int id) => Shown.Try((entity, id), static it => Views.Rename(it.entity, it.id));
    public override void Refresh(AttributeEntity entity) => Shown.Try(entity, static entity => Views.SafeGetEntityBy(entity)?.OnFrame());
    /// <summary>
    /// The caller needs the result, so this goes to Views directly and a failure reaches the
    /// caller.
    /// </summary>
    public override Vector3 Point(AttributeEntity entity, eHangingPoint point) => Views.GetPoint(point, entity);

    public override void Flash(AttributeEntity entity)
    {
        Shown.Try(entity, static entity => Views.SetColorAutoRestore(entity));
        // Outside the Try above, so a failed flash does not silence the cry. An id of 0 means no
        // sound.
        if (entity is AttributeEnemy { HurtAudioId: > 0 } guest)
            Cry(guest);
    }

    public override void PlayClip(AttributeEntity entity, string clip) =>
        Shown.Try((entity, clip), static it => Views.SafeGetEntityBy(it.entity)?.ComAnimation?.PlayFromStart(it.clip));

    public override void HitStop(AttributeEntity entity, int frames, float ratio) =>
        Shown.Try((entity, frames, ratio), static stop => Views.SafeGetEntityBy(stop.entity)?.ComAnimation?.SetSlowFrame(stop.frames, stop.ratio));

    public override void ChangeShape(AttributeEntity entity, int? model) =>
        Shown.Try((entity, model), static shape => Change(shape.entity, shape.model));

    static void Change(AttributeEntity entity, int? model)
    {
        // Only views of type EntityAttacker change shape; a missing view ends here too.
        if (Views.SafeGetEntityBy(entity) is not EntityAttacker view)
            return;

        // Only null brings the first shape back; 0 would still count as a model to change to.
        if (model is { } other)
            view.OnChangeShape(other);
        else
            view.RecoverShape();
    }
}
