namespace Brenk;

/// <summary>Where log lines go. They come from any thread.</summary>
public interface ILog
{
    void Info(string parms);
    void Error(string parms);
    void Warning(string parms);
    void Normal(string parms);
    void LogException(Exception ex);
}
