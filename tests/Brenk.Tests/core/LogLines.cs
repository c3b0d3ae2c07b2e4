/*
 * Puts itself in the place of Logger.Sink and gathers the lines until Dispose puts the former sink
 * back, so nested ones must be disposed in reverse order.
 */
namespace Brenk.Tests;

/// <summary>Catches what the game logs until it is disposed.</summary>
public sealed class LogLines : ILog, IDisposable
{
    /// <summary>
    /// Field initializers run before the constructor body, so this is the sink from before, not
    /// this object.
    /// </summary>
    readonly ILog mBefore = Logger.Sink;
    readonly List<string> mLines = [];

    public LogLines() => Logger.Sink = this;

    /// <summary>Each with its level: "error: ...".</summary>
    public string[] Lines => From(0);

    /// <summary>Without the first ones.</summary>
    public string[] From(int count)
    {
        // Threads may log while a test reads, so the list is locked and a copy handed out.
        lock (mLines)
        {
            return [.. mLines.Skip(count)];
        }
    }

    public int Count
    {
        get
        {
            lock (mLines)
            {
                return mLines.Count;
            }
        }
    }

    public void Info(string parms) => Add("info: " + parms);
    public void Error(string parms) => Add("error: " + parms);
    public void Warning(string parms) => Add("warning: " + parms);
    public void Normal(string parms) => Add("normal: " + parms);
    public void LogException(Exception ex) => Add("exception: " + ex);

    void Add(string line)
    {
        lock (mLines)
        {
            mLines.Add(line);
        }
    }

    public void Dispose() => Logger.Sink = mBefore;
}
