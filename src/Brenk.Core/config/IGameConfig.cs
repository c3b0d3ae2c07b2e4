namespace Brenk;

/// <summary>A table of the content.</summary>
public abstract class IGameConfig
{
    /// <summary>Its path within the configuration folder: "Json/Gen/CfgSkill".</summary>
    public string ConfigName { get; protected init; } = "";

    public bool IsLoaded { get; protected set; }

    public virtual void Load()
    {
        if (!IsLoaded)
            LoadObject(Host.ReadText($"Config/{ConfigName}.txt") ?? "");
    }

    protected abstract void LoadObject(string json);
}
