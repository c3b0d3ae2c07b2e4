/*
 * Builds the shapes of a unit from its recipe, all in the constructor. Solids makes the surface
 * and shell of each part, and Placed copies them to every place in a ring, a row and the mirror.
 * Once all solids are known, Top and Radius are measured, and then each surface is shaded, added
 * to the shape of its node and outlined. Faces come last, straight into the node shapes, so they
 * are neither shaded nor measured.
 */
using System.Numerics;
using Motor.Maths;

namespace Builder;

/// <summary>A recipe turned into shapes, one for each node, all in the space of the whole unit.</summary>
sealed class Sculpture
{
    const int MostCopies = 1000;
    const float UsualInk = 0.05f;

    static readonly Vector3 GroundShade = new(0.58f, 0.50f, 0.66f);

    readonly Recipe mRecipe;
    readonly Palette mPalette;
    readonly Dictionary<string, Shape> mShapes = new() { ["body"] = new Shape() };

    public Sculpture(Recipe recipe, Palette palette)
    {
        (mRecipe, mPalette) = (recipe, palette);
        // Placed is lazy, so ToList has to run inside Slip.At: a faulty part then throws there,
        // where its name is known, and not later. Faces are skipped here, so a recipe of nothing
        // but faces counts as having no body.
        var solids = recipe.Parts.SelectMany((part, i) => part.Face == null ? Slip.At(NameOf(i), () => Placed(part).ToList()) : []).ToList();
        if (solids.Count == 0)
            throw new FormatException("it has no parts that make a body");

        Top = solids.Max(solid => solid.Surface.Vertices.Max(vertex => vertex.Y));
        // Each copy is judged by its own node, a mirrored one by its twin. If nothing is left to
        // measure, DefaultIfEmpty supplies one corner at the origin and the radius is 0.
        Radius = RadiusOf(solids.Where(solid => solid.Part is { Tube: null, Leaf: null } && !IsLimb(solid.Node)).SelectMany(solid => solid.Surface.Vertices).DefaultIfEmpty().ToList());

        var ink = palette.Paint(recipe.Kind == "guest" ? "inkGuest" : "inkFriend", 0);
        foreach (var (part, node, surface, shell) in solids)
        {
            // Needs Top, and changes the colours in place, which is fine as every copy has its own
            // surface. The outline is added afterwards and keeps its ink unshaded.
            Shade(surface, part.Shade);
            var shape = Of(node);
            shape.Add(surface, Matrix4x4.Identity);
            // The part's own width goes before the recipe's, and that before the usual one. A
            // width of 0 is a way to have no outline.
            if (shell != null && (part.Ink ?? recipe.Ink ?? UsualInk) is > 0 and var width)
                Outline.Add(shape, shell, width, ink);
        }

        for (var i = 0; i < recipe.Parts.Count; i++)
            Slip.At(NameOf(i), () => AddFace(recipe.Parts[i]));

        // Counts from 1, as a reader does. With 3 borrowed parts, index 2 is "part 3 of the one it
        // is like" and index 3 is "part 1".
        string NameOf(int part) => part < recipe.Borrowed ? $"part {part + 1} of the one it is like" : $"part {part - recipe.Borrowed + 1}";
    }

    /// <summary>The height of the highest point.</summary>
    public float Top { get; }

    /// <summary>Half of its width or length on the ground, whichever is larger. What is thin or reaches out does not count.</summary>
    public float Radius { get; }

    public IReadOnlyDictionary<string, Shape> Shapes => mShapes;

    public Shape Whole()
    {
        var whole = new Shape();
        foreach (var shape in mShapes.Values)
            whole.Add(shape, Matrix4x4.Identity);
        return whole;
    }

    static bool IsLimb(string node) => node.StartsWith("hand") || node.StartsWith("wing");

    static float RadiusOf(List<Vector3> vertices) =>
        MathF.Max(vertices.Max(v => v.X) - vertices.Min(v => v.X), vertices.Max(v => v.Z) - vertices.Min(v => v.Z)) / 2;

    Shape Of(string node)
    {
        if (!mShapes.TryGetValue(node, out var shape))
            mShapes[node] = shape = new Shape();
        return shape;
    }

