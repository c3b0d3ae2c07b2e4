namespace Brenk;

/// <summary>A timer that goes by the frames of a battle.</summary>
public sealed class BattleTimerInfo : FrameInfo
{
    /// <summary>Is called after the handler.</summary>
    public LuaFunction? luaFunc { get; set; }

    protected override void Do()
    {
        base.Do();
        if (luaFunc != null)
            Scripts.Call(luaFunc);
    }

    protected override void OnDispose()
    {
        base.OnDispose();
        luaFunc = null;
    }
}
