namespace Brenk;

public abstract class Mediator : IMediator
{
    eMediatorState mMediatorState = eMediatorState.close;

    public virtual void View(int key) => Facade.ViewChannel.DispatchCSAndLua(key);
    public virtual void View<T>(int key, T data) => Facade.ViewChannel.DispatchCSAndLua(key, data);
    public virtual void RunAction(int key) => Facade.CtrlChannel.DispatchCSAndLua(key);
    public virtual void RunAction<T>(int key, T data) => Facade.CtrlChannel.DispatchCSAndLua(key, data);

    public virtual bool IsOpen() => mMediatorState == eMediatorState.open;

    /// <summary>Only a running module can become an open one.</summary>
    public virtual void SetMediatorState(eMediatorState state)
    {
        if (state != eMediatorState.open || mMediatorState == eMediatorState.running)
            mMediatorState = state;
    }

    public abstract void OnEnter(object?[] param);
    public abstract void OnExit(object?[] param);
    public abstract void SetIsNotify(bool isNotify);
    public abstract void Open(object?[] param);
    public abstract void Close(object?[] param);
    public abstract void Clear();
    public virtual void OnReOpen(object?[] param) { }

    /// <summary>Adds something that must be loaded before the view is made.</summary>
    public abstract void AddDependRes(string path);

    /// <summary>Whether the view has been made.</summary>
    public abstract bool IsFinishInit();
}
