namespace Viruzurive.Core.Services;

/// <summary>The link by which the player has opened the game.</summary>
/// <param name="url">Empty for who came without one.</param>
public sealed record OpeningLink(string url);
