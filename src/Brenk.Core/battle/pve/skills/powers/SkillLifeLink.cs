/*
 * Links the owner to the closest monster within Range, if the owner is an AttributeEnemy; the
 * effect is shown and the cast succeeds even when no link is made.
 */
namespace Brenk;

/// <summary>Lets its owner share his health with the next guest.</summary>
public sealed class SkillLifeLink(int id) : SkillWithoutTarget(id)
{
    const float Range = 9999;

    public override bool Cast(AttributeEntity owner, BattleDatas datas)
    {
        base.Cast(owner, datas);
        if (UtilBattle.GetClosestMonster(Range, owner.PosCurrent, owner) is { } closest)
            (owner as AttributeEnemy)?.SetLifeLinkTarget(closest as AttributeEnemy);
        UtilEffect.CreateAttackEffect(owner, null, this);
        return true;
    }
}
