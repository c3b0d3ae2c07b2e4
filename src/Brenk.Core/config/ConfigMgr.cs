namespace Brenk;

/// <summary>Hands out the tables and loads each when it is first asked for.</summary>
public static class ConfigMgr
{
    static readonly Dictionary<Type, IGameConfig> mConfigs = [];

    public static T GetConfig<T>() where T : IGameConfig, new()
    {
        if (!mConfigs.TryGetValue(typeof(T), out var config))
            mConfigs[typeof(T)] = config = new T();
        config.Load();
        return (T)config;
    }
}
