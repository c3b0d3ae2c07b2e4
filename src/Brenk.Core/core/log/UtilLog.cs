/*
 * Puts the time from Host.Now before a value and hands the line to Logger. The public Log methods
 * all end in LogStr, where the kind of line decides the colour and which Logger method takes it.
 */
namespace Brenk;

/// <summary>Logs with the time, some lines in colour. While debugging, <see cref="UtilLogFile"/> keeps them as well.</summary>
public static class UtilLog
{
    static readonly Color Orange = new(1, 0.545f, 0.133f);

    public static void LogError(object? oLog) => LogStr(oLog, SCLogType.Error);
    public static void LogInfo(object? oLog) => LogStr(oLog, SCLogType.Info);
    /// <summary>
    /// Several values become one line: "a", 1 gives "a, 1". A lone string takes the overload above.
    /// </summary>
    public static void LogInfo(params object?[] param) => LogStr(GetLog(param), SCLogType.Info);
    public static void LogSpecial(object? log) => LogStr(log, SCLogType.Special);
    public static void LogNet(object? oLog) => LogStr(oLog, SCLogType.Net);

    /// <summary>The values, separated by commas.</summary>
    public static string GetLog(params object?[]? param) => string.Join(", ", param ?? []);

    /// <summary>The same in a colour.</summary>
    public static string GetLog(Color color, params object?[]? param) =>
        $"<color=#{Digits(color.R)}{Digits(color.G)}{Digits(color.B)}>{GetLog(param)}</color>";

    /// <summary>
    /// The cast drops the fraction: 0.545 * 255 = 138.975 becomes 138, "8a". Channels from 0 to 1
    /// give exactly two digits.
    /// </summary>
    static string Digits(float channel) => ((int)(channel * 255)).ToString("x2");

    static void LogStr(object? oLog, SCLogType logType)
    {
        var line = $"【Time: {Host.Now()} 】 {oLog}";
        // Kept before the colour is added, so the stored text has no colour tags from here.
        if (Settings.IsDebug)
            UtilLogFile.AppendLog(logType, line);

        switch (logType)
        {
            case SCLogType.Error:
                Logger.LogError(line);
                break;
            case SCLogType.Special:
                Logger.LogNormal($"<color=#00ff00>{line}</color>");
                break;
            case SCLogType.Net:
                Logger.LogNormal($"<color=#00ffff>{line}</color>");
                break;
            default:
                Logger.LogInfo(GetLog(Orange, line));
                break;
        }
    }
}
