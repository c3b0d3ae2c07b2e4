/*
 * Reads the maps and makes for each a picture, a material, a model and a scene, then the contest
 * table and the glow picture they need beside them. If reading failed, nothing of this is made.
 */
namespace Builder;

/// <summary>A map as the battle shows it: the painted ground, what stands on it, and the scene that holds both.</summary>
static class Ground
{
    public static void MakeAll(string content, Output into)
    {
        var recipes = Recipes.Load(Path.Combine(content, "Art/models.json"));
        var lands = RowFile.Read<Land>(content, "Numbers/maps.json", "id", into, land => land.Faults(), orMore: true);
        if (into.Failed)
            return;

        // Maps are made in parallel; two with the same id would write the same files at once.
        Parallel.ForEach(lands.DistinctBy(land => land.Id), land => Make(land, recipes, into));
        ContestTable.Make(content, into);

        into.Copy(Path.Combine(content, "Art/effects/glow.png"), "Ground/glow.png");
    }

    static void Make(Land map, Recipes recipes, Output into)
    {
        // Picture, model and scene share one planting, so that they agree on what stands where.
        var lane = new Lane(map.PavedLines);
        var planting = new Planting(map, lane);
        new GroundPicture(map, lane, planting).Paint().Save(into.PathOf($"Ground/{map.Id}.png"));
        into.Write($"Ground/{map.Id}Mat.mat", $$"""{ "shader": "Custom/Ground", "_MainTex": "Ground/{{map.Id}}.png" }""" + "\n");
        GlbFile.Write(into.PathOf($"Ground/{map.Id}Model.glb"), new GroundModel(map, planting, recipes).Nodes());
        into.Write($"Scene/{map.Id}.motor", new MapScene(map, planting).Write());
    }
}
