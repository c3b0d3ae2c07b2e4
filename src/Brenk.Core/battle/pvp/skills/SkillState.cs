namespace Brenk;

public enum SkillState
{
    /// <summary>It may be cast.</summary>
    Enter = 0,
    Begin = 1,
    Runing = 2,
    End = 3,
}
