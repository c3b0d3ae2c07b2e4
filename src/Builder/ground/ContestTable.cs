namespace Builder;

/// <summary>
/// The table of a tea contest. It is one picture, painted as the contest's camera sees it and laid down from there, so all of it
/// seems to stand on the table. Before it comes what the rival has brought along: a picture of his own, if he has one.
/// </summary>
static class ContestTable
{
    const int Id = 9;
    const string Table = "contest";

    // Where the camera stands, and how far it looks down. It turns and widens with the window, but stays there.
    static readonly Vector3 Eye = new(0, 26, -32);
    static readonly (float Sin, float Cos) Pitch = MathF.SinCos(41 * MathF.PI / 180);

    // What the pictures show, as tangents from the middle of that view. Very wide and high windows see beyond: there the edge goes on.
    static readonly Rect Whole = new(-0.8285f, -0.53f, 1.657f, 0.95f), Brought = new(0.4280f, -0.0439f, 0.3803f, 0.3001f);
    static readonly Rect Beyond = new(-2, -2.5f, 4, 3.02f), Edge = new(0.0005f, 0.001f, 0.999f, 0.998f);

    // A flat picture would be bent by few large triangles.
    const int Columns = 32, Rows = 20;

    public static void Make(string content, Output into)
    {
        var names = Directory.EnumerateFiles(Path.Combine(content, "Art/ground"), Table + "*.png")
            .Select(file => Path.GetFileNameWithoutExtension(file)!).Order(StringComparer.Ordinal).ToList();
        foreach (var name in names)
        {
            into.Copy(Path.Combine(content, $"Art/ground/{name}.png"), $"Ground/{name}.png");
            into.Write($"Ground/{name}Mat.mat", $$"""{ "shader": "{{Shader(name)}}", "_MainTex": "Ground/{{name}}.png" }""" + "\n");
        }

        var (table, brought) = (Laid(Whole, 0, Beyond), Laid(Brought, 0.05f));
        GlbFile.Write(into.PathOf($"Ground/{Id}Model.glb"), names.Select(name => new ModelNode(name) { Shape = name == Table ? table : brought, Shader = Shader(name) }));
        into.Write($"Scene/{Id}.motor", Scene(names));
    }

    static string Shader(string name) => name == Table ? "Custom/Ground" : "Custom/Color";

    // The sun shines through the window at the left.
    static string Scene(IEnumerable<string> names) => $$"""
        { "name": "tray", "children": [
          { "name": "sun", "turn": [50, 38, 0], "components": [
            { "type": "Light", "color": "#fff1d8", "strength": 1.12 },
            { "type": "MotorRenderSettings", "ambientSkyColor": [0.74, 0.70, 0.68, 1], "ambientEquatorColor": [0.66, 0.60, 0.58, 1], "ambientGroundColor": [0.52, 0.44, 0.42, 1] } ] },
          { "name": "ground", "from": "Ground/{{Id}}Model.glb", "children": [
        {{string.Join(",\n", names.Select(Picture))}} ] },
          { "name": "air", "from": "Ground/tableAir.tmpl" }
        ] }

        """;

    // Scripts look for what the rival has brought.
    static string Picture(string name) => name == Table
        ? $$"""    { "name": "{{name}}", "components": [ { "type": "MeshRenderer", "sharedMaterial": "Ground/{{name}}Mat.mat" } ] }"""
        : $$"""    { "name": "{{name}}", "active": false, "components": [ { "type": "MeshRenderer", "sharedMaterial": "Ground/{{name}}Mat.mat" }, { "type": "ForSearch" } ] }""";

    /// <summary>A part of the view on a level plane. With a second, larger part the picture's edge is drawn out to there.</summary>
    static Shape Laid(Rect part, float height, Rect? beyond = null)
    {
        var (across, up) = (Lines(Columns, part.X, part.Width), Lines(Rows, part.Y, part.Height));
        if (beyond is { } far)
        {
            across = [(far.X, Edge.X), .. across, (far.X + far.Width, Edge.X + Edge.Width)];
            up = [(far.Y, Edge.Y), .. up, (far.Y + far.Height, Edge.Y + Edge.Height)];
        }

        var shape = new Shape();
        foreach (var (v, shareUp) in up)
        {
            foreach (var (u, shareAcross) in across)
            {
                shape.Corner(OnPlane(u, v, height), Vector3.UnitY, new(255, 255, 255, 255));
                shape.Uvs.Add(new(shareAcross, shareUp));
            }
        }

        for (var row = 0; row + 1 < up.Length; row++)
        {
            for (var column = 0; column + 1 < across.Length; column++)
            {
                var (near, next) = (row * across.Length + column, (row + 1) * across.Length + column);
                shape.Triangle(near, next, next + 1);
                shape.Triangle(near, next + 1, near + 1);
            }
        }

        return shape;
    }

    static (float Tangent, float Share)[] Lines(int cells, float from, float length) =>
        [.. Enumerable.Range(0, cells + 1).Select(i => (from + length * i / cells, (float)i / cells))];

    static Vector3 OnPlane(float u, float v, float height)
    {
        var far = (height - Eye.Y) / (v * Pitch.Cos - Pitch.Sin);
        return new(u * far, height, Eye.Z + far * (v * Pitch.Sin + Pitch.Cos));
    }
}
