namespace Brenk;

/// <summary>The ways of bullets that fly along a curve, by the skill's number of looks.</summary>
public sealed class ConfigSkillBulletCurve : LookRecords<ConfigSkillBulletCurveItem>
{
    public static ConfigSkillBulletCurve? Config { get; private set; }

    public static void Init(ConfigSkillBulletCurve conf)
    {
        Config = conf;
        conf.InitDict();
    }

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
