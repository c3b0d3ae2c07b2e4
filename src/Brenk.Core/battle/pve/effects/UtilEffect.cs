/*
 * Turns effect ids and skill looks into effect entities, and decides where they begin and whom
 * they follow. The usual path is CreateEffect, which checks IsShown, makes the effect and passes
 * it to Place; that sets its timing, asks SetEffectChaseTarget for the start and queues it. Casts,
 * hits, landings and buffs choose their effects from config and then take this path.
 * CreateEffectAtPos and ShowFxByResId go round it and need neither attacker nor target.
 */
namespace Brenk;

/// <summary>Makes effects and puts them in their places.</summary>
public static class UtilEffect
{
    /// <summary>How high an explosion on the ground begins.</summary>
    const float OverGround = 0.4f;

    /// <summary>
    /// PointOf appends the asset path to these messages, so the log shows which effect lacks its
    /// entity.
    /// </summary>
    const string NobodyHit = "特效跟踪目标配置错了 没有受击者  资源路径 ";
    const string NobodyHitThere = "特效跟踪目标配置错了,没有受击者 资源路径: ";
    const string NoAttacker = "特效跟踪目标配置错了 没有攻击者 资源路径: ";
    const string NoAttackerThere = "特效跟踪目标配置错了，没有攻击者 资源路径: ";
    const string NoAttackerToKeep = "特效跟踪目标配置错了 ,没有攻击者 资源路径: ";

    public static AttributeEffect GetAttributeEffectById(int effectId)
    {
        // Made and given its look, but neither placed nor queued; that is left to the caller,
        // through Place or by hand.
        var effect = BattleController.Make<AttributeEffect>(effectId);
        effect.InitWithConfigId(effectId);
        return effect;
    }

    /// <summary>None without a picture.</summary>
    public static AttributeEffect? GetAttributeEffectByFxConfig(SkillFxConfig fxConfig)
    {
        if (fxConfig.Res == 0)
            return null;

        // There is no effect row behind it, hence id 0; look, delay and chase type come from
        // fxConfig.
        var effect = BattleController.Make<AttributeEffect>(0);
        effect.InitWithFxData(fxConfig);
        return effect;
    }

    /// <summary>An effect on one entity alone.</summary>
    public static AttributeEffect? CreateEffectForAttr(int effectId, AttributeEntity atk) => CreateEffect(effectId, atk, atk, -1, default, 1);

    /// <summary>None while battles show no effects, or where there are too many.</summary>
    public static AttributeEffect? CreateEffect(int effectId, AttributeEntity? atk, AttributeEntity? def, int skillId, Vector3 explosePos, float speedFactor) =>
        IsShown ? Place(GetAttributeEffectById(effectId), atk, def, skillId, explosePos, speedFactor) : null;

    public static AttributeEffect? CreateEffect(SkillFxConfig fxConfig, AttributeEntity? atk, AttributeEntity? def, int skillId, Vector3 explosePos, float speedFactor) =>
        IsShown && GetAttributeEffectByFxConfig(fxConfig) is { } effect ? Place(effect, atk, def, skillId, explosePos, speedFactor) : null;

    public static bool IsShown => GameSettings.IsShowBattleEffect != 0 && !BattleProxy.Instance.IsFull;

    /// <summary>Puts an effect to its place and lets it wait for its time.</summary>
    public static AttributeEffect Place(AttributeEffect effect, AttributeEntity? atk, AttributeEntity? def, int skillId, Vector3 explosePos, float speedFactor)
    {
        // The factor stretches delay and duration alike: at 2, a delay of 0.5 and a duration of 1
        // become 1 and 2, and the effect is due to go after 3 seconds.
        effect.SetSpeedFactor(speedFactor, BattleModel.Instance.Now);
        effect.SourceSkill = skillId;
        // Reads the chase type and hanging point, so the effect must have been set up from config
        // before it comes here.
        effect.PosCurrent = SetEffectChaseTarget(effect, atk, def, explosePos);
        if (atk != null)
            effect.Side = atk.Side;
        // Some chase types set a destination in the call above, and that is kept. The others get
        // their own position.
        if (effect.PosDst == default)
            effect.SetPosDst(effect.PosCurrent);

        BattleController.Instance.AddDelayEntity(effect);
        return BattleController.SetSource(atk, effect);
    }

