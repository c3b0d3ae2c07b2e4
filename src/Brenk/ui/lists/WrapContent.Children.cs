namespace Brenk;

// The children: made one a frame, moved from one end to the other when they leave the view, and filled.
public sealed partial class WrapContent
{
    readonly List<UIRect> mChildTrans = [];
    int mCellCount;
    bool mLastSetCountInUnVisible, mIsFillUnfinished, IsNeedCreateFinish, mIsCountNew, mNeedRePosition = true;
    Routine? mCreation, mCoroutineOnUpdateAllChild;

    /// <summary>How many rows there are.</summary>
    public int Count
    {
        get => mCellCount;
        set => SetCellCount(value, false, true);
    }

    int ChildCount => mInitSuccess ? Math.Min(mCellCount, mLines * _maxPerLine) : 0;

    bool isCreattingChild => mCreation is { IsOver: false };

    /// <summary>Shows so many rows; with a callback the scripts hear when all children are there.</summary>
    public void SetCellCount(int cellCount, bool isCallback, bool rePosition)
    {
        cellCount = Math.Max(0, cellCount);
        mIsCountNew |= cellCount != mCellCount;
        (mCellCount, mNeedRePosition) = (cellCount, rePosition);
        IsNeedCreateFinish |= isCallback;
        if (!mInitSuccess)
            return;

        mLastSetCountInUnVisible = !Owner.ActiveInHierarchy;
        if (mLastSetCountInUnVisible)
            return;

        mChildTrans.RemoveAll(child => !child.IsAlive());        // scripts may have cleared the list by themselves
        setSize();
        SetFirstItemPos();
        if (cellCount < 1 || rePosition || IsChildMissing || (mIsCountNew && config.CenterAlignment))
            Resetposition(true, false);
        else
            FillNewCount();
        mIsCountNew = false;

        if (IsChildMissing)
            StartCreation(IsNeedCreateFinish);
        else
            CallCreateFinish(IsNeedCreateFinish);
    }

    // New rows may have come into view whose children are still at the other end, and the row that it glides to may have gone.
    void FillNewCount()
    {
        updateAllChild();
        Recycle();
        if (mCoMove is { IsOver: false } && !IsRow(mMoveToIndex))
            ScrollToIndex(mCellCount - 1, -1);
    }

    /// <summary>Fills every child again.</summary>
    public void UpdateData() => updateAllChild();

    // Those that are on their way count as there.
    bool IsChildMissing => !isCreattingChild && mChildTrans.Count < ChildCount;

    void StartCreation(bool report)
    {
        if (StopFilling())
            FillAtOnce();
        mCreation = MotorFunction.InvokeStart(this, CreateChildren(report));
    }

    void CallCreateFinish(bool report)
    {
        if (!report || OnCreateFinish == null)
            return;

        IsNeedCreateFinish = false;
        OnCreateFinish.Tell();
    }

    // A long list must not hold up a frame.
    IEnumerator<Wait?> CreateChildren(bool report)
    {
        yield return null;
        while (mChildTrans.Count < ChildCount)
        {
            yield return null;
            CreateChild(mChildTrans.Count);
            if (IsPauseAfter(mChildTrans.Count))
                yield return Wait.Seconds(config.CoroutineWaitSeconds);
        }

        mCreation = null;
        MoveToIndex(mMoveToIndex);
        OnChange();
        CallCreateFinish(report);
    }

    bool IsPauseAfter(int count) => config.CoroutineWaitSeconds > 0 && count % Math.Max(1, config.CoroutineWaitCount) == 0;

    void CreateChild(int number)
    {
        var (template, name) = (mChildModel!, number.ToString());
        var child = GameSettings.WrapContentIsCache
            ? PoolUIViewItem.Instance.Load(mChildPath, Owner, template, name, true)
            : UtilGameObject.AddPrefabChildTo(Owner, template, name);
        var rect = child.Rect ?? child.Add<UIRect>();
        mChildTrans.Add(rect);

        rect.AnchorMin = rect.AnchorMax = new Vector2(0, 1);
        rect.Pivot = new Vector2(0.5f);
        if (template.LocalScale != Vector3.One)
            config.prefabScale = template.LocalScale.X;
        child.LocalScale = new Vector3(config.prefabScale);
        mOnCreateItem?.Invoke(child);

        rect.AnchoredPosition = GetPosByIndex(number);
        updateChild(rect);
    }

