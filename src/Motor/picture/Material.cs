/*
 * Stores numbers, textures and tilings by property name, and boils them down to a Look when
 * drawing asks for one. Setters only store the value and mark the look stale; the Look getter then
 * fills it again, which reads back through GetVector, GetTexture and Tiling. Read builds a
 * material from JSON by way of the same setters, apart from tilings, which it stores directly.
 * Code that changes a stored value later has to mark the look stale too, or the old one goes on
 * being drawn.
 */
using System.Text.Json;

namespace Motor;

/// <summary>A shader with values for its properties.</summary>
public sealed class Material : EngineObject
{
    static readonly Vector4 NoTiling = new(1, 1, 0, 0);

    /// <summary>
    /// Names the shader doesn't declare are kept as well, so they take effect once a shader that
    /// declares them is set.
    /// </summary>
    readonly Dictionary<string, Vector4> numbers;
    readonly Dictionary<string, Texture?> textures;
    readonly Dictionary<string, Vector4> tilings;

    Shader shader;
    /// <summary>
    /// Null means that the shader's queue counts, also after a change of shader.
    /// </summary>
    int? queue;
    Look look = new();
    bool isLookStale = true;
    /// <summary>
    /// The value of Shader.Changes when the look was last filled; a different one now makes the
    /// look out of date, though nothing in this material was set.
    /// </summary>
    int levels;

    public Material(Shader shader)
    {
        this.shader = shader;
        (numbers, textures, tilings) = ([], [], []);
    }

    public Material(Material original)
    {
        // The dictionaries are copied, so setting a value on one material leaves the other alone,
        // but the textures in them and the sprite dictionary are shared. The copy starts with a
        // stale look of its own and fills it at first use.
        Name = original.Name;
        (shader, queue, Sprites) = (original.shader, original.queue, original.Sprites);
        (numbers, textures, tilings) = (new(original.numbers), new(original.textures), new(original.tilings));
    }

    /// <summary>Another shader finds the values under the names they were set with.</summary>
    public Shader Shader
    {
        get => shader;
        set
        {
            shader = value;
            isLookStale = true;
        }
    }

    /// <summary>When it is drawn among equals of sorting order: lower ones first. The shader's, until set.</summary>
    public int Queue
    {
        get => queue ?? shader.Queue;
        set
        {
            queue = value;
            isLookStale = true;
        }
    }

    /// <summary>The property "_MainTex".</summary>
    public Texture? MainTexture
    {
        get => GetTexture("_MainTex");
        set => SetTexture("_MainTex", value);
    }

    /// <summary>The sprites of an atlas, by name.</summary>
    internal Dictionary<string, Sprite>? Sprites { get; set; }

    /// <summary>All this comes to, for drawing.</summary>
    internal Look Look
    {
        get
        {
            if (!isLookStale && levels == Shader.Changes)
                return look;

            // Fills the same object again, so whoever holds on to a Look sees its values change.
            // The flags are set only afterwards: if filling throws, the look stays stale.
            look.Fill(this);
            (isLookStale, levels) = (false, Shader.Changes);
            return look;
        }
    }

    /// <summary>Whether the shader declares the property.</summary>
    public bool Has(string property) => Declared(property) != null;

    public Color GetColor(string property)
    {
        var value = GetVector(property);
        return new Color(value.X, value.Y, value.Z, value.W);
    }

    public float GetFloat(string property) => GetVector(property).X;

    /// <summary>
    /// Cuts the fraction off, so 2.9 gives 2. Whole numbers are stored as floats, exact only up to
    /// 16,777,216.
    /// </summary>
    public int GetInt(string property) => (int)GetVector(property).X;

    /// <summary>As set, otherwise the shader's value; zero for what it doesn't declare.</summary>
    public Vector4 GetVector(string property) =>
        numbers.TryGetValue(property, out var value) ? value : Declared(property)?.Value ?? Vector4.Zero;

    public Texture? GetTexture(string property) => textures.GetValueOrDefault(property).OrNull();

    public void SetColor(string property, Color value) => SetVector(property, value.ToVector());

    /// <summary>
    /// Replaces all four numbers, so on a colour it would set red and leave green, blue and alpha
    /// at 0.
    /// </summary>
    public void SetFloat(string property, float value) => SetVector(property, new Vector4(value, 0, 0, 0));

    public void SetInt(string property, int value) => SetFloat(property, value);

    public void SetVector(string property, Vector4 value)
    {
        numbers[property] = value;
        isLookStale = true;
    }

    public void SetTexture(string property, Texture? value)
    {
        textures[property] = value;
        isLookStale = true;
    }

    /// <summary>How often a texture repeats across a surface, and where it begins.</summary>
    public void SetTiling(string texture, Vector2 scale, Vector2 offset)
    {
        tilings[texture] = new Vector4(scale, offset.X, offset.Y);
        isLookStale = true;
    }

    public (Vector2 Scale, Vector2 Offset) GetTiling(string texture)
    {
        var tiling = Tiling(texture);
        return (new Vector2(tiling.X, tiling.Y), new Vector2(tiling.Z, tiling.W));
    }

    internal Vector4 Tiling(string texture) => tilings.GetValueOrDefault(texture, NoTiling);

    /// <summary>Makes the material of a .mat file. Its sprites are the store's business.</summary>
    internal static Material Read(string file, JsonElement json)
    {
        // Looked up before the loop because the constructor needs a shader, wherever in the file
        // it is named.
        if (!json.TryGetProperty("shader", out var wanted))
            throw new JsonException("it names no shader");

        var material = new Material(Shader.FindFor(file, wanted.GetString()!)) { Name = Path.GetFileNameWithoutExtension(file) };
        foreach (var entry in json.EnumerateObject())
            material.Read(file, entry.Name, entry.Value);
        return material;
    }

    void Read(string file, string key, JsonElement value)
    {
        switch (key)
        {
            case "shader" or "sprites":
                break;
            case "queue":
                Queue = value.GetInt32();
                break;
            case "tiling":
                // Needs no stale mark, since a material that is just being read has not had its
                // look filled yet.
                foreach (var entry in value.EnumerateObject())
                    tilings[entry.Name] = Shader.Numbers(entry.Value);
                break;
            default:
                // A text that begins with # is a colour and any other text the path of a picture;
                // what is not a text is read as numbers. So "#ff0000" goes to SetVector, and
                // "wood.png" to SetTexture.
                if (value.ValueKind == JsonValueKind.String && value.GetString() is { } text && !text.StartsWith('#'))
                    SetTexture(key, FindTexture(file, text));
                else
                    SetVector(key, ReadNumbers(value));
                break;
        }
    }

    static Texture? FindTexture(string file, string path)
    {
        var texture = Assets.Find(path) as Texture;
        // A damaged file gets no warning here, as it does exist. Either way the property is set to
        // null and reading goes on.
        if (texture == null && !Assets.IsDamaged(path))
            Log.Warn($"{file}: there is no picture \"{path}\"");
        return texture;
    }

    static Vector4 ReadNumbers(JsonElement value)
    {
        if (value.ValueKind != JsonValueKind.String)
            return Shader.Numbers(value);

        return Color.Parse(value.GetString()!).ToVector();
    }

    ShaderProperty? Declared(string property)
    {
        foreach (var declared in shader.Properties)
        {
            if (declared.Name == property)
                return declared;
        }

        return null;
    }
}
