namespace Brenk;

/// <summary>Keeps busy battles from becoming a wall of noise: says which sounds come too soon after others.</summary>
sealed class SoundLimits
{
    const string ListPath = "Audio/audio.json";
    const int MostVoices = 24;
    const float CrowdGap = 0.06f;

    static readonly string[] CrowdGroups = ["shot", "hit", "hurt"];

    readonly Dictionary<string, SoundLimit> mLimits = [];
    float mLastOfCrowd = float.NegativeInfinity;

    /// <summary>Until the list is there, everything may be heard. Then the sounds themselves follow.</summary>
    public void Load(SoundStock stock) => GameMgr.Loader.LoadAsyncAsset(ListPath, (res, _) =>
    {
        Dictionary<string, object?>[] sounds = [.. (Json.Deserialize(res.GetTxt()) as List<object?> ?? []).Cast<Dictionary<string, object?>>()];
        foreach (var sound in sounds)
            Add(sound);
        stock.Load(new Queue<string>(sounds.Where(sound => !sound.ContainsKey("loop")).Select(sound => GetPath(sound["number"]))));
    });

    void Add(Dictionary<string, object?> sound)
    {
        // Variants have no limits of their own.
        if (!sound.TryGetValue("gap", out var gap))
            return;

        var variants = sound.GetValueOrDefault("variants") as List<object?> ?? [];
        string[] paths = [.. variants.Prepend(sound["number"]).Select(GetPath)];
        var limit = new SoundLimit
        {
            Gap = UtilObject.ToFloat(gap),
            Voices = UtilObject.ToInt(sound["voices"]),
            IsCrowd = CrowdGroups.Contains(sound["group"]),
            Recordings = new Recordings(paths, sound.GetValueOrDefault("inOrder") is true),
        };
        foreach (var path in paths)
            mLimits[path] = limit;
    }

    static string GetPath(object? number) => AudioMgr.GetPath(UtilObject.ToInt(number));

    public SoundLimit? Of(string path) => mLimits.GetValueOrDefault(path);

    /// <summary>Whether a sound may start now, beside those that ring. If so, it counts from now on.</summary>
    public bool Take(AudioItem sound, Dictionary<int, AudioItem> sounds)
    {
        if (sound.Limit is not { } limit)
            return true;

        var now = Clock.Real;
        if (now - limit.LastStart < limit.Gap || (limit.IsCrowd && now - mLastOfCrowd < CrowdGap))
            return false;

        var (all, twins) = (0, 0);
        foreach (var other in sounds.Values)
        {
            if (!other.IsPlaying)
                continue;

            all++;
            if (other.Limit == limit)
                twins++;
        }

        if (all >= MostVoices || twins >= limit.Voices)
            return false;

        limit.LastStart = now;
        if (limit.IsCrowd)
            mLastOfCrowd = now;
        return true;
    }
}
