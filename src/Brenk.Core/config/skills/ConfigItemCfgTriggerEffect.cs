namespace Brenk;

/// <summary>What a skill or buff sets off at some moment.</summary>
public sealed class ConfigItemCfgTriggerEffect : IConfigItem
{
    public int triggetEffectType { get; init; }
    public int triggetTimeType { get; init; }
    public int isWithAttacker { get; init; }
    public int targetID { get; init; }
    public List<int>? buffIDList { get; init; }
    public float increaseDamageRate { get; init; }
    public float rebornHPPercent { get; init; }
    public int FrameDelay { get; init; }
    public float healHPPercent { get; init; }
    public float decreaseActiveSkillSeconds { get; init; }
    public List<int>? listCond { get; init; }
    public int attrType { get; init; }
    public float value { get; init; }
    public int CountLimit { get; init; }
    public int buffDotAttrType { get; init; }
    public int buffDotTransferTargetID { get; init; }
    public int buffTransferTargetID { get; init; }
    public int singleUnitTransferBuffCount { get; init; }
    public int totalTransferBuffCount { get; init; }
    public int isCheckBuffCanSteal { get; init; }
    public int isCheckBuffCanTransfer { get; init; }
    public int isUseConfigDuration { get; init; }
    public int isDeleteBuff { get; init; }
    public int isReverseDir { get; init; }
    public float pushDuration { get; init; }
    public float pushSpeed { get; init; }
}
