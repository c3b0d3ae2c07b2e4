/*
 * Reads the screens from a JSON table into ModuleCfgItem objects, kept by name. LoadObject gives
 * each row to Read, which looks up every key in Fields and lets the action found there convert the
 * value and set it on the module. A new field of a row therefore needs only an entry in Fields.
 */
using System.Collections.Frozen;

namespace Brenk;

/// <summary>The screens, by name.</summary>
public sealed class ConfigModule : IGameConfig
{
    readonly Dictionary<string, ModuleCfgItem> mViewCfgsBrenk = [];

    public ConfigModule() => ConfigName = "Json/ModuleConfig";

    public ModuleCfgItem? GetConfig(string viewName) => mViewCfgsBrenk.GetValueOrDefault(viewName);

    /// <summary>
    /// This is the table's own dictionary: whatever a caller changes in it also shows in GetConfig.
    /// </summary>
    public Dictionary<string, ModuleCfgItem> GetCfgItems() => mViewCfgsBrenk;

    /// <summary>
    /// If a name comes again, its later row takes the place of the earlier one.
    /// </summary>
    protected override void LoadObject(string json) => ReadRows<string>(json, (name, ref reader) => mViewCfgsBrenk[name] = Read(reader.Value()));

    /// <summary>What a row may say.</summary>
    public static readonly FrozenDictionary<string, Action<ModuleCfgItem, object?>> Fields = new Dictionary<string, Action<ModuleCfgItem, object?>>
    {
        ["dependRes"] = (module, value) => ((List<object?>?)value ?? []).ForEach(resource => module.AddDepend(resource!.ToString()!)),
        ["hierarchy"] = (module, value) => module.hierarchy = UtilObject.ToInt(value),
        ["folder"] = (module, value) => module.Folder = value!.ToString()!,
        ["isAnimation"] = (module, value) => module.IsAnimation = UtilObject.ToInt(value),
        ["isRelease"] = (module, value) => module.IsRelease = Flag(value),
        ["isCloseOnLoad"] = (module, value) => module.CloseOnLoad = Flag(value),
        ["isWindow"] = (module, value) => module.IsWindow = Flag(value),
        ["isOpenAudio"] = (module, value) => module.IsOpenWithAudio = Flag(value),
        ["ReleaseTime"] = (module, value) => module.ReleaseTime = UtilObject.ToInt(value),
    }.ToFrozenDictionary();

    static ModuleCfgItem Read(object? json)
    {
        var module = new ModuleCfgItem();
        if (json == null)
            return module;      // a row without fields

        // Keys missing from Fields are passed over, and case counts: "ReleaseTime" is set,
        // "releaseTime" is not. A row that is no object, such as a number or a list, throws.
        foreach (var (key, value) in json as Dictionary<string, object?> ?? throw new FormatException("it has no fields"))
            Fields.GetValueOrDefault(key)?.Invoke(module, value);
        return module;
    }

    /// <summary>
    /// Takes only a JSON true or false; 1, "true" and null throw.
    /// </summary>
    static bool Flag(object? value) => value is bool flag ? flag : throw new FormatException($"{value} is neither true nor false");
}
