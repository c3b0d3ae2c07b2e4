namespace Brenk;

/// <summary>The screens, by name.</summary>
public sealed class ConfigModule : IGameConfig
{
    readonly Dictionary<string, ModuleCfgItem> mViewCfgsBrenk = [];

    public ConfigModule() => ConfigName = "Json/ModuleConfig";

    public ModuleCfgItem? GetConfig(string viewName) => mViewCfgsBrenk.GetValueOrDefault(viewName);

    public Dictionary<string, ModuleCfgItem> GetCfgItems() => mViewCfgsBrenk;

    protected override void LoadObject(string json) => throw new NotImplementedException();
}
