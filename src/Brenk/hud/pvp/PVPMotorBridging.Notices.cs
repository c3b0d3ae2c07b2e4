/*
 * Puts three events of a fight on the screen: a kill, the red glow and the cast of a named skill.
 * Each override first asks PVPController.IsRender, so a fight that isn't rendered shows none of
 * them. What passes goes to Try as a value together with the call that shows it.
 */
namespace Brenk;

// What the player is told.
public sealed partial class PVPMotorBridging
{
    public override void AddKill(PVPEntity attack, PVPEntity defense)
    {
        if (PVPController.IsRender && attack.IsShowKillUI)
            Try(new KillData(attack.BaseData.Icon, defense.BaseData.Icon, attack.Side == eBattleSide.Attack), PVPKillUIMgr.Instance.Add);
    }

    public override void ShowRedUIItem()
    {
        if (PVPController.IsRender)
            Try(default(RedData), static warning => BattleUIMgr.Instance.Show<RedUIItem, RedData>(warning, eBattleUIShowType.One));
    }

    public override void CheckShowSkillCastInfo(PVPEntity en, PVPSkillBase skill)
    {
        // One without a name comes too often to be told.
        if (!PVPController.IsRender || skill.IsNormalSkill || skill.Config is not { name.Length: > 0 } || en is not PVPEntityRole general ||
            (eSkillType)skill.SkillType is not (eSkillType.Talent or eSkillType.PVPActiveSkill or eSkillType.PVPTalent or eSkillType.PVPIllusions or eSkillType.PVPHolyWords))
            return;

        // Skill and general travel as a tuple because the static lambda can capture nothing.
        Try((skill, general), static cast => ShowCast(cast.skill, cast.general));
    }

    static void ShowCast(PVPSkillBase skill, PVPEntityRole general)
    {
        // Relies on the check in CheckShowSkillCastInfo that the name isn't empty; any other
        // caller must make it first.
        var data = new SkillCastInfoData(TableWords.Say(skill.Config!.name!), general.BaseData.Icon, new(general),
            (eSkillType)skill.SkillType == eSkillType.PVPActiveSkill);
        if (general.Side == eBattleSide.Attack)
            UIPoolableFactory.Get<SkillCastInfoAtk, SkillCastInfoData>(data);
        else
            UIPoolableFactory.Get<SkillCastInfoDef, SkillCastInfoData>(data);
    }
}
