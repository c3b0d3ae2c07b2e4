using System.Text.Json.Nodes;

namespace Builder;

/// <summary>What a tower stands on once it has been improved: a saucer with a rim that tells the level.</summary>
static class Saucers
{
    const float Larger = 1.2f, Lift = 0.06f;

    static readonly (int Level, string Rim)[] Levels = [(2, "#3E6CB4"), (3, "#E8B84A")];

    public static void Build(Recipes recipes, string output)
    {
        const string Plain = "saucer";

        // Recipes of an older game have none, and towers can do without.
        if (!recipes.Has(Plain))
            return;

        var plain = recipes.Find(Plain);
        foreach (var (level, rim) in Levels)
        {
            var name = $"saucer{level}";
            var saucer = new Recipe { Ink = plain.Ink, Parts = plain.Parts, Swap = new() { ["blue"] = rim } };
            GlbFile.Write(Path.Combine(output, $"Model/{name}.glb"), [new ModelNode("body") { Shape = recipes.Sculpt(saucer).Whole() }]);
            var body = new JsonObject { ["from"] = $"Model/{name}.glb", ["at"] = Json.List(0, Lift, 0), ["scale"] = Json.List(Larger, 1, Larger) };
            Json.Write(new() { ["name"] = name, ["children"] = new JsonArray(body) }, output, $"Battle/Deco/{name}.tmpl");
        }
    }
}
