namespace Brenk;

// Notifications. The channels are 1 for commands, 2 for views and 3 for touches; a key is the hash of its name.
public static partial class UtilLua
{
    /// <summary>Sends a command to the game's own listeners only.</summary>
    public static void RunAction(int key) => Facade.Command(key);

    public static void AddLuaListener(int index, int key, LuaFunction function) => Facade.AddLuaListener(index, key, function);
    public static void RemoveLuaListener(int index, int key, LuaFunction function) => Facade.RemoveLuaListener(index, key, function);

    /// <summary>Without values, only the game's own listeners hear of it.</summary>
    public static void Dispatch(int index, int key, params object?[] datas) => Facade.Dispatch(index, key, datas);
}
