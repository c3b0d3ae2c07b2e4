/*
 * Fills a ComSummon on the caster and passes it to the Lua side, which gets everything it needs
 * from that component. SkillFlyAndSummon and SkillSelfDestroy call the static Summon as well,
 * without casting this skill. The dispatch comes last, when place, lane, ring and birth times are
 * set.
 */
namespace Brenk;

/// <summary>Calls guests. The scripts make them.</summary>
public sealed class SkillSummon(int id) : SkillWithoutTarget(id)
{
    const int Ring = 2;

    public override bool IsVaildTarget(AttributeEntity owner) => true;

    public override bool Cast(AttributeEntity owner, BattleDatas datas)
    {
        base.Cast(owner, datas);
        Summon(owner, SkillConfigId);
        UtilEffect.CreateAttackEffect(owner, owner, this);
        return true;
    }

    /// <summary>Tells the scripts whom the skill calls, and where they are to appear.</summary>
    public static void Summon(AttributeEntity caster, int skillId)
    {
        var summon = caster.CheckAndAddComp<ComSummon>();
        summon.SkillId = skillId;
        summon.SummonPos = caster.PosCurrent;
        summon.Owner = caster;
        summon.side = caster.Side;
        var way = caster.GetComp<ComForward>();
        if (way is { HasLine: true })
        {
            summon.AttackPaths = way.AttackPaths;
            summon.AttackPathIndex = way.NextAttackPathIndex;
        }

        // Without a row nothing is dispatched, so nobody appears, although Cast still returns
        // true.
        if (summon.Config is not { } row)
            return;

        // The ring needs a lane, because each guest is given a point on it to walk to.
        if (row.type == Ring && summon.AttackPaths is { } line)
            PlaceInRing(caster, summon, row, line);
        if (row.initAni is { Count: > 1 } birth)
            (summon.BornTime, summon.BornToMoveTime) = (birth[0], birth[1]);
        Facade.DispatchLuaCtrl(ConstCtrl.BattleEnemySummon, summon);
    }

    static void PlaceInRing(AttributeEntity caster, ComSummon summon, ConfigItemCfgSummon row, AttackLine line)
    {
        // The lists are only added to below, so they are cleared before. CurPos, EndPos and
        // NextIndex get one entry per guest, and the same index belongs to the same guest.
        summon.Clear();
        for (var i = 0; i < summon.Count; i++)
        {
            // A guest without an entry in posDistance gets 0 and starts on the caster's own place.
            var distance = i < row.posDistance?.Count ? row.posDistance[i] : 0;
            // The distance goes into both X and Z, so 2 puts a guest about 2.83 away. With an
            // angle of 90, the guests are turned by 90, 180, 270 and 360 degrees.
            var place = caster.PosCurrent + Vec.TurnY(new Vector3(distance, 0, distance), (i + 1) * row.angle);
            var joint = line.GetNearLinePoint(place);
            summon.CurPos.Add(place);
            summon.EndPos.Add(joint.Pos);
            summon.NextIndex.Add(joint.NextIndex);
        }
    }
}
