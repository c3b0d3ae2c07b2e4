namespace Brenk;

/// <summary>Loads the scripts' own library and lets the large tables be read meanwhile.</summary>
public sealed class TaskLua : TaskBase
{
    const string Library = "Libs/Lua/routines.lua";

    // Never released: it keeps the bundle open that holds all scripts and tables.
    static Resource? mRes;

    protected override void OnStart()
    {
        NativePanel.Instance?.SetText("进行脚本加载...");
        BrenkLua.handler = LoadByte;
        SkillLooks.Load();
        ConfigMgr.LoadByThread();
        GameMgr.Loader.LoadAsyncAssetByFileType(Library, FileType.Lua, Keep);
    }

    static void Keep(Resource res, object? datas)
    {
        res.Retain();
        mRes = res;
    }

    protected override bool IsWait() => mRes == null;

    protected override void OnEnd() => LuaMgr.Instance.RequireFile(Library);

    /// <summary>Reads a script for the scripts' state.</summary>
    static byte[]? LoadByte(string path) => GameMgr.Loader.LoadBytes(path.Contains(".lua") ? path : path + ".lua");
}
