using System.Runtime.CompilerServices;

namespace Brenk;

public static partial class UtilBattle
{
    const string LogPathRoot = "Log/";

    // The trace of a battle has thousands of lines, so its file stays open until another battle has one.
    static StreamWriter? mTrace;
    static string mTraceFile = "";

    public static DateTime BattleStartNow { get; set; }

    /// <summary>Names the files of the running battle; the scripts set it.</summary>
    public static string BattleKey { get; set; } = "";

    public static string fileNameKey { get; set; } = "server";

    /// <summary>Adds a line to the battle log of this kind. Where none can be written, the battle goes on without.</summary>
    public static void Log(string str, eLogType log)
    {
        var folder = CommonHelper.PathCombine(Host.PersistentData, LogPathRoot + log);
        var file = $"{folder}/{LogName(log)}.txt";
        try
        {
            if (log == eLogType.PVP && file == mTraceFile)
            {
                mTrace!.WriteLine(str);
                return;
            }

            UtilFile.EnsureDir(folder);
            if (log == eLogType.PVP)
                BeginTrace(file).WriteLine(str);
            else
                UtilFile.AppendText(file, str + Environment.NewLine);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            ConstPVP.LOGBattleDebug = ConstPVP.LOGBattle = false;
            Logger.LogError($"Battles are not written down any more: {e.Message}");
        }
    }

    /// <summary>Played without a window, a battle begins at the same time again: its old trace must not stand before the new one.</summary>
    static StreamWriter BeginTrace(string file)
    {
        mTrace?.Dispose();
        mTraceFile = "";
        mTrace = new StreamWriter(new FileStream(file, FileMode.Create, FileAccess.Write, FileShare.ReadWrite)) { AutoFlush = true };
        mTraceFile = file;
        return mTrace;
    }

    static string LogName(eLogType log)
    {
        if (log == eLogType.Error)
            return $"{fileNameKey}_{Host.Now():yyyyMMdd}";

        var name = $"{fileNameKey}_{BattleStartNow:yyyy_MM_dd_HH_mm_ss_ffff}";
        return log == eLogType.PVP || BattleKey == "" ? name : $"{FileName(BattleKey)}_{name}";
    }

    // The key comes from a server and must not lead out of the folder.
    static string FileName(string key) => string.Concat(key.Select(c => char.IsLetterOrDigit(c) || c is '-' or '_' ? c : '_'));

    /// <summary>A line for whoever hunts a difference between two battles. Without <see cref="ConstPVP.LOGBattleDebug"/> its text is not even built.</summary>
    public static void Debug(ref DebugLine line)
    {
        if (ConstPVP.LOGBattleDebug)
            Log(line.ToString(), eLogType.PVP);
    }

    [InterpolatedStringHandler]
    public ref struct DebugLine
    {
        DefaultInterpolatedStringHandler mText;

        public DebugLine(int literalLength, int formattedCount, out bool isWanted)
        {
            isWanted = ConstPVP.LOGBattleDebug;
            if (isWanted)
                mText = new DefaultInterpolatedStringHandler(literalLength, formattedCount);
        }

        public void AppendLiteral(string value) => mText.AppendLiteral(value);
        public void AppendFormatted<T>(T value) => mText.AppendFormatted(value);
        public override string ToString() => mText.ToStringAndClear();
    }
}
