using System.Security.Cryptography;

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

    public static string Of(string content)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var file in Files.Select(file => Path.Combine(content, file)).Where(File.Exists))
            hash.AppendData(File.ReadAllBytes(file));
        return Convert.ToHexString(hash.GetHashAndReset(), 0, 4);
    }
}
