namespace Brenk;

/// <summary>The cells that a search has seen, and which of them is next: the one that seems nearest to both ends.</summary>
public sealed class OpenCells
{
    public const int None = -1;

    struct Cell
    {
        /// <summary>The search that has seen it.</summary>
        public int Search;
        public bool IsClosed;
        public int Parent;
        public int Cost;
        public int Length;
    }

    readonly Cell[] mCells = new Cell[1 << 2 * UtilGrid.D1];
    int mSearch;

    // A heap. One that was opened again stands in it twice; its older entry is passed over. Which of two equal ones
    // comes first decides battles, so this order is no other heap's.
    int[] mQueue = new int[64];
    int mCount;

    public void Clear()
    {
        mSearch++;
        mCount = 0;
    }

    public bool IsOpen(int cell) => mCells[cell].Search == mSearch && !mCells[cell].IsClosed;
    public bool IsClosed(int cell) => mCells[cell].Search == mSearch && mCells[cell].IsClosed;
    public int GetCost(int cell) => mCells[cell].Cost;
    public int GetParent(int cell) => mCells[cell].Parent;

    /// <param name="rest">What the way from there may cost.</param>
    public void Open(int cell, int parent, int cost, int rest)
    {
        mCells[cell] = new Cell { Search = mSearch, Parent = parent, Cost = cost, Length = cost + rest };
        if (mCount == mQueue.Length)
            Array.Resize(ref mQueue, 2 * mCount);
        mQueue[mCount] = cell;
        Rise(mCount++);
    }

    /// <summary>Takes the next one. False: there is none.</summary>
    public bool TryClose(out int cell)
    {
        cell = None;
        while (mCount > 0)
        {
            cell = mQueue[0];
            mQueue[0] = mQueue[--mCount];
            Sink();
            if (!IsOpen(cell))
                continue;

            mCells[cell].IsClosed = true;
            return true;
        }

        return false;
    }

    int GetLength(int place) => mCells[mQueue[place]].Length;
    void Swap(int a, int b) => (mQueue[a], mQueue[b]) = (mQueue[b], mQueue[a]);

    void Rise(int place)
    {
        for (var above = (place - 1) / 2; place > 0 && GetLength(above) > GetLength(place); above = (place - 1) / 2)
        {
            Swap(place, above);
            place = above;
        }
    }

    /// <summary>Sinks below its equals, too.</summary>
    void Sink()
    {
        for (var (place, below) = (0, 1); below < mCount; below = 2 * place + 1)
        {
            if (below + 1 < mCount && GetLength(below) > GetLength(below + 1))
                below++;
            if (GetLength(place) < GetLength(below))
                return;

            Swap(place, below);
            place = below;
        }
    }
}
