/*
 * Replaces the yard beyond a wavy edge with misty hills. Over leaves places before Edge alone;
 * past it, it starts with the sky's haze, lays the ridges over it and blends into the yard within
 * 0.12.
 */
namespace Builder;

/// <summary>The view beyond the yard: ridge behind ridge in the mist.</summary>
static class Valley
{
    const float Apart = 1.25f;

    static readonly Vector3 Mist = Tone.Of("#6E9AA6"), Far = Tone.Of("#2A4C60");
    static readonly Vector3[] Ridges = [Tone.Of("#1F4450"), Tone.Of("#2E5A68"), Tone.Of("#41707E")];

    /// <summary>Where the yard ends.</summary>
    public static float Edge(float x) => 9 + 0.35f * MathF.Sin(0.45f * x + 1) + 0.2f * MathF.Sin(1.1f * x);

    public static Vector3 Over(Vector3 yard, Vector2 at)
    {
        var height = at.Y - Edge(at.X);
        if (height < 0)
            return yard;

        var color = Tone.Mix(Mist, Far, Tone.Step(0, 7, height));
        // From the farthest ridge to the nearest, so that nearer ones cover those behind.
        for (var i = Ridges.Length - 1; i >= 0; i--)
        {
            var below = Top(at.X, i) - height;
            color = Tone.Mix(color, Tone.Mix(Ridges[i], Mist, Tone.Step(0.1f, Apart, below)), Tone.Step(0, 0.05f, below));
        }

        return Tone.Mix(yard, color, Tone.Step(0, 0.12f, height));
    }

    /// <summary>
    /// Crests lie around 1.25, 2.5 and 3.75 above the edge, give or take 0.45.
    /// </summary>
    static float Top(float x, int ridge) => (ridge + 1) * Apart + 0.9f * (Noise.Soft(x * (0.55f - 0.1f * ridge) + 31 * ridge, 7.5f) - 0.5f);
}
