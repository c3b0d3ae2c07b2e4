/*
 * Builds one table of state objects when the class is first used, with the number of each
 * eEntityState as the index, and hands them out through Get. The objects are shared by all
 * entities, so what belongs to one entity has to be kept on that entity. A simple state is a
 * PlainState, put together from a check and perhaps some actions; the others have a class of their
 * own. Some checks also write to the entity, so asking whether a state applies can change
 * something.
 */
namespace Brenk;

/// <summary>The states that entities can be in, one object each.</summary>
public static class States
{
    const float CloseTo = 0.03f;             // squared: an effect that hangs on somebody
    const float Reach = 1;

    static readonly IState[] All = Make();

    /// <summary>Null: nobody can be in this state.</summary>
    public static IState? Get(eEntityState state) => All.ElementAtOrDefault((int)state);

    /// <summary>
    /// A state without a row keeps an empty slot, although the element type does not say so. Get
    /// passes that null on, and gives null for a number outside the array too.
    /// </summary>
    static IState[] Make()
    {
        // The length is the count of names, so the values of the enum have to run from 0 without
        // gaps. With three names numbered 0, 1 and 5, a row for the last would fall outside the
        // array, and the class could not be initialised.
        var all = new IState[Enum.GetValues<eEntityState>().Length];
        // Two rows for the same state raise no error: the later one replaces the earlier.
        foreach (var (state, made) in Rows())
            all[(int)state] = made;
        return all;
    }

