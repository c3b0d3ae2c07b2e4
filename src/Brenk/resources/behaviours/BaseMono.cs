namespace Brenk;

/// <summary>A behaviour that can tell the game and its views about something, the scripts included.</summary>
[Lua]
public abstract class BaseMono : SBehaviour
{
    public void RunAction(int key) => Facade.CtrlChannel.DispatchCSAndLua(key);
    public void RunAction<T>(int key, T data) => Facade.CtrlChannel.DispatchCSAndLua(key, data);
    public void RunView(int key) => Facade.ViewChannel.DispatchCSAndLua(key);
    public void RunView<T>(int key, T data) => Facade.ViewChannel.DispatchCSAndLua(key, data);
}
