/*
 * Grades a log line; each writing method of Log sets one level.
 */
namespace Viruzurive.Common.Logging;

public enum LogLevel
{
    Info,
    Warning,
    Error,
}
