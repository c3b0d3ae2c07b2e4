namespace Builder;

/// <summary>Walks folders in an order that is the same on every machine.</summary>
static class Files
{
    /// <summary>All files below a folder but hidden ones, by name.</summary>
    public static IEnumerable<FileInfo> Below(DirectoryInfo folder) =>
        folder.EnumerateFiles("*", new EnumerationOptions { RecurseSubdirectories = true })
            .OrderBy(f => f.FullName, StringComparer.Ordinal);

    /// <summary>The name of a file as content writes it: from the folder, with "/".</summary>
    public static string NameIn(string folder, string file) => Path.GetRelativePath(folder, file).Replace('\\', '/');
}
