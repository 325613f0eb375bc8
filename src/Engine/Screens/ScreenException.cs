namespace Viruzurive.Engine.Screens;

/// <summary>No picture can be shown on this machine, as things are. The message is a sentence for the player.</summary>
public sealed class ScreenException(string message) : Exception(message);
