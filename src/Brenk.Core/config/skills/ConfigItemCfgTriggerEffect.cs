namespace Brenk;

/// <summary>What a skill or buff sets off at some moment.</summary>
public sealed class ConfigItemCfgTriggerEffect : IConfigItem
{
    [Enum(typeof(eTriggerType))] public int triggetEffectType { get; init; }
    [Enum(typeof(eTriggerTimeType))] public int triggetTimeType { get; init; }
    public int isWithAttacker { get; init; }              // 1: the owner of the skill chooses, otherwise who sets it off
    [SkillConfigShow] public int targetID { get; init; }  // row of CfgTarget
    public List<int>? buffIDList { get; init; }           // rows of CfgBuff
    public float increaseDamageRate { get; init; }
    public float rebornHPPercent { get; init; }           // and FrameDelay: for who comes back; a share of his health, 0.5 is half
    public int FrameDelay { get; init; }
    public float healHPPercent { get; init; }             // a share of the damage, 0.5 is half
    public float decreaseActiveSkillSeconds { get; init; }
    public List<int>? listCond { get; init; }             // rows of CfgPVPCondition, all must hold
    [BattleAttributeType] public int attrType { get; init; }  // the damage is this attribute times value
    public float value { get; init; }
    public int CountLimit { get; init; }                  // 0: no limit
    public int buffDotAttrType { get; init; }
    public int buffDotTransferTargetID { get; init; }
    public int buffTransferTargetID { get; init; }
    public int singleUnitTransferBuffCount { get; init; }
    public int totalTransferBuffCount { get; init; }      // to all together
    public int isCheckBuffCanSteal { get; init; }
    public int isCheckBuffCanTransfer { get; init; }
    public int isUseConfigDuration { get; init; }         // 1: copies last their full time
    public int isDeleteBuff { get; init; }                // 1: they are moved, not copied
    public int isReverseDir { get; init; }                // 1: towards the caster
    public float pushDuration { get; init; }
    public float pushSpeed { get; init; }
}
