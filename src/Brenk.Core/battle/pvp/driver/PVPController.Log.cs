using System.Text;

namespace Brenk;

// For whoever hunts a difference between two battles.
public sealed partial class PVPController
{
    const int HashEvery = 100;

    /// <summary>Hears at every hundredth frame, before it begins, where the battle stands.</summary>
    public static Action<int, long>? HashNoted { get; set; }

    void NoteHash()
    {
        if (HashNoted != null && Now % HashEvery == 0)
            HashNoted(Now, GetStateHash());
    }

    static void Log(Func<string> write, eLogType file)
    {
        if (ConstPVP.LOGBattleDebug)
            UtilBattle.Log(write(), eLogType.PVP);
        if (ConstPVP.LOGBattle)
            UtilBattle.Log(write(), file);
    }

    /// <summary>Who fights with what.</summary>
    string WriteStart()
    {
        var text = new StringBuilder().AppendLine($"seed {DatasInstance.Seed}");
        foreach (var general in DatasInstance.HeroDelayList.GetList())
            Write(text.Append($"{general.ID} "), (PVPEntity)general);
        text.AppendLine("mArtifactSkillDic:");
        foreach (var artifact in DatasInstance.mArtifactSkillDic)
            Write(text.Append($"side {(int)artifact.Side} GetSkillId {artifact.GetSkillId()} "), artifact);
        text.AppendLine("god:");
        if (DatasInstance.PVPGod is { } god)
            Write(text, god);
        return text.ToString();
    }

    static void Write(StringBuilder text, PVPEntity entity)
    {
        text.AppendLine($"{entity.GetBasicData()}");
        foreach (var (type, skills) in entity.SkillData!.AllSkills)
        {
            text.Append($"skillType {(int)type}");
            foreach (var skill in skills)
                text.Append($" key {skill.SkillConfigId} {skill.LogSkill()}");
            text.AppendLine();
        }
    }

    string WriteEnd() => $"\n{PVPDamageUtil.Instance}\nret IsWin {IsWin()}";
}
