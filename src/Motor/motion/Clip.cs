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

    /// <summary>What it moves or calls that this object doesn't have, in words.</summary>
    public IEnumerable<string> MissedBy(SceneObject player)
    {
        foreach (var track in Nodes.Where(track => track.Node != "" && player.Find(track.Node) == null))
            yield return $"an object \"{track.Node}\"";
        foreach (var track in Fields.Where(track => track.Bind(player) == null))
            yield return $"what it changes on \"{track.Node}\"";
        foreach (var (_, call, _) in events)
        {
            if (!player.Components.Any(one => one.GetType().GetMethods().Any(method => method.Name == call)))
                yield return $"a method \"{call}\"";
        }
    }

    // Models bring whole keys, straight from one to the next. A node is named by its path below the player's object.
    internal void AddPlaces(string node, float[] times, Vector3[] at) => Track(node).At = (times, at);

    internal void AddTurns(string node, float[] times, Quaternion[] turns) => Track(node).Turns = (times, turns);

    internal void AddScales(string node, float[] times, Vector3[] scales) => Track(node).Scales = (times, scales);

    internal void AddEvent(float at, string call, int? value) => events.Add((MathF.Min(at, Length), call, value));

    /// <summary>Moves a time on by a step; false when that leads to the clip's end, or backwards to its beginning.</summary>
    internal bool Advance(WrapMode wrap, ref float time, float step)
    {
        time += step;
        if (Loops(wrap))
        {
            time %= Length;
            if (time < 0)
                time += Length;
            return true;
        }

        var isOver = step > 0 ? time >= Length : step < 0 && time <= 0;
        time = Math.Clamp(time, 0, Length);
        return !isOver;
    }

    /// <summary>
    /// Calls what a step reaches, in each of its rounds, until one of the calls switches the player off. What stands at the
    /// beginning belongs to the first step. Nothing is called backwards.
    /// </summary>
    internal void CallEvents(Component player, WrapMode wrap, float from, float step)
    {
        if (events.Count == 0 || step <= 0)
            return;

        const float Beginning = -1;
        var (after, to) = (from > 0 ? from : Beginning, from + step);
        var isOn = player.IsActive;         // the clip itself may have switched it off, and yet has something to call
        for (; Loops(wrap) && to > Length; to -= Length)
        {
            CallBetween(player, isOn, after, Length);
            after = Beginning;
        }

        CallBetween(player, isOn, after, to);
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

    bool Loops(WrapMode wrap) => Length > 0 && (wrap == WrapMode.Default ? Wrap : wrap) == WrapMode.Loop;

    void CallBetween(Component player, bool isOn, float after, float to)
    {
        foreach (var (at, call, value) in events)
        {
            if (at <= after || at > to || (isOn && !player.IsActive))
                continue;

            try
            {
                player.Owner.Send(call, value);
            }
            catch (Exception e)
            {
                player.Report(call, e);
            }
        }
    }
}
