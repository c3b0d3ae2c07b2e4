/*
 * Turns a table row or a skill's effect config into an entity and queues it in the battle's data
 * with a place, a delay and an end. GetEffectAttrById and GetEffectAttrFxConfig make the unplaced
 * effect through MakeEffect; CreateBattleEffect then gives it a side, SetEffectChaseTarget a place
 * and somebody to follow, and CreateEffect its times. Null passes down this chain, so callers hand
 * on a failed effect unchecked. Bombs take a path of their own and do not ask IsRender.
 */
namespace Brenk;

// What is to be seen and heard. Without pictures all of this makes nothing and answers null.
public sealed partial class PVPController
{
    const int BombPoint = (int)eHangingPoint.Top;

    /// <summary>The most effects at one time: nobody can tell more apart. In a long half pause hits may go on bringing them, while none ends.</summary>
    const int MostEffects = 1000;

    /// <summary>One that is not yet anywhere. Null also when there is no such row.</summary>
    public PVPEntityEffect? GetEffectAttrById(int effectId)
    {
        // The row is looked up before anything is created: InitWithConfigId returns silently
        // without one, which would leave an entity with no path and no time.
        if (!IsRender || effectId == 0 || ConfigMgr.GetEffectConfig().GetItem(effectId) == null)
            return null;

        var effect = MakeEffect(effectId);
        effect?.InitWithConfigId(effectId);
        return effect;
    }

    /// <summary>
    /// A config of a skill is no row, so the id is 0 and no table is asked; IsRender is checked in
    /// MakeEffect.
    /// </summary>
    public PVPEntityEffect? GetEffectAttrFxConfig(SkillFxConfig config)
    {
        var effect = MakeEffect(0);
        effect?.InitWithFxConfig(config);
        return effect;
    }

    PVPEntityEffect? MakeEffect(int effectId)
    {
        // Both lists count together: with 600 in Others and 400 in OtherDelayList the next effect
        // is refused.
        if (!IsRender || DatasInstance.Others.Count + DatasInstance.OtherDelayList.Count >= MostEffects)
            return null;

        var effect = DatasInstance.CreateEntity<PVPEntityEffect>();
        // Has to come before either Init, which writes the path into BaseData, a component added
        // here.
        effect.SetData(effectId, DatasInstance);
        return effect;
    }

    /// <summary>Shows it where its row says: with the one who struck, with the one who was hit, or where something burst.</summary>
    public PVPEntityEffect? CreateBattleEffect(PVPEntityEffect? effect, PVPEntity? atk, PVPEntity? def, Vector3 explosePos, PVPSkillBase? skill, float speedFactor)
    {
        if (!IsRender || effect == null)
            return null;

        if (atk != null)
        {
            SetSource(atk.Source, effect);
            effect.BaseData.Side = atk.Side;
        }

        // The place is worked out first, as an argument, so the effect already knows whom it
        // follows when CreateEffect queues it.
        return CreateEffect(effect, SetEffectChaseTarget(effect, atk, def, explosePos), skill, speedFactor);
    }

    PVPEntityEffect CreateEffect(PVPEntityEffect effect, Vector3 pos, PVPSkillBase? skill, float speedFactor, int delay = 0)
    {
        // SetSpeedFactor overwrites DelayFrame with the effect's own delay, so the extra delay is
        // added after it; it goes into the time too, to move the end along. With Now 100, own
        // delay 10, extra delay 5 and 30 frames to last, DelayFrame becomes 15 and the end 105 +
        // 30 + 10 = 145, so all 30 frames remain. Effects ignore the factor itself.
        effect.SetSpeedFactor(speedFactor, Now + delay);
        effect.DelayFrame += delay;
        effect.InitPos(pos);
        effect.AttackFxSorceSkill = skill;
        DatasInstance.AddDelayOtherEntity(effect, effect.DelayFrame);
        return effect;
    }

