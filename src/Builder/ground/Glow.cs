namespace Builder;

/// <summary>How much lantern light reaches a place, and what the night does to it. Ground and things on it share this.</summary>
sealed class Glow(Land map)
{
    readonly Vector2[] mLanterns = [.. map.Lanterns];
    readonly Vector2 mGoal = map.Goal;

    public float Warmth(Vector2 at)
    {
        var sum = 1.1f * MathF.Exp(-Vector2.DistanceSquared(at, mGoal) / 14);
        foreach (var lantern in mLanterns)
            sum += MathF.Exp(-Vector2.DistanceSquared(at, lantern) / 7.5f);
        return 1 - MathF.Exp(-1.1f * sum);
    }

    /// <summary>Darker and bluer toward the borders of the picture.</summary>
    public static Vector3 Frame(Vector2 at)
    {
        var reach = new Vector2(at.X / 19, (at.Y + 0.3f) / 12.5f).Length();
        return Tone.Mix(Vector3.One, new(0.50f, 0.58f, 0.72f), Tone.Step(0.55f, 1.15f, reach));
    }
}
