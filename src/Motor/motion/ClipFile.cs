using System.Text.Json;

namespace Motor;

/// <summary>Reads an .anim file. What it can't read is reported and left out.</summary>
internal sealed class ClipFile(string file, JsonElement json)
{
    public Clip Read()
    {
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
                clip.AddEvent(call.GetProperty("at").GetSingle(), call.GetProperty("call").GetString()!, call.TryGetProperty("value", out var value) ? value.GetInt32() : null);
        }

        return clip;
    }

    void ReadNode(Clip clip, JsonProperty node)
    {
        var place = new CurveTrack(node.Name);
        foreach (var track in node.Value.EnumerateObject())
        {
            try
            {
                if (track.Name == FieldTrack.Active)
                    clip.Fields.Add(new StepTrack(node.Name, "", track.Name, Keys(track.Value, typeof(bool))));
                else if (track.Name.Split('.')[0] is not ("at" or "turn" or "scale") || !place.Add(track.Name, ToCurve(track.Value)))
                    clip.Fields.Add(ReadField(node.Name, track));
            }
            catch (Exception e) when (e is FormatException or InvalidOperationException or KeyNotFoundException or IndexOutOfRangeException)
            {
                Log.Error($"{file}: the track \"{track.Name}\" of \"{node.Name}\" is left out: {e.Message}");
            }
        }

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
            return new NumberTrack(node, names[0], names[1], Axis(names[2]), ToCurve(track.Value));
        return member.Type == typeof(float) || member.Type == typeof(int)
            ? new NumberTrack(node, names[0], names[1], -1, ToCurve(track.Value))
            : new StepTrack(node, names[0], names[1], Keys(track.Value, member.Type));
    }

    static int Axis(string name) => name.ToLowerInvariant() switch
    {
        "x" or "r" => 0,
        "y" or "g" => 1,
        "z" or "b" => 2,
        "w" or "a" => 3,
        _ => throw new FormatException($"\"{name}\" is none of x, y, z and w"),
    };

    static Curve ToCurve(JsonElement keys) => (Curve)TemplateValues.Read(keys, typeof(Curve))!;

    static (float, object?)[] Keys(JsonElement keys, Type type) =>
        [.. keys.EnumerateArray().Select(key => (key[0].GetSingle(), TemplateValues.Read(key[1], type)))];
}
