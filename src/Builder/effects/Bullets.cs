/*
 * Turns recipes of things that fly into template files, and into a model file where a recipe has a
 * body. Build writes the shared material of glowing trails, then hands each entry to Write under a
 * label that names file and id. Write gathers trails, particle clouds and the head as children of
 * one template; Effects calls it too, with paths of its own.
 */
using System.Numerics;
using System.Text.Json.Nodes;
using Motor.Maths;

namespace Builder;

/// <summary>Everything that flies: a head, and a trail that thins out behind it.</summary>
static class Bullets
{
    const string GlowingTrail = "Battle/Bullet/trailMat.mat";

    /// <param name="file">Their own recipes; they share the palette of the units.</param>
    public static void Build(string file, Recipes recipes, string output)
    {
        Json.Write(new JsonObject { ["shader"] = "Unlit/Glow" }, output, GlowingTrail);
        foreach (var (id, bullet) in JsonFile.Read<Dictionary<string, BulletRecipe>>(file))
            Slip.At($"{Path.GetFileName(file)}: {id}", () => Write($"Battle/Bullet/{id}", $"Model/bullet{id}.glb", bullet, recipes, output));
    }

    /// <param name="model">Where its head goes, if it has one.</param>
    public static void Write(string path, string model, BulletRecipe bullet, Recipes recipes, string output)
    {
        // Trails and clouds are numbered separately, each from 1, and the head comes last.
        var children = new JsonArray([.. bullet.Trails.Select(Trail), .. Clouds.Of(bullet.Particles)]);
        if (bullet.Body != null)
            children.Add(Head(model, bullet, recipes.Sculpt(bullet.Body).Whole(), output));
        Json.Write(new JsonObject { ["name"] = Path.GetFileName(path), ["children"] = children }, output, path + ".tmpl");
    }

    static JsonObject Head(string model, BulletRecipe bullet, Shape shape, string output)
    {
        // The clip goes into the model under the same condition that gives the head its Animator
        // below; change both together.
        GlbFile.Write(Path.Combine(output, model), [new ModelNode("body") { Shape = shape }], bullet.Spin > 0 ? [Spinning(bullet.Spin)] : []);

        var head = new JsonObject { ["name"] = "head", ["from"] = model };
        if (bullet.Spin > 0)
            head["components"] = new JsonArray(new JsonObject { ["type"] = "Animator" });
        return head;
    }

    /// <summary>
    /// Quarter turns, because a full turn ends in the rotation it began with, and keys for start
    /// and end alone would show no movement. For 2 seconds the keys lie at 0, 0.5, 1, 1.5 and 2.
    /// </summary>
    static ModelClip Spinning(float seconds)
    {
        var turn = new SortedDictionary<float, Quaternion>();
        for (var quarter = 0; quarter <= 4; quarter++)
            turn[seconds * quarter / 4] = Angles.ToRotation(new Vector3(0, 90 * quarter, 0));
        return new ModelClip("stand", true, [new ModelTrack("body") { Turn = turn }]);
    }

    /// <summary>
    /// Reads two widths and two colours, so shorter arrays throw. The number counts from 0, the
    /// name from 1.
    /// </summary>
    static JsonObject Trail(TrailRecipe trail, int number)
    {
        var component = new JsonObject
        {
            ["type"] = "TrailRenderer",
            ["seconds"] = Json.Number(trail.Seconds),
            ["width"] = Json.Number(trail.Width[0]),
            ["endWidth"] = Json.Number(trail.Width[1]),
            ["colors"] = new JsonArray(new JsonArray(0, Json.Colour(trail.Color[0])), new JsonArray(1, Json.Colour(trail.Color[1]))),
        };
        if (trail.Add != 0)
            component["sharedMaterial"] = GlowingTrail;
        return new JsonObject { ["name"] = $"trail{number + 1}", ["components"] = new JsonArray(component) };
    }
}
