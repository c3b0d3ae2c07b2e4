namespace Brenk;

/// <summary>
/// Finds room for the numbers and words over a field, so that each can be read. Whatever stays there keeps its place, and so
/// does what is already shown: only the new one looks around. Lengths are units of the interface, as they are seen.
/// </summary>
/// <param name="see">Where a point of the scene is seen, from the lower left.</param>
public sealed class TextPlaces(Func<Vector3, Vector2> see)
{
    const int Most = 128;

    /// <summary>The buttons and the clock are there.</summary>
    const float UpperEdge = 74;

    /// <summary>Between two texts there is more, or "34" and "9" would be read as 349.</summary>
    public const float BesideTexts = 8;
    const float Air = 2;

    /// <summary>For what has to be shown somewhere: steps in all directions, the nearest first.</summary>
    public static readonly Vector2[] AllAround =
    [
        .. from x in Enumerable.Range(-6, 13)
           from y in Enumerable.Range(-8, 17)
           let step = new Vector2(x * 36, y * 26)
           orderby step.LengthSquared()
           select step,
    ];

    /// <summary>The camera may move, so it is the point of the scene that is kept.</summary>
    struct Place
    {
        public Vector3 Point;
        public Vector2 Seen, Size;
        public bool IsText;
        public float End;
        public object? Of;
    }

    readonly Place[] mTaken = new Place[Most];
    int mCount;
    int mFrame = -1;
    Vector2 mLow, mHigh;

    /// <summary>
    /// To be asked before a place is looked for. True once in a frame: then it wants to be told what stays. Below the lower edge
    /// the screen has other things.
    /// </summary>
    public bool IsNewFrame(Vector2 screen, float lowerEdge)
    {
        if (mFrame == Clock.Frame)
            return false;

        (mFrame, mLow, mHigh) = (Clock.Frame, new Vector2(0, lowerEdge), screen with { Y = screen.Y - UpperEdge });
        var count = 0;
        foreach (ref readonly var place in mTaken.AsSpan(0, mCount))
        {
            if (place.IsText && place.End > Clock.Game)
                mTaken[count++] = place with { Seen = see(place.Point) };
        }

        mCount = count;
        return true;
    }

    /// <summary>Something stays there, in this frame.</summary>
    public void Keep(Vector2 middle, Vector2 size) => Add(new Place { Seen = middle, Size = size });

    /// <summary>A text is shown there for so many seconds. Whose it is matters to <see cref="Free"/>.</summary>
    public Vector3 Take(Vector3 point, Vector2 size, float seconds, object? of = null)
    {
        Add(new Place { Point = point, Seen = see(point), Size = size, IsText = true, End = Clock.Game + seconds, Of = of });
        return point;
    }

    void Add(in Place place)
    {
        if (mCount < Most)
            mTaken[mCount++] = place;
    }

    /// <summary>The texts of this one end now.</summary>
    public void Free(object of)
    {
        foreach (ref var place in mTaken.AsSpan(0, mCount))
        {
            if (place.Of == of)
                place.Size = default;
        }
    }

    public void Clear() => (mCount, mFrame) = (0, -1);

    /// <summary>The first of these steps away from a point that leads to a free place, or else to the one that covers least.</summary>
    public Vector2 Find(Vector2 from, ReadOnlySpan<Vector2> steps, Vector2 size, out bool isFree)
    {
        var (best, least) = (from, float.MaxValue);
        foreach (var step in steps)
        {
            var covered = Covered(from + step, size, least);
            if (covered < least)
                (best, least) = (from + step, covered);
            if (covered == 0)
                break;
        }

        isFree = least == 0;
        return best;
    }

    /// <summary>
    /// How much of what is there a text would hide, and how much of it would be hidden itself, at the edges of the screen. Beyond
    /// the most it stops counting: in a crowd that costs too much.
    /// </summary>
    float Covered(Vector2 middle, Vector2 size, float most)
    {
        var seen = Vector2.Max(default, Vector2.Min(middle + size / 2, mHigh) - Vector2.Max(middle - size / 2, mLow));
        var covered = MathF.Max(0, size.X * size.Y - seen.X * seen.Y - 0.01f);
        foreach (ref readonly var place in mTaken.AsSpan(0, mCount))
        {
            if (place.Size == default)
                continue;

            var apart = new Vector2(place.IsText ? BesideTexts : Air, Air);
            var shared = (size + place.Size) / 2 + apart - Vector2.Abs(middle - place.Seen);
            if (shared is { X: > 0, Y: > 0 })
                covered += MathF.Min(shared.X, size.X) * MathF.Min(shared.Y, size.Y);
            if (covered >= most)
                break;
        }

        return covered;
    }
}
