using Viruzurive.Common.Json;

namespace Viruzurive.Common.Logging;

/// <summary>
/// Where every part of the game says what went wrong. A line names the class and method, then " ~ ", the message and the value in brackets.
/// Who keeps the lines (a file, a test, the console) listens.
/// </summary>
public static class Log
{
    public static event Action<LogLine>? OnWritten;

    public static void Info(string text) => Write(LogLevel.Info, text);

    public static void Warning(string text) => Write(LogLevel.Warning, text);

    public static void Error(string text) => Write(LogLevel.Error, text);

    /// <param name="cause">The exception, logged with its stack trace. For a fault in a content file the message is enough.</param>
    public static void Error(string text, Exception cause) =>
        Write(LogLevel.Error, $"{text}: {(cause is ContentException ? cause.Message : cause)}");

    private static void Write(LogLevel level, string text) => OnWritten?.Invoke(new(level, text));
}
