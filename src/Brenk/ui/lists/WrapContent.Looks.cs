namespace Brenk;

// What changes with the place of the content: the row in the middle, the arrows, the children's size and order.
public sealed partial class WrapContent
{
    static readonly Comparison<UIRect> BySize = (a, b) => a.Owner.LocalScale.X.CompareTo(b.Owner.LocalScale.X);

    readonly List<UIRect> mListTsForScale = [];
    OnCenterItem? mOnCenterItem;
    int mLastCenterIndex = None;

    /// <summary>The child nearest the middle.</summary>
    public SceneObject? CurCenterChild => NearestChild()?.Owner;

    /// <summary>The row nearest the middle, -1 when there is none.</summary>
    public int CurIndex() => NearestChild() is { } child && GetIndex(child.AnchoredPosition) is var index && IsRow(index) ? index : None;

    /// <summary>Tells whenever another row comes into the middle.</summary>
    public void AddCenterListener(OnCenterItem onCenter) => mOnCenterItem += onCenter;

    void OnPosChange()
    {
        ReportCenter();
        ShowArrows();
        if (config.doScale)
            Scale();
        if (config.IsReverseSibling)
            ReverseSibling();
    }

    UIRect? NearestChild()
    {
        if (!mInitSuccess || mCellCount < 1)
            return null;

        var (nearest, best) = ((UIRect?)null, float.MaxValue);
        for (var i = 0; i < mChildTrans.Count; i++)
        {
            var child = mChildTrans[i];
            var distance = (Root + child.AnchoredPosition).LengthSquared();
            if (distance < best && child.Owner.LocalScale != Vector3.Zero)
                (nearest, best) = (child, distance);
        }

        return nearest;
    }

    void ReportCenter()
    {
        if (mOnCenterItem == null || NearestChild() is not { } child)
            return;

        var index = GetIndex(child.AnchoredPosition);
        if (!IsRow(index) || index == mLastCenterIndex)
            return;

        mLastCenterIndex = index;
        mOnCenterItem(child.Owner, index);
    }

    void ShowArrows()
    {
        var more = Along(mSizeDelta) - Along(mScrollSize);
        var passed = Forward(mStartGridRootPos) - Forward(Root);
        if (config.DirectLeft.IsAlive())
            config.DirectLeft.Active = more >= 0 && passed > 1;
        if (config.DirectRight.IsAlive())
            config.DirectRight.Active = more >= 0 && passed < more - 1;
    }

    // The nearer the middle the larger, and the largest on top.
    void Scale()
    {
        var (half, min, max) = (Along(mScrollSize) / 2, config.minScale, config.maxScale);
        mListTsForScale.Clear();
        foreach (var child in mChildTrans)
        {
            mListTsForScale.Add(child);
            if (child.Owner.LocalScale == Vector3.Zero)
                continue;

            var fromMiddle = MathF.Abs(Forward(Root) + Forward(child.AnchoredPosition));
            var share = (1 - fromMiddle / half) * (max - min) + min;
            child.Owner.LocalScale = new Vector3(float.Lerp(min, max, Numbers.Clamp01(share)) * config.prefabScale);
        }

        mListTsForScale.Sort(BySize);
        Arrange(mListTsForScale);
    }

    // The first child is drawn last.
    void ReverseSibling()
    {
        mListTsForScale.Clear();
        for (var i = mChildTrans.Count - 1; i >= 0; i--)
            mListTsForScale.Add(mChildTrans[i]);
        Arrange(mListTsForScale);
    }

    // Every change of the order is a change of the tree, so those that stand right are left alone.
    void Arrange(List<UIRect> order)
    {
        for (var i = 0; i < order.Count; i++)
        {
            if (Owner.Children[i] != order[i].Owner)
                order[i].Owner.SiblingIndex = i;
        }
    }
}
