namespace Brenk;

/// <summary>A row of dots, one a page. The first child is the model of them all.</summary>
public sealed class PageIndex : Behaviour
{
    SceneObject? mTemplate;
    int mCount;
    int mCurPage = -1;

    public int Count
    {
        set
        {
            if (mCount == value)
                return;

            mCount = value;
            ShowDots();
        }
    }

    public void OnPage(int page)
    {
        mCurPage = page;
        if (mTemplate != null && page >= 0 && page < Math.Min(mCount, Owner.Children.Count))
            ToggleOf(Owner.Children[page]).IsOn = true;
    }

    protected override void OnCreate()
    {
        mTemplate = Owner.Children[0];
        ShowDots();
    }

    void ShowDots()
    {
        if (mTemplate != null)
            ViewTool.ReloadChild(Owner, mTemplate, mCount, (dot, _) => Light(dot), (dot, _) => ToggleOf(dot));
    }

    // A new dot is a copy of the first: if that is lit, the copy has put it out.
    void Light(SceneObject dot)
    {
        ToggleOf(dot).IsOn = false;
        OnPage(mCurPage);
    }

    Toggle ToggleOf(SceneObject dot)
    {
        var toggle = UtilGameObject.AddComponetIfNone<Toggle>(dot);
        toggle.Group = UtilGameObject.AddComponetIfNone<ToggleGroup>(Owner);
        return toggle;
    }
}
