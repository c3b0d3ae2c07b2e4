/*
 * Binds each table of the content to the type of its ids and the class of its rows; nearly all
 * behaviour comes from ConfigTable. The class name is part of the contract, since the constructor
 * derives the file's path from it, and so a renamed class looks for another file. A table is empty
 * until Load has run: it reads the text, and RowReader makes the rows. Only after that do GetItem
 * and its relatives find anything.
 */
namespace Brenk;

// Skills
public sealed class ConfigCfgSkill : ConfigTable<int, ConfigItemCfgSkill>;
/// <summary>
/// An id that occurs twice in the file keeps its last row, as the later one replaces the earlier.
/// </summary>
public sealed class ConfigCfgSkillMap : ConfigTable<int, ConfigItemCfgSkillMap>;
/// <summary>
/// Int ids must stand bare in the file. If the first key is a quoted "12", the reading stops there
/// and the table stays without rows.
/// </summary>
public sealed class ConfigCfgTriggerEffect : ConfigTable<int, ConfigItemCfgTriggerEffect>;
public sealed class ConfigCfgDamage : ConfigTable<int, ConfigItemCfgDamage>;

// Buffs
public sealed class ConfigCfgBuff : ConfigTable<int, ConfigItemCfgBuff>;
public sealed class ConfigCfgBuffAction : ConfigTable<int, ConfigItemCfgBuffAction>;
public sealed class ConfigCfgBuffColor : ConfigTable<int, ConfigItemCfgBuffColor>;
public sealed class ConfigCfgBuffLose : ConfigTable<int, ConfigItemCfgBuffLose>;
public sealed class ConfigCfgBuffReplace : ConfigTable<int, ConfigItemCfgBuffReplace>;
public sealed class ConfigCfgBuffRule : ConfigTable<int, ConfigItemCfgBuffRule>;

// Bullets and what they do
public sealed class ConfigCfgBullet : ConfigTable<int, ConfigItemCfgBullet>;
public sealed class ConfigCfgHitMark : ConfigTable<int, ConfigItemCfgHitMark>;
public sealed class ConfigCfgKnock : ConfigTable<int, ConfigItemCfgKnock>;
public sealed class ConfigCfgCameraShake : ConfigTable<int, ConfigItemCfgCameraShake>;

// Effects
public sealed class ConfigCfgEffect : ConfigTable<int, ConfigItemCfgEffect>;
public sealed class ConfigCfgEffectOffset : ConfigTable<int, ConfigItemCfgEffectOffset>;
public sealed class ConfigCfgEffectTime : ConfigTable<int, ConfigItemCfgEffectTime>;
public sealed class ConfigCfgFx : ConfigTable<int, ConfigItemCfgFx>;

// What skills put on the map
public sealed class ConfigCfgAffect : ConfigTable<int, ConfigItemCfgAffect>;
public sealed class ConfigCfgBossSummonMonster : ConfigTable<int, ConfigItemCfgBossSummonMonster>;
public sealed class ConfigCfgGate : ConfigTable<int, ConfigItemCfgGate>;
public sealed class ConfigCfgMonsterGoTo : ConfigTable<int, ConfigItemCfgMonsterGoTo>;
public sealed class ConfigCfgObstacle : ConfigTable<int, ConfigItemCfgObstacle>;
public sealed class ConfigCfgShapeShift : ConfigTable<int, ConfigItemCfgShapeShift>;
public sealed class ConfigCfgSummon : ConfigTable<int, ConfigItemCfgSummon>;
public sealed class ConfigCfgSummonAffect : ConfigTable<int, ConfigItemCfgSummonAffect>;
public sealed class ConfigCfgSummonAlly : ConfigTable<int, ConfigItemCfgSummonAlly>;

// Whom they meet
public sealed class ConfigCfgTarget : ConfigTable<int, ConfigItemCfgTarget>;
public sealed class ConfigCfgTargetTemplate : ConfigTable<int, ConfigItemCfgTargetTemplate>;
public sealed class ConfigCfgPVPCondition : ConfigTable<int, ConfigItemCfgPVPCondition>;
public sealed class ConfigCfgRestraint : ConfigTable<int, ConfigItemCfgRestraint>;

// Sounds
public sealed class ConfigCfgAudio : ConfigTable<int, ConfigItemCfgAudio>;
/// <summary>
/// Ids are texts here, so the file must quote them. A bare number as the first key ends the
/// reading, while a later one costs just its own row. GetItem needs an id that is not null, because
/// the dictionary throws on null before Miss is reached.
/// </summary>
public sealed class ConfigCfgSpriteAudio : ConfigTable<string, ConfigItemCfgSpriteAudio>;

// Units
public sealed class ConfigCfgGeneral : ConfigTable<int, ConfigItemCfgGeneral>;
public sealed class ConfigCfgGuardInfo : ConfigTable<int, ConfigItemCfgGuardInfo>;
public sealed class ConfigCfgGuardLevel : ConfigTable<int, ConfigItemCfgGuardLevel>;

/// <summary>By the name of the model, "_" and its kind of shader, or "Default_" and the kind. Most models have no row of their own.</summary>
public sealed class ConfigCfgGeneralShaderParams : ConfigTable<string, ConfigItemCfgGeneralShaderParams>
{
    /// <summary>
    /// Replaces the logging of the base class, so GetItem gives null here as quietly as
    /// GetItemNoCheck. A caller can thus ask for the model's own key first and then for the
    /// "Default_" one without filling the log.
    /// </summary>
    protected override ConfigItemCfgGeneralShaderParams? Miss(string id) => null;
}
