namespace Motor;

// What sits on an object, and how to find it.
public sealed partial class SceneObject
{
    readonly List<Component> components = [];

    /// <summary>In order of adding.</summary>
    public IReadOnlyList<Component> Components => components;

    /// <summary>Its rectangle; null for everything that is no part of an interface.</summary>
    public UIRect? Rect { get; private set; }

    public T Add<T>() where T : Component, new() => Add(new T());

    /// <summary>On an active object OnCreate and OnEnable run within the call.</summary>
    public T Add<T>(T component) where T : Component
    {
        Attach(component);
        component.Create();
        component.TurnOn();
        return component;
    }

    /// <summary>Adds a component by the name of its class.</summary>
    public Component Add(string type) => Add(ComponentTypes.Make(type) ??
        throw new ArgumentException($"'{FullPath}' can't get a '{type}': there is no such component with an empty constructor."));

    /// <summary>The first one of a class or interface.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in components)
            if (component is T wanted)
                return wanted;
        return null;
    }

    public Component? Get(string type)
    {
        var wanted = ComponentTypes.Find(type);
        foreach (var component in components)
            if (wanted?.IsInstanceOfType(component) == true)
                return component;
        return null;
    }

    /// <summary>The nearest one, from this object upwards.</summary>
    public T? GetInParents<T>() where T : class
    {
        for (var o = this; o != null; o = o.parent)
            if (o.Get<T>() is { } found)
                return found;
        return null;
    }

    /// <summary>The first one on this object or, depth first, below it.</summary>
    public T? GetInChildren<T>(bool inactive) where T : class
    {
        if (!inactive && !ActiveInHierarchy)
            return null;

        if (Get<T>() is { } own)
            return own;

        foreach (var child in children)
            if (child.GetInChildren<T>(inactive) is { } found)
                return found;
        return null;
    }

    /// <summary>All on this object and, depth first, below it. A list that is handed in is emptied and filled.</summary>
    public List<T> GetAllInChildren<T>(bool inactive, List<T>? into = null) where T : class
    {
        into ??= [];
        into.Clear();
        CollectBelow(inactive, into);
        return into;
    }

    /// <summary>Calls a public method on every component that has it; no matter if none does.</summary>
    internal void Send(string method, object? argument = null)
    {
        for (var i = 0; i < components.Count; i++)
            Messages.Send(components[i], method, argument);
    }

    internal void Attach(Component component)
    {
        MustLive("a component");
        if (component is UIRect && Rect != null)
            throw new InvalidOperationException($"'{FullPath}' has a rectangle already.");

        component.SitOn(this);
        components.Add(component);
        Rect ??= component as UIRect;
        component.Added();
        if (component is UIRect)
            TreeChanged();
    }

    /// <summary>A component left.</summary>
    internal void Forget(Component component)
    {
        if (component == Rect)
        {
            TreeChanged();
            Rect = null;
        }

        components.Remove(component);
    }

    void CollectBelow<T>(bool inactive, List<T> into) where T : class
    {
        if (!inactive && !ActiveInHierarchy)
            return;

        foreach (var component in components)
            if (component is T wanted)
                into.Add(wanted);
        foreach (var child in children)
            child.CollectBelow(inactive, into);
    }
}
