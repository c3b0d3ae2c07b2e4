/*
 * Kinds of line: UtilLog picks colours by them, UtilLogFile buffers.
 */
namespace Brenk;

public enum SCLogType : byte
{
    Normal,
    Debug,
    Warning,
    Exception,
    Error,
    Special,
    Net,
    Info,
}
