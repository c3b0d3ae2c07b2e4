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
        BattleController.Instance.CreateAttackEffect(owner, owner, this);
        return true;
    }

    void Summon(AttributeEntity owner, ConfigItemCfgSummonAffect row)
    {
        var later = new EntityRef<AttributeEntity>(owner);
        for (var i = 0; i < row.count; i++)
        {
            var place = BattleProxy.Instance.Map.GetPathPointPos(row.mapPath![i], row.mapPoint![i]);
            BattleController.Instance.RunFrame(UtilBattle.GetFrameByTime(row.summonTime![i]), _ =>
            {
                if (later.Value is { } stillThere)
                    BattleController.Instance.CreateAffectByAffectId(this, stillThere, stillThere, place, row.affectId);
            });
        }
    }
}
