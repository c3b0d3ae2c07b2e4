using System.Text.Json;

namespace Motor;

/// <summary>A kind of look: how triangles are put on the picture, and what a material may say about it.</summary>
public sealed class Shader : EngineObject
{
    const int AllDetail = int.MaxValue;

    static readonly ShaderProperty MainTexture = new("_MainTex", Slot.Texture, -1, Vector4.Zero);
    static readonly ShaderProperty MainColor = new("_Color", Slot.Tint, -1, Vector4.One);

    // These four need no file.
    static readonly Dictionary<string, Shader> BuiltIn = Enum.GetValues<ShaderFamily>()
        .Select(family => new Shader($"{family}/Default", family))
        .ToDictionary(shader => shader.Name);

    Shader(string name, ShaderFamily family)
    {
        Name = name;
        Family = family;
        Blending = family == ShaderFamily.Model ? Blending.Solid : Blending.Alpha;
        TestDepth = family is ShaderFamily.Model or ShaderFamily.Effect;
        WriteDepth = family == ShaderFamily.Model;
        Queue = QueueOf(Blending);
    }

    /// <summary>
    /// The most detail wanted of this shader, and of all. Its properties say from which level on they count. It is a matter of
    /// looks: no picture was cheaper without them.
    /// </summary>
    public int MaxLevel { get => field; set => (field, Changes) = (value, Changes + 1); } = AllDetail;
    public static int GlobalMaxLevel { get => field; set => (field, Changes) = (value, Changes + 1); } = AllDetail;

    /// <summary>Counts how often somebody wanted another level: looks from before are stale.</summary>
    internal static int Changes { get; private set; }

    internal bool Shows(ShaderProperty property) => property.Level <= Math.Min(MaxLevel, GlobalMaxLevel);

    /// <summary>Drawn in place of a look that is missing: a magenta nobody overlooks.</summary>
    internal static Shader Missing { get; } = new("Missing", ShaderFamily.Effect)
    {
        Blending = Blending.Solid,
        WriteDepth = true,
        Properties = [new ShaderProperty("", Slot.Tint, -1, new Vector4(1, 0, 1, 1))]
    };

    internal ShaderFamily Family { get; }
    internal Blending Blending { get; private set; }
    internal bool TestDepth { get; private set; }
    internal bool WriteDepth { get; private set; }
    internal int Queue { get; private set; }
    internal ShaderProperty[] Properties { get; private set; } = [MainTexture, MainColor];

    /// <summary>By its name, which is the path of its file below "Shader/"; null when there is none.</summary>
    public static Shader? Find(string name) =>
        BuiltIn.GetValueOrDefault(name) ?? Assets.Find(PathOf(name)) as Shader;

    /// <summary>The one that a file names. When there is none, the log tells and what wears it is magenta.</summary>
    internal static Shader FindFor(string file, string name)
    {
        if (Find(name) is { } shader)
            return shader;

        if (!Assets.IsDamaged(PathOf(name)))
            Log.Warn($"{file}: there is no shader \"{name}\"");
        return Missing;
    }

    /// <summary>Makes the shader of a .shader file. What the file leaves out is as in the family's default.</summary>
    internal static Shader Read(string name, JsonElement json)
    {
        if (!json.TryGetProperty("family", out var family))
            throw new JsonException("it names no family");

        var shader = new Shader(name, Enum.Parse<ShaderFamily>(family.GetString()!, ignoreCase: true));
        if (json.TryGetProperty("blending", out var blending))
            shader.Blending = Enum.Parse<Blending>(blending.GetString()!, ignoreCase: true);
        if (json.TryGetProperty("testDepth", out var test))
            shader.TestDepth = test.GetBoolean();
        if (json.TryGetProperty("writeDepth", out var write))
            shader.WriteDepth = write.GetBoolean();
        shader.Queue = json.TryGetProperty("queue", out var queue) ? queue.GetInt32() : QueueOf(shader.Blending);
        if (json.TryGetProperty("properties", out var properties))
            shader.Properties = ReadProperties(properties);
        return shader;
    }

    internal ShaderProperty? Find(Slot slot)
    {
        foreach (var property in Properties)
        {
            if (property.Slot == slot)
                return property;
        }

        return null;
    }

    static string PathOf(string name) => $"Shader/{name}.shader";

    static int QueueOf(Blending blending) => blending == Blending.Solid ? 2000 : 3000;

    static ShaderProperty[] ReadProperties(JsonElement json)
    {
        var properties = json.EnumerateObject().Select(entry => ReadProperty(entry.Name, entry.Value)).ToList();
        foreach (var common in (ShaderProperty[])[MainTexture, MainColor])
        {
            if (!properties.Exists(property => property.Name == common.Name))
                properties.Add(common);
        }

        return [.. properties];
    }

    static ShaderProperty ReadProperty(string name, JsonElement json)
    {
        var value = json.TryGetProperty("value", out var given) ? Numbers(given) : Vector4.Zero;
        var level = json.TryGetProperty("level", out var from) ? from.GetInt32() : 0;
        if (!json.TryGetProperty("slot", out var place))
            return new ShaderProperty(name, Slot.None, -1, value);

        var words = place.GetString()!.Split('.');
        var number = words.Length > 1 ? "xyzw".IndexOf(words[1], StringComparison.Ordinal) : -1;
        return new ShaderProperty(name, Enum.Parse<Slot>(words[0], ignoreCase: true), number, value, level);
    }

    /// <summary>A number, or a list of up to four.</summary>
    internal static Vector4 Numbers(JsonElement json)
    {
        if (json.ValueKind == JsonValueKind.Number)
            return new Vector4(json.GetSingle(), 0, 0, 0);

        var numbers = Vector4.Zero;
        for (var i = 0; i < Math.Min(4, json.GetArrayLength()); i++)
            numbers[i] = json[i].GetSingle();
        return numbers;
    }
}
