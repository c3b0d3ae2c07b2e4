namespace Brenk;

/// <summary>Owns components, one of each type.</summary>
[Lua]
public abstract class SEntity : SComponent
{
    readonly Dictionary<Type, SComponent> mComponents = [];

    /// <summary>A component that was there before is replaced, not disposed.</summary>
    public virtual T AddComponent<T>() where T : SComponent, new()
    {
        var component = SComponentFactory.Create<T>();
        mComponents[typeof(T)] = component;
        return component;
    }

    /// <summary>Finds a component by the very type it was added as.</summary>
    public T? GetComponent<T>() where T : SComponent => mComponents.GetValueOrDefault(typeof(T)) as T;

    public void RemoveComponent<T>() where T : SComponent
    {
        if (mComponents.Remove(typeof(T), out var component))
            component.Dispose();
    }

    public override void Dispose()
    {
        if (IsDestory)
            return;

        IsDestory = true;
        foreach (var component in mComponents.Values)
            component.Dispose();
        mComponents.Clear();
        OnDispose();
        SComponentFactory.Recycle(this);
    }
}
