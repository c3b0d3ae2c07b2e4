namespace Motor;

/// <summary>Where files lie, written with "/" only and none at the end.</summary>
public static class Folders
{
    static string? temporary;

    /// <summary>Shipped files that are read as they are.</summary>
    public static string StreamingAssets => Clean(Engine.Options.Content) + "/StreamingAssets";

    /// <summary>The user's own files. When nothing is to be kept, a folder that goes with the program.</summary>
    public static string PersistentData => Engine.Options.Data != "" ? Clean(Engine.Options.Data) : temporary ??= Clean(Directory.CreateTempSubdirectory("motor-").FullName);

    internal static void Reset()
    {
        if (temporary == null)
            return;

        try
        {
            Directory.Delete(temporary, recursive: true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"{temporary} could not be removed: {e.Message}");
        }

        temporary = null;
    }

    static string Clean(string path) => Path.GetFullPath(path == "" ? "." : path).Replace('\\', '/').TrimEnd('/');
}
