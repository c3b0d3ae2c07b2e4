namespace Brenk;

/// <summary>How often each hero has cast each of his skills, in the battle that runs or has just ended.</summary>
static class HeroCasts
{
    public static Counters All { get; } = new();
}
