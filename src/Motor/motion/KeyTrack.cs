/*
 * Moves a node along stored keys: Apply overwrites just the parts of the place that have keys, so
 * the others keep the resting value passed in. Find searches the times of one part, and each part
 * has its own mark because their times may differ.
 */
namespace Motor;

/// <summary>Whole keys as models bring them, straight from one to the next.</summary>
internal sealed class KeyTrack(string node) : NodeTrack(node)
{
    public (float[] Times, Vector3[] Values)? At { get; set; }
    public (float[] Times, Quaternion[] Values)? Turns { get; set; }
    public (float[] Times, Vector3[] Values)? Scales { get; set; }

    public override Moves Moves =>
        (At == null ? 0 : Moves.At) | (Turns == null ? 0 : Moves.Turn) | (Scales == null ? 0 : Moves.Scale);

    public override void Apply(float time, ref Place place, ref Marks marks)
    {
        if (At is { } at)
        {
            var (key, share) = Find(at.Times, time, ref marks.At);
            place.At = share == 0 ? at.Values[key] : at.Values[key] + (at.Values[key + 1] - at.Values[key]) * share;
        }

        if (Turns is { } turns)
        {
            var (key, share) = Find(turns.Times, time, ref marks.Turn);
            place.Turn = share == 0 ? turns.Values[key] : Quaternion.Lerp(turns.Values[key], turns.Values[key + 1], share);
        }

        if (Scales is { } scales)
        {
            var (key, share) = Find(scales.Times, time, ref marks.Scale);
            place.Scale = share == 0 ? scales.Values[key] : scales.Values[key] + (scales.Values[key + 1] - scales.Values[key]) * share;
        }
    }

    // Time mostly goes on a little, so the key is where it was or the next one.
    static (int Key, float Share) Find(float[] times, float time, ref int mark)
    {
        // The marks belong to the node, not to the clip, so after a loop or a change of clip one
        // may lie too far on; the search then begins again at the first key.
        if (mark >= times.Length || times[mark] > time)
            mark = 0;
        while (mark + 1 < times.Length && times[mark + 1] <= time)
            mark++;
        // Share 0 tells Apply to take the key as it is, so key + 1 is not read past the end;
        // before the first key, its value holds.
        if (mark + 1 == times.Length || time <= times[mark])
            return (mark, 0);

        // With times 0, 1, 3 and time 2 the mark is 1 and the share (2 - 1) / (3 - 1) = 0.5.
        return (mark, (time - times[mark]) / (times[mark + 1] - times[mark]));
    }
}
