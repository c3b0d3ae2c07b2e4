/*
 * Turns a cast into bullets and effects once the targets are chosen. Cast first gives the owner
 * another shape if the row asks for it, then leaves the rest to the base class. Fire picks the way
 * to shoot by the bullet's range type, and Later puts work off by some frames without relying on
 * the owner still being there.
 */
namespace Brenk;

// What it does to them.
public abstract partial class SkillAttack
{
    public int GetBulletId() => Config?.buttleId ?? 0;
    protected BulletRangeType bulletType => (BulletRangeType)(Bullet?.isAOE ?? 0);

    /// <summary>Frames from one attack to the next within a cast.</summary>
    public int CastCD() => ConfigAtkCount == 0 ? 1 : Math.Max(1, CalcExeuteFrame / ConfigAtkCount);

    /// <summary>
    /// The shape changes before the base cast runs, and whatever that returns.
    /// </summary>
    public override bool Cast(AttributeEntity owner, BattleDatas datas)
    {
        CheckChangeShape(owner);
        return base.Cast(owner, datas);
    }

    /// <summary>The cast may give the owner another shape for a while.</summary>
    public void CheckChangeShape(AttributeEntity attr)
    {
        // A missing list, or one with fewer than four numbers, means no change; numbers after the
        // fourth are ignored.
        if (Config?.changeShape is not { Count: >= 4 } shape)
            return;

        attr.CheckAndAddComp<ComChangeShape>().SetData(shape[0], shape[1], shape[2], shape[3]);
        UtilEffect.CreateEffectForAttr(Const.TowerChangeModelFxID, attr);
    }

    /// <summary>Shoots at a target, or where the owner looks.</summary>
    protected void Fire(AttributeEntity owner, AttributeEntity? target, BulletRangeType type)
    {
        switch (type)
        {
            // With Single and no target no case matches, so nothing is shot. The other types go
            // out even then.
            case BulletRangeType.Single when target != null:
                FireAt(owner, target);
                break;

            case BulletRangeType.AOE:
                UtilBullet.CreateAOEBullet(owner, target, this, owner.PosDst, GetMainBulletRenderData());
                break;

            case BulletRangeType.Bounce:
                UtilBullet.CreateBounceBullet(owner, target, this);
                break;

            case BulletRangeType.Missile:
                UtilBullet.CreateMissileBullet(owner, target, this);
                break;
        }
    }

    protected void FireAt(AttributeEntity owner, AttributeEntity? target)
    {
        // Nobody can be recorded without a target, but the bullet below is still made.
        if (target != null)
            Record_Attack_Target(target.ID);
        UtilBullet.CreateBullet(owner, target, this, SameTargetHitCount, GetMainBulletRenderData());
    }

    protected void ShowAttack(AttributeEntity owner) => UtilEffect.CreateAttackEffect(owner, AttackTarget, this);

    /// <summary>Does something later, unless the owner is gone by then.</summary>
    protected static void Later(int frames, AttributeEntity owner, Action<AttributeEntity> work)
    {
        // The wait holds a reference that is read again when the frames are over, and work gets
        // the owner handed in. Use that argument in it; capturing the owner outside would bypass
        // the check.
        var later = new EntityRef<AttributeEntity>(owner);
        BattleController.Instance.RunFrame(frames, _ =>
        {
            // This looks at whether the owner is deleted, not at IsDead.
            if (later.Value is { IsDeleteFun: false } stillThere)
                work(stillThere);
        });
    }
}
