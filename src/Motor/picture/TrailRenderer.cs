using System.Runtime.InteropServices;

namespace Motor;

/// <summary>Shows the way its object came in the last seconds.</summary>
public sealed class TrailRenderer : Renderer
{
    // From the oldest to where the object was at the last step, and when it was there.
    readonly List<Vector3> places = [];
    readonly List<float> times = [];
    float now;

    public float Seconds { get; set; }

    /// <summary>At the object, and where the trail ends.</summary>
    public float Width { get; set; } = 1;
    public float EndWidth { get; set; }

    /// <summary>From the object to the end.</summary>
    public Gradient Colors { get; set; } = new();

    public override Bounds Bounds => Ribbon.BoundsOf(Places(), MathF.Max(Width, EndWidth));

    internal override Material Fallback => Effects.Plain;

    /// <summary>Forgets the way, for an object that jumps.</summary>
    public void Clear()
    {
        places.Clear();
        times.Clear();
    }

    internal void Step(float seconds)
    {
        now += seconds;
        Remember(Owner.Position);
        Cut(now - Seconds);
    }

    internal override void Write(DrawList frame, Camera camera)
    {
        var way = Places();
        way.Reverse();
        Ribbon.Write(frame, way, Width, EndWidth, Colors, camera);
        way.Reverse();
    }

    internal override void Activated()
    {
        base.Activated();
        Clear();
        Effects.Add(this);
    }

    internal override void Deactivated()
    {
        base.Deactivated();
        Effects.Remove(this);
    }

    // While it rests, the last place only gets newer.
    void Remember(Vector3 place)
    {
        if (places.Count > 1 && places[^1] == place && places[^2] == place)
        {
            times[^1] = now;
            return;
        }

        places.Add(place);
        times.Add(now);
    }

    // The end lies where the object was at that very moment, between two steps.
    void Cut(float since)
    {
        var old = 0;
        while (old < times.Count - 1 && times[old + 1] <= since)
            old++;
        places.RemoveRange(0, old);
        times.RemoveRange(0, old);

        if (times.Count < 2 || times[0] >= since)
            return;

        places[0] = Vector3.Lerp(places[0], places[1], (since - times[0]) / (times[1] - times[0]));
        times[0] = since;
    }

    // Tweens and late updates may have moved the object since the last step.
    Span<Vector3> Places()
    {
        if (places.Count > 0 && places[^1] != Owner.Position)
        {
            places.Add(Owner.Position);
            times.Add(now);
        }

        return CollectionsMarshal.AsSpan(places);
    }
}
