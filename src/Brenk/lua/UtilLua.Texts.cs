using System.Text;
using System.Text.RegularExpressions;

namespace Brenk;

// Logs, times, hashes and texts.
public static partial class UtilLua
{
    static readonly Color LogBlue = Color.FromBytes(133, 225, 255);

    // What GetLeftTime counts from.
    static DateTime Last = Clock.Utc;

    /// <summary>The values, separated by commas.</summary>
    public static string GetLog(params object?[] values) => UtilLog.GetLog(values);

    /// <summary>The same in a colour.</summary>
    public static string GetLog(Color color, params object?[] values) => UtilLog.GetLog(color, values);

    public static void LogColor(Color color, params object?[] values) => Logger.LogNormal(GetLog(color, values));
    public static void LogColor(string message, Color color) => LogColor(color, message);
    public static void LogC(params object?[] values) => LogColor(LogBlue, values);
    public static void LogNormal(object? value) => Logger.LogNormal($"{value}");
    public static void LogInfo(object? value) => UtilLog.LogInfo(value);

    public static void LogTime(string name)
    {
        var now = Clock.Local;
        Logger.LogError($"{name}{now} {now.Millisecond}");
    }

    public static void StopDownloadTiming() => UtilLog.LogInfo("StopDownloadTiming");

    // Kept for scripts: they have never had an effect.
    public static void StartDownloadTiming() { }
    public static void AppendFileLog(object? data) { }
    public static void Record(string name) { }

    /// <summary>Writes over the game how fast it runs and what memory it takes.</summary>
    public static void AddSeeFrame() => UtilGameObject.AddComponetIfNone<BrenkProfiler>(Starter.Instance.Owner).IsShowResouce = true;

    /// <summary>Year to second without a zero in front or anything between: fit for names, not for reading back.</summary>
    public static string GetCurTime()
    {
        var now = Clock.Local;
        return $"{now.Year}{now.Month}{now.Day}{now.Hour}{now.Minute}{now.Second}";
    }

    /// <summary>Game seconds since the start.</summary>
    public static float GetTime() => Clock.Game;

    public static int GetFrameCount() => Clock.Frame;
    public static void SetClientTime() => Last = Clock.Utc;

    /// <summary>Seconds since <see cref="SetClientTime"/>.</summary>
    public static int GetLeftTime() => (int)(Clock.Utc - Last).TotalSeconds;

    public static int GetFramePerSecond() => ConstApp.BattleFrame;
    public static void SetBattleFrame(int frame) => ConstApp.BattleFrame = frame;
    public static void SetFps(int fps) => ConstApp.SetFps(fps);

    /// <summary>Steps of battle rules in so many seconds.</summary>
    public static int GetFrameByTime(float time) => UtilBattle.GetFrameByTime(time);

    /// <summary>How long the last battle was.</summary>
    public static int GetLastBattleFrameCount() => BattleModel.Instance.LastEndTime;

    public static void SetPVPRenderFactorFrame(float f) => ConstApp.PVP_RENDER_FACTOR = f;
    public static void SetPVPMoveSpeedFactor(float f) => ConstApp.PVP_BULLET_MOVE_FACTOR = f;

    /// <summary>The key that a notification of this name has.</summary>
    public static int GetHash(string str) => TextHash.Of(str);

    /// <summary>1 when the first one is larger, -1 when it is smaller, 0 when they are equal.</summary>
    public static int DiffLong(long a, long b) => Math.Sign(a.CompareTo(b));

    public static float CalculateMutiLong(long a, float b) => a * b;

    public static bool SetClipboard(string text)
    {
        try
        {
            Device.Clipboard = text;
            return true;
        }
        catch (Exception e)
        {
            Logger.LogWarning($"The clipboard did not take a text: {e.Message}");
            return false;
        }
    }

    public static string GetClipBoard() => Device.Clipboard;

    /// <summary>Lets a text stand for itself in a regular expression.</summary>
    public static string EscapeText(string text) => Regex.Escape(text);
    public static string UnescapeText(string text) => Regex.Unescape(text);

    /// <summary>No cipher, in spite of the names: anybody can read it.</summary>
    public static string Base64Encrypt(string text, Encoding? encoding = null) => Convert.ToBase64String((encoding ?? Encoding.UTF8).GetBytes(text));
    public static string Base64Decrypt(string text, Encoding? encoding = null) => (encoding ?? Encoding.UTF8).GetString(Convert.FromBase64String(text));

    /// <summary>Servers pack their answers for Apple's machines.</summary>
    public static string DecryptJsonString(string text) => UtilPlatform.IsIOS() ? Base64Decrypt(text) : text;
}
