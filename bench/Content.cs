using Brenk;

namespace Bench;

/// <summary>The game's built content with room for files of a measurement.</summary>
static class Content
{
    public static string Built { get; } = Setup.Options().Content;

    /// <summary>A new folder that shows all of it. Whoever asked deletes the folder.</summary>
    public static string Link()
    {
        var folder = Directory.CreateTempSubdirectory("bench-").FullName;
        foreach (var entry in new DirectoryInfo(Built).GetFileSystemInfos())
            Directory.CreateSymbolicLink(Path.Combine(folder, entry.Name), entry.FullName);
        return folder;
    }
}
