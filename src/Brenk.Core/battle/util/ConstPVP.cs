namespace Brenk;

public static class ConstPVP
{
    /// <summary>Writes every hit, heal and draw into the battle log.</summary>
    public static bool LOGBattleDebug { get; set; }

    /// <summary>Writes who fights, and who has done how much, into logs of their own.</summary>
    public static bool LOGBattle { get; set; }

    /// <summary>How long a contest may last, in frames; half pauses do not count.</summary>
    public static int PVPBattleMaxFrame { get; set; } = 30_000;

    // How each side looks at first, in angles.
    public static Vector3 AttackRotation { get; } = new(0, 110, 0);
    public static Vector3 DefenseRotation { get; } = new(0, 260, 0);

    public const float FEAR_MOVE_FACTOR = 0.5f;
    public const int PVP_HURT_FRAME_COUNT = 10;

    /// <summary>Frames after which a way is looked for anew.</summary>
    public const int MaxSearchTime = 30;
    public const int REMOVE_BUFF_FX = 130026002;
    public const int ADD_DAMAGE_HIT_FX = 110024001;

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
