/*
 * Keeps one handler for each key: a second Register replaces the first, and Handle does nothing
 * for a key that has none.
 */
namespace Brenk;

/// <summary>Where a view hears what concerns its entity.</summary>
public sealed class ComRenderEvent : ICom
{
    readonly Dictionary<int, Action<object?>> mEvent = [];

    public void Register(int key, Action<object?> handler) => mEvent[key] = handler;
    public void Remove(int key) => mEvent.Remove(key);
    public void Handle(int key, object? o) => mEvent.GetValueOrDefault(key)?.Invoke(o);
    protected override void OnDispose() => mEvent.Clear();
}
