namespace Brenk;

/// <summary>A row of dots, one a page. The first child is the model of them all.</summary>
public sealed class PageIndex : Behaviour
{
    SceneObject? template;
    int _count;
    int curPage = -1;

    public int Count
    {
        set
        {
            if (_count == value)
                return;

            _count = value;
            ShowDots();
        }
    }

    public void OnPage(int page)
    {
        curPage = page;
        if (template != null && page >= 0 && page < Math.Min(_count, Owner.Children.Count))
            ToggleOf(Owner.Children[page]).IsOn = true;
    }

    protected override void OnCreate()
    {
        template = Owner.Children[0];
        ShowDots();
    }

    void ShowDots()
    {
        if (template != null)
            ViewTool.ReloadChild(Owner, template, _count, (dot, _) => Light(dot), (dot, _) => ToggleOf(dot));
    }

    // A new dot is a copy of the first: if that is lit, the copy has put it out.
    void Light(SceneObject dot)
    {
        ToggleOf(dot).IsOn = false;
        OnPage(curPage);
    }

    Toggle ToggleOf(SceneObject dot)
    {
        var toggle = UtilGameObject.AddComponetIfNone<Toggle>(dot);
        toggle.Group = UtilGameObject.AddComponetIfNone<ToggleGroup>(Owner);
        return toggle;
    }
}
