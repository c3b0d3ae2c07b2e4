/*
 * Chooses and keeps the targets of an attack. SelectTarget leads to JustDoSelectTarget, which
 * prefers the enemy marked by the player, then the target it already has, and only then searches
 * with Select. AttackTargets holds the IDs of those to be struck, while DstTarget is the one to
 * look at; the two may differ.
 */
namespace Brenk;

/// <summary>A skill that attacks chosen targets; everything that shoots or sweeps derives from it.</summary>
public abstract partial class SkillAttack : PVESkill
{
    const int Nobody = -1;
    EntityRef<AttributeEntity> mDstTarget;

    /// <summary>
    /// Without a Config the ring is 0, and then there is no inner limit.
    /// </summary>
    protected SkillAttack(int id) : base(id) => AttackRing = Config?.ringRange ?? 0;

    /// <summary>Whom the owner faces.</summary>
    public AttributeEntity? DstTarget { get => mDstTarget.Value; protected set => mDstTarget = new(value); }

    /// <summary>Follows the player's choice of a target.</summary>
    public bool mIsFireEntity { get; private set; }

    /// <summary>Follows it only with the eyes, and strikes around the owner.</summary>
    public bool IsAOEOnSelf { get; set; }

    /// <summary>The choice that it followed last.</summary>
    public int LastFireTarget { get; private set; } = Nobody;

    public void SetIsFireEntity(bool isFire)
    {
        mIsFireEntity = isFire;
        (OtherSkill as SkillAttack)?.SetIsFireEntity(isFire);
    }

    /// <summary>
    /// With a range of 5 and a ring of 2, Select searches a Ring with 5 and 2; without a ring, a
    /// Circle with 5 and 5.
    /// </summary>
    public eRangeType GetRangeType() => AttackRing > 0 ? eRangeType.Ring : eRangeType.Circle;
    public float GetRangeHeight() => AttackRing > 0 ? AttackRing : AttackRange;

    public override bool SelectTarget(AttributeEntity owner, BattleDatas datas)
    {
        // Only these two cases search. Otherwise the cast type alone decides.
        if (CastType == eCastType.ReselectTarget || owner.Side == eBattleSide.Attack)
            return JustDoSelectTarget(owner, datas);

        switch (CastType)
        {
            // AttackTargets stays as it is, so true does not promise that there is a target.
            case eCastType.CurSelectPos or eCastType.CurSelectedTarget or eCastType.ScrapeByDirection:
                return true;

            case eCastType.OnlySelf or eCastType.SelfAOE:
                SetAttackTarget(owner);
                return true;

            default:
                return false;
        }
    }

    /// <summary>Keeps its target for as long as it can.</summary>
    public bool JustDoSelectTarget(AttributeEntity owner, BattleDatas datas)
    {
        if (CheckFocusFireLogic(owner, datas))
            return true;

        // The mark no longer counts. Without this, the marked enemy would pass the check below
        // while still in reach, and the skill would stay on it.
        if (LastFireTarget != Nobody)
        {
            ClearAttackTargets();
            LastFireTarget = Nobody;
        }

        // Only the first target is checked; the others in the list stay until that one fails.
        if (!IsVaildTarget(owner, AttackTarget))
            Select(owner, datas);
        return AttackTarget != null;
    }

    /// <summary>Takes the target that the player has marked.</summary>
    protected bool CheckFocusFireLogic(AttributeEntity owner, BattleDatas datas)
    {
        if (GetFocusFireTarget(owner, datas) is not { } marked)
            return false;

        SetAttackTarget(IsAOEOnSelf ? owner : marked);
        // With IsAOEOnSelf the owner is the target, yet he still turns to the marked one.
        DstTarget = marked;
        return true;
    }

    protected AttributeEntity? GetFocusFireTarget(AttributeEntity owner, BattleDatas datas)
    {
        if (!mIsFireEntity || !owner.IsCanFireEntity || datas.GetFireEntity() is not { } marked || !IsVaildTarget(owner, marked))
            return null;

        // This is more than a getter: the ID written here makes JustDoSelectTarget let go of the
        // target later.
        LastFireTarget = marked.ID;
        return marked;
    }

    /// <summary>Looks around for targets.</summary>
    public void Select(AttributeEntity owner, BattleDatas datas)
    {
        ClearAttackTargets();
        var found = NewTargetMgr.Instance.GetTargets(
            owner, datas, TargetConfigId, TargetNumber, AttackRange, GetRangeHeight(), GetRangeType(), owner.PosCurrent, !IsCanSelectStealthMode);
        foreach (var target in found)
            AttackTargets.Add(target.ID);
        // When nobody is found, DstTarget keeps its former value.
        if (found.Count > 0)
            DstTarget = found.OrientationResult;
    }

    /// <summary>Nobody is hit who stands inside the ring.</summary>
    public override bool IsVaildRange(AttributeEntity owner, AttributeEntity? target)
    {
        // The hit radius counts in the target's favour: with a ring of 3 and a radius of 0.5, one
        // at 2.4 is too near and one at 2.6 is not. The owner is exempt, as he stands at distance
        // 0 from himself.
        if (target != null && target != owner && AttackRing > 0 && Vec.FlatDistance(owner.PosCurrent, target.PosCurrent) < AttackRing - target.HitRadius)
            return false;

        return base.IsVaildRange(owner, target);
    }

    public override bool IsVaildTarget(AttributeEntity owner, BattleDatas datas) => IsVaildTarget(owner, AttackTarget);
    /// <summary>
    /// Checks less than the overload above: only death and range, not hiding or whether the target
    /// may be attacked.
    /// </summary>
    public override bool IsVaildTarget(AttributeEntity owner) => AttackTarget is { IsDead: false } target && IsVaildRange(owner, target);

    public override void SetOrientation(AttributeEntity owner)
    {
        // DstTarget goes first, since AttackTarget may be the owner himself. With neither, the
        // direction stays unchanged.
        if ((DstTarget ?? AttackTarget) is { } target)
            owner.SetPosDst(target.PosCurrent);
    }
}
