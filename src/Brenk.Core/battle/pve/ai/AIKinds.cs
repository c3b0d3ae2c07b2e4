/*
 * Holds the priority lists that AI.Check walks from the top on each update, so the order of the
 * names is the behaviour: moving one changes what interrupts what. Three kinds also pass a
 * function that AI.Update runs before the checks, whichever state is on. The kinds are shared by
 * all their entities, so counters live on the entity. Bullet kinds are built on demand from move
 * way and explode state.
 */
namespace Brenk;

/// <summary>What each kind of entity can be about, most urgent first.</summary>
public static class AIKinds
{
    /// <summary>
    /// Forward stands near the end, so damage, a push, fear or a skill stops the walk. A check may
    /// change the entity, so a state placed higher can also keep the checks below it from running.
    /// </summary>
    public static readonly AIKind Enemy = new(CountStand,
        eEntityState.AddEnergy, eEntityState.Falling, eEntityState.WaitResurrection, eEntityState.Damage, eEntityState.Hurt,
        eEntityState.Knock, eEntityState.SkillDead, eEntityState.Dead, eEntityState.DelayIdle, eEntityState.Sacrifice,
        eEntityState.Transfer, eEntityState.Sheep, eEntityState.Fear, eEntityState.ShapeShifting, eEntityState.SummonMonster,
        eEntityState.Born, eEntityState.StayIdleByFrame, eEntityState.MonsterSkill, eEntityState.EnemyStand,
        eEntityState.Forward, eEntityState.EnterTower, eEntityState.BumpMonster);

    /// <summary>
    /// ActiveSkill comes before Skill, so a running active skill holds back the normal one.
    /// </summary>
    public static readonly AIKind Tower = new(RecoverEnergy,
        eEntityState.ActiveSkill, eEntityState.TowerChangingShape, eEntityState.Skill, eEntityState.Act, eEntityState.MoveCameraAndIdle);

    /// <summary>
    /// BumpMonster is asked before Forward here, while for Enemy it comes last.
    /// </summary>
    public static readonly AIKind Npc = new(
        eEntityState.Dead, eEntityState.BumpMonster, eEntityState.NPCFallDown, eEntityState.Forward, eEntityState.EnterTower);

    public static readonly AIKind Affect = new(
        eEntityState.SkillDead, eEntityState.Disappear, eEntityState.Dead, eEntityState.AffectSkill, eEntityState.ChasePoint, eEntityState.EffectIdle);

    public static readonly AIKind Box = new(
        eEntityState.Damage, eEntityState.PlayBuffAnim, eEntityState.Hurt, eEntityState.Disappear, eEntityState.SkillDead, eEntityState.Dead);

    /// <summary>
    /// The list of Box, with MonsterSkill and SummonMonster put in after Hurt.
    /// </summary>
    public static readonly AIKind StaticMonster = new(
        eEntityState.Damage, eEntityState.PlayBuffAnim, eEntityState.Hurt, eEntityState.MonsterSkill, eEntityState.SummonMonster,
        eEntityState.Disappear, eEntityState.SkillDead, eEntityState.Dead);

    /// <summary>
    /// The ways to leave come first, and Wander is what remains when nothing else applies.
    /// </summary>
    public static readonly AIKind Wanderer = new(
        eEntityState.Disappear, eEntityState.SkillDead, eEntityState.Dead, eEntityState.Damage,
        eEntityState.WandererStateChanging, eEntityState.WandererSkill, eEntityState.Wander);

    /// <summary>
    /// Knock stands above MoveToTargetPoint, so a push interrupts the flight.
    /// </summary>
    public static readonly AIKind PieceEnemy = new(
        eEntityState.Disappear, eEntityState.Knock, eEntityState.SkillDead, eEntityState.Dead, eEntityState.MoveToTargetPoint);

