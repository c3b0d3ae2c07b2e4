using System.Diagnostics.CodeAnalysis;

namespace Brenk;

/// <summary>The looks of all skills of one kind of battle, by their numbers of looks.</summary>
public sealed class ConfigSkillRender : LookRecords<ConfigSkillRenderItem>
{
    public const string PVEConfigName = "Config/ConfigSkillRender.asset";
    public const string PVPConfigName = "Config/PVPSkillRenderConfig.asset";

    /// <summary>Those of the night watch, once they are loaded.</summary>
    public static ConfigSkillRender? Config { get; private set; }

    /// <summary>Those of the contest.</summary>
    public static ConfigSkillRender? ConfigPVP { get; private set; }

    public static void Init(ConfigSkillRender conf)
    {
        Config = conf;
        conf.InitDict();
    }

    public static void InitPVP(ConfigSkillRender conf)
    {
        ConfigPVP = conf;
        conf.InitDict();
    }

    /// <summary>Puts looks from a text in the place of those loaded for the contest.</summary>
    public static void LoadPVPByJson(string json)
    {
        ConfigPVP = new ConfigSkillRender();
        ConfigPVP.DeSerialize(json);
    }

    public static bool IsInPVEConfig(int id) => Config?.IsExist(id) == true;

    public static bool IsInPVPConfig(int id) => ConfigPVP?.IsExist(id) == true;

    /// <summary>Adds a record whose id neither battle has.</summary>
    public override void AddItem(ConfigSkillRenderItem item)
    {
        if (IsInPVEConfig(item.Id))
            Logger.LogError($"不能添加PVE已有的 重复id{item.Id}");
        else if (IsInPVPConfig(item.Id))
            Logger.LogError($"不能添加PVP已有的 重复id{item.Id}");
        else
            base.AddItem(item);
    }

    /// <summary>The record; a missing one is logged.</summary>
    public ConfigSkillRenderItem? GetItem(int id)
    {
        if (!TryGetItem(id, out var item))
            Logger.LogError($"这个配置Config / ConfigSkillRender.asset的id:{id}出现了问题，麻烦相关人员跟进。");
        return item;
    }

    public bool TryGetItem(int id, [NotNullWhen(true)] out ConfigSkillRenderItem? item) => Dict.TryGetValue(id, out item);

    public string Serialize()
    {
        var records = new Dictionary<int, object?>();
        foreach (var item in Dict.Values)
            records[item.Id] = item.Serialize();
        return Json.Serialize(records);
    }

    /// <summary>Makes the records of the text findable by the ids that stand before them. The list stays as it is.</summary>
    public void DeSerialize(string json)
    {
        var reader = new JsonReader(json);
        if (!reader.Open())
            throw new FormatException("there are no records");

        while (reader.NextKey(out var key))
        {
            var id = key is int number ? number : throw new FormatException($"\"{key}\" is no id");
            var item = new ConfigSkillRenderItem();
            item.DeSerialize((Dictionary<string, object?>)reader.Value()!);
            Dict[id] = item;
        }
    }
}
