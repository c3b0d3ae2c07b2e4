namespace Brenk;

/// <summary>The log of a program that has no other.</summary>
public sealed class ConsoleLog : ILog
{
    public void Info(string parms) => Console.WriteLine(parms);
    public void Normal(string parms) => Console.WriteLine(parms);
    public void Warning(string parms) => Console.Error.WriteLine("warning: " + parms);
    public void Error(string parms) => Console.Error.WriteLine("error: " + parms);
    public void LogException(Exception ex) => Console.Error.WriteLine("error: " + ex);
}
