namespace Viruzurive.Core.Assets;

/// <summary>Where an asset lives.</summary>
/// <param name="path">Inside the bundle, without extension.</param>
public sealed class ComponentLocator(Bundle bundle, string path) : ObjectUnderProfiler
{
    /// <summary>In the game's own content.</summary>
    public ComponentLocator(string path)
        : this(Bundle.Resources, path) { }

    public ComponentLocator(ComponentsLocatorConfig config)
        : this(config.bundle, config.path) { }

    /// <summary>Also the name under which the assets provider of this place is registered.</summary>
    public string bundle { get; } = bundle.ToString();
    public string path { get; } = path;
}
