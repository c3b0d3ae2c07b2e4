/*
 * Creates the things that a skill or bullet leaves behind and hands them to the battle. Each
 * method finds the config id, has BattleController make the entity, sets position and attack
 * values, and then queues it. PutThere does the last steps for obstacles and allies, while places
 * take lane, side and attack from their attacker through TakeAfter. Gates are made in pairs, and
 * only the entrance knows the other side.
 */
namespace Brenk;

/// <summary>Makes what skills and bullets leave on the field for a while: places, obstacles, gates and friends.</summary>
public static class UtilAffect
{
    public static void CreateObstacle(Vector3 pos, int skillId, int phyAtk)
    {
        if (ConfigMgr.GetSkillConfig().GetItem(skillId) is { } row)
            PutThere(BattleController.OnItsOwn(BattleController.Make<AttributeObstacle>(row.ObstacleId)), pos, skillId, phyAtk);
    }

    public static AttributeAlly CreateSummonAlly(Vector3 pos, int skillId, int phyAtk, int delayFrames)
    {
        // A missing skill row does not stop this: the ally is then made with config id 0, so the
        // caller gets an object in either case.
        var ally = BattleController.OnItsOwn(BattleController.Make<AttributeAlly>(ConfigMgr.GetSkillConfig().GetItem(skillId)?.summonId ?? 0));
        // Set before PutThere, which ends by queueing the ally.
        ally.DelayFrame = delayFrames;
        ally.AttackDamageType = (int)eAttackDamageType.PhysicalAttack;
        PutThere(ally, pos, skillId, phyAtk);
        return ally;
    }

    /// <summary>The place that a bullet leaves where it lands.</summary>
    public static void CreateAffect(PVESkill? sourceSkill, AttributeEntity atk, AttributeEntity? def, Vector3 pos) =>
        CreateAffectByAffectId(sourceSkill, atk, def, pos, ConfigMgr.GetBulletConfig().GetItem(atk.ConfigId)?.affect ?? 0);

    public static AttributeAffect? CreateAffectByAffectId(PVESkill? sourceSkill, AttributeEntity? atk, AttributeEntity? def, Vector3 pos, int affectId)
    {
        // Callers pass 0 when the bullet or its row names no place, so that ends here quietly with
        // null.
        if (affectId < 1 || ConfigMgr.GetConfigCfgAffect().GetItem(affectId) is not { } row)
            return null;

        var affect = BattleController.Make<AttributeAffect>(affectId);
        if (atk != null)
            TakeAfter(affect, atk);
        affect.HpDamageType = row.hpDamageType;
        affect.PosCurrent = UtilEffect.SetEffectChaseTarget(affect, atk, def, pos);
        // SetEffectChaseTarget may have set a destination of its own; this replaces it with the
        // place's own position.
        affect.SetPosDst(affect.PosCurrent);
        // Without a source skill the radius stays 0, and the place pushes nobody back.
        if (sourceSkill != null)
        {
            affect.SouceSkillId = sourceSkill.SkillConfigId;
            affect.ReturnRaius = row.returnRadius;
        }

        BattleController.Instance.AddDelayEntity(affect);
        return atk == null ? BattleController.OnItsOwn(affect) : BattleController.SetSource(atk, affect);
    }

    /// <summary>A way in and a way out, on the lane ahead.</summary>
    public static void CreateGate(AttributeEnemy owner, int skillID)
    {
        var id = ConfigMgr.GetSkillConfig().GetItem(skillID)?.gateID ?? 0;
        // The owner must be on a lane, because both sides are placed by distance along it and
        // CreateGate below uses its ComForward unchecked.
        if (ConfigMgr.GetGate().GetItem(id) is not { } row || owner.GetComp<ComForward>() is not { HasLine: true })
            return;

        var entrance = CreateGate(owner, row.gateFromPos, id, row.effectRes, row);
        var exit = CreateGate(owner, row.gateToPos, id, row.effectResExit, row);
        // The link goes one way. The exit gets no gate of its own, so its IsCanTransfer is false
        // and nobody is carried back.
        entrance.AddGate(exit);
        BattleProxy.Instance.AddEntityAfter(entrance, UtilBattle.GetFrameByTime(row.delayGateFrom));
        BattleProxy.Instance.AddEntityAfter(exit, UtilBattle.GetFrameByTime(row.delayGateTo));
    }

    static void PutThere(AttributeEntity entity, Vector3 pos, int skillId, int phyAtk)
    {
        entity.SetPosDst(pos);
        entity.PosCurrent = pos;
        entity.PhysicalAttack = phyAtk;
        // Only entities with a ComAttack are told the skill; obstacles get theirs in LoadConfig.
        if (entity.GetComp<ComAttack>() is { } attack)
            attack.SkillId = skillId;
        BattleController.Instance.AddDelayEntity(entity);
    }

    static void TakeAfter(AttributeAffect affect, AttributeEntity atk)
    {
        if (atk.GetComp<ComForward>() is { HasLine: true } way)
        {
            var own = affect.GetComp<ComForward>()!;
            // The place takes over the attacker's lane and its next point on it, so it continues
            // from where the attacker is.
            own.AttackPaths = way.AttackPaths;
            own.NextAttackPathIndex = way.NextAttackPathIndex;
        }

        // The damage type comes from the attacker's source if it has one, for example from whoever
        // fired a bullet. Side and physical attack come from the attacker itself.
        affect.AttackDamageType = (atk.Source ?? atk).AttackDamageType;
        affect.Side = atk.Side;
        affect.PhysicalAttack = atk.PhysicalAttack;
    }

    static AttributeGate CreateGate(AttributeEnemy owner, float distance, int id, string? look, ConfigItemCfgGate row)
    {
        var gate = BattleController.Make<AttributeGate>(id);
        gate.EffectPath = look ?? "";
        gate.IDEffectOnTransferCompleteFrom = row.effectIDOnCompleteFrom;
        gate.IDEffectOnTransferCompleteTo = row.effectIDOnCompleteTo;
        // Has to come after EffectPath is set, because it builds the asset path from it.
        gate.LoadConfigGate(row);
        var way = owner.GetComp<ComForward>()!;
        gate.AttackPaths = way.AttackPaths;
        gate.DataTransfer = way.GetForwardData(distance, owner.PosCurrent);
        gate.PosCurrent = gate.DataTransfer.Pos;
        return BattleController.SetSource(owner, gate);
    }
}
