/*
 * Takes one hit point from each destructible place on the bullet's damage list, then marks the
 * bullet as exploded.
 */
namespace Brenk;

/// <summary>Takes a point from the places that can be destroyed.</summary>
public sealed class ActionDamageAffect : PVE_ActionBase
{
    public override void OnEnter(AttributeEntity entity, BattleDatas datas)
    {
        foreach (var target in entity.GetComp<ComAttack>()!.GetDamageList())
        {
            if (target is AttributeAffect affect)
                DamageAffect(affect);
        }

        // A bounce bullet stays unmarked, as it may still jump to another target.
        if (entity is AttributeBullet bullet and not AttributeBounceBullet)
            bullet.IsExploded = true;
    }

    public static void DamageAffect(AttributeAffect affect)
    {
        if (!affect.IsDead)
            affect.AddHp(-1, null, false);
    }
}
