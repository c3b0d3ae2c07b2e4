namespace Motor;

/// <summary>Single numbers of a place that follow curves, as clip files have them.</summary>
internal sealed class CurveTrack(string node) : NodeTrack(node)
{
    readonly Curve?[] at = new Curve?[3], turn = new Curve?[3], scale = new Curve?[3];

    public override Moves Moves => (Has(at) ? Moves.At : 0) | (Has(turn) ? Moves.Turn : 0) | (Has(scale) ? Moves.Scale : 0);

    /// <summary>Adds the curve of "at.x", "turn.z" and the like; false for any other name.</summary>
    public bool Add(string name, Curve curve)
    {
        var curves = name.Split('.')[0].ToLowerInvariant() switch { "at" => at, "turn" => turn, "scale" => scale, _ => null };
        var axis = name.Length < 2 || name[^2] != '.' ? -1 : "xyz".IndexOf(char.ToLowerInvariant(name[^1]));
        if (curves == null || axis < 0)
            return false;

        curves[axis] = curve;
        return true;
    }

    public override void Apply(float time, ref Place place, ref Marks marks)
    {
        place.At = Along(at, time, place.At);
        place.Scale = Along(scale, time, place.Scale);
        if (Has(turn))
            place.Turn = Angles.ToRotation(Along(turn, time, Angles.ToEuler(place.Turn)));
    }

    static bool Has(Curve?[] curves) => curves[0] != null || curves[1] != null || curves[2] != null;

    static Vector3 Along(Curve?[] curves, float time, Vector3 rest) =>
        new(curves[0]?.At(time) ?? rest.X, curves[1]?.At(time) ?? rest.Y, curves[2]?.At(time) ?? rest.Z);
}