    /// <summary>
    /// The order of the rows decides nothing, as each goes to the slot of its own state. Checks may
    /// overlap: a dead entity that is resurrectable passes both WaitResurrection and Dead, so it
    /// matters which of them is asked first. Both rows with ActionDeleteEntity ask IsHandled
    /// before, which keeps them off an entity whose IsHandleDead is set.
    /// </summary>
    static IEnumerable<(eEntityState, IState)> Rows() =>
    [
        // What they can do.
        (eEntityState.AffectSkill, new StateAffectSkill()),
        (eEntityState.MonsterSkill, new StateMonsterSkill()),
        (eEntityState.WandererSkill, new StateWandererSkill()),
        (eEntityState.Skill, new StateSkill()),
        (eEntityState.SkillSingleUse, new StateSkillSingleUse()),
        (eEntityState.ActiveSkill, new StateActiveSkill()),
        (eEntityState.SkillDead, new PlainState(HasDeadSkill, new ActionSkillOnce((skills, used) => skills.ClearSkill(used)))),
        (eEntityState.SkillCastState, new PlainState(HasCastSkill, new ActionSkillOnce((skills, _) => skills.ClearCastSkill()))),
        (eEntityState.AddEnergy, new PlainState(IsNewlyDead, new ActionAddEnergy())),

        // How guests come and go.
        (eEntityState.Born, new StateBorn()),
        (eEntityState.Forward, new StateForward()),
        (eEntityState.ForwardByProgress, new PlainState(Always)),
        (eEntityState.EnterTower, new PlainState((entity, _) => !IsHandled(entity), new ActionCastle(), new ActionDeleteEntity())),
        (eEntityState.Falling, new PlainState((entity, _) => entity is AttributeEnemy { FallingHeihgt: > 0 }, new ActionFalling())),
        (eEntityState.GateTransfer, new StateGateTransfer()),
        (eEntityState.Transfer, new StateTransfer()),
        (eEntityState.BumpMonster, new PlainState(StateNearMonster.Bump)),
        (eEntityState.NPCFallDown, new PlainState(ActionNpcFallDown.IsFallen, new ActionNpcFallDown())),
        (eEntityState.MoveToTargetPoint, new StateMoveToTargetPoint()),
        (eEntityState.Wander, new PlainState((entity, datas) => entity.Category == eEntityCategory.Wanderer && datas.GetChaseTarget(entity) == null, new ActionWandering())),
        (eEntityState.WandererStateChanging, new PlainState((entity, _) => entity is AttributeEnemy { StayIdleFrames: > 0 }, new ActionWanderStateChange())),

        // How bullets and effects fly.
        (eEntityState.ChaseLiner, new PlainState(StateChase.IsOnItsWay, new ActionChaseLiner())),
        (eEntityState.ChaseCurve, new PlainState(StateChase.IsOnItsWay, new ActionChaseCurve())),
        (eEntityState.ChaseLikeMissile, new PlainState(StateChase.IsMissileOnItsWay, new ActionChaseLikeMissile())),
        (eEntityState.ChasePoint, new PlainState(IsAwayFromTarget, new ActionChasePoint())),
        (eEntityState.ScrapeByDirection, new PlainState(IsOnField, new ActionScrapeEnemy())),
        (eEntityState.Boomerang, new PlainState(IsFlyingOutAndBack, new ActionBoomerangScrape())),
        (eEntityState.SpinningBall, new PlainState(IsFlyingOutAndBack, new ActionSpinningBall())),
        (eEntityState.Explode, new PlainState(IsWhole,
            new ActionExplodeSingleDamage(), new ActionExplodeResult(), new ActionDamageEnemy(), new ActionDamageAffect(), new ActionCameraShake(), new ActionShotPlane())),
        (eEntityState.ExplodeAOE, new PlainState(IsWhole,
            new ActionExplodeAOEDamage(), new ActionExplodeResult(), new ActionNowDisappear(), new ActionDamageEnemy(), new ActionDamageAffect(), new ActionCameraShake())),
        (eEntityState.ExplodeBounceBullet, new PlainState(IsWhole, new ActionBounce(), new ActionDamageEnemy(), new ActionDamageAffect(), new ActionCameraShake())),
        (eEntityState.Reflect, new PlainState((entity, _) => ((AttributeBullet)entity).IsExploded, new ActionBulletReflect())),

        // What is done to them.
        (eEntityState.Damage, new PlainState(StateDamage.ShowHit)),
        (eEntityState.Hurt, new StateHurt()),
        (eEntityState.Knock, new StateKnock()),
        (eEntityState.Fear, new PlainState((entity, _) => entity.FearRadius > 0, new ActionFear())),
        (eEntityState.Sheep, new StateSheep()),
        (eEntityState.ShapeShifting, new PlainState(StateShifting.IsShifting, new ActionShifting())),
        (eEntityState.TowerChangingShape, new StateChangingShape()),
        (eEntityState.PlayBuffAnim, new PlainState((entity, _) => !entity.IsDead && entity.HasBuffAnim, new ActionPlayBuffAnim())),

        // How they stand about, and end.
        (eEntityState.Idle, new PlainState(Always, new ActionForceIdle())),
        (eEntityState.EffectIdle, new PlainState(Always)),
        (eEntityState.MoveCameraAndIdle, new PlainState(Always, new ActionMoveCamera(), new ActionForceIdle())),
        (eEntityState.Act, new PlainState(ActionAct.IsDue, new ActionAct(), new ActionMoveCamera())),
        (eEntityState.DelayIdle, new PlainState((entity, datas) => entity.GetComp<ComDelayIdle>()?.IsStand(datas.FrameCount) == true, new ActionForceIdle())),
        (eEntityState.EnemyStand, new StateEnemyStand()),
        (eEntityState.StayIdleByFrame, new StateEnemyIdleByFrames()),
        (eEntityState.Sacrifice, new StateSacrifice()),
        (eEntityState.SummonMonster, new StateSummonMonster()),
        (eEntityState.WaitResurrection, new PlainState((entity, _) => entity.IsDead && entity.IsResurrectable(), new ActionWaitResurrection())),
        (eEntityState.Dead, new PlainState((entity, _) => entity.IsDead, new ActionDead())),
        (eEntityState.Disappear, new PlainState((entity, _) => !IsHandled(entity) && entity.IsToDisappear(), new ActionDeleteEntity())),
    ];

    static bool Always(AttributeEntity entity, BattleDatas datas) => true;

