using System.Numerics;
using System.Text.Json.Nodes;

namespace Builder;

/// <summary>Writes the template of a unit: what turns, what plays its clips, and the points that stay in place.</summary>
static class UnitTemplate
{
    public static JsonObject Of(string id, UnitModel model)
    {
        var figure = new JsonObject
        {
            ["name"] = id + "_fbx",
            ["from"] = $"Model/{id}.glb",
            ["components"] = new JsonArray(new JsonObject { ["type"] = "Animator" }),
        };
        var look = new JsonObject
        {
            ["name"] = "look",
            ["components"] = new JsonArray(new JsonObject { ["type"] = "UnitLook", ["radius"] = Json.Number(model.Radius), ["shown"] = Json.Number(IsTower(id) ? 0.35f : 0.6f) }),
            ["children"] = new JsonArray(figure),
        };

        var children = new JsonArray(new JsonObject { ["name"] = "turn", ["children"] = new JsonArray(look) });
        foreach (var (name, at) in model.Points)
            children.Add(new JsonObject { ["name"] = name, ["at"] = List(at) });
        return new JsonObject { ["name"] = id, ["layer"] = "Attacker", ["children"] = children };
    }

    /// <summary>What rules without a picture need to know of a model.</summary>
    public static JsonObject PointsOf(UnitModel model)
    {
        var row = new JsonObject();
        foreach (var (name, at) in model.Points)
            row[name] = List(at);
        row["act"] = Motions.FramesOf("act");
        return row;
    }

    static bool IsTower(string id) => id.StartsWith('1');

    static JsonArray List(Vector3 v) => Json.List(v.X, v.Y, v.Z);
}
