using System.Security.Cryptography;
using System.Text;

namespace Builder;

/// <summary>One number for everything that a tea contest is decided by. A record that was made with another one would play differently.</summary>
static class ContestSign
{
    static readonly string[] Files =
    [
        "Config/ConfigOther.txt", "Config/PVPSkillRenderConfig.asset", "Numbers/spirits.json", "Numbers/trays.json",
        .. new[]
        {
            "Skill", "Bullet", "Target", "Buff", "BuffRule", "BuffAction", "Restraint", "Knock", "PVPCondition", "TriggerEffect",
        }.Select(table => $"Config/Json/Gen/Cfg{table}.txt"),
    ];

    /// <summary>What is only seen, heard or read may change: a record still plays the same.</summary>
    static readonly HashSet<string> Looks =
    [
        "name", "Desc", "tip", "icon", "Icon", "action", "Action", "AttackTime", "castAudio", "castVoice", "hitEffect", "splitDamage",
        "ActiveSkillBgIndex", "ScaleDuration", "ScaleFactor", "ScaleTimeToMax", "ScaleTimeToMin",
        "CastCamShakeDelay", "CastCamShakeId", "CamShakeDelayForHit", "CamShakeIdForHit",
        "FxList", "HitFxList", "ExtraFxList", "ExplodeFxList", "EventList", "ListCamConfig", "Res", "Point", "DamageTipDelay",
    ];

    public static string Of(string content)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var file in Files.Select(file => Path.Combine(content, file)).Where(File.Exists))
            hash.AppendData(Encoding.UTF8.GetBytes(Read(file)));
        return Convert.ToHexString(hash.GetHashAndReset(), 0, 4);
    }

    static string Read(string file)
    {
        var text = File.ReadAllText(file);
        try
        {
            // The files of Numbers may have comments, which tables cannot.
            return file.EndsWith(".json", StringComparison.Ordinal) ? text : Brenk.Json.Serialize(Rules(Brenk.Json.Deserialize(text)));
        }
        catch (Exception e) when (e is FormatException or OverflowException)
        {
            return text;        // the check tells what is wrong with it
        }
    }

    static object? Rules(object? json) => json switch
    {
        Dictionary<string, object?> fields => fields.Where(field => !Looks.Contains(field.Key)).ToDictionary(field => field.Key, field => Rules(field.Value)),
        Dictionary<int, object?> rows => rows.ToDictionary(row => row.Key, row => Rules(row.Value)),
        List<object?> list => list.ConvertAll(Rules),
        _ => json,
    };
}
