/*
 * Builds templates in memory, either from a list of particle clouds or from a bullet with trails,
 * clouds and perhaps a head. Both forms of Of return the object and leave writing it to the
 * caller. Every child is named by its kind or sprite and its place in its own list, and carries
 * one component that renders it.
 */
using System.Text.Json.Nodes;
using Motor.Maths;

namespace Builder;

/// <summary>Writes clouds of particles and trails as templates.</summary>
static class EffectTemplates
{
    // Shapes that lie on the ground. All others face the camera, and come nearer so that no body swallows them.
    static readonly HashSet<string> OnGround = ["ringFlat", "ringWide", "disc", "scorch"];
    const float Nearer = 1.5f;

    /// <summary>
    /// Only a path: the material itself must be written elsewhere, or glowing trails refer to
    /// nothing.
    /// </summary>
    public const string GlowingTrail = "Battle/Bullet/trailMat.mat";

    public static JsonObject Of(string name, IEnumerable<ParticleRecipe> clouds) => new() { ["name"] = name, ["children"] = new JsonArray([.. clouds.Select(Cloud)]) };

    public static JsonObject Of(string name, BulletRecipe bullet, string? model)
    {
        // Trails come first, then clouds, then the head, each list in the order of its recipe.
        var children = new JsonArray([.. bullet.Trails.Select(Trail), .. bullet.Particles.Select(Cloud)]);
        // The model alone decides whether there is a head; the bullet's Body is not looked at.
        // Without a model, Spin has no effect either.
        if (model != null)
        {
            var head = new JsonObject { ["name"] = "head", ["from"] = model };
            // The Animator only plays what the model brings along, so a spinning bullet needs a
            // model with a clip.
            if (bullet.Spin > 0)
                head["components"] = new JsonArray(new JsonObject { ["type"] = "Animator" });
            children.Add(head);
        }

        return new JsonObject { ["name"] = name, ["children"] = children };
    }

    /// <summary>
    /// The index makes names differ where a sprite is used twice: a disc in first and third place
    /// gives disc1 and disc3.
    /// </summary>
    static JsonObject Cloud(ParticleRecipe cloud, int number)
    {
        // The material also names the atlas in which the sprite is looked up, so the two go
        // together.
        var material = cloud.Add != 0 ? "atlas/glowMat.mat" : "atlas/effectMat.mat";
        var component = new JsonObject
        {
            ["type"] = "ParticleSystem",
            ["sharedMaterial"] = material,
            ["sprite"] = $"{material}#{cloud.Sprite}",
            ["loop"] = cloud.Loop > 0 || cloud.Rate > 0,
            ["duration"] = cloud.Loop,
            ["delay"] = cloud.Delay,
            ["burst"] = cloud.Burst,
            ["rate"] = cloud.Rate,
            ["life"] = Json.List(cloud.Life),
            ["startSpeed"] = Json.List(cloud.Speed),
            ["startSize"] = Json.List(cloud.Size),
            ["spread"] = Json.Number(cloud.Spread),
            ["radius"] = Json.Number(cloud.Radius),
            ["gravity"] = Json.Number(cloud.Gravity),
            ["size"] = Straight(cloud.Curve),
            ["colors"] = new JsonArray([.. cloud.Color.Select(stop => Stop(stop[0].GetSingle(), stop[1].GetString()!, stop[2].GetSingle()))]),
            ["flat"] = OnGround.Contains(cloud.Sprite),
            ["nearer"] = OnGround.Contains(cloud.Sprite) ? 0 : Nearer,
        };
        return new JsonObject { ["name"] = $"{cloud.Sprite}{number + 1}", ["components"] = new JsonArray(component) };
    }

    static JsonObject Trail(TrailRecipe trail, int number)
    {
        // Index 0 is the head of the trail, index 1 its end; both arrays need two entries.
        var component = new JsonObject
        {
            ["type"] = "TrailRenderer",
            ["seconds"] = Json.Number(trail.Seconds),
            ["width"] = Json.Number(trail.Width[0]),
            ["endWidth"] = Json.Number(trail.Width[1]),
            ["colors"] = new JsonArray(new JsonArray(0, trail.Color[0]), new JsonArray(1, trail.Color[1])),
        };
        // Without Add the key is left out altogether.
        if (trail.Add != 0)
            component["sharedMaterial"] = GlowingTrail;
        return new JsonObject { ["name"] = $"trail{number + 1}", ["components"] = new JsonArray(component) };
    }

    /// <summary>
    /// The colour is passed on as written and two hex digits of alpha are appended, so it must not
    /// carry an alpha already.
    /// </summary>
    static JsonArray Stop(float at, string color, float opacity)
    {
        var alpha = Color.White.WithAlpha(opacity).ToBytes().A;
        return [Json.Number(at), $"{color}{alpha:X2}"];
    }

    /// <summary>Keys of a curve whose slopes lead straight to their neighbours.</summary>
    static JsonArray Straight(float[][] points)
    {
        // Gives 0 where a neighbour is missing on either side. The recipe's default curve, the
        // single point [0, 1], thus becomes the key [0, 1, 0, 0], a constant size.
        float Slope(int from) => from < 0 || from + 1 >= points.Length ? 0 : (points[from + 1][1] - points[from][1]) / (points[from + 1][0] - points[from][0]);

        return new JsonArray([.. points.Select((point, i) => Json.List([point[0], point[1], Slope(i - 1), Slope(i)]))]);
    }
}
