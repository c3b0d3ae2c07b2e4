namespace Brenk;

/// <summary>What an entity tells its view, which may or may not listen.</summary>
public sealed class ComRenderEvent : ICom
{
    readonly Dictionary<int, Action<object?>> mEvent = [];

    /// <summary>There is one listener for each event.</summary>
    public void Register(int key, Action<object?> handler) => mEvent[key] = handler;
    public void Remove(int key) => mEvent.Remove(key);
    public void Handle(int key, object? data) => mEvent.GetValueOrDefault(key)?.Invoke(data);

    protected override void OnDispose() => mEvent.Clear();
}
