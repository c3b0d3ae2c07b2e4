namespace Brenk;

/// <summary>
/// Turns a unit back towards the player, so that it never shows its back: faces are what tells units apart.
/// It sits below the node that the battle turns.
/// </summary>
public sealed class UnitLook : Behaviour
{
    const float ToPlayer = 180;              // the player sits where -z leads
    const float Behind = 179;                // from here on there is no telling which side is nearer
    const float DegreesPerSecond = 720;      // so that nobody jumps round a corner

    float mLastTurn, mSeenTurn;
    bool mIsNew;

    /// <summary>How much of its turn is seen: 1 all of it, 0 always the face.</summary>
    [TemplateField] public float Shown { get; set; } = 0.6f;

    /// <summary>Of the body; shadows are as wide.</summary>
    [TemplateField] public float Radius { get; set; } = 1;

    protected override void OnEnable() => mIsNew = true;

    protected override void LateUpdate(float seconds)
    {
        var turn = Angles.Difference(ToPlayer, Owner.Parent?.Euler.Y ?? 0);
        if (MathF.Abs(turn) > Behind && turn * mLastTurn < 0)
            turn = -turn;
        mLastTurn = turn;
        mSeenTurn = mIsNew ? turn : Numbers.MoveTowards(mSeenTurn, turn, DegreesPerSecond * seconds);
        mIsNew = false;
        Owner.LocalEuler = new Vector3(0, Shown * mSeenTurn - turn, 0);
    }
}