    public static readonly AIKind Effect = new(FollowFace, eEntityState.Disappear, eEntityState.ChasePoint, eEntityState.EffectIdle);
    public static readonly AIKind EndPoint = new(eEntityState.SkillCastState, eEntityState.SkillSingleUse, eEntityState.Skill, eEntityState.EffectIdle);
    public static readonly AIKind Gate = new(eEntityState.Disappear, eEntityState.GateTransfer, eEntityState.EffectIdle);
    public static readonly AIKind Obstacle = new(eEntityState.Disappear, eEntityState.Skill, eEntityState.EffectIdle);
    public static readonly AIKind SummonAlly = new(eEntityState.Disappear, eEntityState.Skill, eEntityState.Idle);
    public static readonly AIKind IndependentSkill = new(eEntityState.Skill);

    /// <summary>
    /// These three have fixed lists with neither an explode state nor Reflect, unlike the kinds
    /// that Bullet builds.
    /// </summary>
    public static readonly AIKind ScrapeBullet = new(eEntityState.Disappear, eEntityState.ScrapeByDirection);
    public static readonly AIKind Boomerang = new(eEntityState.Disappear, eEntityState.Boomerang);
    public static readonly AIKind SpinningBall = new(eEntityState.Disappear, eEntityState.SpinningBall);

    /// <summary>
    /// Keyed by both values, because the same move way with another explode state is a different
    /// list.
    /// </summary>
    static readonly Dictionary<(eBulletMoveWay, eEntityState), AIKind> mBullets = [];

    /// <summary>A bullet flies in its way, does its work at the end, and may bounce off.</summary>
    public static AIKind Bullet(eBulletMoveWay moveWay, eEntityState explode)
    {
        // For Liner this gives Disappear, ChaseLiner, the explode state, Reflect. The explode
        // state gets its turn only once ChaseLiner no longer applies.
        if (!mBullets.TryGetValue((moveWay, explode), out var kind))
            mBullets[(moveWay, explode)] = kind = new AIKind(eEntityState.Disappear, GetChaseState(moveWay), explode, eEntityState.Reflect);
        return kind;
    }

    static eEntityState GetChaseState(eBulletMoveWay moveWay) => moveWay switch
    {
        eBulletMoveWay.Liner => eEntityState.ChaseLiner,
        eBulletMoveWay.Curve => eEntityState.ChaseCurve,
        eBulletMoveWay.MissileChase => eEntityState.ChaseLikeMissile,
        eBulletMoveWay.ScrapeByDirection => eEntityState.ScrapeByDirection,
        _ => eEntityState.None,
    };

    /// <summary>
    /// Counts in whatever state the enemy is, but not while it is stunned or when StandFrameCount
    /// is 0.
    /// </summary>
    static void CountStand(AttributeEntity entity)
    {
        if (entity is AttributeEnemy { StandFrameCount: > 0, IsStunning: false } enemy)
            enemy.CurStandCDFrameCount++;
    }

    /// <summary>
    /// Gathers fractions until they make a whole point. At 0.4 per frame the third frame reaches
    /// about 1.2, so 1 is added and about 0.2 is carried on.
    /// </summary>
    static void RecoverEnergy(AttributeEntity entity)
    {
        if (entity is not AttributeTower tower)
            return;

        if (tower.IsEnergyFull())
        {
            // A full tower saves nothing up: once energy is spent, the count begins at zero.
            tower.EnergyTickCount = 0;
            return;
        }

        tower.EnergyTickCount += tower.EnergyRecovorPerFrame;
        var whole = (int)tower.EnergyTickCount;
        if (whole < 1)
            return;

        tower.AddEnergy(whole);
        tower.IsModify = true;
        tower.EnergyTickCount -= whole;
    }

    static void FollowFace(AttributeEntity entity)
    {
        // Marked in every frame that has a face target, since the target may move while the effect
        // itself does not change.
        if (entity.GetFaceTarget() != null)
            entity.IsModify = true;
    }
}
