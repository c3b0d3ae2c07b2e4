using System.Text.Json;

namespace Motor;

/// <summary>
/// A file on its way to become an object: read and decoded on another thread, and everything that it names side by side with it.
/// Whoever waits for a file keeps its preparation alive, so what nobody picks up is not kept.
/// </summary>
internal sealed class Preparation
{
    static readonly Dictionary<(AssetStore, string), WeakReference<Preparation>> open = [];

    // Decodes for whoever asks first: a load that cannot wait is not held up by a busy pool.
    readonly Lazy<object> content;
    readonly Task work;
    volatile Preparation[] named = [];

    Preparation(AssetStore store, string path, bool elsewhere)
    {
        content = new Lazy<object>(() => Decode(store, path));
        work = elsewhere ? Task.Run(() => content.Value) : Task.CompletedTask;
    }

    /// <summary>Begins with a file, or joins those who have.</summary>
    public static Preparation Of(AssetStore store, string path, bool elsewhere = true)
    {
        lock (open)
        {
            if (open.TryGetValue((store, path), out var known) && known.TryGetTarget(out var running))
                return running;

            var begun = new Preparation(store, path, elsewhere);
            open[(store, path)] = new WeakReference<Preparation>(begun);
            return begun;
        }
    }

    /// <summary>Makes the object of a file, decoded before or now.</summary>
    public static object? Make(AssetStore store, string path)
    {
        var file = Of(store, path, elsewhere: false);
        try
        {
            return AssetKinds.Of(path).Make(new AssetFile(store, path), file.content.Value);
        }
        finally
        {
            lock (open)
                open.Remove((store, path));
            GC.KeepAlive(file);     // and with it all it names
        }
    }

    /// <summary>Ends when it and all it names are decoded. Never fails: what is damaged shows when it is made.</summary>
    public async Task Finish()
    {
        var files = new List<Preparation> { this };
        for (var i = 0; i < files.Count; i++)
        {
            await files[i].work.ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
            files.AddRange(files[i].named.Except(files).ToArray());
        }
    }

    public static void Forget(AssetStore store)
    {
        lock (open)
        {
            foreach (var key in open.Keys.Where(key => key.Item1 == store).ToArray())
                open.Remove(key);
        }
    }

    object Decode(AssetStore store, string path)
    {
        var decoded = AssetKinds.Of(path).Decode(store.Read(path));
        if (decoded is JsonElement json)
        {
            var found = new List<Preparation>();
            BeginNamed(json, found);
            named = [.. found];
        }

        return decoded;
    }

    static void BeginNamed(JsonElement json, List<Preparation> into)
    {
        if (json.ValueKind == JsonValueKind.Object)
        {
            foreach (var member in json.EnumerateObject())
            {
                BeginNamed(member.Value, into);
                if (member.NameEquals("type") && member.Value.ValueKind == JsonValueKind.String && ComponentTypes.Find(member.Value.GetString()!) is { } type)
                    TemplateMembers.Of(type);       // takes a while for the first component of a class
            }
        }
        else if (json.ValueKind == JsonValueKind.Array)
        {
            foreach (var element in json.EnumerateArray())
                BeginNamed(element, into);
        }
        else if (json.ValueKind == JsonValueKind.String && AssetPath.Split(json.GetString()!).File is var name && AssetKinds.IsAsset(name)
            && Assets.Locate(name) is var (store, path) && !store.Has(path))
        {
            into.Add(Of(store, path));
        }
    }
}