    /// <summary>Its death has been seen to; whoever did that also takes it away.</summary>
    static bool IsHandled(AttributeEntity entity) => entity.IsHandleDead;

    /// <summary>
    /// Says yes only once for a death: the flag is set in the same call, and the next call finds
    /// it. Asking uses up the answer, so a caller that asks without acting on it loses the energy
    /// for this death.
    /// </summary>
    static bool IsNewlyDead(AttributeEntity entity, BattleDatas datas)
    {
        if (!entity.IsDead || entity.IsAddEnergy)
            return false;

        entity.IsAddEnergy = true;
        return true;
    }

    /// <summary>
    /// Takes the first of the list each time and does not move along it, so a second dead skill
    /// gets its turn only when the first is no longer in front. An empty list counts like none.
    /// </summary>
    static bool HasDeadSkill(AttributeEntity entity, BattleDatas datas)
    {
        if (!entity.IsCanReleaseSkill || !entity.IsDead || entity.Skills is not { DeadSkillList: { Count: > 0 } last } skills)
            return false;

        // The choice is handed over through SkillCurrent, which replaces whatever skill was there
        // before.
        skills.SkillCurrent = last[0];
        return true;
    }

    /// <summary>
    /// Unlike HasDeadSkill, this does not ask whether the entity is dead. It holds for as long as
    /// CastSkill is set and skills may be released, and puts that skill into SkillCurrent on every
    /// call.
    /// </summary>
    static bool HasCastSkill(AttributeEntity entity, BattleDatas datas)
    {
        if (!entity.IsCanReleaseSkill || entity.Skills is not { CastSkill: { } cast } skills)
            return false;

        skills.SkillCurrent = cast;
        return true;
    }

    /// <summary>
    /// The limit is compared with a squared distance, so 0.03 means about 0.17 in length. An entity
    /// 0.2 away gives 0.04 and still moves; one 0.1 away gives 0.01 and stays. Without a target
    /// there is nowhere to go, and the check fails.
    /// </summary>
    static bool IsAwayFromTarget(AttributeEntity entity, BattleDatas datas) =>
        datas.GetChaseTarget(entity) is { } target && Vec.DistanceSquared(entity.PosCurrent, target.PosCurrent) > CloseTo;

    /// <summary>
    /// The cast makes this a check for bullets only; another entity in one of the explode states
    /// would throw. IsExploded is what keeps a bullet from entering them again.
    /// </summary>
    static bool IsWhole(AttributeEntity entity, BattleDatas datas) => !((AttributeBullet)entity).IsExploded;

    /// <summary>
    /// Leaving the screen has two results in one call: the disappear time is cleared, and the state
    /// no longer applies.
    /// </summary>
    static bool IsOnField(AttributeEntity entity, BattleDatas datas)
    {
        if (!UtilBattle.IsMoveOutScreen(entity.PosCurrent))
            return true;

        entity.ClearDisappearTime();
        return false;
    }

    /// <summary>
    /// SpinningBall uses this check as well as Boomerang, so the entities of both must be an
    /// AttributeBoomerang, or the cast throws.
    /// </summary>
    static bool IsFlyingOutAndBack(AttributeEntity entity, BattleDatas datas)
    {
        // Whoever threw it may be gone by now, or have walked on. It comes back to where it began.
        var thrown = (AttributeBoomerang)entity;
        // IsBackward has to come first: on the way out the bullet starts close to PosStart and
        // would count as returned at once. Either place is enough, so one that is 0.9 from its
        // owner and 12 from its start has arrived.
        if (thrown.IsBackward && (IsThere(thrown.PosStart) || thrown.Source is { } source && IsThere(source.PosCurrent)))
            thrown.ClearDisappearTime();
        // True even on arrival, so this state does not end the flight itself; it only clears the
        // disappear time.
        return true;

        bool IsThere(Vector3 place) => Vec.FlatDistance(place, thrown.PosCurrent) <= Reach;
    }
}
