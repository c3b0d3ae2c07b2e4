namespace Brenk;

/// <summary>Knows every part of the screens that has an order of its own.</summary>
public sealed class UIDepthMgr : QSingleton<UIDepthMgr>
{
    readonly List<UIDepth> mList = [];

    public void AddUIDepth(UIDepth depth) => mList.Add(depth);
    public void RemoveUIDepth(UIDepth depth) => mList.Remove(depth);

    /// <summary>The screens below them have got new orders.</summary>
    public void ResetOrder()
    {
        foreach (var depth in mList)
            depth.ResetOrder();
    }
}
