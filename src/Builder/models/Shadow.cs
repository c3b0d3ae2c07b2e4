using System.Numerics;
using System.Text.Json.Nodes;
using Motor.Maths;

namespace Builder;

/// <summary>
/// The soft disc on the ground below a unit. It is made for a body of radius 1; whoever shows it scales the object "disc".
/// </summary>
static class Shadow
{
    const string Model = "Model/shadow.glb";
    const int Corners = 14;
    const float Height = 0.08f;
    const float MarkSize = 2.5f;

    // How dark it is, from the middle to the edge.
    static readonly (float Radius, float Share)[] Rings = [(0.62f, 1), (0.8f, 0.5f), (1, 0)];
    static readonly Color Ink = Color.Parse("#142038");

    public static void Build(string output)
    {
        GlbFile.Write(Path.Combine(output, Model), [new ModelNode("soft") { Shape = Disc(), Shader = "Custom/Color" }]);
        Json.Write(new JsonObject { ["name"] = "yingzi", ["children"] = new JsonArray(Template()) }, output, "Battle/Role/yingzi.tmpl");

        // A contest shows the side of each spirit by one of two.
        var sides = new JsonArray(Side("pivotAtk", "own"), Side("pivotDef", "foe"));
        Json.Write(new JsonObject { ["name"] = "yingziPVPBattle", ["children"] = sides }, output, "Battle/Role/yingziPVPBattle.tmpl");
    }

    static JsonObject Side(string name, string mark) => new()
    {
        ["name"] = name,
        ["children"] = new JsonArray(Template(), new JsonObject
        {
            ["name"] = "mark", ["from"] = $"Model/marks/{mark}.glb", ["at"] = Json.List(0, Height + 0.02f, 0), ["scale"] = Json.List(MarkSize, 1, MarkSize),
        }),
    };

    static JsonObject Template() => new() { ["name"] = "disc", ["from"] = Model, ["at"] = Json.List(0, Height, 0) };

    static Shape Disc()
    {
        // Drawn out and moved away from the moon.
        var place = Matrix4x4.CreateScale(1.25f, 1, 1.05f) * Matrix4x4.CreateFromQuaternion(Angles.ToRotation(new Vector3(0, 20, 0))) * Matrix4x4.CreateTranslation(0.34f, 0, 0.14f);
        var shape = new Shape();
        int Corner(float radius, float share, int number) =>
            shape.Corner(Vector3.Transform(Vec.TurnY(new Vector3(0, 0, radius), 360f * number / Corners), place), Vector3.UnitY, Ink.WithAlpha(0.55f * share).ToBytes());

        for (var i = 0; i < Corners; i++)
        {
            shape.Triangle(Corner(0, 1, 0), Corner(Rings[0].Radius, Rings[0].Share, i), Corner(Rings[0].Radius, Rings[0].Share, i + 1));
            foreach (var (inner, outer) in Rings.Zip(Rings.Skip(1)))
            {
                var (a, b) = (Corner(inner.Radius, inner.Share, i), Corner(inner.Radius, inner.Share, i + 1));
                var (c, d) = (Corner(outer.Radius, outer.Share, i), Corner(outer.Radius, outer.Share, i + 1));
                shape.Triangle(a, c, d);
                shape.Triangle(a, d, b);
            }
        }

        return shape;
    }
}
