namespace Brenk;

/// <summary>The screens, by name.</summary>
public sealed class ConfigModule : IGameConfig
{
    readonly Dictionary<string, ModuleCfgItem> mViewCfgsBrenk = [];

    public ConfigModule() => ConfigName = "Json/ModuleConfig";

    public ModuleCfgItem? GetConfig(string viewName) => mViewCfgsBrenk.GetValueOrDefault(viewName);

    public Dictionary<string, ModuleCfgItem> GetCfgItems() => mViewCfgsBrenk;

    protected override void LoadObject(string json) => ReadRows<string>(json, (name, ref reader) => mViewCfgsBrenk[name] = Read(reader.Value()));

    static ModuleCfgItem Read(object? json)
    {
        var module = new ModuleCfgItem();
        foreach (var (key, value) in json as Dictionary<string, object?> ?? throw new FormatException("it has no fields"))
        {
            switch (key)
            {
                case "dependRes":
                    foreach (var resource in (List<object?>?)value ?? [])
                        module.AddDepend(resource!.ToString()!);
                    break;
                case "hierarchy":
                    module.hierarchy = UtilObject.ToInt(value);
                    break;
                case "folder":
                    module.Folder = value!.ToString()!;
                    break;
                case "isAnimation":
                    module.IsAnimation = UtilObject.ToInt(value);
                    break;
                case "isRelease":
                    module.IsRelease = Flag(value);
                    break;
                case "isCloseOnLoad":
                    module.CloseOnLoad = Flag(value);
                    break;
                case "isWindow":
                    module.IsWindow = Flag(value);
                    break;
                case "isOpenAudio":
                    module.IsOpenWithAudio = Flag(value);
                    break;
                case "ReleaseTime":
                    module.ReleaseTime = UtilObject.ToInt(value);
                    break;
            }
        }

        return module;
    }

    static bool Flag(object? value) => value is bool flag ? flag : throw new FormatException($"{value} is neither true nor false");
}
