namespace Brenk;

/// <summary>Tells whether there is any way between two cells. A cell is one bit, so a whole line of them takes one step.</summary>
public sealed class FieldLines
{
    readonly UInt128[] mFree = new UInt128[1 << UtilGrid.D1];
    readonly UInt128[] mReached = new UInt128[1 << UtilGrid.D1];

    /// <param name="startX">May lie just outside the field.</param>
    public bool IsConnected(int startX, int startY, int endX, int endY, UserContext context, IMap map)
    {
        if (Math.Abs(startX - endX) <= 1 && Math.Abs(startY - endY) <= 1)
            return true;

        var count = UtilGrid.MaxCellX;
        for (var x = 0; x < count; x++)
        {
            mFree[x] = map.GetWalkableLine(x, context);
            mReached[x] = 0;
        }

        // Where he goes to counts as free, whoever stands there.
        mFree[endX] |= Bit(endY);
        mReached[endX] = Bit(endY);
        var beside = Bit(startY - 1) | Bit(startY) | Bit(startY + 1);
        for (var isGrowing = true; isGrowing;)
        {
            isGrowing = false;
            for (var x = 0; x < count; x++)
                isGrowing |= Grow(x, count);
            for (var x = count - 1; x >= 0; x--)
                isGrowing |= Grow(x, count);

            for (var x = Math.Max(startX - 1, 0); x <= startX + 1 && x < count; x++)
            {
                if ((mReached[x] & beside) != 0)
                    return true;
            }
        }

        return false;
    }

    /// <summary>Reaches what lies beside the reached cells of this line and of its neighbours.</summary>
    bool Grow(int x, int count)
    {
        var before = mReached[x];
        var reached = before | (x > 0 ? mReached[x - 1] : 0) | (x + 1 < count ? mReached[x + 1] : 0);
        for (var last = UInt128.Zero; reached != last;)
            (last, reached) = (reached, (reached | reached << 1 | reached >> 1) & mFree[x]);

        mReached[x] = reached;
        return reached != before;
    }

    static UInt128 Bit(int y) => y is >= 0 and < 1 << UtilGrid.D1 ? UInt128.One << y : 0;
}
