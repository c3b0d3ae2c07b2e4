namespace Brenk;

/// <summary>A behaviour whose mind is a script's table: it calls the table's functions by name.</summary>
[Lua]
public class LuaComponent : BaseView
{
    // Tables that wait for the component their object is about to get.
    static readonly Dictionary<SceneObject, LuaTable> mTempLuaTable = [];

    /// <summary>Its script has been told that it goes.</summary>
    protected bool mIsDestroyed { get; private set; }

    public LuaTable? LuaModule { get; private set; }

    public static void AddTable(SceneObject go, LuaTable table) => mTempLuaTable[go] = table;

    /// <summary>Takes the table that waits for it. Later calls do nothing.</summary>
    public void InitLuaModule()
    {
        if (LuaModule == null && mTempLuaTable.Remove(Owner, out var table))
            LuaModule = table;
    }

    /// <summary>The name of the script's class.</summary>
    public string GetClsName() => LuaModule?.Get<string>("__cname") ?? "";

    public virtual void SetVisible(bool active) => Owner.Active = active;

    public virtual void BuildUI()
    {
        CallLuaFunction("BuildUI");
        LuaModule?.Set("isInited", true);
    }

    public override void OnEnter() => CallLuaFunction("OnEnter");

    public override void OnExit()
    {
        if (GameSettings.IsStarter)
            CallLuaFunction("OnExit");
    }

    public override void OnBeginExit()
    {
        if (GameSettings.IsStarter)
            CallLuaFunction("OnBeginExit");
    }

    /// <summary>What the function does wrong is logged; the screen lives on.</summary>
    protected void CallLuaFunction(string name, params ReadOnlySpan<object?> values)
    {
        try
        {
            LuaModule?.Call(name, values);
        }
        catch (Exception e)
        {
            Logger.LogError($"call lua fun {name} {e}");
            OnFailure(e);
        }
    }

    /// <summary>One of its functions has failed.</summary>
    protected virtual void OnFailure(Exception e) { }

    protected override void InitMono()
    {
        InitLuaModule();
        BuildUI();
    }

    protected override void DestroyMono()
    {
        if (mIsDestroyed)
            return;

        mIsDestroyed = true;
        CallLuaFunction("DestroyMono");
        LuaModule?.Dispose();
        LuaModule = null;
    }
}
