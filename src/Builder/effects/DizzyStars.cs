/*
 * Builds a model of three equal stars and a looping clip that moves them around a circle. Write
 * shares one star shape among all nodes and gives each node a track of places only, without
 * rotation, so the stars keep their tilt while they circle.
 */
using System.Numerics;
using Motor.Maths;

namespace Builder;

/// <summary>Three stars that circle above the head of a dizzy unit and always show their face to the player.</summary>
static class DizzyStars
{
    const int Count = 3;
    const float Orbit = 0.55f;
    const float Radius = 0.20f;
    const float Edge = 0.045f;
    const float Turn = 0.9f;
    /// <summary>
    /// Keys lie 20 degrees and 0.05 seconds apart.
    /// </summary>
    const int Steps = 18;

    public static void Write(string file)
    {
        var star = Star();
        var nodes = Enumerable.Range(1, Count).Select(i => new ModelNode($"star{i}") { Shape = star }).ToList();
        // Tracks find their nodes by name. The stars start at 0, 120 and 240 degrees.
        var tracks = nodes.Select((node, i) => new ModelTrack(node.Name) { At = Circle(360f * i / Count) }).ToList();
        GlbFile.Write(file, nodes, [new ModelClip("stand", true, tracks)]);
    }

    /// <summary>
    /// Includes the last step, which is the first place again, so the loop closes without a jump.
    /// </summary>
    static SortedDictionary<float, Vector3> Circle(float from)
    {
        var keys = new SortedDictionary<float, Vector3>();
        for (var step = 0; step <= Steps; step++)
            keys[Turn * step / Steps] = Vec.TurnY(new Vector3(0, 0, Orbit), from + 360f * step / Steps);
        return keys;
    }

    /// <summary>Leans back like the camera of a battle, which looks down by 55 degrees.</summary>
    static Shape Star()
    {
        var (sin, cos) = MathF.SinCos(55 * MathF.PI / 180);
        var face = new Spot(Vector3.Zero, Vector3.UnitX, new Vector3(0, cos, sin), new Vector3(0, sin, -cos));
        var shape = new Shape();
        // The dark star is larger by Edge and shows as a rim around the yellow one.
        AddStar(shape, face, Radius + Edge, Glowing("#5A2A12"));
        AddStar(shape, face.Moved(0, 0, 0.02f), Radius, Glowing("#FFD25E"));
        return shape;
    }

    static Color32 Glowing(string color) => Color.Parse(color).WithAlpha(0).ToBytes();

    static void AddStar(Shape shape, Spot face, float radius, Color32 color)
    {
        // Corners lie 36 degrees apart, starting at the top: even ones are tips, odd ones notches
        // at 55 percent of the radius.
        Vector3 Point(int corner)
        {
            var (sin, cos) = MathF.SinCos(corner * MathF.PI / 5);
            var length = corner % 2 == 0 ? radius : radius * 0.55f;
            return face.At + (face.Up * cos + face.Right * sin) * length;
        }

        // Triangles from the middle, as the outline is not convex. Corner 10 falls on corner 0 and
        // closes it.
        for (var corner = 0; corner < 10; corner++)
            Solids.AddFan(shape, [face.At, Point(corner), Point(corner + 1)], face.Out, color);
    }
}
