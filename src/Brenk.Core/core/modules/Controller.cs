namespace Brenk;

/// <summary>Listens to commands and views, and sends them.</summary>
[Lua]
public abstract class Controller : Logic, IController
{
    public abstract void Init();

    public virtual void RegisterCommand(int key, NotifyHandler handler) => Commands?.AddListener(key, handler);
    public void RegisterCommand<T>(int key, NotifyHandler<T> handler) => Commands?.AddListener(key, handler);
    public virtual void UnRegisterCommand(int key, NotifyHandler handler) => Commands?.RemoveListener(key, handler);
    public void UnRegisterCommand<T>(int key, NotifyHandler<T> handler) => Commands?.RemoveListener(key, handler);

    public void RegisterView(int key, NotifyHandler handler) => Views?.AddListener(key, handler);
    public void RegisterView<T>(int key, NotifyHandler<T> handler) => Views?.AddListener(key, handler);
    public void UnRegisterView(int key, NotifyHandler handler) => Views?.RemoveListener(key, handler);
    public void UnRegisterView<T>(int key, NotifyHandler<T> handler) => Views?.RemoveListener(key, handler);

    public void Command(int key) => Commands?.DispatchCSAndLua(key);
    public void Command<T>(int key, T data) => Commands?.DispatchCSAndLua(key, data);
    public virtual void View(int key) => Views?.DispatchCSAndLua(key);
    public virtual void View<T>(int key, T data) => Views?.DispatchCSAndLua(key, data);

    static CompNotifyLuaAndCS? Commands => Facade.GetNotifyByIndex(Facade.CtrlChannel);
    static CompNotifyLuaAndCS? Views => Facade.GetNotifyByIndex(Facade.ViewChannel);
}
