namespace Brenk;

/// <summary>
/// A table of the content. It is read once: when it is first asked for, or ahead of that by a worker thread. Whoever asks
/// while the worker is at it waits for the complete table.
/// </summary>
public abstract class IGameConfig
{
    const string JsonPath = "Config/";

    readonly Lock mLoading = new();
    volatile bool mIsLoaded;
    string? mJson;

    /// <summary>Its path within the configuration folder: "Json/Gen/CfgSkill".</summary>
    public string ConfigName { get; protected init; } = "";

    public bool IsLoaded() => mIsLoaded;

    public void Load()
    {
        if (mIsLoaded)
            return;

        lock (mLoading)
        {
            if (!mIsLoaded)
                LoadObjectByText(mJson ?? Getjson(ConfigName));
        }
    }

    /// <summary>Lets a worker thread read it. Files are only read by the main thread, so that comes first.</summary>
    public void LoadByThread()
    {
        if (!mIsLoaded)
            Gamer.Get<CompThreadQueue>()!.AddMainQueue(this, MainHandler, eQueueType.Backstage);
    }

    public void LoadObjectByText(string json)
    {
        LoadObject(json);
        mJson = null;
        mIsLoaded = true;
    }

    protected abstract void LoadObject(string json);

    protected delegate void ReadRow<TKey>(TKey key, ref JsonReader reader);

    /// <summary>Lets the table read each member of the text. One that it refuses is logged and left out; the others go on.</summary>
    protected void ReadRows<TKey>(string json, ReadRow<TKey> read)
    {
        var reader = new JsonReader(json);
        if (!reader.Open())
        {
            Complain("there are no rows");
            return;
        }

        object? last = null;
        while (reader.NextKey(out var key))
        {
            if (key == null || last == null && key is not TKey)
            {
                Complain(key == null ? $"nothing can be read after row {last}" : $"row {key}: numbers stand bare, names in quotes");
                return;
            }

            var start = reader;
            try
            {
                read((TKey)key, ref reader);
            }
            catch (Exception e)
            {
                Complain($"row {key}: {e.Message}");
                reader = start;
                reader.Skip();
            }

            last = key;
        }
    }

    void Complain(string what) => Logger.LogError($"{GetFile(ConfigName)}: {what}");

    void MainHandler(object? o)
    {
        if (mIsLoaded)
            return;

        mJson = Getjson(ConfigName);
        Gamer.Get<CompThreadQueue>()!.AddThreadQueue(this, Handler, null);
    }

    void Handler(object? o) => Load();

    static string GetFile(string fileName) => $"{JsonPath}{fileName}.txt";

    /// <summary>The text of a table, that of an empty one when there is none.</summary>
    static string Getjson(string fileName)
    {
        var file = GetFile(fileName);
        try
        {
            return Host.ReadText(file) ?? throw new FileNotFoundException("there is none");
        }
        catch (Exception e)
        {
            Logger.LogError($"can't find file {file}, {e.Message}");
            return "{}";
        }
    }
}
