/*
 * Builds bullets for skills and queues them in the battle. A public method gets a bullet from
 * MakeBullet, sets its target, goal and special values, and passes it to SetBulletAttribute, which
 * copies values from skill and attacker and hands it to BattleController as a delayed entity. The
 * order matters: delay added before that call is divided by attack speed for normal tower skills,
 * and positions written before it may be overwritten. A bullet without a config row is refused
 * there, yet the method that asked for it still runs to its end.
 */
namespace Brenk;

/// <summary>Makes what skills fire, and sends it off.</summary>
public static class UtilBullet
{
    /// <summary>How many lengths of its direction a sweeping bullet flies.</summary>
    const float SweepLength = 80;

    public static void CreateBullet(AttributeEntity atk, AttributeEntity? def, PVESkill skill, int sameTargetHit, BulletRenderConfig? renderConfig, int buttleId = 0)
    {
        var bullet = MakeBullet<AttributeBullet>(atk, skill, buttleId, renderConfig, eEntityState.Explode);
        bullet.SetAsCheckTargetDead();
        bullet.ChaseTarget = def;
        bullet.SameTargetHitCount = sameTargetHit;
        // ActionExplodeSingleDamage reads this flag on landing. IsTriggerAtkCount is asked only
        // when the skill's count type is SplitBullet.
        bullet.IsSplitBullectWithFirstHit = skill.atkCountType == eAttackCountTrigger.SplitBullet && skill.IsTriggerAtkCount();
        SetBulletAttribute(bullet, atk, def, skill);
    }

    public static AttributeAOEBullet CreateAOEBullet(
        AttributeEntity atk, AttributeEntity? def, PVESkill skill, Vector3 targetPos, BulletRenderConfig? renderConfig, int bulletId = 0, int addDelayFrames = 0)
    {
        var bullet = MakeBullet<AttributeAOEBullet>(atk, skill, bulletId, renderConfig, eEntityState.ExplodeAOE);
        // Only circles grow, and only for a tower's normal or probability skill; width and height
        // gain the same amount, so the proportions of unequal sides change.
        if (bullet.RangeType == eRangeType.Circle && skill.OwnerTower is { } tower && (skill.IsTowerNormalSkill || skill.IsProbabilitySkill))
        {
            bullet.RangeWidth += tower.ExtraAOERange;
            bullet.RangeHeight += tower.ExtraAOERange;
        }

        SetGoal(bullet, atk, def, skill, targetPos);
        bullet.DelayFrame += addDelayFrames;
        SetBulletAttribute(bullet, atk, def, skill);
        return bullet;
    }

    // What the row of an area bullet may aim at.
    const int AtTarget = 1;
    const int AtPlace = 2;
    const int WithAttacker = 3;
    const int AtAttacker = 4;

    /// <summary>
    /// Chooses where an area bullet lands. A skill cast on a selected place overrules the row, and
    /// a missing row or another targetType leaves the goal untouched. The choice is not final:
    /// SetBulletAttribute replaces it with def's hit point if def is given and already rendered.
    /// </summary>
    static void SetGoal(AttributeAOEBullet bullet, AttributeEntity atk, AttributeEntity? def, PVESkill skill, Vector3 targetPos)
    {
        if (skill.CastType == eCastType.CurSelectPos)
        {
            bullet.SetPosDst(skill.ActivePos);
            return;
        }

        switch (bullet.Row?.targetType)
        {
            case AtTarget:
                bullet.ChaseTarget = def;
                // Without a target the bullet still gets a goal, the place passed in by the
                // caller.
                bullet.SetPosDst(def?.PosCurrent ?? targetPos);
                break;

            case AtPlace:
                bullet.SetPosDst(targetPos);
                break;

            case WithAttacker:
                // Chasing the attacker is what sets this case apart from AtAttacker, which only
                // takes his position at the time of firing.
                bullet.ChaseTarget = atk;
                bullet.SetPosDst(atk.PosCurrent);
                break;

            case AtAttacker:
                bullet.SetPosDst(atk.PosCurrent);
                break;
        }
    }

