/*
 * Builds flat marks in the plane y = 0 and writes each to its own file under Model/marks. Build
 * picks names, colours and shaders, the shape methods lay out quads, and Face appends those to the
 * shape. What they call light becomes the alpha of a corner, so fades come from blending across a
 * quad, without a texture. Circles and rays measure in shares of the radius, which At halves; the
 * other shapes use units directly.
 */
using System.Numerics;
using Motor.Maths;

namespace Builder;

/// <summary>
/// What is drawn on the ground while the player looks or aims: shapes one unit wide, which templates stretch.
/// </summary>
static class GroundMarks
{
    const string Aim = "Unlit/Cumstom-SimpleAlpha", Range = "Custom/Range";
    /// <summary>
    /// Slices of 5 degrees. The number has to stay even, or a dashed circle would close with two
    /// dashes side by side.
    /// </summary>
    const int Corners = 72;

    // Tricks against guests, tricks for towers, ranges. Areas get their colour when they are shown.
    static readonly Color Gold = Color.Parse("#FFD27A"), Leaf = Color.Parse("#B6F07C"), White = Color.White, Paper = Color.Parse("#FFF0CC");

    public static void Build(string output)
    {
        Write("range", Circle(Paper, 0.022f, 0.24f), Range);
        Write("rangeInner", Circle(Paper, 0.03f, 0), Range);
        Write("rangeRect", Plane(White, 0.3f), Range);
        Write("arrow", Arrow(Gold), Aim);
        Write("backdrop", Plane(Color.Parse("#14100E"), 0.78f), Aim);
        foreach (var (whose, color) in new[] { ("Gold", "#E8C98E"), ("Leaf", "#8FCB62"), ("Ember", "#E86A3C") })
            Write($"halo{whose}", Rays(Color.Parse(color)), Aim);
        foreach (var (whose, color) in new[] { ("own", "#8FD46A"), ("foe", "#F0685A") })
            Write(whose, Pointing(Circle(Color.Parse(color), 0.07f, 0.22f), Color.Parse(color)), Aim);
        Write("band", Band(Gold), Aim);
        // Five files for each colour, from aimArea to aimEverywhere and from allyArea to
        // allyEverywhere.
        foreach (var (whose, color) in new[] { ("aim", Gold), ("ally", Leaf) })
        {
            Write($"{whose}Area", Circle(color, 0.05f, 0.3f), Aim);
            Write($"{whose}Ring", Circle(color, 0.1f, 0), Aim);
            Write($"{whose}Circle", Circle(color, 0.035f, 0), Aim);
            Write($"{whose}Range", Circle(color, 0.012f, 0, isDashed: true), Aim);
            Write($"{whose}Everywhere", Plane(color, 0.2f), Aim);
        }

        void Write(string name, Shape shape, string shader) =>
            GlbFile.Write(Path.Combine(output, $"Model/marks/{name}.glb"), [new ModelNode("mark") { Shape = shape, Shader = shader }]);
    }

    /// <summary>An edge of that share of the radius, brighter inside towards it.</summary>
    static Shape Circle(Color color, float edge, float inside, bool isDashed = false)
    {
        var shape = new Shape();
        var soft = edge / 5;
        // With edge 0.05 and inside 0.3, the fill has alpha 0.15 out to 0.75 of the radius and
        // climbs to 0.3 at 0.95. A filled circle needs an edge below 0.25, or the second ring
        // would run backwards.
        if (inside > 0)
        {
            Ring(0, inside * 0.5f, 0.75f, inside * 0.5f);
            Ring(0.75f, inside * 0.5f, 1 - edge, inside);
        }

        // Without a fill, inside is 0 and this ring fades in from nothing. For edge 0.05 the next
        // one holds 0.9 from 0.95 to 0.99, and the last fades out.
        Ring(1 - edge - soft, inside, 1 - edge, 0.9f);
        Ring(1 - edge, 0.9f, 1 - soft, 0.9f);
        Ring(1 - soft, 0.9f, 1, 0);
        return shape;

        void Ring(float from, float fromLight, float to, float toLight)
        {
            // Dashed, 36 of the 72 slices are left out. Where a ring starts at radius 0, two
            // corners coincide and one triangle of the quad has no area.
            for (var i = 0; i < Corners; i += isDashed ? 2 : 1)
            {
                var (left, right) = (360f * i / Corners, 360f * (i + 1) / Corners);
                Face(shape, color, (At(from, left), fromLight), (At(to, left), toLight), (At(to, right), toLight), (At(from, right), fromLight));
            }
        }
    }

