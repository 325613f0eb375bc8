namespace Viruzurive.Engine.Screens;

/// <summary>Thrown when no picture can be shown on this machine. The message says what is missing.</summary>
public sealed class ScreenException(string message) : Exception(message);
