namespace Brenk;

/// <summary>The ways of bullets that fly along a curve, by the skill's number of looks.</summary>
public sealed class ConfigSkillBulletCurve
{
    public static ConfigSkillBulletCurve? Config { get; private set; }

    /// <summary>What the file holds.</summary>
    public List<ConfigSkillBulletCurveItem> list { get; set; } = [];

    public Dictionary<int, ConfigSkillBulletCurveItem> Dict { get; } = [];

    public static void Init(ConfigSkillBulletCurve conf)
    {
        Config = conf;
        conf.InitDict();
    }

    /// <summary>Makes the records of the list findable; of two with one id the first counts.</summary>
    public void InitDict()
    {
        Dict.Clear();
        foreach (var item in list)
        {
            if (!Dict.TryAdd(item.Id, item))
                Logger.LogError($"重复ID{item.Id}");
        }
    }

    public void AddItem(ConfigSkillBulletCurveItem item)
    {
        if (Dict.TryAdd(item.Id, item))
            list.Add(item);
        else
            Logger.LogError($"不能添加重复id{item.Id}");
    }

    public void RemoveItem(ConfigSkillBulletCurveItem item)
    {
        list.Remove(item);
        Dict.Remove(item.Id);
    }

    public void ClearData()
    {
        list.Clear();
        Dict.Clear();
    }

    public bool IsExist(int id) => Dict.ContainsKey(id);

    public Curve? GetItem(int id) => Dict.GetValueOrDefault(id)?.Curve;

    /// <summary>The record, made if there is none.</summary>
    public ConfigSkillBulletCurveItem ForceGetItem(int id)
    {
        if (!Dict.ContainsKey(id))
            AddItem(new ConfigSkillBulletCurveItem { Id = id });
        return Dict[id];
    }

    public void RemoveCurve(int id)
    {
        if (Dict.TryGetValue(id, out var item))
            RemoveItem(item);
    }

    /// <summary>Gives one skill the way of another; without one it loses its own.</summary>
    public void CopyCurve(int srcId, int targetId)
    {
        if (GetItem(srcId) is { } curve)
            ForceGetItem(targetId).Curve = curve.Copy();
        else
            RemoveCurve(targetId);
    }
}
