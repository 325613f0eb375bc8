using Viruzurive.Battle.Rules.Config;
using Viruzurive.Game.Metagame.General;

namespace Viruzurive.Game.Start.Configs;

/// <summary>Loads a list of configurations one after another. The first that is missing or wrong ends it, after the player has read why.</summary>
public abstract class ConfigsLoadingOperation(IGameServicesProvider servicesProvider, GameData gameDataSection, float progressFactor) : ILoadingOperation
{
    private bool running;

    public event Action? OnFailed;

    public IEnumerator Perform()
    {
        running = true;
        LoadConfig([.. GetLoadersParameters(new(), servicesProvider)], 0, new());
        while (running) yield return null;
    }

    protected abstract IEnumerable<ConfigSource> GetLoadersParameters(GameConfigsLocator configsLocator, IGameServicesProvider servicesProvider);

    private void LoadConfig(ConfigSource[] list, int index, ConfigsRepository repository)
    {
        IProgressIndicator indicator = servicesProvider.Require<IProgressIndicator>();
        while (index < list.Length && list[index].loader is null)
        {
            indicator.progress += progressFactor / list.Length;
            index++;
        }
        if (index == list.Length)
        {
            Register(repository);
            running = false;
            return;
        }
        CreateLoader(list[index]).Load((config, error) =>
        {
            if (config is null)
            {
                Fail(error!);
                return;
            }
            repository.AddConfig(config);
            LoadConfig(list, index + 1, repository);
            indicator.progress += progressFactor / list.Length;
        });
    }

    private IConfigLoader CreateLoader(ConfigSource source)
    {
        IAssetsProvider assetsProvider = servicesProvider.Require<IAssetsProvider>(source.location.bundle);
        RemoteConfigLoader remoteConfigLoader = new(servicesProvider.Require<IRemoteConfigService>());
        return (IConfigLoader)Activator.CreateInstance(source.loader!, source.location.path, assetsProvider, remoteConfigLoader)!;
    }

    private void Register(ConfigsRepository repository)
    {
        servicesProvider.Register(repository, gameDataSection);
        if (repository.GetConfig<IGameConfig>("") is { } gameConfig) servicesProvider.Register(new HeroPropertiesHelper(gameConfig), gameDataSection);
    }

    private void Fail(string error)
    {
        Log.Error($"ConfigsLoadingOperation.LoadConfig ~ {error}");
        if (servicesProvider.Get<IMessageDialog>() is { } dialog) dialog.ShowMessage(error, () => OnFailed?.Invoke());
        else OnFailed?.Invoke();
    }
}
