/*
 * Loads the city's houses and what follows from their upgrades, in two steps that register their
 * services under GameData.Metagame. The first fills a BuildingsStructure from the config and gives
 * it to two notifications, one about new heroes and one about finished hero statues. The second
 * makes the repository of post-build actions, which requires an ICityBuildingStructure, so the
 * structure has to be registered before that step runs. Each step then adds its share to the
 * progress and yields once.
 */
using Viruzurive.Core.Device;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Metagame.City.Statues;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.PlayerView.MainScreen;

namespace Viruzurive.Metagame.City;

public sealed class BuildingsStructureLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        BuildingsStructure structure = new(
            servicesProvider.Require<ICityLevelProvider>(),
            servicesProvider.Require<IClock>(),
            servicesProvider.Require<IAnalyticsTracker>()
        );
        ICityBuildingsConfig config = servicesProvider.Require<IConfigsRepository>().GetConfig<ICityBuildingsConfig>("")!;
        // Houses are added in the order of the config, and before the structure is registered, so
        // whoever requires it finds it filled. A config without houses leaves it empty.
        for (int i = 0; i < config.buildingsTotal; i++)
            structure.AddCityBuilding(
                new CityBuilding(config.GetCityBuildingConfigAt(i), servicesProvider.Require<ICityBuildingsStateStorage>())
            );
        servicesProvider.Register(structure, GameData.Metagame);
        // Both notifications get the same queue, so their messages go through one place.
        NewsQueue news = servicesProvider.Require<NewsQueue>();
        servicesProvider.Register(
            new NewHeroNotification(structure, servicesProvider.Require<IMessageDialog>(), servicesProvider.Require<IClock>(), news),
            GameData.Metagame
        );
        servicesProvider.Register(
            new HeroStatueUpgradeFinishedNotification(
                structure,
                servicesProvider.Require<IMessageDialog>(),
                servicesProvider.Require<IWidgetsStatusProvider>(),
                servicesProvider.Require<IHeroesRepository>(),
                servicesProvider.Require<IHeroesMaxLevelsProvider>(),
                servicesProvider.Require<IInterpreter>(),
                news
            ),
            GameData.Metagame
        );
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }
}

public sealed class PostBuildActionsLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        // The config is taken as present; the factory gets the services provider itself rather
        // than single services.
        servicesProvider.Register(
            new PostBuildActionsRepository(
                servicesProvider.Require<ICityBuildingStructure>(),
                servicesProvider.Require<IConfigsRepository>().GetConfig<IPostBuildActionsConfig>("")!,
                new PostBuildActionFactory(servicesProvider)
            ),
            GameData.Metagame
        );
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }
}
