namespace Motor;

/// <summary>Where a camera, renderer or graphic stands in the draw list, and where it stood in the one before.</summary>
internal struct Seen
{
    const float Spurt = 2;

    int list;
    Spot now, last;
    float way, lastWay;         // squared

    /// <summary>A pass or instance, and the corners: their first, their number, and the place in the world that they belong to.</summary>
    public readonly record struct Spot(int Index, int First = 0, int Count = 0, Vector3 Place = default);

    /// <summary>It was switched on: whatever it showed before, it does not come from there.</summary>
    public void Forget() => list = 0;

    /// <summary>Notes where it stands now. False when the last list did not have it. What several cameras see moves as it does before the first.</summary>
    public bool Move(int newList, Spot spot, out Spot before)
    {
        if (list != newList)
        {
            (last, lastWay) = list == newList - 1 ? (now, way) : (new Spot(-1), 0);
            (list, now, way) = (newList, spot, 0);
        }

        before = last;
        return last.Index >= 0;
    }

    /// <summary>
    /// Whether it was put elsewhere, after it has gone so far since the last list. What was nearly as fast before is only on its
    /// way. Both are squares.
    /// </summary>
    public bool Leaps(float gone, float most)
    {
        way = gone;
        return gone > most && gone > lastWay * Spurt * Spurt;
    }
}
