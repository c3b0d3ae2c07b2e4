using System.Text.Json;

namespace Builder;

/// <summary>What the built files name in each other.</summary>
static class References
{
    static readonly string[] Readers = [".tmpl", ".motor", ".mat", ".asset", ".controller", ".anim", ".shader", ".glb"];

    public static bool HasSome(string file) => Readers.Contains(Path.GetExtension(file));

    /// <summary>Every text in a file that may be the path of another, without the part that "#" picks from it.</summary>
    /// <exception cref="FormatException">The file cannot be read.</exception>
    public static List<string> In(string folder, string file)
    {
        var path = Path.Combine(folder, file);
        if (path.EndsWith(".glb"))
            return [.. PartsOfModel(folder, file, "materials").Select(Shader).OfType<string>()];

        var found = new List<string>();
        try
        {
            var json = TextFile.WithoutMark(File.ReadAllBytes(path));
            JsonFile.LookForTwin(file, json);
            var reader = new Utf8JsonReader(json, JsonFile.Lenient);
            var key = "";
            while (reader.Read())
            {
                if (reader.TokenType == JsonTokenType.PropertyName)
                    key = reader.GetString()!;
                else if (reader.TokenType == JsonTokenType.String && Named(key, reader.GetString()!) is { } name)
                    found.Add(name);
            }
        }
        catch (JsonException e)
        {
            throw JsonFile.Fault(file, e);
        }

        return found;
    }

    static string? Named(string key, string text)
    {
        if (key == "shader")
            return Shader(text);

        // Places of this template begin with "@", colours with "#".
        var end = text.IndexOf('#');
        var file = end < 0 ? text : text[..end];
        return text.StartsWith('@') || !file.Contains('/') || Path.GetExtension(file) is not { Length: > 1 } ? null : file;
    }

    // The engine brings the default ones along.
    static string? Shader(string name) => name.EndsWith("/Default") ? null : $"Shader/{name}.shader";

    /// <summary>Names of a model's materials or animations. Those without a name are as good as none: nobody can ask for them.</summary>
    /// <exception cref="FormatException">The file is damaged.</exception>
    public static List<string> PartsOfModel(string folder, string file, string kind)
    {
        const int Description = 20;     // where it begins: behind the numbers of the file, its own length and its kind

        var bytes = File.ReadAllBytes(Path.Combine(folder, file));
        if (!bytes.AsSpan().StartsWith("glTF"u8) || bytes.Length < Description)
            throw new FormatException($"{file}: it is no binary glTF model (.glb)");
        if (BitConverter.ToUInt32(bytes, 8) > bytes.Length || BitConverter.ToUInt32(bytes, 12) > bytes.Length - Description)
            throw new FormatException($"{file}: its end is missing; save or copy it once more");

        try
        {
            using var json = JsonDocument.Parse(bytes.AsMemory(Description, BitConverter.ToInt32(bytes, 12)));
            return json.RootElement.TryGetProperty(kind, out var parts)
                ? [.. parts.EnumerateArray().Select(part => part.TryGetProperty("name", out var name) ? name.GetString() : null).Where(name => !string.IsNullOrEmpty(name)).OfType<string>()]
                : [];
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException)
        {
            throw new FormatException($"{file}: the description in it is damaged; save it once more", e);
        }
    }
}
