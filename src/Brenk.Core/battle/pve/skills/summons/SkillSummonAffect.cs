/*
 * Schedules all the row's places in one cast, each with a delay of its own. Cast looks up the row,
 * and Summon checks each place with HasPlace and leaves its creation to RunFrame.
 */
namespace Brenk;

/// <summary>Lays places on the lanes that do something to whoever is near, one after the other.</summary>
public sealed class SkillSummonAffect(int id) : SkillWithoutTarget(id)
{
    public override bool IsVaildTarget(AttributeEntity owner) => true;

    public override bool Cast(AttributeEntity owner, BattleDatas datas)
    {
        base.Cast(owner, datas);
        if (Config is { } skill && ConfigMgr.GetSummonAffect().GetItem(skill.summonId) is { } row)
            Summon(owner, row);
        UtilEffect.CreateAttackEffect(owner, owner, this);
        return true;
    }

    /// <summary>
    /// A missing list makes its comparison with null false, so it counts as too short. The path is
    /// looked up last, because mapPath[index] needs the checks before it.
    /// </summary>
    static bool HasPlace(ConfigItemCfgSummonAffect row, int index) =>
        index < row.mapPath?.Count && index < row.mapPoint?.Count && index < row.summonTime?.Count &&
        BattleProxy.Instance.Map.Paths.ContainsKey(row.mapPath[index]);

    void Summon(AttributeEntity owner, ConfigItemCfgSummonAffect row)
    {
        var later = new EntityRef<AttributeEntity>(owner);
        for (var i = 0; i < row.count; i++)
        {
            if (!HasPlace(row, i))
            {
                // Places before this one are already scheduled and still come.
                Logger.LogErrorOnce($"CfgSummonAffect, skill {SkillConfigId}: there is no place for number {i + 1}.");
                return;
            }

            var place = BattleProxy.Instance.Map.GetPathPointPos(row.mapPath![i], row.mapPoint![i]);
            BattleController.Instance.RunFrame(UtilBattle.GetFrameByTime(row.summonTime![i]), _ =>
            {
                // The owner may be gone when the delay is over. Then nothing is laid.
                if (later.Value is { } stillThere)
                    UtilAffect.CreateAffectByAffectId(this, stillThere, stillThere, place, row.affectId);
            });
        }
    }
}
