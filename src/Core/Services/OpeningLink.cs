namespace Viruzurive.Core.Services;

/// <summary>The link by which the player has opened the game.</summary>
/// <param name="url">The link's address; empty when the player opened the game without one.</param>
public sealed record OpeningLink(string url);
