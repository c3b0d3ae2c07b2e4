using System.Numerics;

namespace Builder;

/// <summary>How far a node has moved from its place at rest.</summary>
sealed class Pose
{
    public Vector3 At;

    /// <summary>Degrees about x (front goes down), y (front goes right) and z (right side goes up).</summary>
    public Vector3 Turn;

    public Vector3 Scale = Vector3.One;

    public void Reset() => (At, Turn, Scale) = (Vector3.Zero, Vector3.Zero, Vector3.One);

    /// <summary>Changes the height and keeps the volume, so that it looks soft.</summary>
    public void Squash(float height) => Scale = new Vector3(1 / MathF.Sqrt(height), height, 1 / MathF.Sqrt(height));
}

/// <summary>A unit on the strings of its motions. They may pull any node; those the unit lacks move nothing.</summary>
sealed class Puppet(string name, string gait, IEnumerable<string> nodes)
{
    readonly Dictionary<string, Pose> mPoses = nodes.ToDictionary(node => node, _ => new Pose());
    readonly Pose mNothing = new();

    /// <summary>The number that tables give it.</summary>
    public string Name { get; } = name;

    public string Gait { get; } = gait;
    public IReadOnlyDictionary<string, Pose> Poses => mPoses;

    public Pose this[string node] => mPoses.GetValueOrDefault(node, mNothing);
    public Pose Body => this["body"];

    /// <summary>How far its eyes are open: 1 as usual.</summary>
    public void OpenEyes(float share)
    {
        foreach (var (node, pose) in mPoses)
        {
            if (node.EndsWith(".eyes"))
                pose.Scale = new Vector3(1, share, 1);
        }
    }

    public void Reset()
    {
        foreach (var pose in mPoses.Values)
            pose.Reset();
    }
}
