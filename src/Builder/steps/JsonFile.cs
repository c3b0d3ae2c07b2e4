using System.Text.Json;

namespace Builder;

/// <summary>Reads the tables that people write by hand.</summary>
static class JsonFile
{
    static readonly JsonSerializerOptions Options = new(JsonSerializerDefaults.Web)
    {
        AllowTrailingCommas = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
    };

    /// <exception cref="FormatException">The file is no JSON of this form; the message names file and place.</exception>
    public static T Read<T>(string file) => Parse<T>(file, File.ReadAllText(file));

    /// <summary>The same for a text that was taken from the file.</summary>
    public static T Parse<T>(string file, string text)
    {
        try
        {
            return JsonSerializer.Deserialize<T>(text, Options) ?? throw new FormatException($"{file} is empty");
        }
        catch (JsonException e)
        {
            throw new FormatException($"{file}: {e.Message}", e);
        }
    }
}
