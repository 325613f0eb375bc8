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
    public static void Error(string text, Exception cause) => Write(LogLevel.Error, $"{text}: {cause}");

    private static void Write(LogLevel level, string text) => OnWritten?.Invoke(new(level, text));
}
