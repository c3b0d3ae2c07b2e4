using System.Text.Json;

namespace Motor;

/// <summary>A recorded movement of an object and what hangs on it.</summary>
public sealed class Clip : EngineObject
{
    readonly List<(float At, string Call, int? Value)> events = [];

    internal Clip(string name, float length, WrapMode wrap)
    {
        Name = name;
        Length = length;
        Wrap = wrap == WrapMode.Default ? WrapMode.Once : wrap;
    }

    public float Length { get; }
    public WrapMode Wrap { get; }

    internal List<NodeTrack> Nodes { get; } = [];
    internal List<FieldTrack> Fields { get; } = [];

    /// <summary>Makes the clip of an .anim file.</summary>
    internal static Clip Read(string file, JsonElement json) => new ClipFile(file, json).Read();

    // Models bring whole keys, straight from one to the next. A node is named by its path below the player's object.
    internal void AddPlaces(string node, float[] times, Vector3[] at) => Track(node).At = (times, at);

    internal void AddTurns(string node, float[] times, Quaternion[] turns) => Track(node).Turns = (times, turns);

    internal void AddScales(string node, float[] times, Vector3[] scales) => Track(node).Scales = (times, scales);

    internal void AddEvent(float at, string call, int? value) => events.Add((at, call, value));

    /// <summary>Moves a time on by a step, calling what lies on the way; false when the clip has ended.</summary>
    internal bool Advance(SceneObject owner, WrapMode wrap, ref float time, float step)
    {
        var mode = wrap == WrapMode.Default ? Wrap : wrap;
        var from = time;
        time += step;
        while (time >= Length)
        {
            Call(owner, from, float.PositiveInfinity);
            if (mode != WrapMode.Loop || Length <= 0)
            {
                time = Length;
                return false;
            }

            time -= Length;
            from = 0;
        }

        if (time < 0)
            time = mode == WrapMode.Loop ? time % Length + Length : 0;
        Call(owner, from, time);
        return true;
    }

    KeyTrack Track(string node)
    {
        foreach (var track in Nodes)
        {
            if (track.Node == node && track is KeyTrack keys)
                return keys;
        }

        var added = new KeyTrack(node);
        Nodes.Add(added);
        return added;
    }

    void Call(SceneObject owner, float from, float to)
    {
        foreach (var (at, call, value) in events)
        {
            if (at >= from && at < to)
                owner.Send(call, value);
        }
    }
}
