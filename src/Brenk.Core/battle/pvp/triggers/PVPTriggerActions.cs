namespace Brenk;

/// <summary>What skills and buffs can set off in the contest.</summary>
public static class PVPTriggerActions
{
    public static TriggerAction? Make(eTriggerType type) => null;
}
