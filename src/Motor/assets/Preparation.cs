using System.Text.Json;

namespace Motor;

/// <summary>
/// One load. Files are read and decoded on other threads, everything that they name side by side with them;
/// engine objects are made of it on the main thread afterwards.
/// </summary>
internal sealed class Preparation
{
    static Preparation? current;

    readonly Dictionary<(AssetStore, string), Task<object>> files = [];

    /// <summary>Makes the object of a file, decoded before or now.</summary>
    public static object? Make(AssetStore store, string path)
    {
        if (current == null)
            return new Preparation().Use(() => Make(store, path));

        Task<object>? task;
        lock (current.files)
            current.files.Remove((store, path), out task);
        var content = task != null ? task.GetAwaiter().GetResult() : current.Decode(store, path);
        return AssetKinds.Of(path).Make(new AssetFile(store, path), content);
    }

    /// <summary>Lets everything loaded within the call find what was decoded here.</summary>
    public T Use<T>(Func<T> load)
    {
        var outer = current;
        current = this;
        try
        {
            return load();
        }
        finally
        {
            current = outer;
        }
    }

    /// <summary>Decodes a file and all it names. Never fails: what is damaged shows when it is made.</summary>
    public async Task Run(AssetStore store, string path)
    {
        Begin(store, path);
        Task[] open;
        while ((open = Unfinished()).Length > 0)
            await Task.WhenAll(open).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
    }

    Task[] Unfinished()
    {
        lock (files)
            return [.. files.Values.Where(task => !task.IsCompleted)];
    }

    void Begin(AssetStore store, string path)
    {
        lock (files)
        {
            if (!store.Has(path) && !files.ContainsKey((store, path)))
                files[(store, path)] = Task.Run(() => Decode(store, path));
        }
    }

    object Decode(AssetStore store, string path)
    {
        var content = AssetKinds.Of(path).Decode(store.Read(path));
        if (content is JsonElement json)
            BeginNamed(json);
        return content;
    }

    void BeginNamed(JsonElement json)
    {
        if (json.ValueKind == JsonValueKind.Object)
        {
            foreach (var member in json.EnumerateObject())
                BeginNamed(member.Value);
        }
        else if (json.ValueKind == JsonValueKind.Array)
        {
            foreach (var element in json.EnumerateArray())
                BeginNamed(element);
        }
        else if (json.ValueKind == JsonValueKind.String && AssetPath.Split(json.GetString()!).File is var name && AssetKinds.IsAsset(name)
            && Assets.Locate(name) is var (store, path))
        {
            Begin(store, path);
        }
    }
}
