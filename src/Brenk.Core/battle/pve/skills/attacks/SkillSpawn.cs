/*
 * Casts without a target and leaves the kind of throw to Throw, which SkillSpawnAtPos overrides to
 * use a lane named by the skill's first CD point.
 */
namespace Brenk;

/// <summary>Throws somebody ahead on the owner's lane.</summary>
public class SkillSpawn(int id) : SkillAttack(id)
{
    public override bool SelectTarget(AttributeEntity owner, BattleDatas datas) => true;

    public override bool Cast(AttributeEntity owner, BattleDatas datas)
    {
        base.Cast(owner, datas);
        Throw(owner);
        UtilEffect.CreateAttackEffect(owner, null, this);
        return true;
    }

    protected virtual void Throw(AttributeEntity owner) => UtilBullet.CreateSpawnBullet(owner, this, AttackRange);
}

/// <summary>Throws somebody to the beginning of a lane.</summary>
public sealed class SkillSpawnAtPos(int id) : SkillSpawn(id)
{
    protected override void Throw(AttributeEntity owner)
    {
        // The count is tested first because GetCDPointValue(0) needs an entry to read. If the lane
        // is not on the map, nobody is thrown, yet Cast still shows its effect and returns true.
        if (CDPointDataCount > 0 && BattleProxy.Instance.Map.Paths.ContainsKey(GetCDPointValue(0)))
            UtilBullet.CreateSpawnBulletAtPos(owner, this);
        else
            Logger.LogErrorOnce($"CfgSkill {SkillConfigId}: there is no lane to throw somebody to.");
    }
}
