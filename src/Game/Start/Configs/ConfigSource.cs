namespace Viruzurive.Game.Start.Configs;

/// <summary>A configuration that a regime needs: who loads it, and from where.</summary>
public sealed record ConfigSource(Type loader, ComponentLocator location);
