using System.Collections;
using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;
using System.Text.RegularExpressions;

namespace Builder;

/// <summary>Reads the tables that people write by hand.</summary>
static partial class JsonFile
{
    static readonly JsonSerializerOptions Options = new(JsonSerializerDefaults.Web)
    {
        AllowTrailingCommas = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        PropertyNameCaseInsensitive = false,    // scripts read the same fields, and they tell "Name" from "name"
    };

    public static readonly JsonReaderOptions Lenient = new() { AllowTrailingCommas = true, CommentHandling = JsonCommentHandling.Skip };

    static readonly JsonSerializerOptions Strict = new(Options)
    {
        RespectRequiredConstructorParameters = true,
        RespectNullableAnnotations = true,
        NumberHandling = JsonNumberHandling.Strict,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { RefuseNullInLists } },
    };

    /// <exception cref="FormatException">The file is no JSON of this form; the message names file and place.</exception>
    public static T Read<T>(string file) => Parse<T>(file, TextFile.Read(file));

    /// <summary>The same for a text that was taken from the file.</summary>
    public static T Parse<T>(string file, string text)
    {
        try
        {
            LookForTwin(file, Encoding.UTF8.GetBytes(text));
            return JsonSerializer.Deserialize<T>(text, Options) ?? throw new FormatException($"{file} is empty");
        }
        catch (JsonException e)
        {
            throw Fault(file, e);
        }
    }

    /// <summary>Refuses two rows or fields with one name: the last would win, and whoever copied a neighbour would not know.</summary>
    /// <exception cref="FormatException">There are such two.</exception>
    public static void LookForTwin(string file, ReadOnlySpan<byte> json)
    {
        var reader = new Utf8JsonReader(json, Lenient);
        var open = new Stack<HashSet<string>>();
        while (reader.Read())
        {
            if (reader.TokenType == JsonTokenType.StartObject)
                open.Push([]);
            else if (reader.TokenType == JsonTokenType.EndObject)
                open.Pop();
            else if (reader.TokenType == JsonTokenType.PropertyName && !open.Peek().Add(reader.GetString()!))
                throw new FormatException($"{file}, line {json[..(int)reader.TokenStartIndex].Count((byte)'\n') + 1}: \"{reader.GetString()}\" is there twice");
        }
    }

    // Refuses null in place of a row, a point or a list that lies in a list. The annotations keep it only from fields.
    static void RefuseNullInLists(JsonTypeInfo type)
    {
        if (type.Kind == JsonTypeInfoKind.Enumerable)
        {
            type.OnDeserialized = list =>
            {
                if (((IEnumerable)list).Cast<object?>().Contains(null))
                    throw new FormatException("one of its lists has null in it");
            };
        }
    }

    /// <summary>Names the place as editors do, which count lines from 1.</summary>
    public static FormatException Fault(string file, JsonException e) =>
        new($"{file}, line {e.LineNumber + 1}: {Meaning(e)}", e);

    static string Meaning(JsonException e) =>
        e.Message.Contains("any JSON tokens") ? "it is empty" :
        Unmapped().Match(e.Message) is { Success: true } field ? $"there is no field \"{field.Groups[1]}\"" :
        Missing().Match(e.Message) is { Success: true } missing ? $"{PlaceOf(e)} lacks {missing.Groups[1]}".Trim() :
        e.Message.Contains("could not be converted") ? $"{PlaceOf(e)}: its value is of another kind than in other rows".TrimStart(':', ' ') :
        e.Message.StartsWith("'0x0") ? "a text has no \" at its end, or a tab in it" :
        e.Message.StartsWith("'0x") ? "there is a sign that only texts may have; between them stand \" , : as on an English keyboard" :
        Place().Replace(e.Message, "");

    static readonly JsonSerializerOptions Known = new(Strict) { UnmappedMemberHandling = JsonUnmappedMemberHandling.Skip };

    /// <summary>A part of a file as an object that has exactly its fields.</summary>
    /// <param name="orMore">It may have others, too.</param>
    /// <exception cref="FormatException">One is unknown, missing or of another kind.</exception>
    public static T Take<T>(JsonElement json, bool orMore = false)
    {
        try
        {
            return json.Deserialize<T>(orMore ? Known : Strict) ?? throw new FormatException("it has no fields");
        }
        catch (JsonException e)
        {
            var place = PlaceOf(e);
            throw new FormatException(
                Unmapped().IsMatch(e.Message) ? $"{place}: there is no such field" :
                Missing().Match(e.Message) is { Success: true } missing ? $"{place} lacks {missing.Groups[1]}".Trim() :
                IsTooLarge(json, place) ? $"{place}: its number is too large" :
                $"{place}: its value is of another kind than in other rows".TrimStart(':', ' '), e);
        }
    }

    // "$.lines[0]" is "lines[0]".
    static string PlaceOf(JsonException e) => (e.Path ?? "").TrimStart('$', '.');

    static bool IsTooLarge(JsonElement row, string field) =>
        row.ValueKind == JsonValueKind.Object && row.TryGetProperty(field, out var value) && value.ValueKind == JsonValueKind.Number && value.GetDouble() > int.MaxValue;

    [GeneratedRegex("'([^']+)' could not be mapped")]
    private static partial Regex Unmapped();

    [GeneratedRegex(@"missing required properties including: (.+?)\.?$")]
    private static partial Regex Missing();

    // The end of a message counts places as programs do.
    [GeneratedRegex(@"\s*(Path: |LineNumber: ).*$")]
    private static partial Regex Place();
}
