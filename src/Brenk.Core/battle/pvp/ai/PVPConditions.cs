/*
 * Answers the yes-or-no questions from which the behaviour lists are built, reading the entity,
 * its components and the battle data. PVPCond joins them, and PVPAINode asks the result before
 * running its actions. Many answer false when a component or target is missing, so a negated
 * question can hold for somebody who has no target at all.
 */
namespace Brenk;

/// <summary>What the lists of behaviour ask. Only <see cref="IsEntrance"/> changes anything.</summary>
public static class PVPConditions
{
    /// <summary>Counts the frames of the entrance: ask once a frame, and before all others.</summary>
    public static bool IsEntrance(PVPEntity entity, PVPDatas datas)
    {
        if (!entity.IsEntrancing)
            return false;

        // Raised before the node's action runs, so MoveForward already reckons its step with the
        // new count.
        entity.EntranceNow++;
        return true;
    }

    // How he is.
    public static bool IsKnock(PVPEntity entity, PVPDatas datas) => entity.GetComp<PVPComKnock>() is { KnockFrames: > 0 };
    /// <summary>
    /// The last frame still counts: with DeadSkillEndFrame 50 this holds at frame 50 and fails at
    /// 51.
    /// </summary>
    public static bool IsCastingDeadSkill(PVPEntity entity, PVPDatas datas) =>
        entity is PVPEntityRole && entity.GetComp<PVPComDeadRevive>() is { } revive && revive.DeadSkillEndFrame >= datas.Now;
    public static bool IsDelete(PVPEntity entity, PVPDatas datas) => entity.BaseData.IsToDisappear(entity);
    public static bool IsDeleteing(PVPEntity entity, PVPDatas datas) => entity.BaseData.IsDelete;
    public static bool IsDead(PVPEntity entity, PVPDatas datas) => entity.IsDead;
    /// <summary>
    /// Measured by the entity's own Now, not by that of the battle data; the end frame itself is
    /// included.
    /// </summary>
    public static bool IsHurtedFromActiveSkill(PVPEntity entity, PVPDatas datas) => entity.HurtFrameFromActiveSkill >= entity.Now;
    public static bool IsHurted(PVPEntity entity, PVPDatas datas) => entity.HurtFrame >= entity.Now;
    public static bool IsInFear(PVPEntity entity, PVPDatas datas) => entity.FearRadius > 0;
    public static bool IsStunned(PVPEntity entity, PVPDatas datas) => entity.IsStunning;
    public static bool IsPlayBuffAnim(PVPEntity entity, PVPDatas datas) => entity.HasBuffAnim;
    public static bool IsNowChanged(PVPEntity entity, PVPDatas datas) => entity.IsNowChanged;

    // His skills.
    public static bool IsSkillCasting(PVPEntity entity, PVPDatas datas) => entity.SkillData?.IsCasting(entity) == true;
    /// <summary>
    /// False without SkillData too, since the missing component gives null.
    /// </summary>
    public static bool IsHasNormalSkill(PVPEntity entity, PVPDatas datas) => entity.SkillData?.NormalSkill != null;

    /// <summary>Charm forbids skills, but his blows must fall, or he would only stand beside his own.</summary>
    public static bool IsVaildSkillCD(PVPEntity entity, PVPDatas datas) =>
        entity.SkillData?.NormalSkill?.IsCanCast(entity, !entity.IsCharmed || entity.SheepStateCount > 0) == true;

    // Whom he means.
    public static bool IsVaildMoveTarget(PVPEntity entity, PVPDatas datas) =>
        GetMoveTarget(entity, datas) is { IsDead: false } target && !target.IsNotSelectable();
    /// <summary>
    /// The reach is the normal skill's range plus the entity's SkillRange. It is false without a
    /// target as well, so Move asks IsVaildMoveTarget before it trusts the negation.
    /// </summary>
    public static bool IsMoveTargetInRange(PVPEntity entity, PVPDatas datas) =>
        entity.SkillData?.NormalSkill is { } normal && GetMoveTarget(entity, datas) is { } target &&
        ComTarget.IsInRange(entity.BaseData.Position, target.BaseData.Position, normal.AttackRange + entity.SkillRange, 0, eRangeType.Circle, 0);
    /// <summary>
    /// Needs both a present target and a taunter who is somebody else. With MoveTargetId 0 it is
    /// false, and the other branch of Select_Target has to find the first target.
    /// </summary>
    public static bool IsTargetNotTauntTarget(PVPEntity entity, PVPDatas datas) =>
        entity.TargetData is { MoveTargetId: > 0 and var id } && PVPTargetMgr.Instance.GetTauntTarget(entity, datas) is { } taunter && taunter.ID != id;

