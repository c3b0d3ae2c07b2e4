/*
 * Actions of one shape for an entity's turn, each of which returns true here. They keep no state
 * of their own and leave their results on the entity, its components or the battle data. Leaving
 * runs through the disappear frame, which Dead puts in the future and Disappear sets to the
 * present, while Delete hands the entity to the battle data. The bullet actions build on each
 * other: HitBombExplode calls SingleBulletExplode, which calls Explode.
 */
namespace Brenk;

/// <summary>What somebody can do in his turn. True: he is busy with it.</summary>
public static partial class PVPActions
{
    const int FramesToLie = 90;

    /// <summary>Strikes at whom he is walking to, with the first skill that has its turn.</summary>
    public static bool Attack(PVPEntity entity, PVPDatas datas)
    {
        // TargetData and SkillData must both be present for whoever attacks.
        var aim = entity.TargetData!;
        aim.IsLockTarget = true;
        // If the target is no longer found, NextTargetPos keeps its last value and the attack
        // still goes ahead.
        if (datas.Get(aim.MoveTargetId) is { } target)
            entity.BaseData.NextTargetPos = target.BaseData.Position;

        var skills = entity.SkillData!;
        // The order is the priority: the first kind that casts stops the rest, and the normal
        // skill comes only when all three refuse.
        if (!skills.TryCastRoundSkill(entity, datas) && !skills.TryCastProbabilitySkill(entity, datas) && !skills.TryCastCDSkill(entity, datas))
            PVPSkillMgr.CastNormalSkill(entity, datas);
        // Both counters move on after the choice, whichever skill was cast, so this turn is
        // decided by the earlier counts.
        skills.AddCastCountByProbalility();
        skills.DoForRound();
        return true;
    }

    public static bool Wait(PVPEntity entity, PVPDatas datas) => true;
    public static bool Hurt(PVPEntity entity, PVPDatas datas) => Show(entity, eAnimationState.GotHurt);
    public static bool Stand(PVPEntity entity, PVPDatas datas) => Show(entity, eAnimationState.Idle);
    public static bool Stunned(PVPEntity entity, PVPDatas datas) => Show(entity, eAnimationState.Stunned);

    static bool Show(PVPEntity entity, eAnimationState state)
    {
        entity.SetAnimationState(state);
        return true;
    }

    /// <summary>Once for each buff that asks for it.</summary>
    public static bool PlayBuffAnim(PVPEntity entity, PVPDatas datas)
    {
        if (entity is PVPEntityRole && entity.BuffAnimName != "")
        {
            PVPRenderCtrl.Instance.PlayAnim(entity.ID, entity.BuffAnimName);
            entity.BuffAnimName = "";
        }

        return true;
    }

    // How he goes: he falls, lies for a while, and leaves.
    public static bool Dead(PVPEntity entity, PVPDatas datas)
    {
        entity.SetAnimationState(eAnimationState.Dead);
        // The default stay, set first so that a revival below can replace it.
        entity.BaseData.SetDisappear(entity.Now + FramesToLie);
        if (entity is PVPEntityRole general)
        {
            PVPSkillMgr.CastDieSkill(general, datas);
            // The end frame is on the battle's clock but disappearing goes by his own, so only the
            // difference is carried over. With his clock at 500, the battle at 1000 and the end at
            // 1060, he goes at 560 instead of 590. Skipped if the die skill has left him with
            // health.
            if (general.Hp < 1 && general.GetComp<PVPComDeadRevive>() is { } revive && revive.DeadSkillEndFrame > datas.Now)
                general.BaseData.SetDisappear(general.Now + revive.DeadSkillEndFrame - datas.Now);
            general.OnDie();

            // One of them may bring him back to life.
            general.GetBuff()?.Clear(general, datas);
        }

        datas.NotifyEntityDead(entity);
        return true;
    }

    public static bool Disappearing(PVPEntity entity, PVPDatas datas)
    {
        entity.MoveData?.Clear();
        return Show(entity, eAnimationState.Dead);
    }

    public static bool Disappear(PVPEntity entity, PVPDatas datas)
    {
        // The present frame already counts as reached, so IsToDisappear holds at once.
        entity.BaseData.SetDisappear(entity.Now);
        return true;
    }

    public static bool Delete(PVPEntity entity, PVPDatas datas)
    {
        datas.AddDelete(entity);
        return true;
    }

    // How a bullet bursts. Whom it hurts is another matter.
    public static bool Explode(PVPEntity entity, PVPDatas datas)
    {
        if (entity is PVPEntityBullet && ConfigMgr.GetBulletConfig().GetItemNoCheck(entity.ConfigId) is { } row)
            PVPController.Instance.PlayAudio(row.explode);
        return true;
    }

    public static bool SingleBulletExplode(PVPEntity entity, PVPDatas datas)
    {
        Explode(entity, datas);
        // Explode accepts any entity, but this cast demands a bullet.
        PVPController.Instance.CreateExplodeEffect((PVPEntityBullet)entity, entity.BaseData.Position, entity.ConfigId, null);
        return true;
    }

    public static bool HitBombExplode(PVPEntity entity, PVPDatas datas)
    {
        SingleBulletExplode(entity, datas);
        var bomb = (PVPEntityHitBomb)entity;
        // Takes the bomb off its carrier's list; nothing happens if the carrier or that component
        // is gone.
        bomb.ChaseTarget?.GetComp<ComHitBomb>()?.RemoveBomb(bomb);
        return true;
    }
}
