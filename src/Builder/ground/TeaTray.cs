/*
 * Paints two pictures with the same functions, a fine one of the tray and a coarse one of the
 * table around it, and writes them with their materials, a model of two planes and the scene that
 * joins them. For each place Paint takes the table's wood, lays shadow, frame, slats and a gold
 * line over it, and lights the result. The colours depend only on the place in the world, so the
 * boards run on from one picture to the other.
 */
namespace Builder;

/// <summary>The ground of a tea contest: a slatted tray on a table, by day.</summary>
static class TeaTray
{
    /// <summary>
    /// Names both the model and the scene, and the scene refers to the model by it.
    /// </summary>
    const int Id = 9;

    // The tray without its frame, as the contest's rules place the spirits.
    static readonly Rect Slats = new(-19, -10, 38, 28);

    // What is painted finely, and the table around it.
    static readonly Rect Near = new(-26, -17, 52, 42), Far = new(-78, -38, 156, 114);

    /// <summary>
    /// Slat divides the depth of Slats evenly, 28 / 1.75 = 16, so no slat is cut off at the frame.
    /// </summary>
    const float Frame = 1.3f, Slat = 1.75f, Gap = 0.13f, Board = 7.5f;

    static readonly Vector3 Table = Tone.Of("#5B3924"), TableDark = Tone.Of("#3E2518"), Crack = Tone.Of("#2A1710");
    static readonly Vector3 Wood = Tone.Of("#50301F"), WoodDark = Tone.Of("#3A2116"), Below = Tone.Of("#1C110C");
    static readonly Vector3 FrameWood = Tone.Of("#85522F"), FrameLight = Tone.Of("#C08A55"), FrameDark = Tone.Of("#4A2A18"), Gold = Tone.Of("#D8A85C");

    public static void Make(Output into)
    {
        Paint(Near, 26, into, "tray");
        Paint(Far, 8, into, "table");
        // The table lies 0.05 lower, because the two planes overlap and would flicker at one
        // height. The node names are repeated in the scene below and have to stay the same there.
        GlbFile.Write(into.PathOf($"Ground/{Id}Model.glb"), [Plane("tray", Near, 0), Plane("table", Far, -0.05f)]);
        into.Write($"Scene/{Id}.motor", $$"""
            { "name": "tray", "children": [
              { "name": "sun", "turn": [50, -38, 0], "components": [
                { "type": "Light", "color": "#fff1d8", "strength": 1.12 },
                { "type": "MotorRenderSettings", "ambientSkyColor": [0.74, 0.70, 0.68, 1], "ambientEquatorColor": [0.66, 0.60, 0.58, 1], "ambientGroundColor": [0.52, 0.44, 0.42, 1] } ] },
              { "name": "ground", "from": "Ground/{{Id}}Model.glb", "children": [
                { "name": "tray", "components": [ { "type": "MeshRenderer", "sharedMaterial": "Ground/trayMat.mat" } ] },
                { "name": "table", "components": [ { "type": "MeshRenderer", "sharedMaterial": "Ground/tableMat.mat" } ] } ] }
            ] }

            """);
    }

    static void Paint(Rect part, int scale, Output into, string name)
    {
        var canvas = new Canvas(part.X, part.Y, part.X + part.Width, part.Y + part.Height, scale);
        // The light comes last, so it falls on table and tray alike.
        canvas.Paint((_, at) => Light(Over(TableAt(at), at), at));
        canvas.Finish().Save(into.PathOf($"Ground/{name}.png"));
        into.Write($"Ground/{name}Mat.mat", $$"""{ "shader": "Custom/Ground", "_MainTex": "Ground/{{name}}.png" }""" + "\n");
    }

    static ModelNode Plane(string name, Rect part, float height)
    {
        var plane = new Shape();
        GroundModel.AddQuad(plane, new(part.X, height, part.Y), new(part.Width, 0, 0), new(0, 0, part.Height), new(255, 255, 255, 255));
        return new(name) { Shape = plane, Shader = "Custom/Ground" };
    }

    // Long fibres that wander a little, with a few darker veins.
    static float Grain(Vector2 at, float seed)
    {
        // The noise changes slowly along x and fast along y, which stretches it into fibres along
        // x. The seed moves to another part of the noise, so that neighbouring boards differ. The
        // result stays within 0 to 1 and serves as a share for Tone.Mix.
        var bend = 0.5f * Noise.Soft(0.09f * at.X + seed, 0.3f * at.Y);
        var fibre = Noise.Soft(0.11f * at.X + seed, 3.1f * (at.Y + bend));
        var vein = Noise.Soft(0.05f * at.X - seed, 1.3f * (at.Y + bend) + 7 * seed);
        return 0.65f * fibre + 0.35f * Tone.Step(0.35f, 0.75f, vein);
    }

