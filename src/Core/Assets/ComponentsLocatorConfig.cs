namespace Viruzurive.Core.Assets;

/// <summary>The place of an asset as written in a configuration.</summary>
public readonly record struct ComponentsLocatorConfig(Bundle bundle, string path);
