using System.Numerics;
using System.Text.Json.Nodes;
using Motor.Maths;

namespace Builder;

/// <summary>Makes everything that stands and moves in a battle from its recipes.</summary>
public static class Models
{
    // Who plays on which side of the game lies in which folder.
    const string Towers = "Battle/Constellation", Roles = "Battle/Role";

    static readonly string[] Things = ["bush", "bushTea", "bushBloom", "stand", "lantern", "jar", "store", "pine", "rock", "tree"];

    /// <summary>The tea jar rocks when a guest gets at it.</summary>
    static readonly ModelClip[] JarClips =
    [
        new("stand", true, [new("body") { Scale = { [0] = Vector3.One, [1] = Vector3.One } }]),
        new("hurt", false,
        [
            new("body")
            {
                Turn = { [0] = Tilted(0), [0.07f] = Tilted(-11), [0.18f] = Tilted(9), [0.29f] = Tilted(-5), [0.40f] = Tilted(0) },
                Scale = { [0] = Vector3.One, [0.06f] = new(1.12f, 0.82f, 1.12f), [0.16f] = new(0.96f, 1.06f, 0.96f), [0.40f] = Vector3.One },
            },
        ]),
    ];

    static Quaternion Tilted(float degrees) => Angles.ToRotation(new Vector3(0, 0, degrees));

    /// <param name="content">The folder with the recipes, "Art/models.json", "bullets.json" and "effects.json".</param>
    /// <param name="output">The content folder that the game plays from.</param>
    public static void Build(string content, string output)
    {
        var recipes = Recipes.Load(Path.Combine(content, "Art/models.json"));
        var units = UnitsOf(recipes);
        var points = new JsonObject[units.Length];
        Parallel.For(0, units.Length, i =>
        {
            var (folder, id, recipe) = units[i];
            var model = new UnitModel(id, recipes.Find(recipe), recipes.Sculpt(recipe));
            GlbFile.Write(Path.Combine(output, "Model", id + ".glb"), [model.Body], model.Clips());
            Json.Write(UnitTemplate.Of(id, model), output, $"{folder}/{id}.tmpl");
            points[i] = UnitTemplate.PointsOf(model);
        });
        Parallel.ForEach(Things, thing =>
            GlbFile.Write(Path.Combine(output, "Model", thing + ".glb"), [new ModelNode("body") { Shape = recipes.Whole(thing) }], thing == "jar" ? JarClips : []));

        var table = new JsonObject();
        for (var i = 0; i < units.Length; i++)
            table[$"{units[i].Folder}/{units[i].Id}.tmpl"] = points[i];
        Json.Write(table, output, "Config/ModelPoints.txt");

        Effects.Build(recipes, Path.Combine(content, "effects.json"), output);
        Bullets.Build(Path.Combine(content, "bullets.json"), recipes, output);
        Saucers.Build(recipes, output);
        Shadow.Build(output);
        GroundMarks.Build(output);
    }

    /// <summary>Units by the number that tables give them, and the recipe each is made from. Those of towers begin with 1.</summary>
    static (string Folder, string Id, string Recipe)[] UnitsOf(Recipes recipes) =>
        [.. recipes.Numbered.Select(id => (id[0] == '1' ? Towers : Roles, id, id)), (Roles, "410010", "spirit")];
}
