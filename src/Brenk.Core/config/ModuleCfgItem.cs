namespace Brenk;

/// <summary>One screen: what it needs, on which layer it lies and when it is let go.</summary>
public sealed class ModuleCfgItem
{
    const int FirstHierarchy = 2;

    public List<string> dependRes { get; } = [];
    public int hierarchy { get; set; } = FirstHierarchy;
    public int IsAnimation { get; set; }
    public string Folder { get; set; } = "Module";
    public bool IsRelease { get; set; } = true;

    /// <summary>Whether <see cref="Facade.CloseAll"/> closes it, too. The game's scripts close each screen by itself.</summary>
    public bool CloseOnLoad { get; set; } = true;

    public bool IsWindow { get; set; }
    public bool IsOpenWithAudio { get; set; }

    /// <summary>Seconds that it waits, closed, before it is let go.</summary>
    public int ReleaseTime { get; set; }

    public void AddDepend(string temp)
    {
        if (!dependRes.Contains(temp))
            dependRes.Add(temp);
    }

    public void SetHierarchy(int key) => hierarchy = key;

    public int GetHierarchy() => hierarchy;

    /// <summary>What the hierarchy means. The rows that name none have a number without a layer of its own.</summary>
    public CANVAS_TAG Layer => hierarchy == FirstHierarchy ? CANVAS_TAG.ROOT_POPUP : (CANVAS_TAG)hierarchy;
}