    public static void CreateBounceBullet(AttributeEntity atk, AttributeEntity? def, PVESkill skill)
    {
        var bullet = MakeBullet<AttributeBounceBullet>(atk, skill, 0, MainBullet(skill), eEntityState.ExplodeBounceBullet);
        bullet.ChaseTarget = def;
        SetBulletAttribute(bullet, atk, def, skill);
    }

    public static void CreateMissileBullet(AttributeEntity atk, AttributeEntity? def, PVESkill skill)
    {
        var bullet = MakeBullet<AttributeMissileBullet>(atk, skill, 0, MainBullet(skill), eEntityState.ExplodeAOE);
        bullet.ChaseTarget = def;
        // Set before SetBulletAttribute, because that is where InitMoveWay is called.
        bullet.SetMoveWay(eBulletMoveWay.MissileChase);
        bullet.TargetStartPos = def?.HitPoint ?? default;
        SetBulletAttribute(bullet, atk, def, skill);
    }

    static BulletRenderConfig? MainBullet(PVESkill skill) => UtilBattle.GetPVE_SkillRenderConfig(skill.SkillConfigId)?.MainBullet;

    /// <summary>Somebody comes out of it, so far ahead on its owner's lane.</summary>
    public static AttributeSpawnBullet CreateSpawnBullet(AttributeEntity atk, PVESkill skill, float distance)
    {
        var bullet = MakeSpawnBullet(atk, skill);
        // An owner without a lane skips SendTo, so the bullet gets no AttackPaths, pos or spawn
        // goal.
        if (atk.GetComp<ComForward>() is { HasLine: true } way)
            SendTo(bullet, way.AttackPaths, way.GetData(distance, atk.PosCurrent));
        return bullet;
    }

    /// <summary>Somebody comes out of it, at the beginning of a lane.</summary>
    public static AttributeSpawnBullet CreateSpawnBulletAtPos(AttributeEntity atk, PVESkill skill)
    {
        var bullet = MakeSpawnBullet(atk, skill);
        var line = BattleProxy.Instance.Map.GetPath(skill.GetCDPointValue(0));
        // The spawned one begins at the lane's first point with path index 0; the lane's number
        // comes from the skill.
        SendTo(bullet, line, new ComForwardData(line.GetPoint(0), 0));
        return bullet;
    }

    static AttributeSpawnBullet MakeSpawnBullet(AttributeEntity atk, PVESkill skill)
    {
        var bullet = MakeBullet<AttributeSpawnBullet>(atk, skill, 0, skill.GetMainBulletRenderData(), eEntityState.ExplodeAOE);
        bullet.monsterID = bullet.Row?.dropSpawnMonsterID ?? 0;
        // No target is passed, so no hit point is set as goal here, and the place given later by
        // SendTo stands.
        SetBulletAttribute(bullet, atk, null, skill);
        return bullet;
    }

    static void SendTo(AttributeSpawnBullet bullet, AttackLine line, ComForwardData place)
    {
        bullet.AttackPaths = line;
        bullet.AttackPathIndex = place.NextIndex;
        bullet.pos = place.Pos;
        bullet.SetPosDst(place.Pos);
    }

    public static T CreateScrapeBullet<T>(
        AttributeEntity atk, PVESkill skill, int bulletId, Vector3 startPos, Vector3 dir, BulletRenderConfig? renderConfig, int addDelayFrames)
        where T : AttributeScraperByDirectionBullet, new()
    {
        // Scrape bullets override InitAI and ignore the end state passed here.
        var bullet = MakeBullet<T>(atk, skill, bulletId, renderConfig, eEntityState.ExplodeAOE);
        bullet.DelayFrame += addDelayFrames;
        bullet.MoveDir = Vec.Normalize(dir);
        SetBulletAttribute(bullet, atk, null, skill);
        // Must follow SetBulletAttribute, which puts the bullet at the attacker's hanging point.
        // PosStart has to equal PosCurrent, since ActionScrapeEnemy uses that equality to hit
        // whoever stands at the start.
        bullet.PosCurrent = startPos;
        bullet.PosStart = startPos;
        // Uses dir as passed, not the normalised MoveDir: a dir of length 1 puts the goal 80 away,
        // one of length 2 puts it 160 away. The sweep widens in proportion to this distance.
        bullet.SetPosDst(startPos + dir * SweepLength);
        bullet.PosNext = bullet.PosDst;
        return bullet;
    }

