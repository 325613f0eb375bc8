namespace Viruzurive.Game.Start.Configs;

/// <summary>A configuration that a regime needs: who loads it, and from where.</summary>
public sealed class ConfigSource(string loaderName, ComponentLocator location)
{
    public ConfigSource(Type loader, ComponentLocator location) : this(loader.Name, location)
    {
        this.loader = loader;
    }

    /// <summary>None while its feature isn't built: then only its share of the progress counts.</summary>
    public Type? loader { get; }
    public string loaderName { get; } = loaderName;
    public ComponentLocator location { get; } = location;
}
