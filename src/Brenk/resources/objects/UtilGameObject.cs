namespace Brenk;

/// <summary>Copies, places, finds and removes scene objects, for the game and its scripts.</summary>
[Lua]
public static class UtilGameObject
{
    /// <summary>A copy at the original's place, with its name unless another one is given.</summary>
    public static SceneObject Clone(SceneObject template, string? name) => Name(template.Clone(template.Position, template.Rotation), name);

    /// <summary>A copy below a parent, with the original's local values.</summary>
    public static SceneObject Clone(SceneObject template, string? name, SceneObject? parent) => Name(template.Clone(parent), name);

    public static SceneObject CloneWithInitPos(SceneObject template, Vector3 pos, string? name) => Name(template.Clone(pos, Quaternion.Identity), name);

    static SceneObject Name(SceneObject o, string? name)
    {
        if (name != null)
            o.Name = name;
        return o;
    }

    /// <summary>Puts an object below another at its present local place, as large as that one and on its layer if asked for. The flag for the world's place has never had an effect.</summary>
    public static SceneObject AddChildToParent(SceneObject parent, SceneObject child, string? childName, bool worldPositionStays, bool isUpdateLayer)
    {
        child.SetParent(parent, keepWorld: false);
        child.LocalScale = Vector3.One;
        if (isUpdateLayer)
            child.Layer = parent.Layer;
        return Name(child, childName);
    }

    public static SceneObject AddNewChildTo(SceneObject parent, string childName) => AddChildToParent(parent, new SceneObject(), childName, false, true);

    public static SceneObject AddPrefabChildTo(SceneObject parent, SceneObject template, string? childName) =>
        AddChildToParent(parent, Clone(template, null), childName, false, true);

    public static SceneObject AddMissingChild(SceneObject parent, string childName) => GetChild(parent, childName) ?? AddNewChildTo(parent, childName);

    /// <summary>Puts an object below another and leaves it as it is, in the world or in its local values.</summary>
    public static SceneObject AddChild(SceneObject? parent, SceneObject child, bool worldPositionStays, string? childName)
    {
        child.SetParent(parent, worldPositionStays);
        return Name(child, childName);
    }

    public static SceneObject AddPrefab(SceneObject? parent, SceneObject template, bool worldPositionStays, string? childName) =>
        AddChild(parent, Clone(template, null), worldPositionStays, childName);

    public static SceneObject AddNewChild(SceneObject? parent, string childName) => AddChild(parent, new SceneObject(), false, childName);

    /// <summary>Puts a part of the interface below another, on its layer.</summary>
    public static UIRect? AddViewToParent(SceneObject parent, SceneObject child, bool worldPositionStays) =>
        AddViewToParentRecusive(parent, child, worldPositionStays, false);

    public static UIRect? AddViewToParentRecusive(SceneObject parent, SceneObject child, bool worldPositionStays, bool isRecusive)
    {
        child.SetParent(parent, worldPositionStays);
        SyncLayer(parent, child, isRecusive);
        return child.Rect;
    }

    /// <summary>Moves it behind its siblings, so that it is drawn above them.</summary>
    public static void ReParent(SceneObject go) => go.SiblingIndex = int.MaxValue;

    /// <summary>The object at a path from the top of the scene. What is missing of it is made.</summary>
    public static SceneObject AddGameObject(string path)
    {
        if (Scenes.Find(path) is { } known)
            return known;

        SceneObject? last = null;
        foreach (var name in path.Split('/'))
            last = (last == null ? Scenes.Find(name) : GetChild(last, name)) ?? AddNewChild(last, name);
        return last!;
    }

    public static Canvas AddCanvasComponent(SceneObject goCanvas)
    {
        var canvas = goCanvas.Add<Canvas>();
        goCanvas.Add<CanvasScaler>();
        goCanvas.Add<Raycaster>();
        return canvas;
    }

