/*
 * Builds the nodes of a map's model: the ground plane, the glows of lanterns and goal, and the
 * plants merged by cells of a grid. Light is not left to the renderer alone: Things multiplies it
 * into the corner colours, using the same Glow that serves the ground. Nodes is lazy, so shapes
 * are built while the caller goes through them.
 */
namespace Builder;

/// <summary>The ground with everything that stands on it, merged into a few pieces so that those out of view cost nothing.</summary>
sealed class GroundModel(Land map, Planting planting, Recipes recipes)
{
    const int Columns = 4, Rows = 3;
    const float Beyond = 14;

    /// <summary>
    /// Added to white light in proportion to warmth: full warmth would give 1.34, 1.12, 0.90.
    /// </summary>
    static readonly Vector3 Warm = new(0.34f, 0.12f, -0.10f);
    static readonly Color32 White = new(255, 255, 255, 255), Night = new(67, 91, 96, 255), Lawn = new(79, 117, 117, 255);

    // Glows face the camera of a battle, which looks down by this much.
    static readonly Quaternion ToCamera = Angles.ToRotation(new(55, 0, 0));

    readonly Glow mGlow = new(map);
    /// <summary>
    /// Each recipe is sculpted once for a map, however many plants use it.
    /// </summary>
    readonly Dictionary<string, Shape> mShapes = [];

    public IEnumerable<ModelNode> Nodes()
    {
        yield return new("ground") { Shape = Plane(), Shader = "Custom/Ground" };
        yield return new("glows") { Shape = Glows(), Shader = "Unlit/Glow" };

        var cells = planting.Plants.GroupBy(plant => (
            Column: Cell(plant.At.X, GroundPicture.Left, GroundPicture.Right, Columns),
            Row: Cell(plant.At.Y, GroundPicture.Near, GroundPicture.Far, Rows)));
        // Sorted by column, then row, so the order of nodes does not hang on the order of plants.
        // Cells without plants get no node.
        foreach (var cell in cells.OrderBy(cell => cell.Key))
            yield return new($"things {cell.Key.Column + 1}.{cell.Key.Row + 1}") { Shape = Things(cell) };
    }

    /// <summary>
    /// Clamped, because the far border itself would give count: with 4 columns, the middle gives 2
    /// and the right border 4, which becomes 3. Plants outside the picture join the outermost
    /// cells.
    /// </summary>
    static int Cell(float at, float from, float to, int count) => Math.Clamp((int)((at - from) / (to - from) * count), 0, count - 1);

    static Shape Plane()
    {
        var plane = new Shape();
        AddQuad(plane, new(GroundPicture.Left, 0, GroundPicture.Near), new(GroundPicture.Right - GroundPicture.Left, 0, 0), new(0, 0, GroundPicture.Far - GroundPicture.Near), White);
        AddBeyond(plane, GroundPicture.Far, White, Night);
        // This strip begins 14 units before the picture and ends at it, so its far colour is the
        // one that meets the picture.
        AddBeyond(plane, GroundPicture.Near - Beyond, Night, Lawn);
        return plane;
    }

    // A high window shows more than the picture: there it fades into the night. The haze at the picture's far edge serves as paint.
    static void AddBeyond(Shape plane, float from, Color32 near, Color32 far)
    {
        // Only the corners added here may be recoloured; the plane already holds others.
        var first = plane.Vertices.Count;
        AddQuad(plane, new(GroundPicture.Left, 0, from), new(GroundPicture.Right - GroundPicture.Left, 0, 0), new(0, 0, Beyond), White);
        for (var i = first; i < plane.Vertices.Count; i++)
        {
            plane.Colors[i] = plane.Uvs[i].Y == 0 ? near : far;
            // All corners take the same point of the picture, so the strip has one paint and only
            // the corner colours shade it.
            plane.Uvs[i] = new(0.5f, 0.999f);
        }
    }

    Shape Things(IEnumerable<Plant> plants)
    {
        var things = new Shape();
        foreach (var plant in plants)
        {
            if (!mShapes.TryGetValue(plant.Recipe, out var shape))
                mShapes[plant.Recipe] = shape = recipes.Whole(plant.Recipe);

            // Scale, turn, then shift: shifting earlier would scale the place and swing it around
            // the origin.
            things.Add(shape, Matrix4x4.CreateScale(plant.Scale)
                * Matrix4x4.CreateRotationY(plant.Turn * MathF.PI / 180)
                * Matrix4x4.CreateTranslation(plant.At.X, 0, plant.At.Y));
        }

        // Lit only after merging, as the light depends on where each corner ends up in the world.
        for (var i = 0; i < things.Colors.Count; i++)
            things.Colors[i] = Lit(things.Colors[i], new(things.Vertices[i].X, things.Vertices[i].Z));
        return things;
    }

    // The ground below has the same light in its picture. What shines by itself keeps its colour.
    Color32 Lit(Color32 color, Vector2 at)
    {
        var light = (Vector3.One + mGlow.Warmth(at) * Warm) * Glow.Frame(at);
        // Alpha says how much light counts: 0 keeps the colour, 64 takes about half of the light,
        // 127 and more all of it.
        light = Tone.Mix(Vector3.One, light, Math.Clamp(color.A / 127f, 0, 1));
        return Tone.ToBytes(new Vector3(color.R, color.G, color.B) / 255 * light) with { A = color.A };
    }

    Shape Glows()
    {
        var glows = new Shape();
        foreach (var lantern in map.Lanterns)
        {
            // A wide orange glow with a small pale one at the same place makes a bright core.
            AddGlow(glows, new(lantern.X, 1.5f, lantern.Y), 4.8f, Color.Parse("#FF9E3A").WithAlpha(0.50f));
            AddGlow(glows, new(lantern.X, 1.5f, lantern.Y), 2.0f, Color.Parse("#FFE0A0").WithAlpha(0.45f));
        }

        AddGlow(glows, new(map.Goal.X, 1, map.Goal.Y), 6.5f, Color.Parse("#FFB04A").WithAlpha(0.22f), nearer: 3);
        return glows;
    }

    // In front of its lamp, or it would vanish into it.
    static void AddGlow(Shape glows, Vector3 at, float size, Color color, float nearer = 1)
    {
        // Z turned to the camera points away from it, so subtracting moves the glow closer: by 1,
        // that is 0.82 up and 0.57 toward negative z.
        at -= Vector3.Transform(Vector3.UnitZ, ToCamera) * nearer;
        var (right, up) = (Vector3.Transform(Vector3.UnitX, ToCamera) * size, Vector3.Transform(Vector3.UnitY, ToCamera) * size);
        AddQuad(glows, at - (right + up) / 2, right, up, color.ToBytes());
    }

    public static void AddQuad(Shape shape, Vector3 corner, Vector3 right, Vector3 up, Color32 color)
    {
        // Up before right, so that a quad along +x and +z faces upward.
        var normal = Vector3.Normalize(Vector3.Cross(up, right));
        var first = shape.Vertices.Count;
        // Exactly one Uv for each corner keeps both lists in step, which AddBeyond relies on.
        foreach (var uv in (Vector2[])[new(0, 0), new(0, 1), new(1, 1), new(1, 0)])
        {
            shape.Corner(corner + right * uv.X + up * uv.Y, normal, color);
            shape.Uvs.Add(uv);
        }

        shape.Triangle(first, first + 1, first + 2);
        shape.Triangle(first, first + 2, first + 3);
    }
}