    void updateChild(UIRect child)
    {
        var index = GetIndex(child.AnchoredPosition);
        child.Owner.Active = IsRow(index);
        if (child.Owner.Active)
            mOnFillItem?.Invoke(child.Owner, index);
    }

    void updateAllChild()
    {
        StopFilling();
        if (config.FillChildInCoroutine && Owner.ActiveInHierarchy)
        {
            mIsFillUnfinished = true;
            mCoroutineOnUpdateAllChild = MotorFunction.InvokeStart(this, FillChildren());
            return;
        }

        FillAtOnce();
    }

    void FillAtOnce()
    {
        for (var i = 0; i < mChildTrans.Count; i++)
            updateChild(mChildTrans[i]);
    }

    IEnumerator<Wait?> FillChildren()
    {
        if (config.CoroutineWaitSeconds > 0 && mNeedRePosition)
            mChildTrans.ForEach(child => child.Owner.Active = false);

        for (var i = 0; i < mChildTrans.Count; i++)
        {
            updateChild(mChildTrans[i]);
            if (IsPauseAfter(i + 1))
                yield return Wait.Seconds(config.CoroutineWaitSeconds);
        }

        mIsFillUnfinished = false;
    }

    // True: some children have not had their turn, and may be hidden.
    bool StopFilling()
    {
        mCoroutineOnUpdateAllChild?.Stop();
        var wasUnfinished = mIsFillUnfinished;
        mIsFillUnfinished = false;
        return wasUnfinished;
    }

    void Resetposition(bool update, bool isForceUpdate)
    {
        if (mCoMove is { IsOver: false })
            mMoveToIndex = None;        // otherwise the list would jump there when it is shown the next time
        StopScroll(true);
        var hasMoved = Root != mStartGridRootPos;
        Root = mStartGridRootPos;
        for (var i = 0; i < mChildTrans.Count; i++)
            mChildTrans[i].AnchoredPosition = GetPosByIndex(i);
        if (!update)
            return;

        updateAllChild();
        if (hasMoved || isForceUpdate)
            OnPosChange();
    }

    // The content has moved: children that have left the view take the places that come into it.
    void OnChange()
    {
        if (!mInitSuccess)
            return;

        if (mScrollSize != new Vector2(mScroll!.View.Width, mScroll.View.Height))
        {
            FitAgain();
            return;
        }

        Recycle();
        OnPosChange();
    }

    void Recycle()
    {
        for (var i = 0; i < mChildTrans.Count; i++)
            Recycle(mChildTrans[i]);
    }

    // Places count along the list here: to the right or down.
    void Recycle(UIRect child)
    {
        var (place, span, root) = (Forward(child.AnchoredPosition), mAllPageHeightOrWidth, Forward(Root));
        if (place + root < -mExtents)
        {
            // After a jump it may be many spans behind, and the last of them may have no row for it.
            var (next, last) = (place + span, Along(mSizeDelta) - Pitch * 0.5f);
            while (next + root < -mExtents && next + span <= last)
                next += span;
            while (next > place && (next > last || !TryPut(child, next)))
                next -= span;
        }
        else if (place + root > mExtents)
        {
            var (next, first) = (place - span, Forward(mFirstItemPos));
            while (next + root > mExtents && next - span >= first)
                next -= span;

            // A list that has become shorter may end before that place, too.
            while (next >= first && !TryPut(child, next))
                next -= span;
        }
    }

    bool TryPut(UIRect child, float place)
    {
        var position = child.AnchoredPosition;
        position = mHorizontal ? position with { X = place } : position with { Y = -place };
        var index = GetIndex(position);
        if (!IsRow(index))
            return false;

        child.AnchoredPosition = position;
        child.Owner.Active = true;
        mOnFillItem?.Invoke(child.Owner, index);
        return true;
    }

    float Forward(Vector2 place) => mHorizontal ? place.X : -place.Y;
}
