namespace Brenk;

/// <summary>
/// What scripts ask of the game. Each file holds one family of functions; scripts call all of them through this class.
/// </summary>
[Lua]
public static partial class UtilLua
{
    /// <summary>Runs a script in one of the next frames.</summary>
    public static void AddRequire(string path) => LuaMgr.Instance.AddRequire(path);

    /// <summary>All scripts have been asked for.</summary>
    public static void FinishRequire(int index) => LuaMgr.Instance.Finish(index);

    /// <summary>Takes the function that the scripts want to have called in every frame.</summary>
    public static void AddLuaTime(LuaFunction function) => Starter.Instance.LuaUpdate = function;

    /// <summary>Lets go of all memory that nobody uses.</summary>
    public static void CheckGC()
    {
        LuaMgr.Instance.LuaGC();
        GC.Collect();
    }
}
