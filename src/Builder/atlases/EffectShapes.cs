namespace Builder;

/// <summary>The shapes of particles. One atlas with two materials: "effect" covers, "glow" adds its light.</summary>
static class EffectShapes
{
    public static void Make(string content, Output into)
    {
        var pieces = Directory.EnumerateFiles(Path.Combine(content, "Art/effects"), "*.png")
            .Select(file => new Piece([Path.GetFileNameWithoutExtension(file)], Picture.Load(file)));
        new Atlas("effect").Make(into, pieces, 100, ("effect", "Unlit/Cumstom-SimpleAlpha"), ("glow", "Unlit/Glow"));
    }
}
