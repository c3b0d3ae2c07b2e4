/*
 * Wraps one NotifyDispatcher as a component, so every channel has its own listeners and the same
 * key on two channels does not mix. With Dispatch, a listener's exception reaches the sender and
 * the listeners after it are skipped; Announce reports it and goes on with the next one.
 */
namespace Brenk;

/// <summary>A channel for notifications within the game.</summary>
public abstract class CompNotify : SComponent
{
    readonly NotifyDispatcher mNotify = new();

    public void AddListener(int key, NotifyHandler handler) => mNotify.AddListener(key, handler);
    public void AddListener<T>(int key, NotifyHandler<T> handler) => mNotify.AddListener(key, handler);
    public void RemoveListener(int key, NotifyHandler handler) => mNotify.RemoveListener(key, handler);
    public void RemoveListener<T>(int key, NotifyHandler<T> handler) => mNotify.RemoveListener(key, handler);
    public bool ContainsKey(int key) => mNotify.ContainsKey(key);

    public virtual void Dispatch(int key) => mNotify.Dispatch(key);
    /// <summary>
    /// T must fit the listeners: an int sent to NotifyHandler&lt;float&gt; listeners throws, while
    /// a key without listeners is passed over.
    /// </summary>
    public virtual void Dispatch<T>(int key, T data) => mNotify.Dispatch(key, data);

    /// <summary>For rules: see <see cref="NotifyDispatcher.Announce(int)"/>.</summary>
    public void Announce(int key) => mNotify.Announce(key);
    public void Announce<T>(int key, T data) => mNotify.Announce(key, data);

    /// <summary>See <see cref="NotifyDispatcher.DispatchFromScript"/>.</summary>
    public void DispatchFromScript(int key, object?[] datas) => mNotify.DispatchFromScript(key, datas);

    protected override void OnDispose() { }
}
