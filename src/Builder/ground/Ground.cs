namespace Builder;

/// <summary>A map as the battle shows it: the painted ground and what stands on it.</summary>
static class Ground
{
    public static void MakeAll(string content, Output into) => Parallel.ForEach(Map.LoadAll(content), map => Make(map, into));

    static void Make(Map map, Output into)
    {
        var lane = new Lane(map.PavedLines);
        var planting = new Planting(map, lane);
        new GroundPicture(map, lane, planting).Paint().Save(into.PathOf($"Ground/{map.Id}.png"));
    }
}
