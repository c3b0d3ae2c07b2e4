namespace Brenk;

/// <summary>Where everybody finds the services of the running game.</summary>
public static class Gamer
{
    public static SEventSystem EventSystem { get; } = new();
    public static ObjectPool<SComponent> Pool { get; } = new();
    public static GameScene Scene { get; } = new();

    public static T? Get<T>() where T : SComponent => Scene.GetComponent<T>();
}
