/*
 * Loads the scripts in two steps: StarterLoad.lua, then, when LuaMgr reports that loading has
 * finished, Starter.lua with its Starter.Init. IsStarter is set after that has worked; an
 * exception goes to TaskMgr, which shows it and begins no further task.
 */
namespace Brenk;

/// <summary>Lets the scripts load each other, and hands the game over to them.</summary>
public sealed class TaskLuaStarter : TaskBase
{
    const float MostSeconds = 30;

    float mBegan;

    protected override void OnStart()
    {
        NativePanel.Instance?.SetText("进行资格认证...");
        LuaMgr.Instance.RequireFile("Game/StarterLoad.lua");
        LuaMgr.Instance.IsLoaded = true;
        mBegan = Clock.Real;
    }

    protected override bool IsWait()
    {
        if (LuaMgr.Instance.IsFinish())
            return false;
        if (Clock.Real - mBegan > MostSeconds)
            throw new TimeoutException("Game/StarterLoad.lua: nobody has called UtilLua.FinishRequire.");
        return true;
    }

    protected override void OnEnd()
    {
        GameSettings.InitByConfig();
        try
        {
            Begin();
        }
        catch (Exception e) when (LuaMgr.Instance.FirstFault is { } first)
        {
            // The exception at hand may be a mere consequence of an earlier fault in the scripts.
            // So it is reported, and the first fault goes on to TaskMgr and the player.
            UtilReport.ReportError(e);
            throw first;
        }

        GameSettings.IsStarter = true;
        UtilClick.Init();
    }

    static void Begin()
    {
        LuaMgr.Instance.RequireFile("Game/Starter.lua");
        if (!LuaMgr.Instance.CallFunction("Starter.Init", (int)Starter.Instance.Tag))
            throw new MissingMethodException("Game/Starter.lua has no function Starter.Init.");
    }
}
