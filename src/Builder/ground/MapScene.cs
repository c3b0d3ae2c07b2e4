/*
 * Builds the scene as one text, with fixed rows for moon and ground and computed rows for
 * fireflies and tower stands. Write pulls the places from FlyingPlaces one by one and hands each
 * to Firefly, so both take turns with the same random sequence. Collecting the places first, or
 * calling Write twice, would give other values.
 */
using System.Globalization;

namespace Builder;

/// <summary>Writes the scene of a map: the moon, the ground, the fireflies and the stands for towers.</summary>
sealed class MapScene(Land map, Planting planting)
{
    /// <summary>
    /// The most there can be; fewer appear when the hedges run out.
    /// </summary>
    const int Fireflies = 26;

    readonly Rng mRandom = new(map.Id + 200);

    public string Write() => $$"""
        { "name": "{{map.Name}}", "children": [
          { "name": "quality", "components": [ { "type": "BattleQualityAdapter", "lowQulityHideArray": [ "@fireflies" ] } ] },
          { "name": "moon", "turn": [53, 56, 0], "components": [
            { "type": "Light", "color": "#fff6e7", "strength": 1.08 },
            { "type": "MotorRenderSettings", "ambientSkyColor": [0.62, 0.64, 0.86, 1], "ambientEquatorColor": [0.56, 0.555, 0.76, 1], "ambientGroundColor": [0.50, 0.47, 0.66, 1] } ] },
          { "name": "ground", "from": "Ground/{{map.Id}}Model.glb", "children": [
            { "name": "ground", "layer": "Floor", "components": [ { "type": "MeshRenderer", "sharedMaterial": "Ground/{{map.Id}}Mat.mat" } ] },
            { "name": "glows", "layer": "FloorLight", "components": [ { "type": "MeshRenderer", "sharedMaterial": "Ground/glowMat.mat" } ] } ] },
          { "name": "fireflies", "children": [
        {{Join(FlyingPlaces().Select(Firefly))}} ] },
          { "name": "taizi", "children": [
        {{Join(map.StandPoints.Select((at, i) => $"    {{ \"name\": \"{i + 1}\", \"from\": \"Ground/stand.tmpl\", \"at\": {At(at, 0)} }}"))}} ] }
        ] }

        """;

    /// <summary>
    /// Commas stand only between rows, so the last one has none, and no rows give an empty list.
    /// </summary>
    static string Join(IEnumerable<string> rows) => string.Join(",\n", rows);

    /// <summary>
    /// The invariant culture keeps a decimal comma from splitting a number in two. The place (1.5,
    /// -3.25) at height 0 becomes [1.5, 0, -3.25].
    /// </summary>
    static string At(Vector2 at, float height) => string.Create(CultureInfo.InvariantCulture, $"[{at.X:0.##}, {height:0.##}, {at.Y:0.##}]");

    // Over the hedges, never over the lane.
    IEnumerable<Vector2> FlyingPlaces()
    {
        // The prefix takes in bushTea and bushBloom as well. The places go into a new list, so
        // removing some leaves the planting as it is.
        var hedges = planting.Plants.Where(plant => plant.Recipe.StartsWith("bush")).Select(plant => plant.At).ToList();
        for (var i = 0; i < Fireflies && hedges.Count > 0; i++)
        {
            var place = hedges[mRandom.Int(0, hedges.Count)];
            // This removes the chosen place too, at distance 0, so none comes twice and any two
            // fireflies are at least 2 apart.
            hedges.RemoveAll(other => Vector2.Distance(other, place) < 2);
            yield return place;
        }
    }

    string Firefly(Vector2 at)
    {
        // Made once and used for the firefly and its core, so both have the same delay.
        var delay = string.Create(CultureInfo.InvariantCulture, $"{{ \"type\": \"ParticleSystem\", \"delay\": {mRandom.Float(0, 3):0.##} }}");
        return $$"""    { "name": "firefly", "from": "Ground/firefly.tmpl", "at": {{At(at, mRandom.Float(1.3f, 1.8f))}}, "components": [ {{delay}} ], "children": [ { "name": "core", "components": [ {{delay}} ] } ] }""";
    }
}
