namespace Brenk;

/// <summary>Calls guests back to life and gives them its buffs.</summary>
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
