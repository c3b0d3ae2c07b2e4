using System.Text.Json.Nodes;

namespace Builder;

/// <summary>What bursts, glows and circles where something happens in a battle.</summary>
static class Effects
{
    /// <param name="others">A file with further ones, by the paths of their templates.</param>
    public static void Build(Recipes recipes, string others, string output)
    {
        foreach (var (id, clouds) in recipes.Effects)
            Slip.At($"Art/models.json: effect {id}", () => Write(id, new JsonObject { ["children"] = new JsonArray([.. Clouds.Of(clouds)]) }, output));
        foreach (var (path, effect) in JsonFile.Read<Dictionary<string, BulletRecipe>>(others))
            Slip.At($"{Path.GetFileName(others)}: {path}", () => Bullets.Write(path, $"Model/{Path.GetFileName(path)}.glb", effect, recipes, output));

        // The coals of a trick burst larger than a single one.
        var coal = new JsonObject { ["name"] = "coal", ["from"] = "Battle/Effect/512.tmpl", ["scale"] = Json.List(1.6f, 1.6f, 1.6f) };
        Write("513", new JsonObject { ["children"] = new JsonArray(coal) }, output);

        DizzyStars.Write(Path.Combine(output, "Model/dizzy.glb"));
        Write("531", new JsonObject { ["from"] = "Model/dizzy.glb", ["components"] = new JsonArray(new JsonObject { ["type"] = "Animator" }) }, output);
    }

    static void Write(string id, JsonObject template, string output)
    {
        template.Insert(0, "name", id);
        Json.Write(template, output, $"Battle/Effect/{id}.tmpl");
    }
}
