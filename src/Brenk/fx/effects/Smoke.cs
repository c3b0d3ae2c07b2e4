namespace Brenk;

/// <summary>What is left of the fallen.</summary>
/// <param name="Effect">The name of its template.</param>
/// <param name="SecondsToSmoke">From the fall until the clip has made a body vanish.</param>
/// <param name="Height">Above the ground, or above where he flies.</param>
/// <param name="Seconds">How long the smoke is seen.</param>
/// <param name="Shake">A row of the table of shakes, or 0.</param>
public sealed record Smoke(string Effect, float SecondsToSmoke, float Height, float Seconds, int Shake = 0)
{
    public static readonly Smoke OfGuest = new("gone", 0.30f, 1.2f, 0.7f);
    public static readonly Smoke OfStrongGuest = new("goneBig", 0.30f, 1.2f, 0.8f);
    public static readonly Smoke OfKing = new("goneKing", 0.56f, 0.3f, 1.5f, Shake: 2);
    public static readonly Smoke OfSpirit = new("goneSpirit", 0.62f, 0.3f, 1.3f);
}
