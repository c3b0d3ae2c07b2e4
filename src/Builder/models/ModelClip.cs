using System.Numerics;

namespace Builder;

/// <summary>A motion of a model. Between two keys the way is straight.</summary>
public sealed record ModelClip(string Name, bool Loop, IReadOnlyList<ModelTrack> Tracks);

/// <summary>How one node moves: keys of (seconds, value). What has no keys stays as the node has it.</summary>
public sealed record ModelTrack(string Node)
{
    public SortedDictionary<float, Vector3> At { get; init; } = [];
    public SortedDictionary<float, Quaternion> Turn { get; init; } = [];
    public SortedDictionary<float, Vector3> Scale { get; init; } = [];
}
