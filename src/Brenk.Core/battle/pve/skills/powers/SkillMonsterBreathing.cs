namespace Brenk;

/// <summary>Gives its buffs while its owner is not to be seen.</summary>
public sealed class SkillMonsterBreathing(int id) : SkillBuff(id)
{
    public override void CastBefore(AttributeEntity owner, BattleDatas datas)
    {
        base.CastBefore(owner, datas);
        owner.SetVisible(false);
    }

    public override void CastAfter(AttributeEntity owner, BattleDatas datas)
    {
        base.CastAfter(owner, datas);
        owner.SetVisible(true);
    }
}
