/*
 * Gives every controller short calls onto two shared channels: commands go through
 * Facade.CtrlChannel, view notifications through Facade.ViewChannel. No registration is kept here,
 * so whoever registers a handler must take it off again with the same key and handler. Command and
 * View call the game's own listeners first and the scripts after them.
 */
namespace Brenk;

/// <summary>Listens to commands and views, and sends them.</summary>
[Lua]
public abstract class Controller : Logic, IController
{
    public abstract void Init();

    /// <summary>
    /// Listeners of one key must share a delegate type: adding a NotifyHandler where a
    /// NotifyHandler&lt;int&gt; already listens throws InvalidOperationException.
    /// </summary>
    public virtual void RegisterCommand(int key, NotifyHandler handler) => Facade.CtrlChannel.AddListener(key, handler);
    public void RegisterCommand<T>(int key, NotifyHandler<T> handler) => Facade.CtrlChannel.AddListener(key, handler);
    public virtual void UnRegisterCommand(int key, NotifyHandler handler) => Facade.CtrlChannel.RemoveListener(key, handler);
    public void UnRegisterCommand<T>(int key, NotifyHandler<T> handler) => Facade.CtrlChannel.RemoveListener(key, handler);

    public void RegisterView(int key, NotifyHandler handler) => Facade.ViewChannel.AddListener(key, handler);
    public void RegisterView<T>(int key, NotifyHandler<T> handler) => Facade.ViewChannel.AddListener(key, handler);
    public void UnRegisterView(int key, NotifyHandler handler) => Facade.ViewChannel.RemoveListener(key, handler);
    public void UnRegisterView<T>(int key, NotifyHandler<T> handler) => Facade.ViewChannel.RemoveListener(key, handler);

    public void Command(int key) => Facade.CtrlChannel.DispatchCSAndLua(key);
    public void Command<T>(int key, T data) => Facade.CtrlChannel.DispatchCSAndLua(key, data);
    public virtual void View(int key) => Facade.ViewChannel.DispatchCSAndLua(key);
    public virtual void View<T>(int key, T data) => Facade.ViewChannel.DispatchCSAndLua(key, data);
}
