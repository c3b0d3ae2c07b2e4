namespace Brenk;

/// <summary>Whatever decides something, from controllers to skills and buffs, and can tell the game about it.</summary>
[Lua]
public abstract class Logic
{
    /// <summary>Sends a command to the game's own listeners, then to those of the scripts. None of them can disturb it.</summary>
    public virtual void RunAction(int key) => Facade.CtrlChannel.AnnounceCSAndLua(key);

    public virtual void RunAction<T>(int key, T data) => Facade.CtrlChannel.AnnounceCSAndLua(key, data);
}