    /// <summary>Every copy of a part, where it belongs.</summary>
    IEnumerable<(Part Part, string Node, Shape Surface, Shape? Shell)> Placed(Part part)
    {
        var (surface, shell) = Solids.Make(part, mPalette);
        foreach (var place in Places(part))
        {
            yield return (part, part.Node, At(surface, place), shell == null ? null : At(shell, place));
            if (part.Twin == null)
                continue;

            // The mirror is applied after the place, so it is the middle plane of the unit: a part
            // at x 0.3 gets its twin at x -0.3. Shape.Add turns the triangles round again, as
            // mirroring would leave them inside out.
            var mirrored = place * Matrix4x4.CreateScale(-1, 1, 1);
            yield return (part, part.Twin == "" ? part.Node : part.Twin, At(surface, mirrored), shell == null ? null : At(shell, mirrored));
        }
    }

    static IEnumerable<Matrix4x4> Places(Part part)
    {
        var place = Matrix4x4.CreateRotationX(Radians(part.Rot[0])) * Matrix4x4.CreateRotationY(Radians(part.Rot[1]))
            * Matrix4x4.CreateRotationZ(Radians(part.Rot[2])) * Matrix4x4.CreateTranslation(part.At[0], part.At[1], part.At[2]);

        var ringAt = Matrix4x4.CreateTranslation(part.RingAt[0], part.RingAt[1], part.RingAt[2]);
        var (inRing, inRow) = (part.Ring?[0] ?? 1, part.Row?[0] ?? 1);
        if (inRing < 1 || inRow < 1 || inRing * inRow > MostCopies)
            throw new FormatException($"ring, row: it has 1 to {MostCopies} copies");

        for (var i = 0; i < inRing; i++)
        {
            var turn = part.Ring == null ? 0 : part.Ring[1] + 360 * i / inRing;
            // The leftmost step acts first: the part is turned and moved by At, then swung round
            // the upright axis, then moved with the whole ring, then along the row. At is thus
            // measured from the centre of the ring. A ring of [4, 45] gives 45, 135, 225 and 315
            // degrees; a row of [3, 0.2] adds 0, 0.2 and 0.4 to x.
            for (var j = 0; j < inRow; j++)
                yield return place * Matrix4x4.CreateRotationY(Radians(turn)) * ringAt * Matrix4x4.CreateTranslation(j * (part.Row?[1] ?? 0), 0, 0);
        }
    }

    static Shape At(Shape shape, Matrix4x4 place)
    {
        var placed = new Shape();
        placed.Add(shape, place);
        return placed;
    }

    /// <summary>Darkens what is near the ground and lightens the top a little. What shines by itself stays as it is.</summary>
    void Shade(Shape shape, float strength)
    {
        for (var i = 0; i < shape.Vertices.Count; i++)
        {
            var height = shape.Vertices[i].Y / Top;
            // 1 on the ground, 0 from 45% of the height upwards; squared below, so that the shade
            // fades out softly. At strength 1 the red of a corner on the ground is multiplied by 1
            // - 0.75 * 0.42 = 0.685.
            var near = Numbers.Clamp01(1 - height / 0.45f);
            var tone = Vector3.Lerp(Vector3.One, GroundShade, 0.75f * near * near * strength) * (1 + 0.07f * Numbers.Clamp01(height));

            var color = shape.Colors[i];
            // Alpha 0 shines and keeps its colour, 127 and more takes the full tone, and values
            // between take a share of it.
            tone = Vector3.Lerp(Vector3.One, tone, Numbers.Clamp01(color.A / 127f));
            shape.Colors[i] = new Color(color.R / 255f * tone.X, color.G / 255f * tone.Y, color.B / 255f * tone.Z, color.A / 255f).ToBytes();
        }
    }

    void AddFace(Part part)
    {
        if (part.Face == null)
            return;

        // The eyes get a shape of their own, since Puppet.OpenEyes scales the nodes that end in
        // ".eyes".
        Face.AddEyes(Of(part.Node + ".eyes"), part.Face, mPalette, mRecipe.Kind == "guest");
        Face.AddRest(Of(part.Node), part.Face, mPalette);
    }

    static float Radians(float degrees) => degrees * MathF.PI / 180;
}
