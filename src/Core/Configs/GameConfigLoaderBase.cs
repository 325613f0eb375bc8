namespace Viruzurive.Core.Configs;

public interface IConfigLoader
{
    /// <param name="loadedCallback">Gets the configuration, or a sentence that says why there is none.</param>
    void Load(Action<IConfig?, string?> loadedCallback);
}

/// <summary>
/// Makes a configuration from its asset. Each loader has a constructor with just these parameters, since it is made by its type.
/// </summary>
/// <typeparam name="T">The asset.</typeparam>
public abstract class GameConfigLoaderBase<T>(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : IConfigLoader,
        ITextKeysLister
    where T : class
{
    protected IRemoteConfigLoader? remoteConfigLoader { get; } = remoteConfigLoader;

    public virtual void Load(Action<IConfig?, string?> loadedCallback) => assetsProvider.LoadAsset<T>(configPath, asset =>
        {
            (IConfig? config, string? error) = Create(asset.asset);
            loadedCallback(config, error);
            asset.Release();
        });

    IEnumerable<string> ITextKeysLister.ListTextKeysOf(object asset) => asset is T parameters ? ListTextKeys(parameters) : [];

    /// <exception cref="ContentException">Thrown when a value makes no sense. The message names the field.</exception>
    protected abstract IConfig CreateConfig(T parameters);

    /// <summary>
    /// The whole key of each text that the game shows for this asset, such as "city/ID_TAVERN". Only the check asks, and names those that
    /// are missing.
    /// </summary>
    protected virtual IEnumerable<string> ListTextKeys(T parameters) => [];

    private (IConfig?, string?) Create(T? parameters)
    {
        if (parameters is null)
            return (null, $"Cannot load {typeof(T).Name} at {configPath}.");
        try
        {
            return (CreateConfig(parameters), null);
        }
        catch (Exception wrong) when (wrong is ContentException or FormatException)
        {
            return (null, $"Cannot load {typeof(T).Name} at {configPath}: {wrong.Message}");
        }
    }
}

/// <summary>Knows which texts belong to an asset.</summary>
public interface ITextKeysLister
{
    IEnumerable<string> ListTextKeysOf(object asset);
}
