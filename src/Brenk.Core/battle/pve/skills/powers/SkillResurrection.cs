namespace Brenk;

/// <summary>Calls guests back to life. Its buffs are only for those who still stood when it was cast.</summary>
public sealed class SkillResurrection(int id) : SkillBuff(id)
{
    public override bool Cast(AttributeEntity owner, BattleDatas datas)
    {
        base.Cast(owner, datas);
        for (var i = 0; i < AttackTargets.Count; i++)
            (datas.GetEntity(AttackTargets[i]) as AttributeEnemy)?.Resurrect();
        return true;
    }
}
