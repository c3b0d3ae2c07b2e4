/*
 * Loads the project's content twice, as loose files and from bundles, and expects the same result.
 * Load builds a shelf for one kind of storage, asks for the files and turns the answers into
 * sorted lines of text. Text is compared because the two runs yield different objects.
 */
namespace Brenk.Tests;

public sealed class BuiltContentTests : IDisposable
{
    static readonly string[] Kinds = [".tmpl", ".glb", ".mat", ".png", ".ogg"];

    readonly string mFolder = Directory.CreateTempSubdirectory("brenk-").FullName;

    /// <summary>
    /// Deleting recursively removes the links made by the test, not the folders they point to.
    /// </summary>
    public void Dispose() => Directory.Delete(mFolder, recursive: true);

    [Fact]
    public void BundlesAloneGiveTheSameAsLooseFiles()
    {
        var content = Setup.Options().Content;
        // The second folder gets nothing but these two links, so a file that is missing from the
        // bundles cannot be found loose instead.
        foreach (var needed in new[] { "/StreamingAssets", "/Font" })
            Directory.CreateSymbolicLink(mFolder + needed, content + needed);
        var files = CommonHelper.GetAllFiles(content, "").Select(file => file[1..]).Where(file => Kinds.Contains(Path.GetExtension(file))).ToArray();

        Assert.Equal(Load(files, ResourceStorageType.Resources, content), Load(files, ResourceStorageType.PersistentDataPath_StreamingAsset, mFolder));
    }

    static string[] Load(string[] files, ResourceStorageType storage, string content)
    {
        using var shelf = new Shelf(storage, content);
        if (storage == ResourceStorageType.PersistentDataPath_StreamingAsset)
            shelf.LoadNeeds();

        var found = new List<string>();
        foreach (var file in files)
            GameMgr.Loader.LoadAsyncAsset(file, (asset, _) => found.Add($"{file}: {Describe(asset.Obj)}"));
        shelf.RunUntil(() => found.Count == files.Length);
        Assert.Empty(shelf.Errors);
        // Sorted, since answers may come in another order from bundles.
        return [.. found.Order()];
    }

    /// <summary>
    /// Calls itself for the material of a renderer. For a part that is no renderer it gets null,
    /// which falls to the last case and adds an empty text.
    /// </summary>
    static string Describe(object? o) => o switch
    {
        SceneObject template => string.Join(' ', template.GetAllInChildren<Component>(inactive: true).Select(part => part.GetType().Name + Describe((part as Renderer)?.SharedMaterial))),
        Material material => $"{material.Shader.Name} with {material.MainTexture.OrNull()?.Name}",
        _ => $"{o?.GetType()}",
    };
}
