/*
 * Starts the sacrifices through the base Cast and then makes the owner unhurtable, which lasts
 * until Clear runs, so a cast has to be followed by Clear.
 */
namespace Brenk;

/// <summary>The same, and nobody can hurt the owner meanwhile.</summary>
public sealed class SkillSacrifice(int id) : SkillDevour(id)
{
    public override bool Cast(AttributeEntity owner, BattleDatas datas)
    {
        base.Cast(owner, datas);
        owner.IsHurtable = false;
        UtilEffect.CreateAttackEffect(owner, owner, this);
        return true;
    }

    public override void Clear(AttributeEntity owner, BattleDatas datas)
    {
        base.Clear(owner, datas);
        owner.IsHurtable = true;
    }
}
