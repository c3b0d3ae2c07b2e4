using System.Collections.Concurrent;
using System.Runtime.CompilerServices;

namespace Motor;

/// <summary>
/// Files of the game and what is made of them: a folder or a bundle, which answer alike.
/// The same name gives the same object until the store closes or the object is destroyed.
/// </summary>
public abstract class AssetStore
{
    const int SweepFrom = 256;

    // What the list has in place of an object that is still being made, or cannot be. Without the first, files that name each other would never end.
    static readonly object Unfinished = new(), Damaged = new();

    // By path, parts of files as "path#part". Other threads look whether something is there already.
    readonly ConcurrentDictionary<string, object> loaded = new();
    readonly List<EngineObject> owned = [];
    int sweepAt = SweepFrom;
    bool isClosed;

    public static AssetStore Folder(string path) => new FolderStore(path);

    /// <summary>Opens a bundle; null when it is missing or damaged.</summary>
    public static AssetStore? OpenBundle(string file)
    {
        var bundle = BundleStore.Open(file);
        if (bundle != null)
            Assets.Add(bundle);
        return bundle;
    }

    public static Request<AssetStore> OpenBundleLater(string file)
    {
        var request = new Request<AssetStore>();
        var opening = Task.Run(() => BundleStore.Open(file));
        Loading.Run(opening, () =>
        {
            if (opening.Result is { } bundle)
                Assets.Add(bundle);
            request.Finish(opening.Result, opening.Result == null ? $"{file} cannot be opened" : "");
        });
        return request;
    }

    /// <summary>What a file holds, or with "file#part" a sprite of a material or a clip of a model; null when there is none.</summary>
    public object? Load(string name)
    {
        var (file, part) = AssetPath.Split(name);
        return Locate(file) is { } path ? LoadPart(path, part) : null;
    }

    public Request<object> LoadLater(string name)
    {
        var request = new Request<object>();
        var (file, part) = AssetPath.Split(name);
        var path = Locate(file);
        var preparation = path == null || Has(path) ? null : Preparation.Of(this, path);
        Loading.Run(preparation?.Finish() ?? Task.CompletedTask, () =>
        {
            var asset = path == null ? null : LoadPart(path, part);
            GC.KeepAlive(preparation);      // until here, so that nothing is decoded twice
            request.Finish(asset, asset == null ? $"{name} is missing or damaged" : "");
        });
        return request;
    }

    /// <summary>The sprites of an atlas material, without a name those of all materials.</summary>
    public IReadOnlyList<Sprite> Sprites(string name = "")
    {
        if (name != "")
            return Load(name) is Material { Sprites: { } sprites } ? [.. sprites.Values] : [];
        return [.. Paths(".mat").SelectMany(path => Sprites(path))];
    }

    /// <summary>Forgets everything loaded; with its assets it destroys them too.</summary>
    public void Close(bool withAssets)
    {
        isClosed = true;
        Assets.Remove(this);
        Preparation.Forget(this);
        if (withAssets)
        {
            foreach (var asset in owned)
                asset.Destroy();
        }

        owned.Clear();
        loaded.Clear();
        CloseFiles();
    }

    /// <summary>
    /// Holds none of its assets any more. What it gives back takes those again that somebody else has kept. Inlined, what it had
    /// in its hands would still count as used.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    internal Action LetGo()
    {
        Sweep();
        var known = loaded.Select(entry => (entry.Key, Asset: new WeakReference(entry.Value))).ToArray();
        var all = owned.ConvertAll(asset => new LooseAsset(asset));
        loaded.Clear();
        owned.Clear();
        return () =>
        {
            foreach (var (path, asset) in known)
            {
                if (asset.Target is { } used)
                    loaded[path] = used;
            }

            owned.AddRange(all.Select(asset => asset.Find()).OfType<EngineObject>());
        };
    }

    /// <summary>Where it lies, for the log.</summary>
    internal abstract string Place { get; }

    /// <summary>Whether it came into the user's folder later, from wherever.</summary>
    internal bool IsDownloaded => Engine.Options.Data != "" && Path.GetFullPath(Place).StartsWith(Path.GetFullPath(Engine.Options.Data) + Path.DirectorySeparatorChar, StringComparison.Ordinal);

    /// <summary>The path of the file that a name means. From any thread.</summary>
    internal abstract string? Locate(string name);

    /// <summary>The same for a whole path: as written or without its extension.</summary>
    internal virtual string? LocateExactly(string path) => Locate(path);

    /// <summary>All files with this ending.</summary>
    internal abstract IEnumerable<string> Paths(string ending);

    /// <summary>A file's bytes, by its path. From any thread.</summary>
    internal abstract byte[] Read(string path);

    internal bool Has(string path) => Known(path) != null;

    internal bool IsDamaged(string path) => Known(path) == Damaged;

    /// <summary>Parts of a file, and what else it brought along, die with the store.</summary>
    internal void Own(EngineObject asset, string? partOf = null)
    {
        if (owned.Count >= sweepAt)
            Sweep();
        owned.Add(asset);
        if (partOf != null)
            loaded[partOf + "#" + asset.Name] = asset;
    }

    internal object? LoadPart(string path, string? part)
    {
        var asset = LoadFile(path);
        return part == null ? asset : asset == null ? null : Known(path + "#" + part);
    }

    protected virtual void CloseFiles() { }

    object? LoadFile(string path)
    {
        if (isClosed)
            return null;
        if (Known(path) is { } known)
            return known == Unfinished || known == Damaged ? null : known;

        loaded[path] = Unfinished;
        try
        {
            var asset = Preparation.Make(this, path);
            if (asset is EngineObject o)
                Own(o);
            loaded[path] = asset ?? Damaged;
            return asset;
        }
        catch (Exception e)
        {
            loaded[path] = Damaged;
            if (e is not DamagedAssetException)
                Log.Error($"{Place}/{path} is damaged and left out: {e.Message}");
            return null;
        }
    }

    // What was destroyed one by one would otherwise be kept for ever.
    void Sweep()
    {
        owned.RemoveAll(asset => asset.IsDestroyed);
        foreach (var (path, asset) in loaded)
        {
            if (asset is EngineObject { IsDestroyed: true })
                loaded.TryRemove(path, out _);
        }

        sweepAt = Math.Max(SweepFrom, owned.Count * 2);
    }

    object? Known(string path) => loaded.TryGetValue(path, out var asset) && asset is not EngineObject { IsDestroyed: true } ? asset : null;
}
