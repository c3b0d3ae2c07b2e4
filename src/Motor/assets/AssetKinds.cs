/*
 * Picks by a file's ending how its bytes are decoded and how an object is made of the result. Each
 * kind pairs the two steps through AssetKind.Of: decoding sees nothing but the bytes and may run
 * on any thread, while making also gets the AssetFile with its name and store. Json does the
 * parsing for the kinds that are written in it.
 */
using System.Text.Json;

namespace Motor;

/// <summary>The kinds of files, by their endings. Everything else is text.</summary>
internal static class AssetKinds
{
    static readonly JsonDocumentOptions Lenient = new() { AllowTrailingCommas = true, CommentHandling = JsonCommentHandling.Skip };

    static readonly AssetKind Text = AssetKind.Of(bytes => bytes, (file, bytes) => new TextAsset(file.Name, bytes));
    static readonly AssetKind Template = Json((file, json) => Templates.Read(file.Path, json));
    static readonly AssetKind Picture = AssetKind.Of(Motor.Picture.Decode, (file, picture) => new Texture(file.Name, picture));
    static readonly AssetKind Sound = AssetKind.Of(Motor.Sound.Decode, (file, sound) => new AudioClip(file.Name, sound));
    /// <summary>
    /// The bytes pass undecoded, because only the second step knows the store that ReadFont has to
    /// ask about.
    /// </summary>
    static readonly AssetKind Font = AssetKind.Of(bytes => bytes, ReadFont);

    /// <summary>
    /// Has to stay below the kinds it uses: static fields are set in the order written, and above
    /// them it would take nulls. Case doesn't matter, so ".PNG" is a picture too.
    /// </summary>
    static readonly Dictionary<string, AssetKind> Kinds = new(StringComparer.OrdinalIgnoreCase)
    {
        [".tmpl"] = Template,
        [".motor"] = Template,
        [".glb"] = AssetKind.Of(GltfFile.Read, ModelBuilder.Build),
        [".png"] = Picture,
        [".jpg"] = Picture,
        [".ogg"] = Sound,
        [".wav"] = Sound,
        [".ttf"] = Font,
        [".otf"] = Font,
        [".ttc"] = Font,
        [".mat"] = Json(Atlas.Read),
        [".shader"] = Json((file, json) => Shader.Read(ShaderName(file.Path), json)),
        [".anim"] = Json((file, json) => Clip.Read(file.Path, json)),
        [".controller"] = Json((file, json) => AnimatorStates.Read(file.Path, json)),
        [".asset"] = Json(DataAssets.Read),
        [".txt"] = Text,
        [".lua"] = Text,
        [".json"] = Text,
        [".bytes"] = Text,
    };

    /// <summary>
    /// An unknown or missing ending gives Text here, while IsAsset says no to it.
    /// </summary>
    public static AssetKind Of(string path) => Kinds.GetValueOrDefault(Path.GetExtension(path), Text);

    /// <summary>Whether a text in a file can name an asset.</summary>
    public static bool IsAsset(string name) => Kinds.ContainsKey(Path.GetExtension(name));

    /// <summary>
    /// The document is not disposed, since make still reads its RootElement later.
    /// </summary>
    static AssetKind Json(Func<AssetFile, JsonElement, object?> make) =>
        AssetKind.Of(bytes => JsonDocument.Parse(TextAsset.WithoutMark(bytes), Lenient).RootElement, make);

    // A font made by somebody evil could end the program, or worse, see FontTables.
    static object ReadFont(AssetFile file, byte[] bytes) =>
        Assets.TrustsDownloads || !file.Store.IsDownloaded ? Motor.Font.Read(file.Name, bytes) : throw new InvalidDataException("fonts have to come with the game or with a signed update");

    // "Shader/Custom/Ground.shader" is "Custom/Ground".
    static string ShaderName(string path)
    {
        // A path outside that folder keeps it: "Fx/Glow.shader" is "Fx/Glow".
        var name = AssetPath.WithoutExtension(path);
        return name.StartsWith("Shader/") ? name["Shader/".Length..] : name;
    }
}
