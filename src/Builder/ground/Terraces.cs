/*
 * Cuts the lawn into steps along a wavy slope and paints a strip of stones under each edge. Over
 * finds how far a place lies below the next edge, darkens the grass near the wall and returns it,
 * or paints the wall itself.
 */
namespace Builder;

/// <summary>Low walls across the slope: a moonlit edge of stones and the shade below it.</summary>
static class Terraces
{
    const float Apart = 3.1f, WallHeight = 0.34f;

    static readonly Vector3 Stone = Tone.Of("#5F7A7C"), StoneDark = Tone.Of("#33504F"), Joint = Tone.Of("#1C353A");

    public static Vector3 Over(Vector3 lawn, Vector2 at)
    {
        var slope = at.Y + 0.55f * MathF.Sin(0.28f * at.X + 0.8f) + 0.12f * MathF.Sin(1.3f * at.X);
        var step = MathF.Floor(slope / Apart);
        // Slope 5 lies in step 1, and the next edge at 6.2 is 1.2 away: grass, just within the
        // shade that starts at 1.24.
        var below = (step + 1) * Apart - slope;              // down from the next edge
        lawn *= 1 - 0.45f * Tone.Step(WallHeight + 0.9f, WallHeight, below);
        if (below > WallHeight)
            return lawn;

        // The share of step shifts the stones of each wall, so that joints do not line up.
        var turn = at.X / 0.62f + step * 0.37f;
        var across = MathF.Abs(turn - MathF.Floor(turn) - 0.5f) * 2;
        var wall = Tone.Mix(Stone, StoneDark, below / WallHeight) * (0.88f + 0.24f * Noise.Cell((int)MathF.Floor(turn), (int)step, 40));
        return Tone.Mix(wall, Joint, MathF.Max(Tone.Step(0.86f, 0.96f, across), Tone.Step(WallHeight - 0.05f, WallHeight, below)));
    }
}
