namespace Viruzurive.Core.Assets;

/// <summary>A location as a configuration gives it.</summary>
public readonly record struct ComponentsLocatorConfig(Bundle bundle, string path);
