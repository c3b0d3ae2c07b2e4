namespace Brenk;

// Lists and layouts. What asks for a list does nothing on an object without one.
public static partial class ViewTool
{
    public static void SetHorizontalNormalizedPosition(SceneObject go, float percent)
    {
        if (go.Get<ScrollRectEx>() is not { } list)
            return;

        list.StopMovement();
        list.horizontalNormalizedPosition = percent;
    }

    public static void SetVerticalNormalizedPosition(SceneObject go, float percent)
    {
        if (go.Get<ScrollRectEx>() is not { } list)
            return;

        list.StopMovement();
        list.verticalNormalizedPosition = percent;
    }

    public static void SetHorizontalNormalizedPositionWithTime(SceneObject go, float percent, float time) => go.Get<ScrollRectEx>()?.ScrolllToHorizontalPercent(percent, time);

    /// <summary>Whether drags move the content.</summary>
    public static void SetScrollRectContentMoveEnable(SceneObject go, bool enable) => go.Get<ScrollRectEx>()?.contentMoveEnable = enable;

    public static void SetLayoutPreferredWidth(LayoutElement element, float value) => element.PreferredWidth = value;
    public static void SetLayoutPreferredHeight(LayoutElement element, float value) => element.PreferredHeight = value;
    public static float GetLayoutPreferredWidth(LayoutElement element) => element.PreferredWidth;
    public static float GetLayoutPreferredHeight(LayoutElement element) => element.PreferredHeight;

    /// <summary>Across only.</summary>
    public static void SetFitter(ContentFitter fitter, Fit mode) => fitter.Horizontal = mode;

    public static void SetGridSpacing(GridGroup grid, float x, float y) => grid.Spacing = new Vector2(x, y);

    /// <summary>How many columns or rows a grid has, if they are limited.</summary>
    public static void SetGridConstraintCount(SceneObject go, int count) => go.Get<GridGroup>()!.Count = count;

    /// <summary>Keeps that many children of one template below the parent. They are made one in a frame, whatever the flag says.</summary>
    public static void ReloadLuaChild(SceneObject parent, SceneObject template, int count, LuaFunction? onCreate, LuaFunction? onFill, LuaFunction? onComplete, bool isSync) =>
        Reload(ReloadChildCompoent.Get(parent, onCreate, onFill, "", template, onComplete), count);

    public static void ReloadLuaChildWithPath(SceneObject parent, string path, int count, LuaFunction? onCreate, LuaFunction? onFill, LuaFunction? onComplete, bool isSync) =>
        Reload(ReloadChildCompoent.Get(parent, onCreate, onFill, path, null, onComplete), count);

    static void Reload(ReloadChildCompoent filler, int count)
    {
        filler.IsSync = false;
        filler.SetCount(count);
    }

    /// <summary>The same for the game's own views.</summary>
    internal static void ReloadChild(SceneObject parent, SceneObject template, int count, ReloadChildCompoent.OnFillItem onFill, ReloadChildCompoent.OnInitItem? onInit) =>
        ReloadChildCompoent.Get(parent, onInit, onFill, "", template, null).SetCount(count);
}
