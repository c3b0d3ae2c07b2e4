/*
 * Turns the JSON of a material into a Material and, when there is a "sprites" table, cuts its main
 * picture into named sprites. The material comes first, because every sprite needs its texture. An
 * exception from here makes the store leave out the whole file.
 */
using System.Text.Json;

namespace Motor;

/// <summary>Reads a material file, with the table of sprites that makes it an atlas.</summary>
internal static class Atlas
{
    public static Material Read(AssetFile file, JsonElement json)
    {
        var material = Material.Read(file.Path, json);
        if (!json.TryGetProperty("sprites", out var sprites))
            return material;

        // With either exception the file counts as damaged, but the store logs only the
        // JsonException, because a damaged picture has already been logged itself.
        if (material.MainTexture is not { } texture)
            throw IsPictureDamaged(json) ? new DamagedAssetException() : new JsonException("it has sprites but no picture");

        material.Sprites = [];
        foreach (var entry in sprites.EnumerateObject())
        {
            var sprite = ReadSprite(texture, entry.Name, entry.Value);
            material.Sprites[entry.Name] = sprite;
            // Registers the sprite as "path#name", which is how Load finds it, and lets it die
            // with the store.
            file.Store.Own(sprite, partOf: file.Path);
        }

        return material;
    }

    static bool IsPictureDamaged(JsonElement json) =>
        json.TryGetProperty("_MainTex", out var picture) && Assets.IsDamaged(picture.GetString()!);

    static Sprite ReadSprite(Texture texture, string name, JsonElement json)
    {
        // Only pixels is required. Numbers beyond those used below are ignored, and a list that is
        // too short throws.
        var pixels = Numbers(json, "pixels") ?? throw new JsonException($"the sprite \"{name}\" has no pixels");
        var pivot = Numbers(json, "pivot") ?? [0.5f, 0.5f];
        var border = Numbers(json, "border") ?? [0, 0, 0, 0];
        var pixelsPerUnit = json.TryGetProperty("pixelsPerUnit", out var density) ? density.GetSingle() : 100;
        return new Sprite(texture, new Rect(pixels[0], pixels[1], pixels[2], pixels[3]), new Vector2(pivot[0], pivot[1]), pixelsPerUnit, name)
        {
            Border = new Vector4(border[0], border[1], border[2], border[3]),
            Margin = json.TryGetProperty("margin", out var margin) ? margin.GetSingle() : 0
        };
    }

    static float[]? Numbers(JsonElement json, string name) =>
        json.TryGetProperty(name, out var list) ? [.. list.EnumerateArray().Select(number => number.GetSingle())] : null;
}
