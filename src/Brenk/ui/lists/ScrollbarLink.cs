namespace Brenk;

/// <summary>Keeps one scrollbar in step with the content of its list, and out of sight while there is nothing to scroll.</summary>
internal sealed class ScrollbarLink(ScrollRectEx list, int axis)
{
    readonly List<Image> mImages = [];
    Scrollbar? mBar;
    Color mColor = Color.Clear;
    Tween? mFading;
    bool mIsShown;
    float mValue;

    /// <summary>The room that it takes from the view, 0 while it is hidden.</summary>
    public float Room(float spacing) =>
        mBar.IsAlive() && mBar.Owner.Active ? (axis == 0 ? mBar.Owner.Rect!.Height : mBar.Owner.Rect!.Width) + spacing : 0;

    /// <summary>Shows or hides it, at once or by fading.</summary>
    public void Show(Scrollbar? bar, bool isNeeded)
    {
        if (!bar.IsAlive())
        {
            mBar = null;
            return;
        }

        if (bar != mBar)
            Take(bar);
        if (!list.IsBarHideWithAlpha)
            bar.Owner.Active = isNeeded;
        else if (isNeeded != mIsShown)
            Fade(isNeeded ? Color.White : Color.Clear);
        mIsShown = isNeeded;
    }

    /// <summary>Whether somebody has moved the bar, and where to.</summary>
    public bool IsMoved(out float value)
    {
        value = mBar.IsAlive() ? mBar.Value : mValue;
        return value != mValue;
    }

    public void Place(float value, float size)
    {
        if (!mBar.IsAlive())
            return;

        mBar.Size = list.ForceBarSizeRate != -1 ? list.ForceBarSizeRate : size;
        mBar.Value = value;
        mValue = mBar.Value;
    }

    void Take(Scrollbar bar)
    {
        mBar = bar;
        mValue = bar.Value;
        mIsShown = false;
        if (!list.IsBarHideWithAlpha)
            return;

        bar.Owner.GetAllInChildren(inactive: true, mImages);
        Paint(Color.Clear);
    }

    void Fade(Color color)
    {
        mFading?.Kill();
        mFading = Tween.Run(() => mColor, Paint, color, list.TimeBarHide, mBar);
    }

    void Paint(Color color)
    {
        mColor = color;
        foreach (var image in mImages)
            image.Color = color;
    }
}
