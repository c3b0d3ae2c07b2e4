/*
 * Turns one part of a recipe into triangles with normals and colours, in the part's own space;
 * Sculpture moves the copies into place. Make checks the numbers, picks the builder and also
 * returns the shell for the outline. Lathe and Ball stack rings and join each pair through
 * AddBand, while Tube carries a ring along a path. Leaf and Slab are put together from flat pieces
 * by AddFlat. The order of corners matters throughout: triangles run clockwise seen from their
 * front.
 */
using System.Numerics;
using Motor.Maths;

namespace Builder;

/// <summary>The toy blocks that recipes are built from, each round its own origin.</summary>
static class Solids
{
    const int MostCorners = 360;

    // Bands of a profile that meet at more than 57 degrees keep a sharp edge.
    static readonly float SharpEdge = MathF.Cos(57 * MathF.PI / 180);

    /// <summary>A level of something turned round the upright axis. Slope is the normal as (outward, up).</summary>
    readonly record struct Ring(float Radius, float Height, Vector2 Slope, float Zig = 0)
    {
        public Vector3 At(int corner, int corners)
        {
            // Corner 0 points forward, along z, and the corner numbered like the count lies on it
            // again. With a zig the circle closes when the count is even, as the first and last
            // corner are then pulled in alike.
            var radius = corner % 2 == 1 ? Radius * (1 - Zig) : Radius;
            return Vec.TurnY(new Vector3(0, Height, radius), 360f * corner / corners);
        }

        /// <summary>
        /// Takes fractions too, so that a normal can point out of the middle of a side.
        /// </summary>
        public Vector3 Normal(float corner, int corners) => Vec.TurnY(new Vector3(0, Slope.Y, Slope.X), 360f * corner / corners);
    }

    /// <summary>The solid of a part. The shell is what an outline is drawn round, often less than the whole surface.</summary>
    public static (Shape Surface, Shape? Shell) Make(Part part, Palette palette)
    {
        if (part.Corners > MostCorners || part.Rings is < 1 or > MostCorners)
            throw new FormatException($"n, rings: {MostCorners} is the most, and a ball has 1 ring or more");
        // Five points make four bands, so 4 is the largest hull. Without a hull or a lathe the
        // comparison with null is false and nothing is thrown.
        if (part.Hull >= part.Lathe?.Length)
            throw new FormatException($"its hull is larger than its {part.Lathe.Length - 1} bands");
        // The first kind found counts, in the order lathe, dot, ball, tube, leaf, slab.
        if (part.Lathe != null)
            return (Lathe(part, palette, part.Lathe.Length - 1), Lathe(part, palette, part.Hull ?? part.Lathe.Length - 1));
        // A dot has no shell and so gets no outline.
        if (part.Dot != null)
            return (Dot(part, palette, part.Dot, part.On ?? throw new FormatException("a dot lies \"on\" an ellipsoid")), null);

        var surface = part switch
        {
            { Ball: { } radii } => Ball(part, palette, radii),
            { Tube: { } way } => Tube(part, palette, way),
            { Leaf: { } size } => Leaf(part, palette, size),
            { Slab: { } size } => Slab(part, palette, size),
            _ => throw new FormatException("it is no lathe, ball, tube, leaf, slab, dot or face"),
        };
        // Surface and shell may be the same object, because Sculpture copies both before it shades
        // the surface.
        return (surface, surface);
    }

    static Shape Lathe(Part part, Palette palette, int bands)
    {
        // The slopes come from the whole profile even if fewer bands are built, so the shell of a
        // hull has the same normals at its edge as the surface.
        var points = part.Lathe!.Select(point => new Vector2(point[0].GetSingle(), point[1].GetSingle())).ToArray();
        var slopes = new Vector2[points.Length - 1];
        // The direction of the band turned by a quarter: a wall from [0.5, 0] to [0.5, 1] gives
        // (1, 0), outward, and a lid from there to [0, 1] gives (0, 1), up. This holds for
        // profiles written from below; the other way round the normals would point inward.
        for (var i = 0; i < slopes.Length; i++)
            slopes[i] = Vec.Normalize(new Vector2(points[i + 1].Y - points[i].Y, points[i].X - points[i + 1].X));

        // The normal where a band meets its neighbour: the mean of both if the bend is gentle,
        // else the band's own, as at the ends of the profile. The wall and lid above have a dot
        // product of 0, less than the 0.545 of SharpEdge, and keep their edge; a bend of 45
        // degrees has 0.707 and is smoothed.
        Vector2 Shared(int band, int neighbour) =>
            neighbour >= 0 && neighbour < slopes.Length && Vector2.Dot(slopes[band], slopes[neighbour]) > SharpEdge
                ? Vec.Normalize(slopes[band] + slopes[neighbour])
                : slopes[band];

        var shape = new Shape();
        var (color, surface) = (part.Color, part.Surface);
        for (var band = 0; band < bands; band++)
        {
            var point = part.Lathe![band];
            // A point colours the band that begins at it, and the colour and surface stay in force
            // until another point names new ones. Those of the last point are not used, as no band
            // begins there.
            color = point.Length > 2 ? point[2].GetString()! : color;
            surface = point.Length > 3 ? point[3].GetSingle() : surface;

            var low = new Ring(points[band].X, points[band].Y, Shared(band, band - 1), band == 0 ? part.Zig : 0);
            var high = new Ring(points[band + 1].X, points[band + 1].Y, Shared(band, band + 1));
            AddBand(shape, low, high, Corners(part, 10), palette.Paint(color, surface), palette.Paint(part.Stripe ?? color, surface));
        }

        return shape;
    }

