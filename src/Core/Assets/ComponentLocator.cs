namespace Viruzurive.Core.Assets;

/// <summary>Where an asset lives.</summary>
/// <param name="path">The asset's path inside the bundle, without extension.</param>
public sealed class ComponentLocator(Bundle bundle, string path) : ObjectUnderProfiler
{
    /// <summary>Creates the location of an asset in the game's own content.</summary>
    public ComponentLocator(string path)
        : this(Bundle.Resources, path) { }

    public ComponentLocator(ComponentsLocatorConfig config)
        : this(config.bundle, config.path) { }

    /// <summary>The name of the bundle, under which its assets provider is registered.</summary>
    public string bundle { get; } = bundle.ToString();
    public string path { get; } = path;
}
