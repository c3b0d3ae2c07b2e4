namespace Brenk;

/// <summary>Tells whether there is any way between two cells. A cell is one bit, so a whole row takes one step.</summary>
public sealed class FieldRows
{
    readonly UInt128[] mFree = new UInt128[1 << UtilGrid.D1];
    readonly UInt128[] mReached = new UInt128[1 << UtilGrid.D1];

    /// <param name="startX">May lie just outside the field.</param>
    public bool IsConnected(int startX, int startY, int endX, int endY, UserContext context, IMap map)
    {
        if (Math.Abs(startX - endX) <= 1 && Math.Abs(startY - endY) <= 1)
            return true;

        var count = UtilGrid.MaxCellY;
        for (var y = 0; y < count; y++)
        {
            mFree[y] = mReached[y] = 0;
            for (var x = 0; x < UtilGrid.MaxCellX; x++)
            {
                if (map.IsWalkableAt(x, y, context))
                    mFree[y] |= Bit(x);
            }
        }

        // Where he goes to counts as free, whoever stands there.
        mFree[endY] |= Bit(endX);
        mReached[endY] = Bit(endX);
        for (var isGrowing = true; isGrowing;)
        {
            isGrowing = false;
            for (var y = 0; y < count; y++)
                isGrowing |= Grow(y, count);
            for (var y = count - 1; y >= 0; y--)
                isGrowing |= Grow(y, count);

            var next = Bit(startX - 1) | Bit(startX) | Bit(startX + 1);
            for (var y = Math.Max(startY - 1, 0); y <= startY + 1 && y < count; y++)
            {
                if ((mReached[y] & next) != 0)
                    return true;
            }
        }

        return false;
    }

    /// <summary>Reaches what lies beside the reached cells of this row and of its neighbours.</summary>
    bool Grow(int y, int count)
    {
        var before = mReached[y];
        var reached = before | (y > 0 ? mReached[y - 1] : 0) | (y + 1 < count ? mReached[y + 1] : 0);
        for (var last = UInt128.Zero; reached != last;)
            (last, reached) = (reached, (reached | reached << 1 | reached >> 1) & mFree[y]);

        mReached[y] = reached;
        return reached != before;
    }

    static UInt128 Bit(int x) => x is >= 0 and < 1 << UtilGrid.D1 ? UInt128.One << x : 0;
}