    static Shape Ball(Part part, Palette palette, float[] radii)
    {
        Ring At(int ring)
        {
            // Spreads the rings evenly from the first latitude to the pole: from -60 with 4 bands
            // they lie at -60, -22.5, 15, 52.5 and 90 degrees. Below the first ring the ball stays
            // open.
            var latitude = (part.From + (90 - part.From) * ring / part.Rings) * MathF.PI / 180;
            var direction = ring == part.Rings ? Vector2.UnitY : new Vector2(MathF.Cos(latitude), MathF.Sin(latitude));
            // AddBand tests for a radius of exactly 0, which the cosine of 90 degrees misses by
            // rounding. Hence the fixed direction at the top, and the snap to 0 here for a ball
            // that begins at -90.
            return new Ring(MathF.Abs(direction.X) < 1e-6f ? 0 : direction.X, direction.Y, direction);
        }

        var unit = new Shape();
        for (var ring = 0; ring < part.Rings; ring++)
        {
            var color = palette.Paint(ring == 0 && part.SecondColor != null ? part.SecondColor : part.Color, part.Surface);
            AddBand(unit, At(ring), At(ring + 1), Corners(part, 10), color, color);
        }

        var (x, y, z) = (radii[0], radii.Length > 1 ? radii[1] : radii[0], radii.Length > 2 ? radii[2] : radii[0]);
        var shape = new Shape();
        // Built as a unit ball and stretched afterwards, so that Shape.Add corrects the normals
        // for the stretching.
        shape.Add(unit, Matrix4x4.CreateScale(x, y, z));
        return shape;
    }

    static void AddBand(Shape shape, Ring low, Ring high, int corners, Color32 even, Color32 odd)
    {
        // Each side has corners of its own, as neighbours may differ in colour. It still looks
        // round, since corners at the same place get the same normal.
        for (var side = 0; side < corners; side++)
        {
            var color = side % 2 == 0 ? even : odd;
            // A ring of radius 0 is a single point with no direction of its own, so its normal is
            // taken from the middle of the side.
            int Corner(Ring ring, int corner) =>
                shape.Corner(ring.At(corner, corners), ring.Normal(ring.Radius == 0 ? side + 0.5f : corner, corners), color);

            var (lowEnd, highStart) = (Corner(low, side + 1), Corner(high, side));
            // A side is two triangles. Where one of the rings is a point, the triangle with its
            // edge on that ring would have no area and is left out.
            if (low.Radius > 0)
                shape.Triangle(Corner(low, side), lowEnd, highStart);
            if (high.Radius > 0)
                shape.Triangle(lowEnd, Corner(high, side + 1), highStart);
        }
    }

    static Shape Tube(Part part, Palette palette, float[][] way)
    {
        var shape = new Shape();
        var points = Array.ConvertAll(way, point => new Vector3(point[0], point[1], point[2]));
        var corners = Corners(part, 6);
        var (color, tip) = (palette.Paint(part.Color, part.Surface), palette.Paint(part.Tip ?? part.Color, part.Surface));

        // The side is carried along the way, so that the tube never twists.
        var side = Vector3.UnitX;
        int[]? last = null;
        for (var i = 0; i < points.Length; i++)
        {
            // The direction from the point before to the point after, so that bends are shared
            // between both pieces; the two ends look at their one neighbour.
            var along = Vec.Normalize(points[Math.Min(i + 1, points.Length - 1)] - points[Math.Max(i - 1, 0)]);
            // A side almost parallel to the way would leave next to nothing once its share along
            // the way is taken off below, so such a tube starts from the upright axis.
            if (i == 0 && MathF.Abs(Vector3.Dot(side, along)) > 0.7f)
                side = Vector3.UnitY;
            // Only the share along the way is removed, which keeps the side as near to the last
            // one as it can be, and so corner n of one ring faces corner n of the next.
            side = Vec.Normalize(side - along * Vector3.Dot(side, along));

            var ring = new int[corners];
            for (var corner = 0; corner < corners; corner++)
            {
                var normal = Vector3.Transform(side, Quaternion.CreateFromAxisAngle(along, 2 * MathF.PI * corner / corners));
                var slope = way[i][3] > 0 ? normal : Vec.Normalize(normal + along);    // a point also looks ahead
                ring[corner] = shape.Corner(points[i] + normal * way[i][3], slope, i == points.Length - 1 ? tip : color);
            }

            for (var corner = 0; last != null && corner < corners; corner++)
            {
                var next = (corner + 1) % corners;
                shape.Triangle(last[corner], last[next], ring[corner]);
                // If the tube ends in a point, the whole ring lies at one place and one triangle
                // for each side is enough.
                if (way[i][3] > 0)
                    shape.Triangle(last[next], ring[next], ring[corner]);
            }

            last = ring;
            // Closes the far end with a flat cap that has its own corners, for a sharp edge. The
            // near end stays open.
            if (i == points.Length - 1 && way[i][3] > 0)
                AddFan(shape, ring.Select(corner => shape.Vertices[corner]).ToArray(), along, tip);
        }

        return shape;
    }

