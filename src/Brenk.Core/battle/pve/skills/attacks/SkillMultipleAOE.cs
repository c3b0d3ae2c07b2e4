/*
 * Drops Count AOE bullets on the same ActivePos without needing a target, each delayed by one
 * interval more than the last: an interval of 10 frames gives delays of 0, 10 and 20.
 */
namespace Brenk;

/// <summary>A salvo on the place that the player has chosen.</summary>
public sealed class SkillMultipleAOE(int id) : SkillAttack(id)
{
    public override bool SelectTarget(AttributeEntity owner, BattleDatas datas) => true;

    public override bool Cast(AttributeEntity owner, BattleDatas datas)
    {
        var result = base.Cast(owner, datas);
        var interval = UtilBattle.GetFrameByTime(Config?.attackInterval ?? 0);
        for (var i = 0; i < Count; i++)
            UtilBullet.CreateAOEBullet(owner, null, this, ActivePos, GetMainBulletRenderData(), 0, i * interval);
        ShowAttack(owner);
        return result;
    }
}
