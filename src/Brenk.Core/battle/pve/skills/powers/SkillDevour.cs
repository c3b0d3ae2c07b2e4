namespace Brenk;

/// <summary>Makes guests near its owner give their health for him.</summary>
public class SkillDevour(int id) : SkillWithoutTarget(id)
{
    public override bool Cast(AttributeEntity owner, BattleDatas datas)
    {
        base.Cast(owner, datas);
        var part = ConfigMgr.GetDamage().GetItem(Config!.damageId)?.DevourPer ?? 0;
        var victims = GetTargetsAround(owner, datas);
        for (var i = 0; i < victims.Count; i++)
        {
            // Whoever gives himself already cannot begin anew.
            if (victims[i] is AttributeEnemy victim && !victim.SacrificeData.IsInSacrificeState(datas))
                victim.InitSacrifice(owner, part);
        }

        return true;
    }
}
