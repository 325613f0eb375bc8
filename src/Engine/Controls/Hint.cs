namespace Viruzurive.Engine.Controls;

/// <summary>A few words about something that the player points at.</summary>
public sealed record Hint(string Title, string Text);