    /// <summary>Without a bullet of its own, the one of the skill.</summary>
    static T MakeBullet<T>(AttributeEntity atk, PVESkill skill, int bulletId, BulletRenderConfig? looks, eEntityState end) where T : AttributeBullet, new()
    {
        // An id of 0 means none was given: with 0 passed and 12 in the skill's config, bullet 12
        // is made. A skill without config ends at id 0.
        var bullet = BattleController.Make<T>(bulletId != 0 ? bulletId : skill.Config?.buttleId ?? 0);
        bullet.InitAI(end);
        if (looks != null)
            bullet.InitByRenderConfig(looks);
        bullet.Side = atk.Side;
        return bullet;
    }

    /// <summary>What every bullet takes from its skill and its owner; then it waits for its time.</summary>
    static void SetBulletAttribute(AttributeBullet bullet, AttributeEntity atk, AttributeEntity? def, PVESkill skill)
    {
        // A refused bullet gets no source skill and is never queued, so the values below can rely
        // on a row.
        if (bullet.Row is not { } row)
        {
            Logger.LogErrorOnce($"CfgSkill {skill.SkillConfigId} shoots nothing: there is no bullet {bullet.ConfigId}.");
            BattleProxy.Instance.Refuse(bullet);
            return;
        }

        bullet.SourceSkill = skill;
        skill.AddBullect(bullet);

        // The point to be hit is one of the model, and whoever has only just come has none yet. Then the goal that was chosen stays,
        // and bullets that follow him find him by themselves.
        if (def is { IsFinishRender: true })
            bullet.SetPosDst(def.HitPoint);

        bullet.SkillAttackCount = skill.CurrentAtkCount;
        bullet.PhysicalAttack = atk.PhysicalAttack;
        bullet.AttackType = atk.AttackType;
        bullet.IsChase = true;
        SetEnd(bullet, row);

        var attack = bullet.GetComp<ComAttack>()!;
        attack.SetNormalAttack(atk, def);
        attack.SkillId = skill.SkillConfigId;
        if (skill.IsTowerNormalSkill)
        {
            // The delay shrinks as attack speed grows: 30 frames at speed 2 become 15, and 25
            // become 12 because the cast drops the fraction. The lower bound keeps a very slow
            // tower from stretching the delay without limit.
            var speed = MathF.Max(atk.AttackSpeed, UtilBattle.SlowestAttack);
            bullet.DelayFrame = (int)(bullet.DelayFrame / speed);
            bullet.SetSpeedFactor(speed, BattleProxy.Instance.Now);
        }

        bullet.InitMoveWay();
        BattleController.Instance.AddDelayEntity(bullet);
        bullet.PosCurrent = atk.GetPoint(bullet.HangPoint);
        BattleController.SetSource(atk, bullet);
    }

    static void SetEnd(AttributeBullet bullet, ConfigItemCfgBullet row)
    {
        bullet.ShotPlaneDisappearFC = UtilBattle.GetFrameByTime(row.shotPlaneDisappearSec);
        bullet.DisappearWay = (eBulletDisappearWay)row.disappearWay;
        bullet.ReflectFactor = row.reflectFactor;
        bullet.ReflectDelay = row.reflectDelay;
        bullet.ReflectY = row.reflectY;
        // An id of 0 stands for no camera shake.
        bullet.CamShake = row.cameraShakeID == 0 ? null : ConfigMgr.GetCameraShakeConfig().GetItem(row.cameraShakeID);
    }
}
