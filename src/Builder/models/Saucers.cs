namespace Builder;

/// <summary>What a tower stands on once it has been improved: the saucer of the Lid, with a rim that tells the level.</summary>
static class Saucers
{
    const string Lid = "1004";
    const float Larger = 1.2f;

    static readonly (int Level, string Rim)[] Levels = [(2, "#3E6CB4"), (3, "#E8B84A")];

    public static void Build(Recipes recipes, string output)
    {
        var lid = recipes.Find(Lid);
        foreach (var (level, rim) in Levels)
        {
            var name = $"saucer{level}";
            var saucer = new Recipe { Ink = lid.Ink, Parts = [lid.Parts[0]], Swap = new() { ["blue"] = rim } };
            GlbFile.Write(Path.Combine(output, $"Model/{name}.glb"), [new ModelNode("body") { Shape = recipes.Sculpt(saucer).Whole() }]);
            Json.Write(new() { ["name"] = name, ["from"] = $"Model/{name}.glb", ["scale"] = Json.List(Larger, 1, Larger) }, output, $"Battle/Deco/{name}.tmpl");
        }
    }
}
