using System.Numerics;
using System.Text.Json.Nodes;
using Motor.Maths;

namespace Builder;

/// <summary>Makes everything that stands and moves in a battle from its recipes.</summary>
public static class Models
{
    // Who plays on which side of the game lies in which folder.
    const string Towers = "Battle/Constellation", Roles = "Battle/Role";

    /// <summary>Units by the number that tables give them, and the recipe each is made from.</summary>
    static readonly (string Folder, string Id, string Recipe)[] Units =
    [
        .. Numbered(Towers, 1001, 1005),
        .. Numbered(Roles, 2001, 2006),
        .. Numbered(Roles, 3001, 3006),
        (Roles, "410010", "spirit"),
    ];

    static readonly string[] Things = ["bush", "bushTea", "bushBloom", "stand", "lantern", "jar", "store", "pine", "rock"];

    /// <param name="art">The folder with the recipes, "models.json".</param>
    /// <param name="output">The content folder that the game plays from.</param>
    public static void Build(string art, string output)
    {
        var recipes = Recipes.Load(Path.Combine(art, "models.json"));
        var points = new JsonObject[Units.Length];
        Parallel.For(0, Units.Length, i =>
        {
            var (folder, id, recipe) = Units[i];
            var model = new UnitModel(recipes.Find(recipe), recipes.Sculpt(recipe));
            GlbFile.Write(Path.Combine(output, "Model", id + ".glb"), [model.Body], model.Clips());
            Json.Write(UnitTemplate.Of(id, model), output, $"{folder}/{id}.tmpl");
            points[i] = UnitTemplate.PointsOf(model);
        });
        Parallel.ForEach(Things, thing =>
            GlbFile.Write(Path.Combine(output, "Model", thing + ".glb"), [new ModelNode("body") { Shape = recipes.Whole(thing) }]));

        var table = new JsonObject();
        for (var i = 0; i < Units.Length; i++)
            table[$"{Units[i].Folder}/{Units[i].Id}.tmpl"] = points[i];
        Json.Write(table, output, "Config/ModelPoints.txt");

        BuildEffects(recipes, output);
        BuildBullets(recipes, output);
    }

    static void BuildEffects(Recipes recipes, string output)
    {
        foreach (var (id, clouds) in recipes.Effects)
            Json.Write(EffectTemplates.Of(id, clouds), output, $"Battle/Effect/{id}.tmpl");

        // The coals of a trick burst larger than a single one.
        var coal = new JsonObject { ["name"] = "coal", ["from"] = "Battle/Effect/512.tmpl", ["scale"] = Json.List(1.6f, 1.6f, 1.6f) };
        Json.Write(new JsonObject { ["name"] = "513", ["children"] = new JsonArray(coal) }, output, "Battle/Effect/513.tmpl");

        DizzyStars.Write(Path.Combine(output, "Model/dizzy.glb"));
        Json.Write(new JsonObject { ["name"] = "531", ["from"] = "Model/dizzy.glb", ["components"] = new JsonArray(new JsonObject { ["type"] = "Animator" }) },
            output, "Battle/Effect/531.tmpl");
    }

    static void BuildBullets(Recipes recipes, string output)
    {
        Json.Write(new JsonObject { ["shader"] = "Unlit/Glow" }, output, EffectTemplates.GlowingTrail);
        foreach (var (id, bullet) in recipes.Bullets)
        {
            string? model = null;
            if (bullet.Body != null)
            {
                model = $"Model/bullet{id}.glb";
                GlbFile.Write(Path.Combine(output, model), [new ModelNode("body") { Shape = recipes.Sculpt(bullet.Body).Whole() }], bullet.Spin > 0 ? [Spinning(bullet.Spin)] : []);
            }

            Json.Write(EffectTemplates.Of(id, bullet, model), output, $"Battle/Bullet/{id}.tmpl");
        }
    }

    static ModelClip Spinning(float seconds)
    {
        var turn = new SortedDictionary<float, Quaternion>();
        for (var quarter = 0; quarter <= 4; quarter++)
            turn[seconds * quarter / 4] = Angles.ToRotation(new Vector3(0, 90 * quarter, 0));
        return new ModelClip("stand", true, [new ModelTrack("body") { Turn = turn }]);
    }

    static IEnumerable<(string, string, string)> Numbered(string folder, int first, int last) =>
        Enumerable.Range(first, last - first + 1).Select(id => (folder, $"{id}", $"{id}"));
}
