namespace Motor;

/// <summary>One thing a finger did: it moved, or a button changed where it was.</summary>
internal readonly record struct PointerAct(int Finger, Vector2 Position, int Button, bool Down)
{
    public const int Move = -1;
}
