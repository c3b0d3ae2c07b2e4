namespace Builder;

/// <summary>Where an author puts what the game finds in another place.</summary>
static class Written
{
    public static string Of(string built) =>
        built.StartsWith("atlas/icon/") ? built.Replace("atlas/icon/", "Art/ui/") :
        built.StartsWith("Audio/") ? built.Replace("Audio/", "Art/audio/") :
        built;
}
