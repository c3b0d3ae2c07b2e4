namespace Brenk;

// Bringing a row into view, at once or in a glide.
public sealed partial class WrapContent
{
    const int None = -1;
    const float GlideSpeed = 350;   // units per second at a speed of 1
    const float Arrived = 2;
    const float SlowestShare = 0.05f;

    int mMoveToIndex = None;
    Routine? mCoMove;

    public void MoveToIndex(int index)
    {
        if (index < 0 || index > mCellCount)
            return;

        // It stays on the list until there is something to move.
        mMoveToIndex = index;
        if (!mInitSuccess || isCreattingChild || !Owner.ActiveInHierarchy || mChildTrans.Count == 0)
            return;

        StopCentering();
        Resetposition(false, false);
        var way = GetNeedMove(index);
        if (mLines * _maxPerLine - _maxPerLine < mCellCount)
            ShiftChildren(-Forward(way));
        Root += way;
        updateAllChild();
        OnChange();
        mMoveToIndex = None;
    }

    /// <summary>The speed is that of the grid's settings.</summary>
    public void ScrollToIndex(int index, float speed)
    {
        if (!IsRow(index))
            return;

        if (!Owner.ActiveInHierarchy)
        {
            MoveToIndex(index);
            return;
        }

        mMoveToIndex = index;
        if (!mInitSuccess || isCreattingChild)
            return;

        var end = Root + GetNeedMove(index);
        StopScroll(true);
        StopCentering();
        mCoMove = MotorFunction.InvokeStart(this, Move(mHorizontal ? end.X : end.Y));
    }

    public void ScrollWithSpeed(int index, float speed)
    {
        config.speed = speed;
        ScrollToIndex(index, -1);
    }

    public void StopScroll(bool isStopScrollRectEx)
    {
        mCoMove?.Stop();
        mCoMove = null;
        if (isStopScrollRectEx)
            mScroll?.StopMovement();
    }

    IEnumerator<Wait?> Move(float end)
    {
        var axis = mHorizontal ? 0 : 1;
        var start = Root[axis];
        while (true)
        {
            var root = Root;
            root[axis] += GetMoveDelta(root[axis], end, start);
            if (MathF.Abs(root[axis] - end) < Arrived)
                root[axis] = end;
            Root = root;
            if (root[axis] == end)
                break;

            yield return null;
        }

        mMoveToIndex = None;
        StopScroll(true);
    }

    float GetMoveDelta(float from, float to, float start)
    {
        var step = MathF.Min(MathF.Min(MathF.Abs(to - from), config.speed * Clock.RealDelta * GlideSpeed), mAllPageHeightOrWidth);

        // Most curves begin at 0, where nothing would ever begin to move.
        if (config.ScrollCurve is { Count: > 0 } curve && to != start)
            step *= MathF.Max(SlowestShare, curve.At(MathF.Abs((from - start) / (to - start))));
        return from > to ? -step : step;
    }

    /// <summary>The way that the content has to go, without leaving its bounds.</summary>
    Vector2 GetNeedMove(int index)
    {
        var way = Target - GetPosByIndex(index);
        way = mHorizontal ? way with { Y = 0 } : way with { X = 0 };
        mScroll!.UpdateBounds();
        return way + mScroll.CalculateOffset(way);
    }

    /// <summary>Where a row is brought, as the content sees it: to the middle of the view, or where the first row was at the start.</summary>
    Vector2 Target => config.curTargeType == eCurTargeType.Top ? mFirstItemPos + mStartGridRootPos - Root : -Root;

    /// <summary>The row that is there now.</summary>
    internal int IndexAtTarget() => config.curTargeType == eCurTargeType.Center ? CurIndex()
        : (int)MathF.Round(Forward(Target - mFirstItemPos) / Pitch) * _maxPerLine;

    // The children go ahead by whole lines, all but the one at the near edge of the view, and not beyond the last row.
    void ShiftChildren(float way)
    {
        if (way <= 0)
            return;

        var rest = Forward(GetPosByIndex(mCellCount - 1)) - Forward(mChildTrans[^1].AnchoredPosition);
        var shift = MathF.Min(rest, Pitch * (MathF.Ceiling(way / Pitch) - 1));
        var step = mHorizontal ? new Vector2(shift, 0) : new Vector2(0, -shift);
        foreach (var child in mChildTrans)
            child.AnchoredPosition += step;
    }

    void StopCentering() => Owner.GetInParents<CenterChild>()?.stop(false);
}
