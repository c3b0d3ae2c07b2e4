/*
 * Samples the formulas of Motions into keyframe tracks. The public Shoot records the motions of a
 * unit first, then finds for each node and channel whether some motion leaves the rest pose, and
 * thins the keys last. The order matters, because a clip also needs a key for what only another
 * clip moves. The recordings share one puppet, which is left in the last pose taken.
 */
using System.Numerics;
using Motor.Maths;

namespace Builder;

/// <summary>Takes the pictures of a motion: 30 a second, without those that a straight line gives as well.</summary>
static class Film
{
    const int Rate = 30;
    const float Tolerance = 0.002f;

    /// <summary>All motions of a unit whose nodes rest at these places.</summary>
    public static List<ModelClip> Shoot(Puppet unit, IReadOnlyDictionary<string, Vector3> rest)
    {
        var shots = Motions.Of(unit).Select(motion => (Motion: motion, Tracks: Shoot(unit, rest, motion))).ToList();

        // What one clip moves, all others must hold still: a lid blown off would stay in the air when a hit cuts the throw short.
        bool Moves<T>(string node, Func<ModelTrack, SortedDictionary<float, T>> keys, T atRest) where T : IEquatable<T> =>
            shots.Exists(shot => keys(shot.Tracks[node]).Values.Any(value => !value.Equals(atRest)));

        // Compared exactly, without Tolerance. A channel at rest in all shots gets no keys;
        // otherwise even a clip that holds it still keeps one.
        var moving = unit.Poses.Keys.ToDictionary(node => node, node => (
            At: Moves(node, track => track.At, rest[node]),
            Turn: Moves(node, track => track.Turn, Quaternion.Identity),
            Scale: Moves(node, track => track.Scale, Vector3.One)));

        return shots.SelectMany(shot =>
        {
            var tracks = shot.Tracks.Values.Select(track => new ModelTrack(track.Node)
            {
                At = moving[track.Node].At ? Thinned(track.At, Vector3.Lerp, Vector3.Distance) : [],
                Turn = moving[track.Node].Turn ? Thinned(track.Turn, Quaternion.Slerp, Distance) : [],
                Scale = moving[track.Node].Scale ? Thinned(track.Scale, Vector3.Lerp, Vector3.Distance) : [],
            }).ToList();
            return shot.Motion.Names.Select(name => new ModelClip(name, shot.Motion.Loop, tracks));
        }).ToList();
    }

    static Dictionary<string, ModelTrack> Shoot(Puppet unit, IReadOnlyDictionary<string, Vector3> rest, Motion motion)
    {
        var tracks = unit.Poses.Keys.ToDictionary(node => node, node => new ModelTrack(node));
        // 0.9 s give 27 steps, and the 0.01 keeps a rounding error from adding a 28th. 0.25 s give
        // 7.5, so 8: the last two pictures are at 7/30 and exactly 0.25.
        var pictures = (int)MathF.Ceiling(motion.Seconds * Rate - 0.01f);
        for (var picture = 0; picture <= pictures; picture++)
        {
            var time = picture == pictures ? motion.Seconds : (float)picture / Rate;
            // A pose sets only what it moves; without the reset, values of the previous picture or
            // motion would stay.
            unit.Reset();
            motion.Pose(unit, time);
            foreach (var (node, pose) in unit.Poses)
            {
                var track = tracks[node];
                // The place is an offset from rest, turn and size are taken as they are. A node
                // missing in rest throws.
                track.At[time] = rest[node] + pose.At;
                track.Turn[time] = Angles.ToRotation(pose.Turn);
                track.Scale[time] = pose.Scale;
            }
        }

        return tracks;
    }

    static SortedDictionary<float, T> Thinned<T>(SortedDictionary<float, T> keys, Func<T, T, float, T> between, Func<T, T, float> distance)
    {
        var all = keys.ToArray();
        var kept = new SortedDictionary<float, T> { { all[0].Key, all[0].Value } };
        if (all.All(key => distance(key.Value, all[0].Value) < Tolerance))
            return kept;

        bool IsStraight(int from, int to)
        {
            for (var i = from + 1; i < to; i++)
            {
                // By time, not by index, since the last step can be shorter.
                var share = (all[i].Key - all[from].Key) / (all[to].Key - all[from].Key);
                if (distance(between(all[from].Value, all[to].Value, share), all[i].Value) > Tolerance)
                    return false;
            }

            return true;
        }

        for (var (from, to) = (0, 1); to < all.Length; to++)
        {
            // Drops a key while the line from the last kept key to the next one stays close to
            // everything between. Values 0, 1, 2, 2 at even steps keep the first, third and
            // fourth.
            if (to < all.Length - 1 && IsStraight(from, to + 1))
                continue;

            kept[all[to].Key] = all[to].Value;
            from = to;
        }

        return kept;
    }

    // A rotation and its negative are the same turn.
    static float Distance(Quaternion a, Quaternion b) => MathF.Min((a - b).Length(), (a + b).Length());
}
