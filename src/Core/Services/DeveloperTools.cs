namespace Viruzurive.Core.Services;

/// <summary>Screens for whoever works on the game.</summary>
/// <param name="areOffered">Whether the screens are offered. Players don't see them.</param>
/// <param name="folder">The folder in which the screens store their results.</param>
public sealed record DeveloperTools(bool areOffered, string folder);
