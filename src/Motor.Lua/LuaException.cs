namespace Motor.Lua;

/// <summary>
/// A script failed. The message names its file and line: "Game/Row.lua:4: CfgHero has no row 7". The inner exception
/// is the game's own, when that was the cause.
/// </summary>
public sealed class LuaException(string message, string trace, Exception? cause = null) : Exception(message, cause)
{
    /// <summary>The script's call stack, innermost line first.</summary>
    public string Trace { get; } = trace;

    /// <summary>The script's lines, then those of the C# code that called it.</summary>
    public override string? StackTrace => Trace.Length == 0 ? base.StackTrace : Trace + Environment.NewLine + base.StackTrace;
}
