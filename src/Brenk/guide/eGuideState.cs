namespace Brenk.Guide;

/// <summary>What the scripts' guide is doing.</summary>
[Lua]
public enum eGuideState
{
    Stop = 1,
    Step,
    Normal,
    CheckCondition,
}
