namespace Brenk;

/// <summary>Parks the children of closed screens by the path of their template, until another screen needs them.</summary>
public sealed class PoolUIViewItem : QSingleton<PoolUIViewItem>
{
    static readonly Vector3 FarAway = new(99999);

    readonly Dictionary<string, Queue<Parked>> PathToUIItem = [];
    readonly Dictionary<string, SceneObject> PathToPoolRoot = [];

    /// <summary>Children are parked when one of these is a part of their template's path.</summary>
    public List<string> mCachePath { get; } = [];

    /// <summary>One that was parked, or a new one.</summary>
    public SceneObject Load(string path, SceneObject parent, SceneObject template, string name, bool isRecordWait = false)
    {
        if (Take(path) is not { } child)
            return UtilGameObject.Clone(template, name, parent);

        child.SetParent(parent, keepWorld: false);
        child.LocalPosition = Vector3.Zero;
        child.LocalScale = Vector3.One;
        child.Name = name;
        return child;
    }

    // Until the end of the frame in which it was parked, a child still has the script of its old screen.
    SceneObject? Take(string path)
    {
        if (!PathToUIItem.TryGetValue(path, out var waiting))
            return null;

        while (waiting.TryPeek(out var next) && (next.Frame < Clock.Frame || !next.Child.IsAlive()))
        {
            waiting.Dequeue();
            if (next.Child.IsAlive())
                return next.Child;
        }

        return null;
    }

    public bool IsCache(string path) => mCachePath.Exists(path.Contains);

    /// <summary>False: this path is not kept, the children are left alone.</summary>
    public bool UnLoad(string path, List<SceneObject> children)
    {
        if (!IsCache(path))
            return false;

        foreach (var child in children)
        {
            if (child.IsAlive() && child.Children.Count > 0)
                UnLoad(path, child);
        }

        children.Clear();
        return true;
    }

    public bool UnLoad(string path, List<UIRect> children)
    {
        if (!UnLoad(path, children.ConvertAll(child => child.Owner)))
            return false;

        children.Clear();
        return true;
    }

    public void UnLoad(string path, SceneObject child)
    {
        UtilGameObject.RemoveComponent<LuaUIComponent>(child);
        child.GetAllInChildren<ReloadChildCompoent>(inactive: true).ForEach(UtilGameObject.RemoveComponent);
        UtilGameObject.RemoveComponent<LayoutElement>(child);

        if (!PathToUIItem.TryGetValue(path, out var waiting))
            PathToUIItem[path] = waiting = [];
        waiting.Enqueue(new Parked(child, Clock.Frame));

        UtilGameObject.AddChildToParent(GetHolder(path), child, null, false, true);
        if (child.Rect is { } rect)
            rect.AnchorMin = rect.AnchorMax = new Vector2(0.5f);
        child.LocalPosition = FarAway;
        child.LocalRotation = Quaternion.Identity;
        child.LocalScale = Vector3.Zero;
    }

    SceneObject GetHolder(string path)
    {
        if (!PathToPoolRoot.TryGetValue(path, out var holder) || !holder.IsAlive())
            PathToPoolRoot[path] = holder = new SceneObject(path, SceneRoot.Instance.GetRoot(RootTag.UIPool)) { Active = false };
        return holder;
    }

    readonly record struct Parked(SceneObject Child, int Frame);
}
