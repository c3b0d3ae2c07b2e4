namespace Brenk;

/// <summary>Settings of the content, by key. Without a default the key must be there.</summary>
public sealed class ConfigOther : IGameConfig
{
    /// <summary>Keys that have no default: no contest begins, or goes on, without them.</summary>
    public static readonly string[] Needed =
    [
        "PVP_MAP_MAX_X", "PVP_MAP_MAX_Y", "PVPEndFrame", "ENERGY_RECOVER_FRAMES", "NoTargetEndHalfPauseDelay", "MOVE_FORWARD_TIME",
        "CLONE_MOVE_FORWARD_TIME", "PVP_BULLET_MOVE_SEED_FACTOR", "PVP_ATK_SPEED_MIN", "PVP_ATK_SPEED_MAX", "BuffIconDelay",
        "PVPDelayCaptureStartSkillEffect", "PVPEntranceMoveSpeedRateInit", "PVPEntranceMoveSpeedRateAdd", "PVP_MOVE_SPEED",
        "PVPPosData_SearchRange", "PVP_POS_DATA",
    ];

    readonly Dictionary<string, object?> mDic = [];

    public ConfigOther() => ConfigName = "ConfigOther";

    public int GetInt(string key, int defaultValue) => mDic.TryGetValue(key, out var value) ? UtilObject.ToInt(value) : defaultValue;
    public int GetInt(string key) => UtilObject.ToInt(mDic[key]);
    public float GetFloat(string key) => UtilObject.ToFloat(mDic[key]);

    /// <summary>Null for what is no list; so is an empty one.</summary>
    public List<object?>? GetArray(string key) => mDic[key] as List<object?>;

    /// <summary>The same for a key that may be missing.</summary>
    public List<object?>? FindArray(string key) => mDic.GetValueOrDefault(key) as List<object?>;

    public Dictionary<string, object?>? GetDict(string key) => mDic[key] as Dictionary<string, object?>;

    protected override void LoadObject(string json) => ReadRows<string>(json, (key, ref reader) => mDic[key] = reader.Value());
}
