/*
 * Turns particle recipes into template objects, one ParticleSystem each, for the callers to put
 * among a template's children. A recipe is checked first, and one with an impossible life or too
 * many particles throws before anything is built from it. Stop and Straight then bring colours and
 * the size curve into the form of the component.
 */
using System.Text.Json.Nodes;
using Motor.Maths;

namespace Builder;

/// <summary>Writes clouds of particles as objects of a template.</summary>
static class Clouds
{
    // Shapes that lie on the ground. All others face the camera, and come nearer so that no body swallows them.
    static readonly HashSet<string> OnGround = ["ringFlat", "ringWide", "disc", "scorch"];
    const float Nearer = 1.5f;

    const int MostAtOnce = 500, FramesPerSecond = 30;

    public static IEnumerable<JsonObject> Of(IEnumerable<ParticleRecipe> clouds) => clouds.Select(Of);

    static JsonObject Of(ParticleRecipe cloud, int number)
    {
        // The pattern wants exactly two numbers, so the checks below can read Life[1]. [0.5, 0.4]
        // is refused, [0.5, 0.5] passes.
        if (cloud.Life is not [> 0, _] || cloud.Life[0] > cloud.Life[1])
            throw new FormatException($"{cloud.Sprite}: its life goes from a number above 0 to one that is no smaller");

        // Three ways to exceed the limit: one burst, the births of one frame, and those alive
        // together. A rate of 100 with lives up to 6 seconds means 600 and is refused; a rate of
        // 20000 with lives of 0.01 means only 200 alive, but 666 a frame.
        if (cloud.Burst > MostAtOnce || cloud.Rate / FramesPerSecond > MostAtOnce || cloud.Rate * cloud.Life[1] > MostAtOnce)
            throw new FormatException($"{cloud.Sprite}: burst, rate: more than {MostAtOnce} would fly at once");

        var material = cloud.Add != 0 ? "atlas/glowMat.mat" : "atlas/effectMat.mat";
        var isFlat = OnGround.Contains(cloud.Sprite);
        // A cloud with a rate loops even if its Loop is 0.
        var component = new JsonObject
        {
            ["type"] = "ParticleSystem",
            ["sharedMaterial"] = material,
            ["sprite"] = $"{material}#{cloud.Sprite}",
            ["loop"] = cloud.Loop > 0 || cloud.Rate > 0,
            ["duration"] = Json.Number(cloud.Loop),
            ["delay"] = Json.Number(cloud.Delay),
            ["burst"] = cloud.Burst,
            ["rate"] = Json.Number(cloud.Rate),
            ["life"] = Json.List(cloud.Life),
            ["startSpeed"] = Json.List(cloud.Speed),
            ["startSize"] = Json.List(cloud.Size),
            ["spread"] = Json.Number(cloud.Spread),
            ["radius"] = Json.Number(cloud.Radius),
            ["gravity"] = Json.Number(cloud.Gravity),
            ["size"] = Straight(cloud.Curve),
            ["colors"] = new JsonArray([.. cloud.Color.Select(stop => Stop(stop[0].GetSingle(), stop[1].GetString()!, stop[2].GetSingle()))]),
            ["flat"] = isFlat,
            ["nearer"] = isFlat ? 0 : Nearer,
        };
        return new JsonObject { ["name"] = $"{cloud.Sprite}{number + 1}", ["components"] = new JsonArray(component) };
    }

    /// <summary>
    /// Opacity becomes a byte and follows the colour as two hex digits; X2 keeps the leading zero.
    /// </summary>
    static JsonArray Stop(float at, string color, float opacity)
    {
        var alpha = Color.White.WithAlpha(opacity).ToBytes().A;
        return [Json.Number(at), $"{Json.Colour(color)}{alpha:X2}"];
    }

    /// <summary>Keys of a curve whose slopes lead straight to their neighbours.</summary>
    static JsonArray Straight(float[][] points)
    {
        // Slope from one point to the next, and 0 beyond either end. [0, 0], [0.5, 1], [1, 0] give
        // the slopes 2 and -2, so the middle key gets 2 coming in and -2 going out. Neighbours
        // need different shares, since their distance divides.
        float Slope(int from) => from < 0 || from + 1 >= points.Length ? 0 : (points[from + 1][1] - points[from][1]) / (points[from + 1][0] - points[from][0]);

        return new JsonArray([.. points.Select((point, i) => Json.List(point[0], point[1], Slope(i - 1), Slope(i)))]);
    }
}
