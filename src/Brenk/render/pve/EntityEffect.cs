/*
 * Shows an effect and keeps its speed, layer, visibility and facing in line with its entity.
 * InitView sets a first speed for effects that have an attacker and listens for the speeds that
 * EntityAttacker sends when an attack changes pace. On a frame, visibility comes first, then the
 * base class turns the view before it moves it, and UpdateRotation relies on that order. Delete
 * ends the listening.
 */
namespace Brenk;

/// <summary>Shows an effect, an obstacle or a gate. Effects of attacks play as fast as the attack.</summary>
public sealed class EntityEffect : EntityBattle
{
    RenderCompEffectSpeed? mSpeed;

    protected override void InitView(SceneObject model)
    {
        base.InitView(model);
        mSpeed = Comps.AddComponent(new RenderCompEffectSpeed(model));
        // Entities that are no AttributeEffect, and effects already marked as deleted, get no
        // speed, listener or layer from here on.
        if (ComAttribute is not AttributeEffect effect || effect.IsDeleteFun)
            return;

        // Delete has to take this listener off again, or the channel would go on calling a view
        // that is gone.
        if (effect.AttackerId >= 1)
            Facade.AddViewListener<EffectSpeedInfo>(ConstView.UpdateEffectSpeed, OnSpeed);
        // A factor of 1.5 at battle speed 2 gives 3. During a pause no speed is set here; the
        // attacker's next message can still bring one.
        if (effect.AttackerId >= 1 && !SkillMgr.IsSkillPause && !BattleProxy.Instance.IsPause)
            mSpeed.SetSpeed(effect.AttackerRenderFactor * BattleModel.Instance.BattleSpeed);
        CheckSkillMask(effect);
    }

    void OnSpeed(int key, EffectSpeedInfo info)
    {
        if (ComAttribute is AttributeEffect effect && effect.AttackerId == info.AttackerId)
            mSpeed?.SetSpeed(info.speed);
    }

    /// <summary>What a trick brings is seen over the darkness behind it.</summary>
    void CheckSkillMask(AttributeEffect effect)
    {
        // Only an effect of the very skill its source is showing off is lifted to this layer, not
        // others from the same source.
        if (effect.Source is not { } source || source.MaskSkillId == 0 || source.MaskSkillId != effect.SourceSkill)
            return;

        SetLayer(ConstLayer.FxLayer);
        if (source is AttributeTower tower)
            tower.AddActiveSkillTargets(this);
    }

    /// <summary>Plays on with the trick that has brought it.</summary>
    protected override bool IsShownOff => SkillMgr.IsSkillPause && ComAttribute is AttributeEffect { Source: { MaskSkillId: not 0 } source } effect && source.MaskSkillId == effect.SourceSkill;

    public override void OnFrame()
    {
        UpdateVisible();
        base.OnFrame();
    }

    // Its node is still where it was last.
    protected override void UpdateRotation()
    {
        var entity = ComAttribute;
        if (entity.NoRotation || View is not { } model)
            return;

        // The first case that fits wins. An effect that hasn't moved since the last frame looks at
        // its destination; one that has moved looks at its new position, and so along its path. If
        // it moves and has a chase target, it keeps its rotation.
        if (entity.GetFaceTarget() is { } face)
            ForceLookAt(face.PosCurrent);
        else if (entity is AttributeEffect { chaseType: eEffectChaseType.ChaseHitFollowDir or eEffectChaseType.ChaseAttackerFollowDir })
            LookLike(model, BattleProxy.Instance.Datas.GetChaseTarget(entity));
        else if (Owner.LocalPosition == entity.PosCurrent)
            ForceLookAt(entity.PosDst);
        else if (BattleProxy.Instance.Datas.GetChaseTarget(entity) == null)
            ForceLookAt(entity.PosCurrent);
    }

    /// <summary>
    /// Without a target, or a view of it, the model keeps the way it looks.
    /// </summary>
    static void LookLike(SceneObject model, AttributeEntity? target)
    {
        if (target != null && PveStage.Views.SafeGetEntityBy(target) is { } view)
            model.LocalEuler = view.ViewEuler();
    }

    public override void Delete()
    {
        if (!IsGone)
            Facade.RemoveViewListener<EffectSpeedInfo>(ConstView.UpdateEffectSpeed, OnSpeed);
        base.Delete();
    }
}
