namespace Brenk;

/// <summary>Remembers how many components wait for their next use, now and at most.</summary>
public sealed class Calculation : Behaviour
{
    const int Interval = 5;

    public int ObjectPoolCount { get; private set; }
    public int MaxObjectPoolCount { get; private set; }

    protected override void Update(float seconds)
    {
        if (Clock.Frame % Interval != 0)
            return;

        ObjectPoolCount = Gamer.Pool.AllPoolCount;
        MaxObjectPoolCount = Math.Max(MaxObjectPoolCount, ObjectPoolCount);
    }
}