    /// <summary>Lets it follow whom it has to, and tells where it begins.</summary>
    public static Vector3 SetEffectChaseTarget(AttributeEffect effect, AttributeEntity? atk, AttributeEntity? def, Vector3 explosePos)
    {
        switch (effect.chaseType)
        {
            case eEffectChaseType.ChaseHit or eEffectChaseType.ChaseHitFollowDir:
                // Begins at the target's hanging point and stays with the target, whereas the next
                // case takes the same point once and follows nobody.
                return Follow(effect, def, NobodyHit);

            case eEffectChaseType.NoChaseAndHit:
                return PointOf(effect, def, NobodyHitThere);

            case eEffectChaseType.ChaseAttacker or eEffectChaseType.ChaseAttackerFollowDir:
                // An enemy's effect is directed at the enemy's next position on its way.
                if (atk is AttributeEnemy enemy)
                    effect.SetPosDst(enemy.GetNextForwardPos());
                return Follow(effect, atk, NoAttacker);

            case eEffectChaseType.NoChaseAndAttacker:
                // The effect begins at the attacker and has the target's present position as its
                // destination; it does not follow if the target moves on.
                if (atk != null && def != null)
                    effect.SetPosDst(def.PosCurrent);
                return PointOf(effect, atk, NoAttackerThere);

            case eEffectChaseType.NoChaseExplode:
                // Only the Bottom point changes the height: (3, 0, 5) becomes (3, 0.4, 5). Other
                // points leave the position as it came.
                return effect.ChaseTargetPoint == eHangingPoint.Bottom ? explosePos with { Y = OverGround } : explosePos;

            case eEffectChaseType.AtkFaceTarget:
                return Aim(effect, atk, explosePos, NoAttacker);

            case eEffectChaseType.AtkKeepToTarget:
                // Unlike AtkFaceTarget, this also remembers the target, so GetFaceTarget returns
                // it for as long as the reference holds.
                if (atk != null)
                    effect.FaceTarget = def;
                return Aim(effect, atk, explosePos, NoAttackerToKeep);

            default:
                // Other chase types, Null among them, begin at the origin and follow nobody.
                return default;
        }
    }

    static Vector3 PointOf(AttributeEffect effect, AttributeEntity? entity, string error)
    {
        if (entity != null)
            return entity.GetPoint(effect.ChaseTargetPoint);

        // A missing entity does not stop the effect: the fault is logged and it begins at the
        // origin.
        Logger.LogErrorOnce(error + effect.ViewAssetPath);
        return default;
    }

    static Vector3 Follow(AttributeEffect effect, AttributeEntity? entity, string error)
    {
        if (entity != null)
            effect.ChaseTarget = entity;
        return PointOf(effect, entity, error);
    }

    static Vector3 Aim(AttributeEffect effect, AttributeEntity? atk, Vector3 goal, string error)
    {
        var start = PointOf(effect, atk, error);
        // The goal takes the height of the start, so the line between them is level: from height
        // 1, a goal of (4, 0, 2) becomes (4, 1, 2).
        if (atk != null)
            effect.SetPosDst(goal with { Y = start.Y });
        return start;
    }

    /// <summary>What a cast looks like.</summary>
    public static void CreateAttackEffect(AttributeEntity atk, AttributeEntity? def, PVESkill skill)
    {
        // The factors multiply: a tower's normal skill with a RenderFactor of 0.5 and an animation
        // factor of 0.8 gives 0.4, so a delay of 1 second shrinks to 0.4.
        var speed = skill.IsTowerNormalSkill ? skill.RenderFactor : 1;
        if (atk is AttributeTower tower)
            speed *= tower.SkillAnimSpeedFactor;

        // A render config takes over completely, even if its list is empty; the plain ids below
        // are used only without one.
        if (skill.GetRenderConfig() is { } looks)
        {
            foreach (var look in looks.FxList)
            {
                if (CreateEffect(look, atk, def, skill.SkillConfigId, skill.ActivePos, speed) is not { } effect)
                    continue;

                effect.AttackerRenderFactor = speed;
                effect.AttackerId = atk.ID;
            }

            return;
        }

        foreach (var id in UtilBattle.GetAttackFxList(skill.SkillConfigId) ?? [])
        {
            if (CreateEffect(id, atk, def, skill.SkillConfigId, skill.ActivePos, speed) is { } effect)
                effect.AttackerId = atk.ID;
        }
    }

