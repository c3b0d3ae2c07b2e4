namespace Motor;

/// <summary>Where a camera, renderer or graphic stands in the draw list, and where it stood in the one before.</summary>
internal struct Seen
{
    int list;
    Spot now, last;

    /// <summary>A pass or instance, and the corners: their first, their number, and the place in the world that they belong to.</summary>
    public readonly record struct Spot(int Index, int First = 0, int Count = 0, Vector3 Place = default);

    /// <summary>It was switched on: whatever it showed before, it does not come from there.</summary>
    public void Forget() => list = 0;

    /// <summary>Notes where it stands now. False when the last list did not have it. What several cameras see moves as it does before the first.</summary>
    public bool Move(int newList, Spot spot, out Spot before)
    {
        if (list != newList)
        {
            last = list == newList - 1 ? now : new Spot(-1);
            (list, now) = (newList, spot);
        }

        before = last;
        return last.Index >= 0;
    }
}
