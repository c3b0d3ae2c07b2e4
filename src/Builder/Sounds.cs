namespace Builder;

/// <summary>The sounds, the list that says how often each may repeat, and the table by which battles find them.</summary>
static class Sounds
{
    const string Folder = "Art/audio", List = $"{Folder}/audio.json";

    public static void Make(string content, Output into)
    {
        foreach (var file in Directory.EnumerateFiles(Path.Combine(content, Folder)).Where(file => Path.GetExtension(file) is ".ogg" or ".json"))
            into.Copy(file, $"Audio/{Path.GetFileName(file)}");

        var rows = RowFile.Read<Sound>(content, List, "number", into);
        foreach (var sound in rows)
        {
            foreach (var fault in sound.Faults(rows))
                into.Problem(List, $"{sound.Number}", fault);
            foreach (var slip in sound.Slips(rows))
                into.Remark(Problems.At(List, $"{sound.Number}", slip));
            LookForFile(content, sound.Number, into);
        }

        into.Write("Config/Json/Gen/CfgAudio.txt", $"{{\n{string.Join(",\n", rows.Select(Row))}\n}}\n");
    }

    static void LookForFile(string content, int number, Output into)
    {
        var file = $"{Folder}/{number}.ogg";
        if (!File.Exists(Path.Combine(content, file)))
            into.Remark($"{List}: {number}: there is no {file}");
        else if (!IsVorbis(Path.Combine(content, file)))
            into.Unreadable($"{List}: {number}: {file} is no sound in Ogg Vorbis");
    }

    // The first page of such a file says what it holds.
    static bool IsVorbis(string file)
    {
        const int Header = 28;

        Span<byte> start = stackalloc byte[Header + 7];
        using var stream = File.OpenRead(file);
        return stream.ReadAtLeast(start, start.Length, throwOnEndOfStream: false) == start.Length &&
            start.StartsWith("OggS"u8) && start[Header..].SequenceEqual("\u0001vorbis"u8);
    }

    // Music is what has a loop.
    static string Row(Sound sound) => sound.Loop != null
        ? $"{sound.Number}:{{\"audio\":{sound.Number},\"type\":0,\"OribgVolume\":1.0,\"bgVolume\":1.0}}"
        : $"{sound.Number}:{{\"audio\":{sound.Number},\"type\":1,\"OribgVolume\":0.0,\"bgVolume\":1.0}}";

    /// <param name="Name">This, its use and its measures are for whoever reads the list.</param>
    /// <param name="Group">What is in "shot", "hit" or "hurt" keeps a distance from all others in them.</param>
    /// <param name="Gap">Seconds until it may be heard again.</param>
    /// <param name="Voices">How many of it may ring at once.</param>
    /// <param name="Variants">Sounds that take turns with it.</param>
    /// <param name="InOrder">They do so one after the other, not by chance.</param>
    /// <param name="Of">The sound whose variant it is.</param>
    /// <param name="Loop">Where the music begins again: [from, to].</param>
    sealed record Sound(
        int Number, string? Name = null, string? Use = null, string? Group = null, float Length = 0, float Loudness = 0, float Peak = 0,
        float? Gap = null, int? Voices = null, int[]? Variants = null, bool InOrder = false, int Of = 0, long[]? Loop = null)
    {
        /// <summary>With these, the game could read none of the sounds.</summary>
        public IEnumerable<string> Faults(List<Sound> all)
        {
            if (Number <= 0)
                yield return "a number is above 0";
            if (!ReferenceEquals(all.Find(sound => sound.Number == Number), this))
                yield return "is there twice";
            if (Gap != null && (Group == null || Voices is null or < 1))
                yield return "what has a gap needs its group, and voices: how many of it may ring at once";
        }

        public IEnumerable<string> Slips(List<Sound> all)
        {
            if (Gap == null && Variants != null)
                yield return "variants take turns only with a gap";
            foreach (var variant in (Variants ?? []).Where(variant => !all.Exists(sound => sound.Number == variant)))
                yield return $"variants: {variant} has no row of its own";
        }
    }
}