    static Shape Leaf(Part part, Palette palette, float[] size)
    {
        var (length, width, lift, thickness) = (size[0], size[1], size[2], size[3]);
        // A leaf starts at its origin and grows forward, rising evenly to its lift. Thickness
        // counts at the middle, half above and half below; root, tip and sides are sharp.
        var middle = new Vector3(0, lift / 2, length / 2);
        var (root, tip) = (Vector3.Zero, new Vector3(0, lift, length));
        var (left, right) = (middle - new Vector3(width / 2, 0, 0), middle + new Vector3(width / 2, 0, 0));
        var (above, below) = (middle + new Vector3(0, thickness / 2, 0), middle - new Vector3(0, thickness / 2, 0));
        var color = palette.Paint(part.Color, part.Surface);
        var second = palette.Paint(part.SecondColor ?? part.Color, part.Surface);

        var shape = new Shape();
        // The first colour paints the left half of the upper side; the right half and the
        // underside take the second.
        AddFlat(shape, color, root, left, above);
        AddFlat(shape, color, left, tip, above);
        AddFlat(shape, second, tip, right, above);
        AddFlat(shape, second, right, root, above);
        AddFlat(shape, second, left, root, below);
        AddFlat(shape, second, tip, left, below);
        AddFlat(shape, second, right, tip, below);
        AddFlat(shape, second, root, right, below);
        return shape;
    }

    /// <summary>Without an underside: slabs stand on something.</summary>
    static Shape Slab(Part part, Palette palette, float[] size)
    {
        var (x, height, z, taper) = (size[0] / 2, size[1], size[2] / 2, size.Length > 3 ? size[3] : 1);
        var color = palette.Paint(part.Color, part.Surface);
        // The floor lies at height 0, so a slab stands on its origin. Taper scales the top alone:
        // a width of 1 with 0.8 ends 0.8 wide.
        Vector3[] floor = [new(-x, 0, -z), new(x, 0, -z), new(x, 0, z), new(-x, 0, z)];
        var top = Array.ConvertAll(floor, corner => new Vector3(corner.X * taper, height, corner.Z * taper));

        var shape = new Shape();
        // Listed backwards, so that the normal AddFlat derives from this order points up.
        AddFlat(shape, color, top[3], top[2], top[1], top[0]);
        for (var i = 0; i < 4; i++)
        {
            var next = (i + 1) % 4;
            AddFlat(shape, color, floor[next], floor[i], top[i], top[next]);
        }

        return shape;
    }

    static Shape Dot(Part part, Palette palette, float[] oval, float[] on)
    {
        var shape = new Shape();
        Spot.On(on, oval[0], oval[1], part.Lift).AddOval(shape, oval[2], oval[3], palette.Paint(part.Color, part.Surface), Corners(part, 8), 45, 405);
        return shape;
    }

    /// <summary>A flat piece with corners of its own, so that its edges stay sharp.</summary>
    static void AddFlat(Shape shape, Color32 color, params Vector3[] corners) =>
        AddFan(shape, corners, Vec.Normalize(Vector3.Cross(corners[1] - corners[0], corners[2] - corners[0])), color);

    /// <summary>
    /// Corners must go round a convex outline in order, as all triangles start from the first: four
    /// corners give (0, 1, 2) and (0, 2, 3). The normal is taken as given and must fit that order.
    /// </summary>
    public static void AddFan(Shape shape, Vector3[] corners, Vector3 normal, Color32 color)
    {
        var first = shape.Vertices.Count;
        foreach (var corner in corners)
            shape.Corner(corner, normal, color);
        for (var i = 2; i < corners.Length; i++)
            shape.Triangle(first, first + i - 1, first + i);
    }

    /// <summary>
    /// A count of 0, which is what a part has when "n" is left out, means the usual number for its
    /// kind.
    /// </summary>
    static int Corners(Part part, int usual) => part.Corners > 0 ? part.Corners : usual;
}
