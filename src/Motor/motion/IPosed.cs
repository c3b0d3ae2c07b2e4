namespace Motor;

/// <summary>Moves on by itself in every frame.</summary>
internal interface IPosed
{
    void Step(float seconds);
}
