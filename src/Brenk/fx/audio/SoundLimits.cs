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

    /// <summary>Until the list is there, everything may be heard.</summary>
    public void Load() => GameMgr.Loader.LoadAsyncAsset(ListPath, (res, _) =>
    {
        foreach (var sound in Json.Deserialize(res.GetTxt()) as List<object?> ?? [])
            Add((Dictionary<string, object?>)sound!);
    });

    void Add(Dictionary<string, object?> sound)
    {
        // Variants have no limits of their own.
        if (!sound.TryGetValue("gap", out var gap))
            return;

        var limit = new SoundLimit
        {
            Gap = UtilObject.ToFloat(gap),
            Voices = UtilObject.ToInt(sound["voices"]),
            IsCrowd = CrowdGroups.Contains(sound["group"]),
        };
        mLimits[AudioMgr.GetPath(UtilObject.ToInt(sound["number"]))] = limit;
        foreach (var variant in sound.GetValueOrDefault("variants") as List<object?> ?? [])
            mLimits[AudioMgr.GetPath(UtilObject.ToInt(variant))] = limit;
    }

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