    public static AttributeEffect? CreateEffectAtPos(int effectId, Vector3 pos)
    {
        // Only the limit on numbers counts here, not the player's setting for battle effects.
        if (effectId < 1 || BattleProxy.Instance.IsFull)
            return null;

        var effect = GetAttributeEffectById(effectId);
        effect.PosCurrent = pos;
        effect.SetPosDst(pos);
        effect.SetSpeedFactor(1, BattleModel.Instance.Now);
        BattleController.Instance.AddDelayEntity(effect);
        return effect;
    }

    /// <summary>What a landing looks like.</summary>
    public static void CreateExplodeEffect(AttributeBullet atk, Vector3 pos, int skillId)
    {
        if (!IsShown)
            return;

        // A list carried by the bullet replaces the one in its config row, even when it is empty.
        if (atk.ExplodeFxList is { } looks)
        {
            foreach (var look in looks)
                Explode(GetAttributeEffectByFxConfig(look));
            return;
        }

        foreach (var id in ConfigMgr.GetBulletConfig().GetItem(atk.ConfigId)?.effect ?? [])
        {
            if (id > 0)
                Explode(GetAttributeEffectById(id));
        }

        void Explode(AttributeEffect? effect)
        {
            if (effect == null)
                return;

            // Overrides the configured chase type, so the effect begins at the landing point and
            // needs no target. Its hanging point still decides the height.
            effect.chaseType = eEffectChaseType.NoChaseExplode;
            Place(effect, atk, null, skillId, pos, 1);
        }
    }

    /// <summary>What a hit looks like. Players can do without.</summary>
    public static void CreateHit(AttributeEntity atk, AttributeEntity defense, int skillId)
    {
        if (UtilBattle.GetPVE_SkillRenderConfig(skillId) is { } looks)
        {
            // With hit effects off, this also leaves out the enemy's own effect at the end, unless
            // the look is marked to show in any case.
            if (GameSettings.IsShowHitEffect == 0 && !looks.AllShowHit)
                return;

            foreach (var look in looks.HitFxList)
                CreateEffect(look, atk, defense, skillId, default, 1);
        }
        else
        {
            foreach (var id in UtilBattle.GetHitFxList(skillId) ?? [])
                CreateEffect(id, atk, defense, skillId, default, 1);
        }

        // An enemy may have a hit effect of its own, which comes on top of those of the skill.
        if (defense is AttributeEnemy { MonsterHitEffectID: not 0 and var own })
            CreateEffect(own, atk, defense, skillId, defense.PosCurrent, 1);
    }

    /// <summary>Stays for as long as the buff does.</summary>
    public static AttributeEffect? CreateBuffEffect(int effectId, AttributeEntity? atk, AttributeEntity def)
    {
        if (CreateEffect(effectId, atk, def, -1, default, 1) is not { } effect)
            return null;

        // Ties the effect to the bearer: IsValid turns false once he is dead or deleted.
        effect.ActionObject = def;
        // Has to come after CreateEffect, because Place has set an end from the configured
        // duration. PVEBuffRotater ends the effect instead.
        effect.SetAsNotDisapear();
        return effect;
    }

    public static void PlayCamShake(int shakeId, float delayTime)
    {
        // Shaking is left out while IsGuaji holds, here and in DelayShakeCamera.
        if (!BattleProxy.Instance.IsGuaji())
            UtilBattle.PlayCamShake(shakeId, delayTime);
    }

    public static void DelayShakeCamera(float time, float x, float z, float delay, Curve curve)
    {
        if (!BattleProxy.Instance.IsGuaji())
            UtilBattle.DelayShakeCamera(time, x, z, delay, curve);
    }

    /// <summary>A plain effect, for real seconds.</summary>
    public static void ShowFxByResId(int resId, float showTime, Vector3 pos) =>
        Stage.Current.Effect(UtilBattle.GetEffectPathByResId(resId), pos, showTime);
}