    /// <summary>Looks only along the way from side to side.</summary>
    public static bool IsTargetInSearchRange(PVPEntity entity, PVPDatas datas)
    {
        var (x, range) = (entity.BaseData.Position.X, entity.SearchTargetRange);
        foreach (var opponent in datas.GetOpponents(entity))
        {
            // Strictly less, and Z plays no part: from X 10 with range 5, an opponent at X 14
            // counts and one at X 15 does not.
            if (!opponent.IsDead && MathF.Abs(opponent.BaseData.Position.X - x) < range)
                return true;
        }

        return false;
    }

    /// <summary>
    /// False for an empty list of opponents too, which keeps MoveForward from starting with nobody
    /// to meet.
    /// </summary>
    public static bool IsOpponentsNotAllDead(PVPEntity entity, PVPDatas datas)
    {
        foreach (var opponent in datas.GetOpponents(entity))
        {
            if (!opponent.IsDead)
                return true;
        }

        return false;
    }

    // No list asks these yet.
    public static bool IsLockTarget(PVPEntity entity, PVPDatas datas) => entity.TargetData is { IsLockTarget: true };
    public static bool IsExploseByThrough(PVPEntity entity, PVPDatas datas) => true;
    public static bool IsFullHpTarget(PVPEntity entity, PVPDatas datas) => GetMoveTarget(entity, datas) is { IsDead: false };

    /// <summary>The dead count, too.</summary>
    public static bool HasTargetInAttackRange(PVPEntity entity, PVPDatas datas)
    {
        foreach (var opponent in datas.GetOpponents(entity))
        {
            // Without a normal skill the range is null, and a comparison with null is false, so
            // nobody counts as near.
            if (Vec.FlatDistance(opponent.BaseData.Position, entity.BaseData.Position) < entity.SkillData?.NormalSkill?.AttackRange)
                return true;
        }

        return false;
    }

    // How far a bullet is.
    public static bool IsInWaitTime(PVPEntity entity, PVPDatas datas) => entity.BulletData!.IsWaitTimeNow();
    public static bool IsMoving(PVPEntity entity, PVPDatas datas) => entity.BaseData.IsMoveing;
    /// <summary>
    /// Counts frames instead of measuring distance, so the flight is over once CurMoveFrames
    /// reaches TotalMoveFrames, wherever the bullet stands.
    /// </summary>
    public static bool IsArriveByFrame(PVPEntity entity, PVPDatas datas) =>
        entity.BulletData is { } flight && flight.CurMoveFrames >= flight.TotalMoveFrames;
    /// <summary>
    /// The limit is squared: 0.01 means within 0.1 of the target position.
    /// </summary>
    public static bool IsArrivePos(PVPEntity entity, PVPDatas datas) =>
        Vec.DistanceSquared(entity.BaseData.TargetPosition, entity.BaseData.Position) <= 0.01f;
    public static bool IsExplose(PVPEntity entity, PVPDatas datas) => entity.BulletData!.IsExplose;
    public static bool IsForceBulletExplode(PVPEntity entity, PVPDatas datas) => entity.BulletData is { DoExplodeNow: true };
    public static bool IsBounceEnd(PVPEntity entity, PVPDatas datas) => entity is PVPEntityBulletBounce { BounceEnd: true };
    public static bool IsHitBombShouldExplode(PVPEntity entity, PVPDatas datas) => entity is PVPEntityHitBomb bomb && bomb.IsShouldExplode();
    /// <summary>
    /// Needs both the scrape component and the bullet data. With ForwardFrames 10 it holds up to
    /// CurMoveFrames 10, and IsScrapingBackward takes over at 11.
    /// </summary>
    public static bool IsScrapingForward(PVPEntity entity, PVPDatas datas) =>
        entity.GetComp<PVPComScrape>()!.ForwardFrames >= entity.BulletData!.CurMoveFrames;
    public static bool IsScrapingBackward(PVPEntity entity, PVPDatas datas) => !IsScrapingForward(entity, datas);

    /// <summary>
    /// Ids of 0 or below mean nobody and are not looked up. One who is dead but still listed is
    /// returned, so callers to whom that matters test IsDead themselves.
    /// </summary>
    static PVPEntity? GetMoveTarget(PVPEntity entity, PVPDatas datas) => entity.TargetData is { MoveTargetId: > 0 and var id } ? datas.Get(id) : null;
}
