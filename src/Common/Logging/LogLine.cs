/*
 * Carries a message and its level from Log to the listeners of OnWritten.
 */
namespace Viruzurive.Common.Logging;

public readonly record struct LogLine(LogLevel Level, string Text);
