/*
 * Builds the repository of event objects from their config and a sheet of icons, and registers
 * both as services. The configs, assets, storage, interpreter and random numbers have to be
 * available before, as they are fetched from the same provider. The loading is done in one go;
 * then the progress is raised, and control goes back to the caller once.
 */
using Viruzurive.Core.Device;
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.Player.Events;

public sealed class GameEventsObjectsLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    private static readonly ComponentLocator pictures = new("Metagame/Sprites/UI/game_events_objects");

    public override IEnumerator Perform()
    {
        LoadGameEventsObjectsData();
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }

    private void LoadGameEventsObjectsData()
    {
        IGameEventsObjectsConfig config = servicesProvider.Require<IConfigsRepository>().GetConfig<IGameEventsObjectsConfig>("")!;
        SpritesSheet icons = new(servicesProvider.Require<IAssetsProvider>(pictures.bundle).LoadAllAssets<Sprite>(pictures.path));
        GameEventsObjectsRepository repository = new(
            servicesProvider.Require<IGameEventsObjectsStorage>(),
            servicesProvider.Require<IInterpreter>(),
            icons,
            servicesProvider.Require<IRandom<int>>()
        );
        for (int i = 0; i < config.gameEventsObjectsTotal; i++)
            repository.AddGameEventObject(config.GetGameEventObjectSettingsAt(i));
        servicesProvider.Register(icons, SubsystemIdentity.RELEASABLE, GameData.Common);
        // Registered after the loop, so whoever asks for the repository finds it already filled.
        servicesProvider.Register(repository, GameData.Common);
    }
}
