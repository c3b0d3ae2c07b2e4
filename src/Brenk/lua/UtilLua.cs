using System.Diagnostics;

namespace Brenk;

/// <summary>
/// What scripts ask of the game. Each file holds one family of functions; scripts call all of them through this class.
/// </summary>
[Lua]
public static partial class UtilLua
{
    /// <summary>A table that the scripts keep here.</summary>
    public static LuaTable? AllLuaTableMem
    {
        get;
        set
        {
            field?.Dispose();
            field = value;
        }
    }

    public static void SetLuaMem(LuaTable table) => AllLuaTableMem = table;

    /// <summary>Runs a script in one of the next frames.</summary>
    public static void AddRequire(string path) => LuaMgr.Instance.AddRequire(path);

    /// <summary>All scripts have been asked for.</summary>
    public static void FinishRequire(int index) => LuaMgr.Instance.Finish(index);

    /// <summary>Takes the function that the scripts want to have called in every frame.</summary>
    public static void AddLuaTime(LuaFunction function) => Starter.Instance.LuaUpdate = function;

    /// <summary>Lets go of all memory that nobody uses.</summary>
    public static void CheckGC()
    {
        // What the scripts held is free only after the first round, and what held scripts after the second.
        LuaMgr.Instance.LuaGC();
        GC.Collect();
        LuaMgr.Instance.LuaGC();
        HttpManager.Clear();
    }

    /// <summary>Sends the scripts a message of one of the kinds that they know.</summary>
    public static void CSToLua(int type, string data) => LuaMgr.Instance.CallFunction("Starter.CSToLua", type, data);

    /// <summary>Takes such a message from them.</summary>
    public static void LuaToCS(int type, string data)
    {
        switch (type)
        {
            case 1: CSToLua(1, data); break;
            case 2: QualityMgr.SetDefaultCapacity(UtilObject.ToInt(data)); break;
            case 3: UtilBattle.BattleKey = data; break;
            case 4: RecordMgr.SendRecord(UtilObject.ToInt(data)); break;
            case 5: ComPlatform.Instance.PlayAD(); break;
            case 6: ComPlatform.Instance.InitAD(); break;
        }
    }

    public static void ClearCall(LuaFunction? function) => function?.Dispose();

    public static void DebugBreak()
    {
        if (Debugger.IsAttached)
            Debugger.Break();
    }
}
