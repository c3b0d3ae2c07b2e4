namespace Brenk;

public static class ConstPVP
{
    /// <summary>Writes every hit, heal and draw into the battle log.</summary>
    public static bool LOGBattleDebug { get; set; }

    /// <summary>The clip of an animation state, for those without one of their own.</summary>
    public static IReadOnlyDictionary<eAnimationState, string> State2Name { get; } = new Dictionary<eAnimationState, string>
    {
        [eAnimationState.Move] = ConstString.Move,
        [eAnimationState.Act] = ConstString.Act,
        [eAnimationState.Idle] = ConstString.Idle,
        [eAnimationState.Dead] = ConstString.Dead,
        [eAnimationState.GotHurt] = ConstString.Hurt,
        [eAnimationState.Stunned] = ConstString.Stunned,
    };
}
