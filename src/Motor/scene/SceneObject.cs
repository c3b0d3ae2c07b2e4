namespace Motor;

/// <summary>One thing of the world: a place in the tree, and the components that make it something.</summary>
public sealed partial class SceneObject : EngineObject
{
    readonly List<SceneObject> children = [];
    SceneObject? parent;
    bool active = true, isEnding;
    readonly bool isTemplateRoot;
    int layer;

    /// <summary>Active, on layer 0 and exactly on its parent.</summary>
    public SceneObject(string name = "", SceneObject? parent = null)
        : this(name, parent, false)
    {
    }

    SceneObject(string name, SceneObject? parent, bool isTemplateRoot)
    {
        parent?.MustLive("a child");
        Name = name;
        this.parent = parent;
        this.isTemplateRoot = isTemplateRoot;
        if (isTemplateRoot)
            return;

        Siblings.Add(this);
        ActiveInHierarchy = parent?.ActiveInHierarchy ?? Scenes.AreOpen;
        TreeChanged();
    }

    /// <summary>The root of something that is only there to be cloned. What is put below it belongs to the template.</summary>
    internal static SceneObject Template(string name) => new(name, null, true);

    /// <summary>The number of objects in the scene.</summary>
    internal static int Count => CountBelow(Scenes.Top);

    /// <summary>Its own flag. The object is only active in the scene when all above it are, too.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value || IsDestroyed)
                return;

