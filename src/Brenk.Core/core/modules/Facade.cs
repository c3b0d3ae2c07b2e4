namespace Brenk;

/// <summary>Opens and closes the game's modules by name, and leads to the notification channels and the scripts.</summary>
public static class Facade
{
    static readonly Dictionary<string, FacadeItem> mFacades = [];
    static LuaFunction? mNetFunction;

    public static void RegisterFacade(FacadeItem item) => mFacades[item.Name] = item;
    public static bool IsHas(string name) => mFacades.ContainsKey(name);
    public static bool IsOpen(string name) => mFacades[name].IsOpened;
    public static void AddDependPath(string name, string path) => mFacades[name].Mediator.AddDependRes(path);

    /// <summary>With IsNotify, the scripts are told when the module is ready.</summary>
    public static void Open(string name, bool IsNotify = false, params object?[] param)
    {
        if (!mFacades.TryGetValue(name, out var item))
        {
            Logger.LogError($"Open Exception: {name}: it has no row in ModuleConfig.txt");
            return;
        }

        // Still loading: the opening that is under way will do.
        if (item.IsOpened && !item.Mediator.IsFinishInit())
            return;

        item.OpenData = param;
        item.IsOpened = true;
        item.Mediator.SetIsNotify(IsNotify);
        item.Controller.OnEnter(param);
        item.Mediator.SetMediatorState(eMediatorState.open);
    }

    public static void Close(string name, params object?[] param)
    {
        try
        {
            var item = mFacades[name];
            if (!item.IsOpened)
                return;

            item.Mediator.SetMediatorState(eMediatorState.close);
            item.CloseData = param;
            item.IsOpened = false;
            item.Controller.OnExit(param);
        }
        catch (Exception e)
        {
            Logger.LogError($"error close {name} ex {e}");
        }
    }

    /// <summary>Closes every module that does not outlive its scene.</summary>
    public static void CloseAll()
    {
        foreach (var item in mFacades.Values)
        {
            if (item.IsOpened && item.CloseOnLoadLevel)
                Close(item.Name, item.CloseData);
        }
    }

    public static CompNotifyLuaAndCS CtrlChannel => Channel<CompNotifyCtrl>();
    public static CompNotifyLuaAndCS ViewChannel => Channel<CompNotifyView>();
    public static CompNotifyLuaAndCS TouchChannel => Channel<CompNotifyTouch>();

    // Made for the first who asks: the controllers of a battle listen without a running game, too.
    static CompNotifyLuaAndCS Channel<T>() where T : CompNotifyLuaAndCS, new() => Gamer.Get<T>() ?? Gamer.Scene.AddComponent<T>();

    /// <summary>The channels as scripts number them; null for another number.</summary>
    public static CompNotifyLuaAndCS? GetNotifyByIndex(int index) => index switch
    {
        1 => CtrlChannel,
        2 => ViewChannel,
        3 => TouchChannel,
        _ => null,
    };

    /// <summary>Sends a command to the game's own listeners only.</summary>
    public static void Command(int key) => CtrlChannel.Dispatch(key);
    public static void Command<T>(int key, T value) => CtrlChannel.Dispatch(key, value);

    /// <summary>Tells the game's own views only.</summary>
    public static void View(int key) => ViewChannel.Dispatch(key);
    public static void View<T>(int key, T value) => ViewChannel.Dispatch(key, value);

    public static void AddViewListener(int key, NotifyHandler handler) => ViewChannel.AddListener(key, handler);
    public static void AddViewListener<T>(int key, NotifyHandler<T> handler) => ViewChannel.AddListener(key, handler);
    public static void RemoveViewListener(int key, NotifyHandler handler) => ViewChannel.RemoveListener(key, handler);

    /// <summary>Does nothing while the game quits.</summary>
    public static void RemoveViewListener<T>(int key, NotifyHandler<T> handler)
    {
        if (GameSettings.IsStarter)
            ViewChannel.RemoveListener(key, handler);
    }

    public static void AddLuaListener(int index, int key, LuaFunction function) => Numbered(index).AddLuaListener(key, function);
    public static void RemoveLuaListener(int index, int key, LuaFunction function) => Numbered(index).RemoveLuaListener(key, function);

    static CompNotifyLuaAndCS Numbered(int index) =>
        GetNotifyByIndex(index) ?? throw new ArgumentOutOfRangeException(nameof(index), index, "There is no such notification channel.");

    /// <summary>Sends what a script sends: without values to the game's own listeners, with values to all.</summary>
    public static void Dispatch(int index, int key, params object?[]? datas)
    {
        if (GetNotifyByIndex(index) is not { } channel)
        {
            Logger.LogError("error Dispatch " + index);
            return;
        }

        if (datas is not { Length: > 0 })
        {
            channel.Dispatch(key);
            return;
        }

        channel.DispatchFromScript(key, datas);
        channel.DispatchLua(key, datas);
    }

    public static void SetNetFunction(LuaFunction? function) => mNetFunction = function;

    /// <summary>Hands a network message to the scripts. Their mistakes reach whoever has brought it.</summary>
    public static void DispatchNet(object? data)
    {
        if (mNetFunction is { IsDisposed: false })
            mNetFunction.Call(data);
    }

    /// <summary>Calls the scripts' own dispatcher of view keys, with up to three values.</summary>
    public static void DispatchLuaView(int key, params ReadOnlySpan<object?> values) => Scripts.Call("Notify.ViewCsToLua", [key, .. values]);

    /// <summary>Calls the scripts' own dispatcher of commands, with up to three values.</summary>
    public static void DispatchLuaCtrl(int key, params ReadOnlySpan<object?> values) => Scripts.Call("Notify.CtrlCsToLua", [key, .. values]);

    public static void DispatchLuaCtrlBySystem(int key, object? value) => Scripts.Call("Notify.CtrlCsToLuaBySystem", key, value);
    public static void PVEEditRestart() => Scripts.Call("Notify.PVEEditRestart");
    public static void PVPEditRestart() => Scripts.Call("Notify.PVPEditRestart");
}
