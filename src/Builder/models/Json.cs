using System.Text.Json;
using System.Text.Json.Nodes;

namespace Builder;

/// <summary>Writes templates and tables.</summary>
static class Json
{
    static readonly JsonSerializerOptions Readable = new() { WriteIndented = true };

    public static void Write(JsonObject json, string output, string file)
    {
        var path = Path.Combine(output, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, json.ToJsonString(Readable));
    }

    /// <summary>Without the noise that floats have behind the third digit.</summary>
    public static JsonNode Number(float value) => JsonValue.Create(Math.Round((double)value, 3));

    /// <summary>A colour as it is written, if it is one.</summary>
    public static string Colour(string hex)
    {
        Motor.Maths.Color.Parse(hex);
        return hex;
    }

    public static JsonArray List(params ReadOnlySpan<float> values)
    {
        var list = new JsonArray();
        foreach (var value in values)
            list.Add(Number(value));
        return list;
    }
}
