using System.Text;

namespace Brenk;

/// <summary>Keeps log lines in memory, by kind. Lines come from any thread.</summary>
public static class UtilLogFile
{
    public static Dictionary<SCLogType, StringBuilder> Data { get; } = [];
    public static int Count { get; private set; }

    public static void AppendLog(SCLogType type, string text)
    {
        lock (Data)
        {
            Count++;
            if (!Data.TryGetValue(type, out var lines))
                Data[type] = lines = new StringBuilder();
            lines.AppendLine(text);
        }
    }
}
