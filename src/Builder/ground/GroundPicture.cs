/*
 * Mixes a colour for each place of the canvas from noise and distances, then strews tufts and
 * petals as strokes, and last lays shadow, warmth and moonlight over the result. Paint runs these
 * steps in order on one canvas. The shadows have to be collected before the second pass over the
 * canvas asks for them. Tufts and petals draw from one random sequence, so their order and counts
 * decide where they land.
 */
namespace Builder;

/// <summary>Paints the ground of a map: lawn, lane and water, then the shadows and the light that fall on them.</summary>
sealed class GroundPicture(Land map, Lane lane, Planting planting)
{
    // The part of the world that the picture shows.
    public const float Left = -23, Right = 23, Near = -15, Far = 16;

    static readonly Vector3 MossDark = Tone.Of("#17393F"), MossLight = Tone.Of("#28594F"), Grass = Tone.Of("#457B60"), GrassLight = Tone.Of("#6FA070");
    static readonly Vector3 GoalRing = Tone.Of("#E8C98E"), Petal = Tone.Of("#C9D6C8"), PinkPetal = Tone.Of("#E9B6C0");
    static readonly Vector3 Shade = new(0.46f, 0.50f, 0.62f);

    readonly Canvas mCanvas = new(Left, Near, Right, Far);
    readonly Flagstones mStones = new(lane, map.Goal);
    readonly Shadows mShadows = new();
    readonly Glow mGlow = new(map);
    readonly Rng mRandom = new(map.Id + 100);

    public Picture Paint()
    {
        mCanvas.Paint((_, at) => Ground(at));
        Strew(900, Tuft);
        Strew(260, DropPetal);
        CastShadows();
        // The valley comes after the light, so its hills keep their own colours, without shadows,
        // warmth or moonlight.
        mCanvas.Paint((tone, at) => Valley.Over(Light(tone, at), at));
        return mCanvas.Finish();
    }

    Vector3 Ground(Vector2 at)
    {
        var lawn = Tone.Mix(MossDark, MossLight, Tone.Step(0.25f, 0.75f, Noise.Soft(0.35f * at.X, 0.45f * at.Y)));
        lawn = Tone.Mix(lawn, Grass, 0.35f * Tone.Step(0.55f, 0.80f, Noise.Soft(1.7f * at.X, 2.3f * at.Y)));
        if (map.Scenery?.Terraces == true)
            lawn = Terraces.Over(lawn, at);

        var fromLane = lane.Distance(at);
        // With the larger value first the step falls: the dark moss is strongest up to 1.7 from
        // the lane and gone at 2.9.
        lawn = Tone.Mix(lawn, MossDark * 0.82f, 0.75f * Tone.Step(2.9f, 1.7f, fromLane));

        var fromGoal = Vector2.Distance(at, map.Goal);
        var ground = fromLane < 3 || fromGoal < 4 ? mStones.Over(lawn, at) : lawn;
        // The ring has its full share from 2.18 to 2.42 around the goal and is gone at 2.16 and
        // 2.44.
        ground = Tone.Mix(ground, GoalRing, 0.75f * Tone.Step(0.14f, 0.12f, MathF.Abs(fromGoal - 2.3f)));
        return map.Scenery?.Pond?.Over(ground, at) ?? ground;
    }

    void Strew(int count, Action<Vector2> draw)
    {
        for (var i = 0; i < count; i++)
            draw(new(mRandom.Float(Left, Right), mRandom.Float(Near, Far)));
    }

    void Tuft(Vector2 at)
    {
        // Without a pond the comparison with null is false, so the tuft may grow. A tuft refused
        // here has used only the two numbers of its place, so moving the lane shifts the tufts and
        // petals that follow.
        if (lane.Distance(at) < 2.1f || Vector2.Distance(at, map.Goal) < 3.2f || map.Scenery?.Pond?.Distance(at) < 0.7f)
            return;

        // Blades bend outward, those in the middle least.
        var blades = mRandom.Int(3, 6);
        for (var i = 0; i < blades; i++)
        {
            // From -1 at the left to 1 at the right: four blades get -0.75, -0.25, 0.25 and 0.75.
            var bend = (i + 0.5f) / blades * 2 - 1;
            var (height, color) = (mRandom.Float(0.20f, 0.34f), Tone.Mix(Grass, GrassLight, mRandom.Float()));
            var foot = at + new Vector2(0.06f * bend, 0);
            var knee = foot + new Vector2(0.3f * bend, 0.7f) * height;
            mCanvas.Stroke(foot, knee, 0.045f, 0.04f, color, 0.55f);
            mCanvas.Stroke(knee, foot + new Vector2(0.8f * bend, 1.2f - 0.3f * bend * bend) * height, 0.04f, 0.01f, color, 0.55f);
        }
    }

    void DropPetal(Vector2 at)
    {
        var way = Vec.TurnY(new(0.12f, 0, 0), mRandom.Float(0, 360));
        var color = mRandom.Float() < 1 / 3f ? PinkPetal : Petal;
        // Way and colour are drawn before this test, so a petal lost to the pond uses as many
        // random numbers as a painted one.
        if (!(map.Scenery?.Pond?.Distance(at) < 0.5f))
            mCanvas.Stroke(at, at + new Vector2(way.X, way.Z), 0.08f, 0.04f, color, 0.8f);
    }

    void CastShadows()
    {
        mShadows.Add(map.Goal, 1.35f, 0.65f);
        foreach (var stand in map.StandPoints)
            mShadows.Add(stand, 1.62f, 0.55f);

        foreach (var plant in planting.Plants)
        {
            var (radius, strength) = plant.Recipe switch
            {
                "lantern" => (0.75f, 0.6f),
                "store" => (2.7f, 0.6f),
                "tree" => (1.9f, 0.6f),
                "pine" or "rock" => (0, 0),      // they stand in the dark already
                _ => (1.06f, 0.62f),
            };
            // Radius 0 stands for no shadow; Shadows.At would divide by it.
            if (radius > 0)
                mShadows.Add(plant.At, radius, strength);
        }
    }

    Vector3 Light(Vector3 tone, Vector2 at)
    {
        tone *= Tone.Mix(Vector3.One, Shade, mShadows.At(at));

        var warmth = mGlow.Warmth(at);
        // Warmth 1 multiplies red by 1.66 and blue by 0.88. The added part lifts dark ground too,
        // which a product alone would leave dark.
        tone = tone * (Vector3.One + warmth * new Vector3(0.66f, 0.28f, -0.12f)) + warmth * new Vector3(0.10f, 0.05f, 0);

        var moonlight = 0.14f * MathF.Exp(-(at.X + 2) * (at.X + 2) / 90 - (at.Y - 1) * (at.Y - 1) / 34);
        return tone * (1 + moonlight) * Glow.Frame(at);
    }
}