    static Vector3 TableAt(Vector2 at)
    {
        // Rounding down keeps inBoard within 0 to 7.5 below zero too: y = -2 lies in board -1, at
        // 5.5.
        var board = MathF.Floor(at.Y / Board);
        var inBoard = at.Y - board * Board;
        var wood = Tone.Mix(TableDark, Table, Grain(at, 3.7f * board)) * (0.92f + 0.16f * Noise.Cell((int)board, 0, 5));
        return Tone.Mix(wood, Crack, 0.8f * Tone.Step(0.12f, 0.03f, MathF.Min(inBoard, Board - inBoard)));
    }

    /// <summary>How far outside the slats, below 0 inside.</summary>
    static float Outside(Vector2 at)
    {
        // Distances past the side and past the front or back, negative within. At (22, 22) they
        // are 3 and 4, so the corner is 5 away. In the middle they are -19 and -14, and the larger
        // one, -14, tells the nearest edge.
        var (x, y) = (MathF.Abs(at.X - (Slats.X + Slats.Width / 2)) - Slats.Width / 2, MathF.Abs(at.Y - (Slats.Y + Slats.Height / 2)) - Slats.Height / 2);
        var corner = new Vector2(MathF.Max(x, 0), MathF.Max(y, 0)).Length();
        return corner > 0 ? corner : MathF.Max(x, y);
    }

    static Vector3 Over(Vector3 table, Vector2 at)
    {
        var outside = Outside(at);
        // The frame's shadow falls toward the player.
        var shadow = Tone.Step(Frame + 1.5f, Frame - 0.2f, Outside(at + new Vector2(0, 0.55f)));
        // The shadow also darkens places under the tray, but frame and slats are painted over
        // them.
        var ground = table * (1 - 0.6f * shadow);

        if (outside < Frame)
        {
            // True on the left and right sides, corners included, where the grain has to run along
            // y; swapping the coordinates below does that.
            var along = MathF.Abs(at.X - (Slats.X + Slats.Width / 2)) > Slats.Width / 2 + MathF.Min(0, outside);
            var frame = FrameWood * (0.78f + 0.4f * Grain(along ? new(at.Y, at.X) : at, 11));
            // The outer edge is bright at the far side and the flanks, and gets only a quarter of
            // that at the side nearest the player.
            frame = Tone.Mix(frame, FrameLight, 0.75f * Tone.Step(Frame - 0.30f, Frame - 0.08f, outside) * (at.Y > Slats.Y ? 1 : 0.25f));
            frame = Tone.Mix(frame, FrameDark, 0.8f * Tone.Step(0.42f, 0.16f, outside));
            ground = Tone.Mix(ground, frame, Tone.Step(Frame, Frame - 0.05f, outside));
        }

        // The slats cover the frame colour painted inside, and darken by up to half toward the
        // frame. The limit lies just above 0.04, where their share reaches 0.
        if (outside < 0.05f)
            ground = Tone.Mix(ground, SlatsAt(at) * (1 - 0.5f * Tone.Step(-1.6f, 0, outside)), Tone.Step(0.04f, -0.02f, outside));
        // Painted last, because the line lies on the frame's inner edge, around 0.12 outside the
        // slats.
        return Tone.Mix(ground, Gold, 0.7f * Tone.Step(0.085f, 0.03f, MathF.Abs(outside - 0.12f)));
    }

    static Vector3 SlatsAt(Vector2 at)
    {
        var row = MathF.Floor((at.Y - Slats.Y) / Slat);
        var inSlat = at.Y - Slats.Y - row * Slat;
        var wood = Tone.Mix(WoodDark, Wood, Grain(at, 5.3f * row)) * (0.94f + 0.14f * Noise.Cell((int)row, 1, 6));
        // Light catches the far edge of each slat.
        wood *= 1 + 0.35f * Tone.Step(Slat - Gap - 0.28f, Slat - Gap - 0.10f, inSlat);
        // Each slat gives up about 0.1 at both edges, so the dark slit between two is about 0.2
        // wide. It begins 0.18 before the edge, just beyond the light strip, which is full at
        // 0.23.
        return Tone.Mix(wood, Below, Tone.Step(Gap + 0.05f, Gap - 0.03f, MathF.Min(inSlat, Slat - inSlat)));
    }

    // A window stands behind the player's left shoulder.
    static Vector3 Light(Vector3 tone, Vector2 at)
    {
        // An oval spot around (-4, 6). In its middle red reaches 0.62 + 0.62 = 1.24; far away only
        // the dim, slightly blue first part is left.
        var far = (at - new Vector2(-4, 6)) / new Vector2(34, 25);
        var warm = MathF.Exp(-far.LengthSquared());
        return tone * (new Vector3(0.62f, 0.60f, 0.64f) + warm * new Vector3(0.62f, 0.54f, 0.42f));
    }
}
