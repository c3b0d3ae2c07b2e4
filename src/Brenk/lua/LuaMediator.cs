namespace Brenk;

/// <summary>
/// Runs a module's script: "Module/Bag/BagMediator.lua" with the global table BagMediator, whose functions are called
/// while the module is made, opened and closed.
/// </summary>
public sealed class LuaMediator(string module, ModuleCfgItem config) : GameMediator(module, config)
{
    bool mIsRequire, mIsFinishInit;

    static LuaMgr Scripts => LuaMgr.Instance;

    public override bool IsFinishInit() => mIsFinishInit;

    protected override void InitUI()
    {
        if (!mIsRequire)
            Scripts.RequireFile($"{Config.Folder}/{GetModuleName()}/{GetModuleName()}Mediator");
        mIsRequire = true;
        if (!Call("InitUI", this))
            NativePanel.Instance?.Tell($"{GetModuleName()}Mediator.lua makes no screen of this name.");
        mIsFinishInit = true;
    }

    public override void OnEnter(object?[] param) => Show("OnEnter", param);
    public override void OnReOpen(object?[] param) => Show("OnReEnter", param);

    // What goes wrong here must not stop the script that has opened it.
    void Show(string function, object?[] param)
    {
        Reparent();
        try
        {
            Call(function, param);
        }
        catch (Exception e)
        {
            Util.ReportError(e);
            NativePanel.Instance?.ShowFailure(e);
        }
    }

    public override void OnExit(object?[] param) => Call("OnExit", param);

    public override void Clear()
    {
        base.Clear();
        if (!Call("Clear", this))
            Logger.LogError($"缺少 释放方法 {GetModuleName()}Mediator.Clear()");
        mIsFinishInit = false;
    }

    bool Call(string function, params object?[] values) => Scripts.CallFunction($"{GetModuleName()}Mediator.{function}", values);
}
