/*
 * Holds the script views added to a screen's objects and passes visibility, the start of an exit
 * and destruction on to them; a view takes itself off the list through Gone.
 */
namespace Brenk;

/// <summary>The sub-views of one screen.</summary>
public sealed class UIComponentContainer
{
    readonly List<LuaUIComponent> mList = [];

    internal int Count => mList.Count;

    public LuaTable AddUIComponent(SceneObject go, LuaTable table)
    {
        if (UtilLua.AddComponent(go, table, typeof(LuaUIComponent)) is LuaUIComponent view)
        {
            mList.Add(view);
            view.Gone = () => mList.Remove(view);
        }

        return table;
    }

    public void RemoveUIComponent(SceneObject go)
    {
        if (mList.Find(view => view.Owner == go) is not { } found)
            return;

        mList.Remove(found);
        found.Destroy();
    }

    public void SetVisible(bool visible)
    {
        // The loop runs over a copy, since a view that goes meanwhile changes mList through Gone,
        // which would break the enumeration.
        foreach (var view in mList.ToArray())
            view.SetVisibleByCheckState(visible);
    }

    public void OnBeginExit()
    {
        foreach (var view in mList.ToArray())
            view.OnBeginExit();
    }

    public void Clear()
    {
        foreach (var view in mList.ToArray())
            view.Destroy();
        mList.Clear();
    }
}
