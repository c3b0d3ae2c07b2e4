using System.Diagnostics;

namespace Brenk.Tests;

/// <summary>
/// The program itself, started without a window on the built content, in which some files are exchanged or missing.
/// </summary>
sealed class Start : IDisposable
{
    static readonly string Content = Setup.Options().Content;

    readonly string mFolder = Directory.CreateTempSubdirectory("brenk-").FullName;

    public static string Program { get; } =
        Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "../../Game", new DirectoryInfo(AppContext.BaseDirectory).Name, "Game"));

    public void Dispose() => Directory.Delete(mFolder, recursive: true);

    /// <summary>Gives a file another text; null takes it away.</summary>
    public Start With(string file, string? text)
    {
        var place = Path.Combine(mFolder, file);
        Open(Path.GetDirectoryName(file)!);
        File.Delete(place);
        if (text != null)
            File.WriteAllText(place, text);
        return this;
    }

    // Makes a folder of links out of the link to a folder.
    void Open(string folder)
    {
        var place = Path.Combine(mFolder, folder);
        if (folder != "")
            Open(Path.GetDirectoryName(folder)!);
        if (new DirectoryInfo(place) is { Exists: true, LinkTarget: null } && Directory.EnumerateFileSystemEntries(place).Any())
            return;

        if (folder != "")
            Directory.Delete(place);
        Directory.CreateDirectory(place);
        foreach (var entry in new DirectoryInfo(Path.Combine(Content, folder)).EnumerateFileSystemInfos())
            Directory.CreateSymbolicLink(Path.Combine(place, entry.Name), entry.FullName);
    }

    /// <summary>Whether the scripts have taken over, and what was logged.</summary>
    public (bool HasStarted, string Log) Run(string data = "", params string[] more)
    {
        Open("");
        var start = new ProcessStartInfo(Program, ["--headless", "--content", mFolder, "--data", data, .. more])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        using var process = Process.Start(start)!;
        var errors = process.StandardError.ReadToEndAsync();
        var log = process.StandardOutput.ReadToEnd() + errors.Result;
        process.WaitForExit();
        return (process.ExitCode == 0, log);
    }
}
