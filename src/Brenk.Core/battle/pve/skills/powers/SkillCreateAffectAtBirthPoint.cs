namespace Brenk;

/// <summary>Lays places that do something to whoever is near, where guests appear.</summary>
public sealed class SkillCreateAffectAtBirthPoint(int id) : SkillWithoutTarget(id)
{
    public override bool Cast(AttributeEntity owner, BattleDatas datas)
    {
        base.Cast(owner, datas);
        UtilEffect.CreateAttackEffect(owner, owner, this);
        foreach (var point in Config?.movePoint ?? [])
            UtilAffect.CreateAffectByAffectId(this, owner, owner, BattleProxy.Instance.Map.GetBirthPoint(point), Config!.cellAffec);
        return true;
    }
}
