/*
 * Fires at AttackTarget and then shows the attack; CastNoEffect holds the shot alone, so that
 * SkillRepeat can fire its later shots without showing the attack again.
 */
namespace Brenk;

/// <summary>One shot at one target.</summary>
public class SkillRangedAttack(int id) : SkillAttack(id)
{
    public override bool Cast(AttributeEntity owner, BattleDatas datas)
    {
        var result = CastNoEffect(owner, datas);
        ShowAttack(owner);
        return result;
    }

    protected bool CastNoEffect(AttributeEntity owner, BattleDatas datas)
    {
        var result = base.Cast(owner, datas);
        Fire(owner, AttackTarget, bulletType);
        return result;
    }
}