    /// <summary>Broad rays from the middle, thinning out towards the edge.</summary>
    static Shape Rays(Color color)
    {
        const int Count = 14, Steps = 3;
        const float Bright = 0.62f, Dim = 0.22f, Full = 0.30f;
        var shape = new Shape();
        for (var i = 0; i < 2 * Count * Steps; i++)
        {
            // A whole-number division: slices 0 to 2 are bright, 3 to 5 dim, 6 to 8 bright again.
            // That makes 14 rays of each kind, about 12.9 degrees wide.
            var light = i / Steps % 2 == 0 ? Bright : Dim;
            var (left, right) = (360f * i / (2 * Count * Steps), 360f * (i + 1) / (2 * Count * Steps));
            Face(shape, color, (At(0, left), light), (At(Full, left), light), (At(Full, right), light), (At(0, right), light));
            Face(shape, color, (At(Full, left), light), (At(1, left), 0), (At(1, right), 0), (At(Full, right), light));
        }

        return shape;
    }

    /// <summary>A share of the radius away from the middle.</summary>
    static Vector3 At(float share, float degrees) => Vec.TurnY(new Vector3(0, 0, share / 2), degrees);

    /// <summary>A circle with a tip that says where somebody looks.</summary>
    static Shape Pointing(Shape circle, Color color)
    {
        // Changes the circle it is given. The tip reaches 0.72, past the radius of 0.5, and its
        // inner corner at 0.47 lies within the edge, which begins at 0.465 for a width of 0.07.
        Face(circle, color, (new(-0.12f, 0, 0.5f), 0.95f), (new(0, 0, 0.72f), 0.95f), (new(0.12f, 0, 0.5f), 0.95f), (new(0, 0, 0.47f), 0.95f));
        return circle;
    }

    /// <summary>From the origin one unit ahead, with bright sides, fading at its far end.</summary>
    static Shape Band(Color color)
    {
        const float Side = 0.06f, Inside = 0.28f, Fading = 0.8f;
        var shape = new Shape();
        // The lanes meet without overlapping, at -0.44 and 0.44; an overlap would show as a stripe
        // of doubled alpha.
        Lane(-0.5f, Side - 0.5f, 0.9f);
        Lane(Side - 0.5f, 0.5f - Side, Inside);
        Lane(0.5f - Side, 0.5f, 0.9f);
        return shape;

        void Lane(float left, float right, float light)
        {
            Face(shape, color, (new(left, 0, 0), light), (new(left, 0, Fading), light), (new(right, 0, Fading), light), (new(right, 0, 0), light));
            Face(shape, color, (new(left, 0, Fading), light), (new(left, 0, 1), 0), (new(right, 0, 1), 0), (new(right, 0, Fading), light));
        }
    }

    static Shape Plane(Color color, float light)
    {
        var shape = new Shape();
        Face(shape, color, (new(-0.5f, 0, -0.5f), light), (new(-0.5f, 0, 0.5f), light), (new(0.5f, 0, 0.5f), light), (new(0.5f, 0, -0.5f), light));
        return shape;
    }

    /// <summary>Points ahead, with its tip at the origin.</summary>
    static Shape Arrow(Color color)
    {
        var shape = new Shape();
        // Either side is half a chevron, 0.3 deep, and the halves meet along x = 0.
        foreach (var side in new[] { -1, 1 })
            Face(shape, color, (new(0, 0, 0), 1), (new(side * 0.5f, 0, -0.5f), 1), (new(side * 0.5f, 0, -0.8f), 1), (new(0, 0, -0.3f), 1));
        return shape;
    }

    /// <summary>
    /// Needs four corners in order round the outline, as the cut runs from the first to the third.
    /// The count is read before they are added: a second quad starts at 4 and uses 4 5 6 and 4 6 7.
    /// Quads share no corners, so alpha can jump between neighbours.
    /// </summary>
    static void Face(Shape shape, Color color, params ReadOnlySpan<(Vector3 At, float Light)> corners)
    {
        var first = shape.Vertices.Count;
        foreach (var (at, light) in corners)
            shape.Corner(at, Vector3.UnitY, color.WithAlpha(light).ToBytes());
        shape.Triangle(first, first + 1, first + 2);
        shape.Triangle(first, first + 2, first + 3);
    }
}
