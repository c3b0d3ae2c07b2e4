namespace Motor;

/// <summary>A file that becomes an object.</summary>
internal readonly record struct AssetFile(AssetStore Store, string Path)
{
    /// <summary>The name of its object: without folders and ending.</summary>
    public string Name => AssetPath.WithoutExtension(AssetPath.LastElement(Path));
}
