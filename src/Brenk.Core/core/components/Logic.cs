namespace Brenk;

/// <summary>Whatever decides something, from controllers to skills and buffs, and can tell the game about it.</summary>
[Lua]
public abstract class Logic
{
    /// <summary>Sends a command to the game's own listeners, then to those of the scripts.</summary>
    public virtual void RunAction(int key) => Facade.CtrlChannel.DispatchCSAndLua(key);

    public virtual void RunAction<T>(int key, T data) => Facade.CtrlChannel.DispatchCSAndLua(key, data);
}
