namespace Brenk;

/// <summary>Lays places that do something to whoever is near, where guests appear.</summary>
public sealed class SkillCreateAffectAtBirthPoint(int id) : SkillWithoutTarget(id)
{
    public override bool Cast(AttributeEntity owner, BattleDatas datas)
    {
        base.Cast(owner, datas);
        var battle = BattleController.Instance;
        battle.CreateAttackEffect(owner, owner, this);
        foreach (var point in Config?.movePoint ?? [])
            battle.CreateAffectByAffectId(this, owner, owner, BattleProxy.Instance.Map.GetBirthPoint(point), Config!.cellAffec);
        return true;
    }
}
