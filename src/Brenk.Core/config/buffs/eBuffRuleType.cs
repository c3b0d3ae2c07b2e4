namespace Brenk;

/// <summary>What happens when a buff meets another of its group.</summary>
public enum eBuffRuleType
{
    Mutex = 1,
    Time = 2,
    Value = 3,
    Priority = 4,
    IgnoreSame = 5,
    AppendValue = 6,
}
