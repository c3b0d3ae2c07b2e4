namespace Brenk;

/// <summary>Hands what the game logs to the engine.</summary>
public sealed class MotorLog : ILog
{
    public void Info(string parms) => Log.Info(parms);
    public void Normal(string parms) => Log.Info(parms);
    public void Warning(string parms) => Log.Warn(parms);
    public void Error(string parms) => Log.Error(parms);
    public void LogException(Exception ex) => Log.Error(ex.Message, ex);
}
