namespace Brenk;

/// <summary>Makes guests near its owner give their health for him.</summary>
public class SkillDevour(int id) : SkillWithoutTarget(id)
{
    public override bool Cast(AttributeEntity owner, BattleDatas datas)
    {
        base.Cast(owner, datas);
        var part = ConfigMgr.GetDamage().GetItem(Config!.damageId)?.DevourPer ?? 0;
        foreach (var target in GetTargetsAround(owner, datas))
        {
            // Whoever gives himself already cannot begin anew.
            if (target is AttributeEnemy victim && !victim.SacrificeData.IsInSacrificeState(datas))
                victim.InitSacrifice(owner, part);
        }

        return true;
    }
}
