using Viruzurive.Game.Metagame.Profile.ClientModes;
using Viruzurive.Game.Metagame.Skirmish;
using Viruzurive.Game.Metagame.SpellBook;

namespace Viruzurive.Game.Start.Starters;

public class WarmodeStarter(IGameServicesProvider servicesProvider, bool loadMetagameData, float progressFactor)
    : MetagameStarter(servicesProvider, loadMetagameData, metagameShare: .75f, progressFactor)
{
    internal static readonly LoadingStep[] Steps =
    [
        new(.01f, static (services, share) => new SpellBookInfoLoadingOperation(services, GameData.Warmode, share)),
        new(.14f, static (services, share) => new SpellBookLoadingOperation(services, GameData.Warmode, share)),
        new("WarmodeCameraLoadingOperation", .14f),
        new("ProvinceDataViewLoadingOperation", .01f),
        new("WarmodeGraphicsLoadingOperation", .01f),
        new("GridLoadingOperation", .3f),
        new("ConquestMapBookLoadingOperation", .045f),
        new("HolesLoadingOperation", .2f),
        new("BoostersLoadingOperation", .05f),
        new("WarmodeAttackControllerLoadingOperation", .05f),
        new("ArmyInfoControllerLoadingOperation", .026f),
        new("ChaptersViewLoadingOperation", .01f),
        new("WarmodeControllerLoadingOperation", .044f, static services => GameFlow.OpenMenu(services, GameData.Warmode)),
        new(.09f, (services, share) => new ClientModeLoaderExecutionOperation(services, factory => factory.GetWarmodePvpModeEntitiesLoader(), share)),
        new("AdventureUiLoadingOperation", .01f),
        new("OffersShopViewLoadingOperation", .015f),
        new("TutorialLoadingOperation", .1f),
    ];

    internal static readonly StartStep[] StartSteps =
    [
        new("HeroesHealthProvider.Resume"),
        new("ICheatsModel.SetWarmodeView"),
        new("WarmodeController.Activate"),
        new("TowerFreeEntranceUnlockedNotification"),
        new("EventsCounter"),
        new("WarmodeEventsAutoRunnerBuilder"),
        new("ICityGraphicsLoader.Load"),
    ];

    private protected override (LoadingStep[] Loading, StartStep[] Starting) Own => (Steps, StartSteps);
}
