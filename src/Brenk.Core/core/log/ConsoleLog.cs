/*
 * Writes plain lines to standard output and warnings, errors and exceptions to standard error;
 * Logger uses it until another sink is set.
 */
namespace Brenk;

/// <summary>The log of a program that has no other.</summary>
public sealed class ConsoleLog : ILog
{
    public void Info(string parms) => Console.WriteLine(Color.WithoutMarks(parms));
    public void Normal(string parms) => Console.WriteLine(Color.WithoutMarks(parms));
    public void Warning(string parms) => Console.Error.WriteLine("warning: " + Color.WithoutMarks(parms));
    public void Error(string parms) => Console.Error.WriteLine("error: " + Color.WithoutMarks(parms));
    /// <summary>
    /// The exception's text goes out unaltered, marks included.
    /// </summary>
    public void LogException(Exception ex) => Console.Error.WriteLine("error: " + ex);
}
