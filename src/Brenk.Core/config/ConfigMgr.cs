/*
 * Keeps one table for each class in mConfigs and hands it out through GetConfig. A call first
 * looks at the static fields of Latest<T>; if their number differs from mChanges, Find takes the
 * table from the dictionary or creates it, loads it and notes it there. Add registers a table
 * without loading it and raises mChanges, which makes every noted table count as outdated.
 * LoadByThread registers tables ahead of their first use, and Find still calls Load on them when
 * they are asked for.
 */
namespace Brenk;

/// <summary>Hands out the tables and loads each when it is first asked for.</summary>
public static class ConfigMgr
{
    static readonly Dictionary<Type, IGameConfig> mConfigs = [];
    /// <summary>
    /// Starts at 1 because Latest&lt;T&gt;.Changes starts at 0: the first request for any class
    /// must miss and go through Find.
    /// </summary>
    static int mChanges = 1;

    /// <summary>
    /// These getters only name the class. Loading happens inside GetConfig, so the first call may
    /// take as long as the table needs.
    /// </summary>
    public static ConfigCfgAffect GetConfigCfgAffect() => GetConfig<ConfigCfgAffect>();
    public static ConfigAtlas GetAtlasConfig() => GetConfig<ConfigAtlas>();
    public static ConfigCfgAudio GetAudioConfig() => GetConfig<ConfigCfgAudio>();
    public static ConfigCfgBossSummonMonster GetBossSummonMonster() => GetConfig<ConfigCfgBossSummonMonster>();
    public static ConfigCfgBuff GetBuffConfig() => GetConfig<ConfigCfgBuff>();
    public static ConfigCfgBuffColor GetBuffColorConfig() => GetConfig<ConfigCfgBuffColor>();
    public static ConfigCfgBuffLose GetBuffLose() => GetConfig<ConfigCfgBuffLose>();
    public static ConfigCfgBuffReplace GetBuffReplace() => GetConfig<ConfigCfgBuffReplace>();
    public static ConfigCfgBuffRule GetBuffRuleConfig() => GetConfig<ConfigCfgBuffRule>();
    public static ConfigCfgBullet GetBulletConfig() => GetConfig<ConfigCfgBullet>();
    public static ConfigButtonAudio GetButtonAudioConfig() => GetConfig<ConfigButtonAudio>();
    public static ConfigCfgCameraShake GetCameraShakeConfig() => GetConfig<ConfigCfgCameraShake>();
    public static ConfigCfgDamage GetDamage() => GetConfig<ConfigCfgDamage>();
    public static ConfigCfgEffect GetEffectConfig() => GetConfig<ConfigCfgEffect>();
    public static ConfigCfgEffectOffset GetConfigCfgEffectOffset() => GetConfig<ConfigCfgEffectOffset>();
    public static ConfigCfgEffectTime GetEffectTimeConfig() => GetConfig<ConfigCfgEffectTime>();
    public static ConfigCfgGate GetGate() => GetConfig<ConfigCfgGate>();
    public static ConfigCfgGeneral GetConfigCfgGeneral() => GetConfig<ConfigCfgGeneral>();
    public static ConfigCfgGeneralShaderParams GetConfigCfgGeneralShaderParams() => GetConfig<ConfigCfgGeneralShaderParams>();
    public static ConfigCfgHitMark GetHitMark() => GetConfig<ConfigCfgHitMark>();
    public static ConfigCfgKnock GetKnock() => GetConfig<ConfigCfgKnock>();
    public static ConfigModule GetModuleConfig() => GetConfig<ConfigModule>();
    public static ConfigCfgMonsterGoTo GetMonsterGoTo() => GetConfig<ConfigCfgMonsterGoTo>();
    public static ConfigCfgObstacle GetCofigObstacle() => GetConfig<ConfigCfgObstacle>();
    public static ConfigCfgRestraint GetCConfigCfgRestraint() => GetConfig<ConfigCfgRestraint>();
    public static ConfigCfgShapeShift GetShapeShift() => GetConfig<ConfigCfgShapeShift>();
    public static ConfigCfgSkill GetSkillConfig() => GetConfig<ConfigCfgSkill>();
    public static ConfigCfgSpriteAudio GetConfigCfgSpriteAudio() => GetConfig<ConfigCfgSpriteAudio>();
    public static ConfigCfgSummon GetSummonConfig() => GetConfig<ConfigCfgSummon>();
    public static ConfigCfgSummonAffect GetSummonAffect() => GetConfig<ConfigCfgSummonAffect>();
    public static ConfigCfgSummonAlly GetSummonAlly() => GetConfig<ConfigCfgSummonAlly>();
    public static ConfigCfgTarget GetTargetConfig() => GetConfig<ConfigCfgTarget>();
    public static ConfigCfgTargetTemplate GetTargetTemplate() => GetConfig<ConfigCfgTargetTemplate>();
    public static ConfigCfgTriggerEffect GetConfigCfgTriggerEffect() => GetConfig<ConfigCfgTriggerEffect>();
    public static ConfigOther GetOtherConfig() => GetConfig<ConfigOther>();

