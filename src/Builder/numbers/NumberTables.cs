using System.Text;
using System.Text.Json;

namespace Builder;

/// <summary>Gives the scripts our numbers: each file of Numbers becomes a Lua table of its name, its rows found by their id.</summary>
static class NumberTables
{
    // Only the painter of grounds needs these.
    static readonly HashSet<string> ForPictures = ["scenery", "paved"];

    // What the tea book tells about skills, and about what they give to others.
    static readonly HashSet<string> OfSkills = ["name", "attackRange", "implementTime", "waitTime", "pvpNeedEnergy", "castType", "buffArr"];
    static readonly HashSet<string> OfBuffs = ["type", "value"];

    // Who beats whom in the contest, for the tea book and for advice.
    static readonly HashSet<string> OfRestraints = ["damageRate"];

    // Scripts count with these, also where a row leaves them out.
    static readonly string[] Counted = ["attackRange", "pvpNeedEnergy"];

    /// <summary>Names that scripts have already: the game's classes, and the tables and functions that scripts share. A test says which of the latter are missing.</summary>
    public static readonly HashSet<string> Taken =
    [
        "AnimationMgr", "Brenk", "BubbleData", "BubbleUnit", "Color", "EndPointsMgr", "GameSettings", "MeshAnimation", "Motor", "PageView",
        "SampAnimSystem", "Vector2", "Vector3", "Vector4",

        "Battle", "Begin", "Bind", "BringField", "Buffs", "CfgNumPath", "ContestSign", "Contests", "Duel", "EndMusic", "FlyLeaves", "GetOutcome",
        "GetVerdict", "Go", "Guide", "IsMuted", "Language", "LivesForLanterns", "LoginController", "Module", "Notify", "On", "OnView", "PlayMusic",
        "Progress", "PullUp", "Restraints", "Run", "Say", "SayIfAny", "SayWord", "Screens", "SetLanguage", "SetMuted", "Shown", "SinceEndMusic",
        "Skills", "SoftenMusic", "Starter", "StepBack", "StepRoutines", "Texts", "Tour", "Uncover", "Wait",
    ];

    public static void Make(string content, Output into)
    {
        var text = new StringBuilder();
        foreach (var (name, file) in Files(content))
        {
            text.Append($"{TableOf(name)} = {{\n");
            foreach (var row in RowsOf(file))
                text.Append($"  [{Value(row.GetProperty("id"))}] = {Row(row)},\n");
            text.Append("}\n");
        }

        foreach (var name in AllNames(content).Except(Files(content).Select(file => file.Name)))
            into.Remark($"Numbers/{name}.json: it is left out: {(LuaText.IsName(name) ? $"the game has its own {TableOf(name)}" : "scripts know a file by its name, so that may only have letters and digits")}");

        AddTable(text, "Skills", GameTable.Rows(content, "CfgSkill"), OfSkills, Counted);
        AddTable(text, "Buffs", GameTable.Rows(content, "CfgBuff"), OfBuffs);
        AddTable(text, "Restraints", GameTable.Rows(content, "CfgRestraint"), OfRestraints);
        text.Append($"ContestSign = '{ContestSign.Of(content)}'\n");
        into.Write("Lua/Lua/Data/Numbers.lua", text.ToString());
    }

    /// <summary>Those that scripts can know by their names.</summary>
    public static IEnumerable<(string Name, string File)> Files(string content) =>
        AllNames(content).Where(name => LuaText.IsName(name) && !Taken.Contains(TableOf(name))).Select(name => (name, Path.Combine(content, $"Numbers/{name}.json")));

    static string TableOf(string name) => $"{char.ToUpperInvariant(name[0])}{name[1..]}";

    static IEnumerable<string> AllNames(string content) =>
        Directory.EnumerateFiles(Path.Combine(content, "Numbers"), "*.json").Select(Path.GetFileNameWithoutExtension).OfType<string>().Order(StringComparer.Ordinal);

    /// <summary>The rows that scripts can find.</summary>
    public static List<JsonElement> RowsOf(string file) =>
        [.. JsonFile.Read<JsonElement[]>(file).Where(row => row.ValueKind == JsonValueKind.Object && row.TryGetProperty("id", out var id) && id.ValueKind is JsonValueKind.Number or JsonValueKind.String)];

    static void AddTable(StringBuilder text, string name, IEnumerable<JsonProperty> rows, HashSet<string> fields, params string[] counted)
    {
        text.Append($"{name} = {{\n");
        foreach (var row in rows)
        {
            var none = counted.Where(field => !row.Value.TryGetProperty(field, out _)).Select(field => $"{field} = 0");
            text.Append($"  [{row.Name}] = {{ {string.Join(", ", row.Value.EnumerateObject().Where(field => fields.Contains(field.Name)).Select(Field).Concat(none))} }},\n");
        }

        text.Append("}\n");
    }

    static string Row(JsonElement row)
    {
        var fields = row.EnumerateObject().Where(field => !ForPictures.Contains(field.Name)).Select(Field);
        if (row.TryGetProperty("lines", out var lines) && lines.ValueKind == JsonValueKind.Array)
            fields = fields.Append($"lineIds = {{ {string.Join(", ", Enumerable.Range(1, lines.GetArrayLength()))} }}");
        return $"{{ {string.Join(", ", fields)} }}";
    }

    static string Field(JsonProperty field) => $"{LuaText.Key(field.Name)} = {Value(field.Value)}";

    static string Value(JsonElement value) => value.ValueKind switch
    {
        JsonValueKind.Array => $"{{ {string.Join(", ", value.EnumerateArray().Select(Value))} }}",
        JsonValueKind.Object => $"{{ {string.Join(", ", value.EnumerateObject().Select(Field))} }}",
        JsonValueKind.Null => "nil",
        JsonValueKind.String => LuaText.Quoted(value.GetString()!),
        _ => value.GetRawText(),     // numbers and truths are written alike
    };
}
