using System.Text.Json;
using System.Text.Json.Serialization;

namespace Builder;

/// <summary>The sounds, the list that says how often each may repeat, and the table by which battles find them.</summary>
static class Sounds
{
    const string List = "Art/audio/audio.json";

    public static void Make(string content, Output into)
    {
        foreach (var file in Directory.EnumerateFiles(Path.Combine(content, "Art/audio")).Where(file => Path.GetExtension(file) is ".ogg" or ".json"))
            into.Copy(file, $"Audio/{Path.GetFileName(file)}");

        var rows = JsonFile.Read<Sound[]>(Path.Combine(content, List));
        foreach (var again in rows.CountBy(row => row.Number).Where(count => count.Value > 1))
            into.Problem(List, $"{again.Key}", "is there twice");
        foreach (var (i, _) in rows.Index().Where(row => row.Item.Number <= 0))
            into.Problem(List, $"row {i + 1}", "it has no number");
        into.Write("Config/Json/Gen/CfgAudio.txt", $"{{\n{string.Join(",\n", rows.Select(Row))}\n}}\n");
    }

    // Music is what has a loop.
    static string Row(Sound sound) => sound.Loop != null
        ? $"{sound.Number}:{{\"audio\":{sound.Number},\"type\":0,\"OribgVolume\":1.0,\"bgVolume\":1.0}}"
        : $"{sound.Number}:{{\"audio\":{sound.Number},\"type\":1,\"OribgVolume\":0.0,\"bgVolume\":1.0}}";

    // The rest is for the game.
    [JsonUnmappedMemberHandling(JsonUnmappedMemberHandling.Skip)]
    sealed record Sound(int Number, JsonElement? Loop);
}
