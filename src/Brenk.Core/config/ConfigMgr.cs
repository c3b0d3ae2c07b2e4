namespace Brenk;

/// <summary>Hands out the tables and loads each when it is first asked for.</summary>
public static class ConfigMgr
{
    static readonly Dictionary<Type, IGameConfig> mConfigs = [];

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

    public static T GetConfig<T>() where T : IGameConfig, new()
    {
        if (!mConfigs.TryGetValue(typeof(T), out var config))
            mConfigs[typeof(T)] = config = new T();
        config.Load();
        return (T)config;
    }
}
