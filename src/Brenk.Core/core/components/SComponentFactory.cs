namespace Brenk;

public static class SComponentFactory
{
    /// <summary>Takes a component from the pool, or a new one, and wakes it up.</summary>
    public static T Create<T>() where T : SComponent, new()
    {
        var component = Gamer.Pool.Fetch<T>();
        component.IsDestory = false;
        Gamer.EventSystem.AddComponent(component);
        return component;
    }

    internal static void Recycle(SComponent component)
    {
        Gamer.EventSystem.RemoveComponent(component);
        Gamer.Pool.Recycle(component);
    }
}
