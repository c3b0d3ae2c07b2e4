namespace Brenk;

/// <summary>Casts whatever is ready. Nothing makes it wait.</summary>
public sealed class PVPGod : PVPVirtualEntity
{
    protected override void RealLogicUpdate(PVPDatas datas)
    {
        Now++;
        NotifyUpdate(this, Now, datas);

        // A cast can bring new skills.
        var all = SkillData!.AllSkills;
        for (var i = 0; i < all.Count; i++)
        {
            var skills = all.GetAt(i).Value;
            for (var k = 0; k < skills.Count; k++)
            {
                if (skills[k].IsCanCast(this, true))
                    PVPSkillMgr.CastSkill(this, skills[k], datas, true);
            }
        }
    }
}
