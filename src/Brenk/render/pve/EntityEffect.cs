namespace Brenk;

/// <summary>Shows an effect, an obstacle or a gate. Effects of attacks play as fast as the attack.</summary>
public sealed class EntityEffect : EntityBattle
{
    RenderCompEffectSpeed? mSpeed;
    Vector3 mLastPos;

    protected override void InitView(SceneObject model)
    {
        base.InitView(model);
        mSpeed = new RenderCompEffectSpeed(model);
        if (ComAttribute is not AttributeEffect effect || effect.IsDeleteFun)
            return;

        if (effect.AttackerId >= 1)
            Facade.AddViewListener<EffectSpeedInfo>(ConstView.UpdateEffectSpeed, OnSpeed);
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
        if (effect.Source is not { } source || source.MaskSkillId == 0 || source.MaskSkillId != effect.SourceSkill)
            return;

        SetLayer(ConstLayer.FxLayer);
        if (source is AttributeTower tower)
            tower.AddActiveSkillTargets(this);
    }

    public override void OnFrame()
    {
        base.OnFrame();
        UpdateVisible();
    }

    protected override void UpdateRotation()
    {
        var (entity, from) = (ComAttribute, mLastPos);
        mLastPos = entity.PosCurrent;
        if (entity.NoRotation || View is not { } model)
            return;

        if (entity.GetFaceTarget() is { } face)
        {
            ForceLookAt(face.PosCurrent);
        }
        else if (entity is AttributeEffect { chaseType: eEffectChaseType.ChaseHitFollowDir or eEffectChaseType.ChaseAttackerFollowDir })
        {
            if (BattleProxy.Instance.Datas.GetChaseTarget(entity) is { } target && PveStage.Views.SafeGetEntityBy(target) is { } view)
                model.LocalEuler = view.ViewEuler();
        }
        else if (BattleProxy.Instance.Datas.GetChaseTarget(entity) == null)
        {
            ForceLookAt(from == entity.PosCurrent || from == default ? entity.PosDst : entity.PosCurrent * 2 - from);
        }
    }

    public override void Delete()
    {
        if (!IsGone)
        {
            mSpeed?.Clear();
            Facade.RemoveViewListener<EffectSpeedInfo>(ConstView.UpdateEffectSpeed, OnSpeed);
        }

        base.Delete();
    }
}
