namespace Brenk;

/// <summary>A timer that goes by the frames of a battle, or by those of one entity.</summary>
public sealed class BattleTimerInfo : FrameInfo
{
    /// <summary>Is called after the handler.</summary>
    public LuaFunction? luaFunc { get; set; }

    /// <summary>The clock it goes by; null: that of the battle.</summary>
    public ISelfUpdateTimer? SelfTimer { get; set; }

    public override void Execute(double now) => base.Execute(SelfTimer?.GetNow() ?? now);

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
        SelfTimer = null;
    }
}
