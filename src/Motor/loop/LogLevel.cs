/*
 * Grades log entries; Headless picks out those of Error to explain a timeout.
 */
namespace Motor;

public enum LogLevel
{
    Info,
    Warn,
    Error
}
