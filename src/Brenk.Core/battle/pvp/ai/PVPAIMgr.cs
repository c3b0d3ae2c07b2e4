/*
 * Builds the shared list of behaviours for generals, pairing each eConstAI key with a condition
 * and the actions that follow it. PVPAI.Run walks the list from the top and stops at the first
 * node whose condition holds and whose actions keep the entity busy. The nodes hold no state
 * between frames; what changes lives in the entity and the battle data.
 */
using static Brenk.PVPActions;
using static Brenk.PVPCond;
using static Brenk.PVPConditions;

namespace Brenk;

/// <summary>What each kind of entity can do. Those of bullets and effects stand beside them.</summary>
public static partial class PVPAIMgr
{
    /// <summary>
    /// The order is the priority. Role_Disappear stands above the wait node because that one asks
    /// only IsDeleteing, which holds for both. IDLE has no condition, so nothing below it could
    /// count on a turn.
    /// </summary>
    public static PVPAI RoleAI { get; } = new PVPAIRole(
        new(eConstAI.Entrance, IsEntrance, MoveForward),
        new(eConstAI.Knock, IsKnock, Knock),
        new(eConstAI.DeadSkillCasting, And(IsDeleteing, IsCastingDeadSkill), Disappearing),
        new(eConstAI.Role_Disappear, And(IsDelete, IsDeleteing), Delete),
        new(eConstAI.Delete_and_Disapear_Wait, IsDeleteing, Disappearing),
        new(eConstAI.Dead_Role, IsDead, Dead),
        new(eConstAI.Hurt_From_Active_Skill, IsHurtedFromActiveSkill, Hurt),
        new(eConstAI.In_Fear, IsInFear, FearMove),
        new(eConstAI.Stunded, IsStunned, Stunned),
        new(eConstAI.Skill_Casting, IsSkillCasting, Wait),
        new(eConstAI.Play_Buff_Animation, IsPlayBuffAnim, PlayBuffAnim),

        // Keeps nobody busy: in the same frame he goes for whom he has found.
        new(eConstAI.Select_Target,
            Or(And(IsTargetNotTauntTarget, IsHasNormalSkill),
                And(IsTargetInSearchRange, IsHasNormalSkill, Or(Not(IsVaildMoveTarget), Not(IsMoveTargetInRange)))),
            SearchMoveTargetByNearest),
        new(eConstAI.Attack, And(IsVaildMoveTarget, IsMoveTargetInRange, IsVaildSkillCD, IsHasNormalSkill), Attack),
        new(eConstAI.MoveForward, And(IsOpponentsNotAllDead, Not(IsTargetInSearchRange), IsHasNormalSkill, IsNowChanged),
            ForwardUpdateTargetPos, GridMove),
        new(eConstAI.Move, And(IsVaildMoveTarget, Not(IsMoveTargetInRange), IsHasNormalSkill, IsNowChanged),
            UpdateTargetPos, GridMove),
        new(eConstAI.Hurt, IsHurted, Hurt),
        new(eConstAI.IDLE, null, Stand));
}
