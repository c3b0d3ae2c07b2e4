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
        for (var i = 0; i < clips.Clips.Count; i++)
            made.Add(clips.Clips[i].Name, new AnimatorState(clips.Clips[i].Name, i, 1, ""));
        return made;
    }

    /// <summary>Makes the states of a .controller file.</summary>
    internal static AnimatorStates Read(string file, JsonElement json)
    {
        var made = new AnimatorStates { Name = Path.GetFileNameWithoutExtension(file) };
        if (json.TryGetProperty("states", out var states))
        {
            foreach (var state in states.EnumerateObject())
                made.ReadState(file, state);
        }

        if (json.TryGetProperty("ints", out var ints))
        {
            foreach (var parameter in ints.EnumerateObject())
            {
                foreach (var value in parameter.Value.EnumerateObject())
                    made.ints[(TextHash.Of(parameter.Name), int.Parse(value.Name))] = value.Value.GetString()!;
            }
        }

        if (json.TryGetProperty("default", out var first))
            made.Default = first.GetString()!;
        return made;
    }

    internal AnimatorState? Find(string state) => states.GetValueOrDefault(state);

    internal string? StateFor(int parameter, int value) => ints.GetValueOrDefault((parameter, value));

    void ReadState(string file, JsonProperty state)
    {
        var path = state.Value.TryGetProperty("clip", out var named) ? named.GetString()! : "";
        if (TemplateValues.Read(named, typeof(Clip)) is not Clip clip)
        {
            Log.Error($"{file}: the state \"{state.Name}\" is left out, there is no clip \"{path}\"");
            return;
        }

        Set.Add(clip);
        var speed = state.Value.TryGetProperty("speed", out var factor) ? factor.GetSingle() : 1;
        var next = state.Value.TryGetProperty("next", out var follower) ? follower.GetString()! : "";
        Add(state.Name, new AnimatorState(state.Name, Set.Clips.Count - 1, speed, next));
    }

    void Add(string name, AnimatorState state)
    {
        if (states.Count == 0)
            Default = name;
        states.TryAdd(name, state);
    }
}

/// <summary>Clip counts within the set of clips.</summary>
internal sealed record AnimatorState(string Name, int Clip, float Speed, string Next);
