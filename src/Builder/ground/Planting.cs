/*
 * Fills Plants once, in the constructor: rows of bushes, the border along the valley's edge,
 * lanterns, then house and tree if the map has them. Rows and Border draw from one random sequence
 * seeded with the map's number, so a map gets the same plants each time. The list is what the
 * shadows of the ground picture and the places of the fireflies are taken from.
 */
namespace Builder;

/// <summary>A thing on a map's ground: its recipe, where, turned by how many degrees, how large.</summary>
sealed record Plant(string Recipe, Vector2 At, float Turn, Vector3 Scale);

/// <summary>Places the tea rows, the trees at the valley and the lanterns, and leaves room for the battle.</summary>
sealed class Planting
{
    const float RowsApart = 1.62f, BushesApart = 1.22f, BorderApart = 1.32f;
    const float Left = -22, Right = 22, Near = -14.5f;
    const float ToPlayer = 180;   // fronts of things face the camera

    readonly Land mMap;
    readonly Lane mLane;
    readonly Rng mRandom;

    public Planting(Land map, Lane lane)
    {
        (mMap, mLane, mRandom) = (map, lane, new Rng(map.Id));
        // Rows and Border run here, in this order, and need the map, lane and random numbers set
        // above. Swapping them would change the whole planting.
        Plants = [.. Rows(), .. Border(), .. map.Lanterns.Select(at => new Plant("lantern", at, ToPlayer, Vector3.One))];
        if (map.Scenery?.House is { } house)
            Plants.Add(new("store", Land.Point(house.At), house.Turn, new(house.Scale)));
        if (map.Scenery?.Tree is { } tree)
            Plants.Add(new("tree", Land.Point(tree), ToPlayer, Vector3.One));
    }

    public List<Plant> Plants { get; }

    IEnumerable<Plant> Rows()
    {
        for (var z = Near; z < 9; z += RowsApart)
        {
            // A random start for each row keeps the bushes from lining up in columns.
            for (var x = Left + mRandom.Float(0, BushesApart); x < Right; x += BushesApart)
            {
                var at = new Vector2(x, z + 0.45f * MathF.Sin(0.33f * x + 0.6f));
                // The slope of the wave in the line above, in degrees, at most about 8.4. Taken
                // from ToPlayer it turns each bush along its row, so both lines must use the same
                // wave.
                var along = MathF.Atan(0.45f * 0.33f * MathF.Cos(0.33f * x + 0.6f)) * 180 / MathF.PI;
                var scale = new Vector3(1.22f, 0.86f, 0.92f) * mRandom.Float(0.82f, 0.98f);
                // Each spot draws its three numbers before IsFree is asked, so moving a stand or a
                // lantern changes only the bushes near it.
                var (missing, kind) = (mRandom.Float() < 0.06f, mRandom.Float());
                // Of the bushes that stand, about 20 % are bushTea, 14 % bushBloom and the rest
                // bush.
                if (!missing && IsFree(at))
                    yield return new(kind < 0.2f ? "bushTea" : kind < 0.2f + 1 / 7f ? "bushBloom" : "bush", at, ToPlayer - along, scale);
            }
        }
    }

    /// <summary>
    /// Where the map has no pond, house or tree, that test comes out false inside its negation and
    /// hinders nothing.
    /// </summary>
    bool IsFree(Vector2 at) =>
        mLane.Distance(at) > 2.75f
        && Vector2.Distance(at, mMap.Goal) > 3.6f
        && mMap.StandPoints.All(stand => Vector2.Distance(at, stand) > 2.5f)
        && mMap.Lanterns.All(lantern => Vector2.Distance(at, lantern) > 1.35f)
        && at.Y < Valley.Edge(at.X) - 1.2f
        && !(mMap.Scenery?.Pond?.Distance(at) < 0.9f)
        && !(mMap.Scenery?.House is { } house && Vector2.Distance(at, Land.Point(house.At)) < 2.9f)
        && !(mMap.Scenery?.Tree is { } tree && Vector2.Distance(at, Land.Point(tree)) < 1.7f);

    IEnumerable<Plant> Border()
    {
        for (var x = Left; x < Right; x += BorderApart)
        {
            // Neighbours stay at least 0.72 apart in x: 1.32 less twice 0.3.
            var at = new Vector2(x + mRandom.Float(-0.3f, 0.3f), Valley.Edge(x) + mRandom.Float(-0.35f, 0.25f));
            var (missing, isPine) = (mRandom.Float() < 0.25f, mRandom.Float() < 0.75f);
            var (turn, scale) = (mRandom.Float(0, 360), mRandom.Float(0.62f, 1.02f));
            if (!missing && mMap.Lanterns.All(lantern => Vector2.Distance(at, lantern) > 0.9f))
                yield return new(isPine ? "pine" : "rock", at, turn, new(scale));
        }
    }
}
