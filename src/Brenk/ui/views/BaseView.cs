namespace Brenk;

/// <summary>What a script drives: it hears when it is seen and when not.</summary>
[Lua]
public abstract class BaseView : BaseMono
{
    public abstract void OnEnter();
    public abstract void OnExit();

    /// <summary>It will be hidden, and is still there.</summary>
    public abstract void OnBeginExit();

    public void View(int key) => Facade.ViewChannel.DispatchCSAndLua(key);
    public void View<T>(int key, T data) => Facade.ViewChannel.DispatchCSAndLua(key, data);

    protected override void OnEnable() => OnEnter();
    protected override void OnDisable() => OnExit();
}
