/*
 * Maps state names to clips, and pairs of parameter and value to state names, for the Animator.
 * Read builds the tables from JSON and fills a clip set of its own; Of derives them from a set
 * that exists already. The Animator then asks Find when a state begins and StateFor when a number
 * is set.
 */
using System.Text.Json;

namespace Motor;

/// <summary>The states of an animator: which clip each plays, what follows it, and which numbers lead to it.</summary>
public sealed class AnimatorStates : EngineObject
{
    readonly Dictionary<string, AnimatorState> states = [];
    readonly Dictionary<(int Parameter, int Value), string> ints = [];

    internal ClipSet Set { get; } = new();
    internal string Default { get; private set; } = "";

    /// <summary>One state per clip, named after it.</summary>
    internal static AnimatorStates Of(ClipSet clips)
    {
        var made = new AnimatorStates();
        // The index counts in the set passed in, as the made object's own Set stays empty here;
        // the Animator takes its clips from the clip player in that case.
        for (var i = 0; i < clips.Clips.Count; i++)
            made.Add(clips.Clips[i].Name, new AnimatorState(clips.Clips[i].Name, i, 1, ""));
        return made;
    }

    /// <summary>Makes the states of a .controller file. What can't be read is reported and left out.</summary>
    internal static AnimatorStates Read(string file, JsonElement json)
    {
        var made = new AnimatorStates { Name = Path.GetFileNameWithoutExtension(file) };
        var reader = new ValueReader(file, null);
        if (json.TryGetProperty("states", out var states))
        {
            foreach (var state in states.EnumerateObject())
                reader.Try($"states.{state.Name}", place => made.Add(state.Name, state.Value, reader, place));
        }

        if (json.TryGetProperty("ints", out var ints))
        {
            foreach (var parameter in ints.EnumerateObject())
            {
                // With "mood": { "2": "sad" } the key is the hash of "mood" and 2, and the value
                // "sad". A name that isn't a whole number fails in int.Parse, inside Try.
                foreach (var value in parameter.Value.EnumerateObject())
                    reader.Try($"ints.{parameter.Name}.{value.Name}", _ => made.ints[(TextHash.Of(parameter.Name), int.Parse(value.Name))] = value.Value.GetString()!);
            }
        }

        // Has to follow the states, because only a name among them is taken. Otherwise the first
        // state that was added stays the default.
        if (json.TryGetProperty("default", out var first) && first.GetString() is { } named && made.states.ContainsKey(named))
            made.Default = named;
        return made;
    }

    internal AnimatorState? Find(string state) => states.GetValueOrDefault(state);

    /// <summary>
    /// Null when nothing is tied to the pair. The name found may lack a state, which the Animator's
    /// Play then ignores.
    /// </summary>
    internal string? StateFor(int parameter, int value) => ints.GetValueOrDefault((parameter, value));

    void Add(string name, JsonElement json, ValueReader reader, string place)
    {
        // The clip goes in first, because the state refers to it below as the last of the set.
        Set.Add((Clip)reader.Read(json.GetProperty("clip"), typeof(Clip), place)!);
        var speed = json.TryGetProperty("speed", out var factor) ? factor.GetSingle() : 1;
        var next = json.TryGetProperty("next", out var follower) ? follower.GetString()! : "";
        Add(name, new AnimatorState(name, Set.Clips.Count - 1, speed, next));
    }

    void Add(string name, AnimatorState state)
    {
        // The first state becomes the default. Of several with one name the first stays, since
        // TryAdd does not replace it.
        if (states.Count == 0)
            Default = name;
        states.TryAdd(name, state);
    }
}

/// <summary>Clip counts within the set of clips.</summary>
internal sealed record AnimatorState(string Name, int Clip, float Speed, string Next);