    public static Canvas AddPanelCanvas(SceneObject goCanvas)
    {
        var canvas = goCanvas.Add<Canvas>();
        goCanvas.Add<Raycaster>();
        return canvas;
    }

    /// <summary>What lies at a name or path below an object; null when there is nothing, or no object.</summary>
    public static SceneObject? GetChild(SceneObject? root, string name) => root.OrNull()?.Find(name);

    /// <summary>The same, but if need be it looks through everything below, branch by branch.</summary>
    public static SceneObject? FindChild(SceneObject? root, string name)
    {
        if (GetChild(root, name) is { } direct)
            return direct;

        foreach (var child in root.OrNull()?.Children ?? [])
        {
            if (FindChild(child, name) is { } found)
                return found;
        }

        return null;
    }

    public static SceneObject? GetChild(SceneObject? root, int index) =>
        root.OrNull()?.Children is { } children && index < children.Count ? children[index] : null;

    public static SceneObject? GetChildByIndex(SceneObject? go, int index) => GetChild(go, index);
    public static SceneObject[] GetChilds(SceneObject? root) => root.IsAlive() ? [.. root.Children] : [];
    public static string GetFullPath(SceneObject go) => go.FullPath;

    public static T? FindChild<T>(SceneObject? root, string name) where T : class => FindChild(root, name)?.Get<T>();
    public static T? GetChild<T>(SceneObject? root, int index) where T : class => GetChild(root, index)?.Get<T>();
    public static T? GetChild<T>(SceneObject? root, string name) where T : class => GetChild(root, name)?.Get<T>();
    public static T AddComponetIfNone<T>(SceneObject go) where T : Component, new() => go.Get<T>() ?? go.Add<T>();

    public static void SetLayer(SceneObject? target, int layer, bool recuresively)
    {
        if (recuresively)
            target.OrNull()?.SetLayers(layer);
        else if (target.IsAlive())
            target.Layer = layer;
    }

    public static void SyncLayer(SceneObject src, SceneObject dst, bool recursive) => SetLayer(dst, src.Layer, recursive);
    public static void ChangeLayerRecursively(SceneObject root, int layer) => root.SetLayers(layer);

    /// <summary>Puts it exactly on its parent.</summary>
    public static void Reset(SceneObject gameObject)
    {
        gameObject.LocalPosition = Vector3.Zero;
        gameObject.LocalRotation = Quaternion.Identity;
        gameObject.LocalScale = Vector3.One;
    }

    public static void CopyLocalTransform(SceneObject src, SceneObject dst)
    {
        dst.LocalPosition = src.LocalPosition;
        dst.LocalRotation = src.LocalRotation;
        dst.LocalScale = src.LocalScale;
    }

    public static void DestroySelf(SceneObject? obj) => MotorFunction.DestroySelf(obj);

    public static void RemoveComponent(Component? comp) => MotorFunction.DestoryObject(comp);
    public static void RemoveComponent(SceneObject? go, Type type) => RemoveComponent(go.OrNull()?.Components.FirstOrDefault(type.IsInstanceOfType));
    public static void RemoveComponent<T>(SceneObject? go) where T : Component => RemoveComponent(go.OrNull()?.Get<T>());

    /// <summary>Destroys all children. From now on the object has none.</summary>
    public static void ClearChildren(SceneObject go)
    {
        foreach (var child in go.Children)
            DestroySelf(child);
        go.DetachChildren();
    }

    /// <summary>Destroys all children. They are there until the end of the frame.</summary>
    public static void RemoveAllChildren(SceneObject go)
    {
        for (var i = go.Children.Count - 1; i >= 0; i--)
            DestroySelf(go.Children[i]);
    }

    public static void PlayAnimByName(SceneObject go, string name)
    {
        if (go.GetInChildren<Animator>(inactive: false) is not { } animator)
        {
            Logger.LogError(go.Name + "没有动画组件");
            return;
        }

        animator.Enabled = true;
        animator.Play(name);
    }
}
