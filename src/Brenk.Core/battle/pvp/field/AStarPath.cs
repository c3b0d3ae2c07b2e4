namespace Brenk;

/// <summary>
/// Finds the way of one walker around everybody else. It need not be the shortest, but the same field always gives the
/// same one: battles rest on the order in which cells are looked at.
/// </summary>
public sealed class AStarPath(UserContext context, IMap map)
{
    const int Angle90G = 10;
    const int Angle45G = 14;

    // One search runs at a time, so all walkers share what it needs.
    static readonly OpenCells Cells = new();
    static readonly FieldLines Lines = new();

    readonly List<Vector2> mRetPos = [];
    (int, int, int, int, int, int) mLastInVain;

    /// <summary>
    /// The corners from start to end; null: there is no way. A way of one step is its end alone, and the corner next to
    /// the start is left out. The list is this one's own and serves the next search again.
    /// </summary>
    public List<Vector2>? FindPath(int startX, int startY, int endX, int endY)
    {
        if ((startX, startY) == (endX, endY) || startX < 0 || startY < 0 || !map.IsInside(endX, endY))
            return null;

        // Looking for a way that is not there would visit the whole field, and who is walled in asks in every frame.
        var question = (startX, startY, endX, endY, context.TargetId, map.Changes);
        if (question == mLastInVain)
            return null;

        // Two who walk can end up on one spot. Whoever is shut in by the other there leaves, and is reached, through him.
        var isConnected = IsConnected(0) || IsConnected(map.GetHolder(startX, startY)) || IsConnected(map.GetHolder(endX, endY));
        var way = isConnected ? Search(startX, startY, endX, endY) : null;
        if (way == null)
            mLastInVain = question;
        context.HostId = 0;
        return way;

        bool IsConnected(int host)
        {
            context.HostId = host;
            return Lines.IsConnected(startX, startY, endX, endY, context, map);
        }
    }

    List<Vector2>? Search(int startX, int startY, int endX, int endY)
    {
        var end = UtilGrid.GetIndex(endX, endY);
        Cells.Clear();
        Cells.Open(UtilGrid.GetIndex(startX, startY), OpenCells.None, 0, 0);
        while (Cells.TryClose(out var cell))
        {
            if (!Expand(cell, endX, endY))
                continue;

            KeepCorners(end);
            return mRetPos;
        }

        return null;
    }

    /// <summary>True: the end is next to it.</summary>
    bool Expand(int cell, int endX, int endY)
    {
        var (px, py) = GetPlace(cell);
        for (var x = px - 1; x <= px + 1; x++)
        {
            for (var y = py - 1; y <= py + 1; y++)
            {
                var isEnd = (x, y) == (endX, endY);
                if (!map.IsInside(x, y) || !isEnd && !map.IsWalkableAt(x, y, context))
                    continue;

                var next = UtilGrid.GetIndex(x, y);
                if (Cells.IsClosed(next))
                    continue;

                var cost = Cells.GetCost(cell) + (x == px || y == py ? Angle90G : Angle45G);
                if (isEnd || !Cells.IsOpen(next) || cost < Cells.GetCost(next))
                    Cells.Open(next, cell, cost, Angle90G * (Math.Abs(x - endX) + Math.Abs(y - endY)));
                if (isEnd)
                    return true;
            }
        }

        return false;
    }

    void KeepCorners(int end)
    {
        mRetPos.Clear();
        mRetPos.Add(ToCell(end));
        var (current, next) = (end, Cells.GetParent(end));
        var direction = GetDirection(current, next);
        while (Cells.GetParent(next) is not OpenCells.None and var after)
        {
            (current, next) = (next, after);
            if (Cells.GetParent(next) == OpenCells.None)
            {
                mRetPos.Add(ToCell(next));
            }
            else if (GetDirection(current, next) is var turned && turned != direction)
            {
                mRetPos.Add(ToCell(current));
                direction = turned;
            }
        }

        mRetPos.Reverse();
    }

    static (int X, int Y) GetPlace(int cell) => (cell & (1 << UtilGrid.D1) - 1, cell >> UtilGrid.D1);
    static Vector2 ToCell(int cell) => new(GetPlace(cell).X, GetPlace(cell).Y);

    // Neighbours differ by one number for each direction.
    static int GetDirection(int from, int to) => to - from;
}
