namespace Viruzurive.Engine.Screens;

/// <summary>Thrown when no picture can be shown on this machine. The message is a sentence for the player.</summary>
public sealed class ScreenException(string message) : Exception(message);
