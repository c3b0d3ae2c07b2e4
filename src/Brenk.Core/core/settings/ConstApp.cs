namespace Brenk;

/// <summary>How fast the engine and the battles run.</summary>
public static class ConstApp
{
    public const string ResourcesName = "Resources_";
    public const string Resources = "/" + ResourcesName + "/";

    /// <summary>Seconds for each of the engine's frames; 0 until <see cref="SetFps"/>.</summary>
    public static float TIME_PER_FRAME { get; private set; }

    public static int FRAME_PER_SECOND
    {
        get;
        set
        {
            field = value;
            Host.FrameRate(value);
        }
    } = 30;

    /// <summary>Steps of battle rules in a second.</summary>
    public static int BattleFrame { get; set => field = Math.Max(1, value); } = 30;

    public static float PVP_RENDER_FACTOR { get; set; } = 1;
    public static float PVP_BULLET_MOVE_FACTOR { get; set; } = 1;

    public static void SetFps(int fps)
    {
        FRAME_PER_SECOND = Math.Max(1, fps);
        TIME_PER_FRAME = 1f / FRAME_PER_SECOND;
    }

    /// <summary>Just enough to stay alive.</summary>
    public static void SetStandBy() => SetFps(1);
}