    /// <summary>Where it begins.</summary>
    Vector3 SetEffectChaseTarget(PVPEntityEffect effect, PVPEntity? atk, PVPEntity? def, Vector3 explosePos)
    {
        switch ((eEffectChaseType)effect.chaseType)
        {
            // The types that chase hand the owner over as the one to follow; their NoChase
            // partners begin at the same point but follow nobody.
            case eEffectChaseType.ChaseHit or eEffectChaseType.ChaseHitFollowDir: return At(def, def, "受击点");
            case eEffectChaseType.NoChaseAndHit: return At(def, null, "受击点");
            case eEffectChaseType.ChaseAttacker or eEffectChaseType.ChaseAttackerFollowDir: return At(atk, atk, "攻击点");
            case eEffectChaseType.NoChaseAndAttacker: return At(atk, null, "攻击点");
            case eEffectChaseType.NoChaseExplode: return explosePos;
            case eEffectChaseType.SameSideCenter or eEffectChaseType.EnemySideCenter: return DatasInstance.GetCenterPos(atk, effect.chaseType);
            default: return default;
        }

        // Where the view of somebody has the point; without one, where he stands.
        Vector3 At(PVPEntity? owner, PVPEntity? follow, string point)
        {
            // The caller goes on all the same, so the effect is still queued, at the zero vector.
            if (owner == null)
            {
                Logger.LogErrorOnce($"特效跟踪目标配置错了 没有{point} 资源路径 {effect.BaseData.Path}");
                return default;
            }

            effect.ChaseTarget = follow;
            return PVPRenderCtrl.Instance.GetPointForEffect(owner, owner.ID, effect.ChaseTargetPoint);
        }
    }

    public PVPEntityEffect? CreateBattleEffectByCfgID(int id, PVPEntity? atk, PVPEntity? def, Vector3 pos) =>
        CreateBattleEffect(GetEffectAttrById(id), atk, def, pos, null, 1);

    /// <summary>
    /// The target stands in for attacker and victim alike, so a row that chases either one ends up
    /// on it.
    /// </summary>
    public PVPEntityEffect? CreateEffectOnEntityById(PVPEntity target, int fxId, PVPSkillBase? skill) =>
        CreateBattleEffect(GetEffectAttrById(fxId), target, target, target.BaseData.Position, skill, 1);

    public PVPEntityEffect? CreateFxAtPosById(PVPEntity? atk, Vector3 pos, int effectId, PVPSkillBase? skill) =>
        CreateBurst(GetEffectAttrById(effectId), atk, pos, skill);

    PVPEntityEffect? CreateBurst(PVPEntityEffect? effect, PVPEntity? atk, Vector3 pos, PVPSkillBase? skill)
    {
        // Has to be set before CreateBattleEffect: pos is read for this type alone, whatever the
        // row or config says. It also makes def needless.
        effect?.chaseType = (int)eEffectChaseType.NoChaseExplode;
        return CreateBattleEffect(effect, atk, null, pos, skill, 1);
    }

    /// <summary>Stays until its buff takes it away.</summary>
    public PVPEntityEffect? CreateBuffEffect(int effectId, PVPEntity? atk, PVPEntity? def, PVPSkillBase? skill)
    {
        if (CreateBattleEffect(GetEffectAttrById(effectId), atk, def, default, skill, 1) is not { } effect)
            return null;

        // CreateEffect has just set an end through SetSpeedFactor; done any earlier, this would be
        // overwritten and the effect would go by itself.
        effect.BaseData.SetAsNotDisapear();
        effect.IsBuffEffect = true;
        var res = ConfigMgr.GetEffectConfig().GetItem(effectId)?.res ?? 0;
        // The offset is listed by res, not by effect id, and needs at least three numbers;
        // otherwise HangingPointOffsetPos stays as it was.
        if (ConfigMgr.GetConfigCfgEffectOffset().GetItemNoCheck(res)?.pos is [var x, var y, var z, ..])
            effect.HangingPointOffsetPos = new Vector3(x, y, z);
        return effect;
    }

    /// <summary>An effect at a place of the line-up.</summary>
    public void CreateAppearEffect(int effectId, int index, int side) =>
        CreateEffectAtPos(effectId, side is (int)eBattleSide.Attack or (int)eBattleSide.Defense ? DatasInstance.Station.GetItem(index, side).Pos : default, 0);

    /// <summary>So many frames after it would begin by itself.</summary>
    public PVPEntityEffect? CreateEffectAtPos(int effectId, Vector3 pos, int delay) =>
        GetEffectAttrById(effectId) is { } effect ? CreateEffect(effect, pos, null, 1, delay) : null;

    /// <summary>Hangs something on a general for good.</summary>
    public void AddRoleHangingFx(int roleId, int fxId)
    {
        if (!IsRender)
            return;

        if (DatasInstance.Get(roleId) is PVPEntityRole role)
            CreateEffectOnEntityById(role, fxId, null)?.BaseData.SetAsNotDisapear();
        else
            Logger.LogError($"There is no general {roleId} to hang effect {fxId} on.");
    }

