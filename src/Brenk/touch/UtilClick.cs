namespace Brenk;

/// <summary>Decides whether a tap counts.</summary>
public static class UtilClick
{
    const int FramesAfterTask = 5;

    /// <summary>False while somebody locks the input, see <see cref="EventMgr"/>.</summary>
    public static bool IsVaildClick { get; set; } = true;

    /// <summary>How many models are being loaded.</summary>
    public static int LoadModel { get; set; }

    /// <summary>Whether taps wait for the models.</summary>
    public static bool IsCheckLoadModel { get; set; }

    /// <summary>Whether taps wait for screens that load.</summary>
    public static bool IsCheckMediator { get; set; } = true;

    /// <summary>Before this frame no tap counts.</summary>
    public static int FinishTouchFrame { get; private set; }

    /// <summary>Takes over what the table of settings says.</summary>
    public static void Init()
    {
        var other = ConfigMgr.GetOtherConfig();
        IsCheckLoadModel |= other.GetInt("LoadModel", 0) == 1;
        IsCheckMediator |= other.GetInt("IsMediator", 1) == 1;
        UtilLog.LogInfo("IsLoadModel ", IsCheckLoadModel);
    }

    /// <summary>Milliseconds between two taps that count.</summary>
    public static float DelayTime { get; set; } = 200;

    /// <summary>When the last tap counted.</summary>
    public static DateTime last { get; set; } = Clock.Utc;

    /// <summary>The frame of the last click that counted.</summary>
    public static int LastFrameCount { get; set; }

    /// <summary>Whether a tap would count now.</summary>
    public static bool IsVaildTouch()
    {
        var isBusy = !GameSettings.IsStarter ||
            (IsCheckLoadModel && LoadModel > 0) ||
            Clock.Frame < FinishTouchFrame ||
            (IsCheckMediator && ViewMgr.Instance.IsMediatorLoading()) ||
            (TaskMgr.Instance.IsRunning() && Gamer.Get<CompNetwork>()?.IsConnect() != true) ||
            !IsVaildClick;

        // Also when the clock was set back.
        return !isBusy && Math.Abs((Clock.Utc - last).TotalMilliseconds) > DelayTime;
    }

    /// <summary>A click has counted.</summary>
    internal static void Accept()
    {
        last = Clock.Utc;
        LastFrameCount = Clock.Frame;
    }

    public static void SetFinishTouchFrame() => FinishTouchFrame = Clock.Frame + FramesAfterTask;
}
