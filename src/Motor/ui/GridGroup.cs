namespace Motor;

/// <summary>Places its children in cells of one size, row by row or column by column.</summary>
public sealed class GridGroup : LayoutGroup
{
    public Vector2 CellSize { get; set => Set(ref field, value); }
    public GridLimit Limit { get; set => Set(ref field, value); }

    /// <summary>How many columns or rows there are, if they are limited.</summary>
    public int Count { get; set => Set(ref field, value); }

    /// <summary>Fills the first column before it begins the second.</summary>
    public bool ColumnsFirst { get; set => Set(ref field, value); }

    /// <summary>Without a limit a single column would do, but upwards it counts with the width it has.</summary>
    public override float Min(int axis) => Length(axis, Limit == GridLimit.None && axis == 0 ? 1 : Cells(axis, Members.Count));

    public override float Preferred(int axis)
    {
        var count = Members.Count;
        return Length(axis, Limit == GridLimit.None && axis == 0 ? (int)MathF.Ceiling(MathF.Sqrt(count)) : Cells(axis, count));
    }

    public override float Flexible(int axis) => -1;

    internal override void Arrange(int axis)
    {
        var members = Members;
        var count = members.Count;
        var line = Math.Max(1, ColumnsFirst ? Cells(1, count) : Cells(0, count));
        var isAlongLine = ColumnsFirst == (axis == 1);
        var used = isAlongLine ? Math.Min(line, count) : Lines(count, line);

        var begin = Begin(axis, Length(axis, used) - PaddingAlong(axis));
        for (var i = 0; i < count; i++)
        {
            var cell = isAlongLine ? i % line : i / line;
            var size = ContentFitter.SizeOf(members[i], axis) ?? CellSize[axis];
            Place(members[i], axis, begin + cell * (CellSize[axis] + Spacing[axis]), size);
        }
    }

    /// <summary>The number of columns (0) or rows (1).</summary>
    int Cells(int axis, int count)
    {
        var limited = Limit == GridLimit.Columns ? 0 : 1;
        if (Limit != GridLimit.None)
            return axis == limited ? Math.Max(1, Count) : Lines(count, Count);

        // What fits goes side by side, along the way in which the grid is filled.
        var along = ColumnsFirst ? 1 : 0;
        return axis == along ? Fitting(along) : Lines(count, Fitting(along));
    }

    int Fitting(int axis)
    {
        const float Tolerance = 0.001f;
        var step = CellSize[axis] + Spacing[axis];
        var room = Owner.Rect!.Size(axis) - PaddingAlong(axis) + Spacing[axis] + Tolerance;
        return step > 0 ? Math.Max(1, (int)(room / step)) : int.MaxValue;
    }

    float Length(int axis, int cells) =>
        PaddingAlong(axis) + cells * CellSize[axis] + Math.Max(0, cells - 1) * Spacing[axis];

    static int Lines(int count, int perLine) => count == 0 ? 0 : (count - 1) / Math.Max(1, perLine) + 1;
}
