/*
 * Summons first, if both config values are set, because Summon reads the owner's place and lane,
 * and then ends the owner.
 */
namespace Brenk;

/// <summary>Ends its owner, who may leave others behind.</summary>
public sealed class SkillSelfDestroy(int id) : SkillWithoutTarget(id)
{
    public override bool Cast(AttributeEntity owner, BattleDatas datas)
    {
        base.Cast(owner, datas);
        if (Config is { selfDestroySkill: not 0, summonId: not 0 })
            SkillSummon.Summon(owner, SkillConfigId);
        owner.GiveUp(this);
        return true;
    }
}
