/*
 * Climbs from the folder of the running tests to the first one that holds Brenk.slnx; past the
 * root it throws.
 */
namespace Motor.Tests;

/// <summary>Where the game's own content lies.</summary>
static class Repository
{
    public static string Folder { get; } = Find(AppContext.BaseDirectory);

    static string Find(string folder) =>
        File.Exists(Path.Combine(folder, "Brenk.slnx")) ? folder
        : Find(Path.GetDirectoryName(folder) ?? throw new DirectoryNotFoundException("the tests run outside the repository"));
}
