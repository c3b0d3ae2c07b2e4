namespace Brenk;

/// <summary>Small things that scripts do with the interface. Each file holds one family.</summary>
[Lua]
public static partial class ViewTool
{
    /// <summary>Whether the pointer is over a part of the interface.</summary>
    public static bool IsTouchUI => EventSystem.Current?.IsOverUI() == true;

    public static SceneObject NewUIObject(string name)
    {
        var go = new SceneObject(name);
        go.Add<UIRect>();
        return go;
    }

    /// <summary>By the name of its class.</summary>
    public static Component? GetComp(SceneObject go, string type) => go.Get(type);
    public static Component? GetChildComp(SceneObject go, string path, string type) => go.Find(path)?.Get(type);

    public static void SetCompActive(Component comp, bool active) => comp.Owner.Active = active;
    public static void SetCompEnable(Component comp, bool enable) => comp.Enabled = enable;

    /// <summary>Whether the player can use a control; nothing happens to anything else.</summary>
    public static void SetInteractable(Component comp, bool value) => (comp as Selectable)?.Interactable = value;

    /// <summary>The first one is drawn below its siblings, the last one above them.</summary>
    public static void SetAsFirstSibling(SceneObject go) => go.SiblingIndex = 0;
    public static void SetAsLastSibling(SceneObject go) => go.SiblingIndex = int.MaxValue;
    public static void SetAsFirstSiblingWithRect(UIRect rect) => SetAsFirstSibling(rect.Owner);
    public static void SetAsLastSiblingWithRect(UIRect rect) => SetAsLastSibling(rect.Owner);

    /// <summary>Arranges it now, not at the end of the frame.</summary>
    public static void ForceRebuild(SceneObject go) => Layout.Rebuild(go.Rect!);

    /// <summary>The local place that it would have below that parent.</summary>
    public static Vector3 GetLocalPosWith(SceneObject target, SceneObject parent) => parent.PointToLocal(target.Position) with { Z = 0 };
}