    /// <summary>
    /// Example: the first call for ConfigAtlas finds 0 against 1, and Find raises mChanges to 2 and
    /// notes 2. Later calls match and return the field. If ConfigCfgBuff is then added, mChanges is
    /// 3, so the next call for ConfigAtlas goes through Find once more, gets the same table from
    /// the dictionary and notes 3.
    /// </summary>
    public static T GetConfig<T>() where T : IGameConfig, new() => Latest<T>.Changes == mChanges ? Latest<T>.Table! : Find<T>();

    static T Find<T>() where T : IGameConfig, new()
    {
        // A table created here is registered before it is loaded, so a request for the same class
        // during Load finds this object instead of making a second one.
        if (!mConfigs.TryGetValue(typeof(T), out var config))
            Add(config = new T());
        // Called for tables from the dictionary as well, since Add may have put them there
        // unloaded. The number noted next is read only after this, so it includes the change that
        // Add has just made.
        config.Load();
        (Latest<T>.Table, Latest<T>.Changes) = ((T)config, mChanges);
        return (T)config;
    }

    /// <summary>Takes the place of any table of the same class.</summary>
    public static void Add(IGameConfig config)
    {
        // The key is the class of the object itself, not a base class, and so agrees with the
        // typeof(T) that Find and IsLoad look up.
        mConfigs[config.GetType()] = config;
        // Without this, GetConfig would go on handing out the replaced table from Latest<T>.
        mChanges++;
    }

    /// <summary>Whether a table is there already. Does not load it.</summary>
    public static bool IsLoad<T>() where T : IGameConfig => mConfigs.TryGetValue(typeof(T), out var config) && config.IsLoaded();

    /// <summary>
    /// Asks only tables that are registered: one that nobody has requested or added does not count,
    /// and with none at all the answer is true.
    /// </summary>
    public static bool IsLoadFinish() => mConfigs.Values.All(config => config.IsLoaded());

    /// <summary>Lets the worker thread read the largest tables while the game starts.</summary>
    public static void LoadByThread()
    {
        // These three replace tables of the same classes, even loaded ones. The loop below then
        // covers every registered table, not just these. Nothing may register a further class
        // while it runs, because that changes the dictionary being walked.
        Add(new ConfigCfgSkill());
        Add(new ConfigCfgBullet());
        Add(new ConfigCfgBuff());
        foreach (var config in mConfigs.Values)
            config.LoadByThread();
    }

    /// <summary>
    /// Walks the dictionary itself, not a copy. Asking GetConfig for a class not yet registered
    /// adds an entry, and the next step of the walk then throws.
    /// </summary>
    public static IEnumerator<KeyValuePair<Type, IGameConfig>> GetEnumerator() => mConfigs.GetEnumerator();

    /// <summary>Whether what the runtime clears away takes its scene objects with it.</summary>
    public static bool IsFinalizeToDestoryMono() =>
        IsLoad<ConfigOther>() && GetOtherConfig().GetInt("IsFinalizeToDestoryMono", 0) == 1;

    // Rules ask for tables at every hit; a field is found faster than an entry of the dictionary.
    static class Latest<T>
    {
        /// <summary>
        /// Each T has its own pair of fields, so noting one table leaves the others alone. Table is
        /// null until Find has run, which the number beside it rules out for GetConfig.
        /// </summary>
        public static T? Table;
        public static int Changes;
    }
}