            active = value;
            Switch();
            TreeChanged();
        }
    }

    public bool ActiveInHierarchy { get; private set; }

    public int Layer
    {
        get => layer;
        set
        {
            if (!IsDestroyed)
                layer = value;
        }
    }

    /// <summary>Puts this object and all below it on a layer.</summary>
    public void SetLayers(int layer)
    {
        Layer = layer;
        foreach (var child in children)
            child.SetLayers(layer);
    }

    public SceneObject? Parent => parent;
    public IReadOnlyList<SceneObject> Children => children;

    /// <summary>Loaded, never in the scene itself.</summary>
    public bool IsTemplate => isTemplateRoot || parent is { IsTemplate: true };

    int Depth => parent == null ? 0 : parent.Depth + 1;

    List<SceneObject> Siblings => parent?.children ?? Scenes.Top;

    public void DetachChildren()
    {
        foreach (var child in children.ToArray())
            child.SetParent(null, keepWorld: true);
    }

    /// <summary>Makes it the last child of another object; null puts it at the top of the scene.</summary>
    public void SetParent(SceneObject? parent, bool keepWorld)
    {
        if (IsDestroyed || isEnding)
            return;

        parent?.MustLive("a child");
        if (isTemplateRoot)
            throw new InvalidOperationException($"'{Name}' is a template: clone it instead of putting it into the scene.");
        for (var above = parent; above != null; above = above.parent)
            if (above == this)
                throw new InvalidOperationException($"'{parent!.FullPath}' lies below '{Name}' and can't be its parent.");

        var (place, rotation, scale) = keepWorld ? (Position, Rotation, WorldScale) : default;
        TreeChanged();
        Siblings.Remove(this);
        var isNew = parent != this.parent;
        this.parent = parent;
        Siblings.Add(this);
        MarkMoved();
        if (keepWorld)
            PutAt(place, rotation, scale);

        TreeChanged();      // those who are woken see their rectangles as they are now
        Switch();
        if (isNew)
            TellParentChanged();
    }

    /// <summary>Its place among its siblings, clamped; later ones are drawn above.</summary>
    public int SiblingIndex
    {
        get => Siblings.IndexOf(this);
        set
        {
            if (IsDestroyed || isTemplateRoot)
                return;

            var siblings = Siblings;
            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            TreeChanged();
        }
    }

    /// <summary>Which of two comes first in the hierarchy: negative when this one does. Parents come before their children.</summary>
    internal int CompareOrder(SceneObject other)
    {
        var (a, b) = (this, other);
        var (depthA, depthB) = (a.Depth, b.Depth);
        for (var i = depthB; i < depthA; i++)
            a = a.parent!;
        for (var i = depthA; i < depthB; i++)
            b = b.parent!;
        if (a == b)
            return depthA - depthB;

        while (a.parent != b.parent)
            (a, b) = (a.parent!, b.parent!);
        return a.SiblingIndex - b.SiblingIndex;
    }

    /// <summary>A child by its name or something deeper by its path, "a/b/c"; switched-off ones too.</summary>
    public SceneObject? Find(string path) => Find(children, path, activeOnly: false);

    public string FullPath => parent == null ? Name : $"{parent.FullPath}/{Name}";

    internal static SceneObject? Find(List<SceneObject> among, ReadOnlySpan<char> path, bool activeOnly)
    {
        var slash = path.IndexOf('/');
        var name = slash < 0 ? path : path[..slash];
        foreach (var candidate in among)
        {
            if (!name.SequenceEqual(candidate.Name) || (activeOnly && !candidate.ActiveInHierarchy))
                continue;

            var found = slash < 0 ? candidate : Find(candidate.children, path[(slash + 1)..], activeOnly);
            if (found != null)
                return found;
        }

        return null;
    }

    /// <summary>Siblings are looked at before what lies below them.</summary>
    internal static SceneObject? FindName(List<SceneObject> among, string name)
    {
        foreach (var candidate in among)
            if (candidate.ActiveInHierarchy && candidate.Name == name)
                return candidate;
        foreach (var candidate in among)
            if (candidate.ActiveInHierarchy && FindName(candidate.children, name) is { } found)
                return found;
        return null;
    }

    internal override void Leave()
    {
        TreeChanged();
        isEnding = true;
        Switch();
        End();
        Siblings.Remove(this);
        GoWithAll();
    }

    static int CountBelow(List<SceneObject> objects)
    {
        var count = objects.Count;
        foreach (var o in objects)
            count += CountBelow(o.children);
        return count;
    }

    /// <summary>Brings what hangs on being active up to date after a change of a flag or parent.</summary>
    void Switch()
    {
        var on = active && !isEnding && !isTemplateRoot && (parent?.ActiveInHierarchy ?? Scenes.AreOpen);
        if (on == ActiveInHierarchy)
            return;

        var all = Scratch<Component>.Rent();
        MarkActive(on, all);
        if (on)
            Wake(all);
        else
            Sleep(all);
        Scratch<Component>.Return(all);
    }

    /// <summary>Parents come before their children, also in the list of the components concerned.</summary>
    void MarkActive(bool on, List<Component> concerned)
    {
        on &= active && !isEnding;
        if (ActiveInHierarchy == on)
            return;

        ActiveInHierarchy = on;
        concerned.AddRange(components);
        foreach (var child in children)
            child.MarkActive(on, concerned);
    }

    // A callback may switch, move or destroy any of the others: each of them looks at its own state once more.
    internal static void Wake(List<Component> all)
    {
        foreach (var component in all)
            component.Create();
        foreach (var component in all)
            component.TurnOn();
    }

    static void Sleep(List<Component> all)
    {
        foreach (var component in all)
            component.TurnOff();
        foreach (var component in all)
            if (!component.Owner.ActiveInHierarchy)
                component.OwnerWentOff();
    }

    // From here on it can't be moved out of the tree that ends; those whose turn is still to come can.
    void End()
    {
        isEnding = true;
        for (var i = 0; i < components.Count; i++)
            components[i].End();
        for (var i = 0; i < children.Count; i++)
            children[i].End();
    }

    void GoWithAll()
    {
        _ = ToWorld;        // the last values stay readable
        for (var i = 0; i < components.Count; i++)
        {
            components[i].End();
            components[i].MarkGone();
        }

        for (var i = 0; i < children.Count; i++)
            children[i].GoWithAll();
        MarkGone();

        // Whoever still knows one of them must not keep all the others, with their pictures.
        components.Clear();
        children.Clear();
    }

    void TellParentChanged()
    {
        for (var i = 0; i < components.Count; i++)
            components[i].ParentChanged();
        for (var i = 0; i < children.Count; i++)
            children[i].TellParentChanged();
    }

    /// <summary>Layouts and canvases must look again at a tree that has to do with rectangles.</summary>
    void TreeChanged()
    {
        if (Rect != null || parent?.Rect != null)
            Canvases.TreeChanged(this);
    }
}
