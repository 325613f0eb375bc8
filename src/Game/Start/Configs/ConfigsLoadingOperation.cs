/*
 * Turns the list of sources a subclass gives into one repository of configurations. Perform is a
 * routine: it starts the loaders together, then takes their answers in list order, adds each to
 * the repository and moves the loading bar. The repository is registered only after the whole list
 * has answered, so other code never finds it half filled. A failed load reports its error and
 * keeps the routine from ending.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Player.Numbers;

namespace Viruzurive.Game.Start.Configs;

/// <summary>Loads a list of configurations. The first that is missing or wrong ends it, after the player has read why.</summary>
public abstract class ConfigsLoadingOperation(IGameServicesProvider servicesProvider, GameData gameDataSection, float progressFactor)
    : ILoadingOperation
{
    public event Action? OnFailed;

    public IEnumerator Perform()
    {
        ConfigSource[] list = [.. GetLoadersParameters(new(), servicesProvider)];
        (IConfig? config, string? error)?[] loaded = new (IConfig?, string?)?[list.Length];
        // All are asked for at once: one after another each would wait for a frame of its own.
        for (int i = 0; i < list.Length; i++)
        {
            // The callback may run after the loop has moved on, and closures share a for loop's
            // variable, so each callback needs its own copy of the index.
            int place = i;
            CreateLoader(list[i]).Load((config, error) => loaded[place] = (config, error));
        }
        ConfigsRepository repository = new();
        IProgressIndicator indicator = servicesProvider.Require<IProgressIndicator>();
        for (int i = 0; i < list.Length; i++)
        {
            while (loaded[i] is null)
                yield return null;
            if (loaded[i] is { config: null, error: var error })
            {
                Fail(error!);
                // The routine never ends from here, so Register isn't reached. OnFailed is how the
                // outside learns of the failure.
                while (true)
                    yield return null;
            }
            if (loaded[i]?.config is { } config)
                repository.AddConfig(config);
            // With a factor of 0.5 and 40 sources each step adds 0.0125, so the list adds the
            // factor as a whole.
            indicator.progress += progressFactor / list.Length;
        }
        Register(repository);
    }

    protected abstract IEnumerable<ConfigSource> GetLoadersParameters(
        GameConfigsLocator configsLocator,
        IGameServicesProvider servicesProvider
    );

    private IConfigLoader CreateLoader(ConfigSource source)
    {
        IAssetsProvider assetsProvider = servicesProvider.Require<IAssetsProvider>(source.location.bundle);
        RemoteConfigLoader remoteConfigLoader = new(servicesProvider.Require<IRemoteConfigService>());
        // The constructor is found at run time: a loader must accept path, assets provider and
        // remote loader in this order, or this throws.
        return (IConfigLoader)Activator.CreateInstance(source.loader, source.location.path, assetsProvider, remoteConfigLoader)!;
    }

    private void Register(ConfigsRepository repository)
    {
        servicesProvider.Register(repository, gameDataSection);
        if (repository.GetConfig<IGameConfig>("") is { } gameConfig)
            servicesProvider.Register(new HeroPropertiesHelper(gameConfig), gameDataSection);
    }

    private void Fail(string error)
    {
        Log.Error($"ConfigsLoadingOperation.LoadConfig ~ {error}");
        if (servicesProvider.Get<IMessageDialog>() is { } dialog)
            dialog.ShowMessage(error, () => OnFailed?.Invoke());
        else
            OnFailed?.Invoke();
    }
}
