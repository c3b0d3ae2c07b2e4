namespace Brenk;

/// <summary>Keeps the one state that all scripts of the game run in.</summary>
public sealed class LuaMgr : QSingleton<LuaMgr>
{
    const int MostValues = 8;

    readonly LuaState mLuaState = new(name => BrenkLua.handler(name))
    {
        Print = Logger.LogNormal,
        IsGone = o => o is EngineObject { IsDestroyed: true },
    };

    bool mIsFinish;

    public LuaMgr() => Host.Scripts = mLuaState;

    /// <summary>Set once the first script has run; before that nobody calls one.</summary>
    public bool IsLoaded { get; set; }

    /// <summary>What went wrong first while the scripts were loaded. Most that fails later fails because of it.</summary>
    public Exception? FirstFault { get; private set; }

    /// <summary>Shows the scripts the game's classes.</summary>
    public void LoadBind()
    {
        mLuaState.Add(typeof(Gamer).Assembly);
        mLuaState.Add(typeof(LuaMgr).Assembly);
        foreach (var type in EngineClasses.All)
            mLuaState.Add(type);
    }

    /// <summary>Runs a script once, "Game/Starter.lua".</summary>
    public void RequireFile(string path) => mLuaState.Require(path.Replace(".lua", ""));

    /// <summary>Runs a script in one of the next frames, after those that were asked for before it.</summary>
    public void AddRequire(string path)
    {
        ArgumentNullException.ThrowIfNull(path);
        Later(path, o =>
        {
            try
            {
                RequireFile((string)o!);
            }
            catch (Exception e)
            {
                FirstFault ??= e;
                throw;
            }
        });
    }

    /// <summary>When all of those have run: the scripts are loaded.</summary>
    public void Finish(int index) => Later(index, o =>
    {
        mIsFinish = true;
        Facade.DispatchLuaCtrlBySystem(ConstCtrl.LoadLuaFinish, o);
    });

    static void Later(object value, ThreadHandler handler) =>
        Gamer.Get<CompThreadQueue>()!.AddMainQueue(value, handler, UtilPlatform.IsIOS() ? eQueueType.Main : eQueueType.Backstage);

    public bool IsFinish() => mIsFinish;

    /// <summary>Calls a global function by its dotted name. False: there is none, or there are too many values.</summary>
    public bool CallFunction(string name, params object?[] values)
    {
        if (values.Length <= MostValues)
            return mLuaState.Call(name, values);

        Logger.LogError("参数过多");
        return false;
    }

    /// <summary>A handle to a global function by its dotted name; null when there is none.</summary>
    public LuaFunction? GetFunction(string name) => mLuaState.Function(name);

    public LuaTable? GetTable(string name) => mLuaState.Table(name);

    public void LuaGC() => mLuaState.Collect();

    /// <summary>Lets the scripts say goodbye and ends them.</summary>
    public void Shutdown()
    {
        try
        {
            if (!CallFunction("Starter.Quit"))
                Logger.LogInfo("Quit func not exit");
        }
        catch (Exception e)
        {
            Util.ReportError(e);
        }

        mLuaState.Dispose();
        Host.Scripts = null;
        Dispose();
    }
}
