namespace Brenk;

// Whom it may meet.
public abstract partial class PVESkill
{
    /// <summary>Birth points of the map beside which it is cast, each once.</summary>
    public List<int> Points { get; } = [];

    /// <summary>Whether the time, the energy and the owner allow a cast.</summary>
    public bool IsVaildCast(AttributeEntity owner, BattleDatas datas)
    {
        if (IsActive && !owner.IsCanCastActiveSkill || !owner.IsCanReleaseSkill)
            return false;

        return TriggerType switch
        {
            eSkillCastType.SkillCD => !IsWaitTime() && IsValidCastCount(),
            eSkillCastType.SkillPoint => IsCastPoint(owner),
            eSkillCastType.Energy => IsValidEnergy(),
            _ => true,
        };
    }

    bool IsCastPoint(AttributeEntity owner)
    {
        for (var i = 0; i < Points.Count; i++)
        {
            if (Vec.DistanceSquared(owner.PosCurrent, BattleProxy.Instance.Map.GetBirthPoint(Points[i])) > 1)
                continue;

            Points.RemoveAt(i);
            return true;
        }

        return false;
    }

    /// <summary>The player has aimed it, so it looks for nobody else.</summary>
    public bool IsActiveSkillSelectTheTarget(AttributeEntity owner) => TriggerType == eSkillCastType.Energy && owner.Side != eBattleSide.Attack;

    /// <summary>The player has let go, and his aim says whom it meets: somebody marked, or its owner. False: its row has to choose.</summary>
    protected bool IsAimedByHand(AttributeEntity owner)
    {
        if (!IsActiveSkillSelectTheTarget(owner))
            return false;

        if (CastType is eCastType.OnlySelf or eCastType.SelfAOE)
            SetAttackTarget(owner);
        return CastType != eCastType.ReselectTarget && AttackTargets.Count > 0;
    }

    /// <summary>Chooses whom it meets; false: nobody.</summary>
    public virtual bool SelectTarget(AttributeEntity owner, BattleDatas datas) => false;

    /// <summary>The choice that its row describes, among all around the owner.</summary>
    protected TargetResult GetTargetsAround(AttributeEntity owner, BattleDatas datas) => NewTargetMgr.Instance.GetTargets(
        owner, datas, TargetConfigId, TargetNumber, AttackRange, AttackRange, eRangeType.Circle, owner.PosCurrent, false);

    /// <summary>Whether the chosen targets still stand.</summary>
    public virtual bool IsVaildTarget(AttributeEntity owner, BattleDatas datas) => false;

    /// <summary>Whether a cast can still meet somebody now that the owner has turned.</summary>
    public virtual bool IsVaildTarget(AttributeEntity owner) => true;

    public bool IsVaildTarget(AttributeEntity owner, AttributeEntity? target)
    {
        if (target == null || target.IsDead || target.IsDelete)
            return false;
        if (!IsCanSelectStealthMode && target is AttributeEnemy enemy && enemy.IsInStealthMode())
            return false;

        return UtilBattle.IsCanAttack(owner, target) && IsVaildRange(owner, target);
    }

    public virtual bool IsVaildRange(AttributeEntity owner, AttributeEntity? target) =>
        target != null && Vec.FlatDistance(owner.PosCurrent, target.PosCurrent) < AttackRange + target.HitRadius;

    /// <summary>Lets the owner turn to its target. Where there is none it goes on looking where it looks, and need not wait.</summary>
    public virtual void SetOrientation(AttributeEntity owner)
    {
        // While the other one casts, its owner follows that one's target. Afterwards he would wait for somebody who may be gone.
        if (SkillState == eSkillState.SkillCasting && IsCastOtherSkillThisTime())
            OtherSkill!.SetOrientation(owner);
        else
            owner.SetPosDst(owner.PosDst);
    }
}
