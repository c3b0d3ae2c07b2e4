namespace Brenk;

/// <summary>One step of a choice: adds, drops, sorts or cuts.</summary>
public interface ICondition
{
    /// <summary>Takes what the step before has left, and gives back a list for the next one.</summary>
    TargetResult GetList(AttributeEntity owner, BattleDatas data, TargetResult ret, List<int>? monsterTypes);
}