    /// <summary>What is seen whenever somebody gets into this state.</summary>
    public void AddAnimEffect(int id, int state, int effectId)
    {
        if (!IsRender)
            return;

        if (DatasInstance.Get(id) is { } entity)
            BattleModel.Instance.AddAnimEffect(entity, (eAnimationState)state, effectId);
        else
            Logger.LogError($"没有此武将{id} effectId {effectId}");
    }

    /// <summary>A bullet bursts.</summary>
    public void CreateExplodeEffect(PVPEntityBullet atk, Vector3 pos, int bullectId, PVPSkillBase? skill)
    {
        if (!IsRender)
            return;

        if (skill == null || UtilBattle.GetPVP_SkillRenderConfig(skill.SkillConfigId) is not { } look)
        {
            CreateExplodeFxByBulletId(atk, pos, bullectId, skill);
            return;
        }

        // Once the skill has a look, that decides: a missing bullet or list shows nothing and does
        // not fall back to the bullet's row. A second attack takes the first of the later configs
        // instead of the main bullet.
        foreach (var effect in (atk.IsSecondAttack ? look.LaterAttackConfigs.FirstOrDefault()?.Bullet : look.MainBullet)?.ExplodeFxList ?? [])
            CreateBurst(GetEffectAttrFxConfig(effect), atk, pos, skill);
    }

    public void CreateExplodeFxByBulletId(PVPEntityBullet atk, Vector3 pos, int bullectId, PVPSkillBase? skill)
    {
        if (!IsRender || ConfigMgr.GetBulletConfig().GetItem(bullectId)?.effect is not { } effects)
            return;

        foreach (var effect in effects)
            CreateFxAtPosById(atk, pos, effect, skill);
    }

    /// <summary>Somebody is hit.</summary>
    public void CreateHit(PVPSkillBase? skill, PVPEntity? atk, PVPEntity defense, PVPComAttack attack)
    {
        // Low-level devices show hits when the setting is not 0. Returning here also leaves
        // AlterHitFxId uncleared.
        if (!IsRender || IsLowLevelDevice && ConfigMgr.GetConfig<ConfigOther>().GetInt("PVP_IS_HIT_EFFECT", 0) == 0)
            return;

        // Replaces the skill's own hit effects for one call and is then cleared, so the next hit
        // of this attack shows the usual ones. If its row is missing, nothing is shown instead.
        if (attack.AlterHitFxId != 0)
        {
            Show(GetEffectAttrById(attack.AlterHitFxId));
            attack.AlterHitFxId = 0;
        }
        else if (UtilBattle.GetPVP_SkillRenderConfig(attack.SkillId) is { } look)
        {
            foreach (var effect in look.HitFxList)
                Show(GetEffectAttrFxConfig(effect));
        }
        else
        {
            foreach (var effect in UtilBattle.GetHitFxList(attack.SkillId) ?? [])
                Show(GetEffectAttrById(effect));
        }

        void Show(PVPEntityEffect? effect) => CreateBattleEffect(effect, atk, defense, defense.BaseData.Position, skill, 1);
    }

    /// <summary>A bomb is no effect: it is there whether anybody looks or not.</summary>
    public PVPEntityHitBomb CreateEntityHitBomb(PVPEntity source, PVPEntity target)
    {
        // Neither IsRender nor MostEffects is asked, or a battle could run differently when nobody
        // looks.
        var bomb = DatasInstance.CreateEntity<PVPEntityHitBomb>();
        bomb.SetData(source, BombPoint);
        bomb.ChaseTarget = target;
        bomb.InitPos(target.BaseData.Position);
        // The place where the target stands now, which is also where the bomb begins; ChaseTarget
        // keeps the target itself.
        bomb.BaseData.TargetPosition = target.BaseData.Position;
        bomb.AttackData.AttackId = source.ID;
        DatasInstance.AddDelayOtherEntity(bomb, 0);
        return bomb;
    }

    public void PlayAudio(int id)
    {
        if (id != 0 && IsRender)
            Stage.Current.Sound(id);
    }

    /// <summary>
    /// These three hand on at once without asking IsRender, so whoever they call has to deal with a
    /// battle without pictures.
    /// </summary>
    public void PlayCamShake(int shakeId, float delayTime) => UtilBattle.PlayCamShake(shakeId, delayTime);
    public void AddMaskAttribute(int id, int targetLayer) => PVPRenderCtrl.Instance.AddMaskAttribute(id, targetLayer);
    public void AddKill(PVPEntity attack, PVPEntity defense) => PVPRenderCtrl.Instance.AddKill(attack, defense);
}
