namespace Builder;

/// <summary>Where an author puts what the game finds in another place.</summary>
static class Written
{
    /// <summary>A row of a table, or with "{0}" a file.</summary>
    public static string Of(string means, string number) =>
        means.Contains('/') ? Of(string.Format(means, number)) :
        means == "CfgAudio" ? $"sound {number} in Art/audio/audio.json" :
        $"row {number} in {means}";

    public static string Of(string built) =>
        built.StartsWith("atlas/icon/") ? built.Replace("atlas/icon/", "Art/ui/") :
        built.StartsWith("Audio/") ? built.Replace("Audio/", "Art/audio/") :
        built;
}
