/*
 * Moves an entity by MoveSpeed towards its goal: a bullet follows its living target, others go to
 * PosDst.
 */
namespace Brenk;

/// <summary>Flies straight to its target, wherever that goes.</summary>
public sealed class ActionChaseLiner : ActionChaseBase
{
    protected override Vector3 GetPos(AttributeEntity entity, BattleDatas datas)
    {
        if (entity is not AttributeBullet bullet)
            return Vec.MoveTowards(entity.PosCurrent, entity.PosDst, entity.MoveSpeed);

        var target = datas.GetChaseTarget(bullet);
        var next = Vec.MoveTowards(bullet.PosCurrent, target?.PosCurrent ?? bullet.PosDst, bullet.MoveSpeed);
        // Stored so that the bullet flies on to the last known place once the target is gone.
        // PosNext below reads it too, so this comes first.
        if (target != null)
            bullet.SetPosDst(target.PosCurrent);
        bullet.PosNext = Vec.MoveTowards(next, bullet.PosDst, bullet.MoveSpeed);
        return next;
    }
}
