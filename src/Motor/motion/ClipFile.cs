/*
 * Builds a Clip from JSON: first its wrap mode and length, then the tracks of each node, then the
 * events. ReadNode gathers a node's movements in one CurveTrack and makes field tracks of the
 * rest, for which ReadField finds component and member by name. Helpers throw FormatException for
 * what they can't use, and Try stands around each single track and event, so that one failure
 * doesn't cost the others.
 */
using System.Text.Json;

namespace Motor;

/// <summary>Reads an .anim file. What it can't read is reported and left out.</summary>
internal sealed class ClipFile(string file, JsonElement json)
{
    readonly ValueReader reader = new(file, null);

    public Clip Read()
    {
        // Upper and lower case are alike. A missing or unknown mode gives Once, as does Default,
        // which the clip's constructor replaces.
        var wrap = json.TryGetProperty("wrap", out var mode) && Enum.TryParse<WrapMode>(mode.GetString(), true, out var given) ? given : WrapMode.Once;
        var clip = new Clip(Path.GetFileNameWithoutExtension(file), json.TryGetProperty("length", out var length) ? length.GetSingle() : 0, wrap);
        if (json.TryGetProperty("tracks", out var nodes))
        {
            foreach (var node in nodes.EnumerateObject())
                ReadNode(clip, node);
        }

        if (json.TryGetProperty("events", out var events))
        {
            foreach (var call in events.EnumerateArray())
                reader.Try("events", _ => ReadEvent(clip, call));
        }

        return clip;
    }

    static void ReadEvent(Clip clip, JsonElement json)
    {
        int? value = json.TryGetProperty("value", out var number) ? number.GetInt32() : null;
        // AddEvent moves a late event to the clip's end: one at 3 seconds in a clip of 2 is called
        // at 2.
        clip.AddEvent(json.GetProperty("at").GetSingle(), json.GetProperty("call").GetString()!, value);
    }

    void ReadNode(Clip clip, JsonProperty node)
    {
        var place = new CurveTrack(node.Name);
        foreach (var track in node.Value.EnumerateObject())
        {
            reader.Try($"tracks.\"{node.Name}\".{track.Name}", _ =>
            {
                if (track.Name == FieldTrack.Active)
                    clip.Fields.Add(new StepTrack(node.Name, "", track.Name, Keys(track.Value, typeof(bool))));
                else if (track.Name.Split('.')[0] is not ("at" or "turn" or "scale") || !place.Add(track.Name, ToCurve(track.Value)))
                    clip.Fields.Add(ReadField(node.Name, track));
            });
        }

        // A node that only has field tracks gets no movement track.
        if (place.Moves != Moves.None)
            clip.Nodes.Add(place);
    }

    // "Image.sprite" holds values, "Image.fillAmount" follows a curve, so does one number of "Image.color.w".
    static FieldTrack ReadField(string node, JsonProperty track)
    {
        var names = track.Name.Split('.');
        if (names.Length is not (2 or 3) || ComponentTypes.Find(names[0]) is not { } type)
            throw new FormatException("there is no such component");
        if (TemplateValues.Member(type, names[1]) is not { } member)
            throw new FormatException("there is no such field");

        if (names.Length == 3)
            return new NumberTrack(node, names[0], names[1], Axis(names[2], member.Type), ToCurve(track.Value));
        // The axis -1 stands for the member as a whole. Only float and int follow a curve; other
        // types step from one value to the next.
        return member.Type == typeof(float) || member.Type == typeof(int)
            ? new NumberTrack(node, names[0], names[1], -1, ToCurve(track.Value))
            : new StepTrack(node, names[0], names[1], Keys(track.Value, member.Type));
    }

    static int Axis(string name, Type whole)
    {
        var count = whole == typeof(Vector2) ? 2 : whole == typeof(Vector3) ? 3 : whole == typeof(Vector4) || whole == typeof(Color) ? 4 : 0;
        // An unknown name yields the count itself and so fails the check below. On a Vector2, "y"
        // is 1 and passes, while "z" is 2 and throws; a type without axes has count 0 and refuses
        // every name.
        var axis = name.ToLowerInvariant() switch { "x" or "r" => 0, "y" or "g" => 1, "z" or "b" => 2, "w" or "a" => 3, _ => count };
        return axis < count ? axis : throw new FormatException($"a {whole.Name} has no \"{name}\"");
    }

    static Curve ToCurve(JsonElement keys) => (Curve)TemplateValues.Read(keys, typeof(Curve))!;

    /// <summary>
    /// Each key is an array of a time and a value. An empty list is refused, so a StepTrack made
    /// here has at least one key.
    /// </summary>
    static (float, object?)[] Keys(JsonElement keys, Type type) => keys.GetArrayLength() > 0
        ? [.. keys.EnumerateArray().Select(key => (key[0].GetSingle(), TemplateValues.Read(key[1], type)))]
        : throw new FormatException("it has no keys");
}
