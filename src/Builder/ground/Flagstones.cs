namespace Builder;

/// <summary>
/// The pale stones that guests walk on. Each is all that lies nearest to its own point, and it is there or not as a whole,
/// so none is ever cut and the lane's border is ragged by itself.
/// </summary>
sealed class Flagstones
{
    const float Wide = 1.12f, Deep = 0.96f;      // of the grid that the points are shifted from
    const int Columns = 48, Rows = 38;           // reaches beyond the picture on all sides
    const float HalfWidth = 1.72f, GoalRadius = 2.7f;

    static readonly Vector3 Joint = Tone.Of("#37524F"), Cool = Tone.Of("#9DA9B4"), Warm = Tone.Of("#C2C2BA");
    static readonly Vector2 Origin = new(-27, -17.5f), LitSide = Vector2.Normalize(new(-1, -1));

    readonly Stone[] mStones = new Stone[Columns * Rows];

    public Flagstones(Lane lane, Vector2 goal)
    {
        for (var row = 0; row < Rows; row++)
        {
            for (var column = 0; column < Columns; column++)
                mStones[row * Columns + column] = Lay(column, row, lane, goal);
        }
    }

    readonly record struct Stone(Vector2 At, bool IsLaid, Vector3 Color);

    static Stone Lay(int column, int row, Lane lane, Vector2 goal)
    {
        float Random(int kind) => Noise.Cell(column, row, kind) * 2 - 1;

        var at = Origin + new Vector2((column + row % 2 * 0.5f) * Wide + 0.35f * Random(20), row * Deep + 0.26f * Random(21));
        var isAtGoal = Vector2.Distance(at, goal) < GoalRadius;
        var fromLane = isAtGoal ? 0 : lane.Distance(at);
        var isMissing = fromLane > 1.1f && Noise.Cell(column, row, 22) < 0.08f;

        var color = Tone.Mix(Cool, Warm, Noise.Cell(column, row, 23)) * (1 + 0.07f * Random(24));
        return new(at, fromLane < HalfWidth && !isMissing, color * (1 - 0.16f * Tone.Step(0.7f, HalfWidth, fromLane)));
    }

    /// <summary>The lawn with the stone that lies on it, if any.</summary>
    public Vector3 Over(Vector3 lawn, Vector2 at)
    {
        var row = Math.Clamp((int)MathF.Round((at.Y - Origin.Y) / Deep), 2, Rows - 3);
        var column = Math.Clamp((int)MathF.Round((at.X - Origin.X) / Wide - row % 2 * 0.5f), 2, Columns - 3);
        var near = mStones.AsSpan((row - 2) * Columns + column - 2, 4 * Columns + 5);

        var stone = Nearest(near, at);
        if (!stone.IsLaid)
            return lawn;

        var (edge, outward) = Edge(near, stone, at);
        var bevel = (1 - Tone.Step(0.06f, 0.17f, edge)) * Vector2.Dot(outward, LitSide);
        return Tone.Mix(Joint, stone.Color * (1 + bevel * (bevel > 0 ? 0.26f : 0.34f)), Tone.Step(0.035f, 0.075f, edge));
    }

    static Stone Nearest(ReadOnlySpan<Stone> near, Vector2 at)
    {
        var (best, nearest) = (default(Stone), float.MaxValue);
        for (var row = 0; row < near.Length; row += Columns)
        {
            foreach (ref readonly var stone in near.Slice(row, 5))
            {
                var distance = Vector2.DistanceSquared(stone.At, at);
                if (distance < nearest)
                    (best, nearest) = (stone, distance);
            }
        }

        return best;
    }

    /// <summary>How far it is to the border with a neighbour, and which way.</summary>
    static (float Distance, Vector2 Outward) Edge(ReadOnlySpan<Stone> near, Stone stone, Vector2 at)
    {
        var (best, nearest) = (Vector2.Zero, float.MaxValue);
        for (var row = 0; row < near.Length; row += Columns)
        {
            foreach (ref readonly var other in near.Slice(row, 5))
            {
                if (other.At == stone.At)
                    continue;

                var outward = Vector2.Normalize(other.At - stone.At);
                var distance = Vector2.Dot((other.At + stone.At) / 2 - at, outward);
                if (distance < nearest)
                    (best, nearest) = (outward, distance);
            }
        }

        return (nearest, best);
    }
}
