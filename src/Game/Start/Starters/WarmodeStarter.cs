/*
 * Brings the player onto the campaign map. Steps lists the operations that load the map's parts,
 * and StartSteps lists the actions that set the loaded map going; Own hands both tables to
 * MetagameStarter. The start steps require objects such as WarmodeController and WarmodeView, so
 * loading has to come first. Near the end of the start, the automatic events are built and run.
 */
using Viruzurive.Game.Tools.Cheats;
using Viruzurive.Metagame.Adventures.Window;
using Viruzurive.Metagame.BattleSetup.Boosters;
using Viruzurive.Metagame.City.Actions;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Metagame.Lessons.Loading;
using Viruzurive.Metagame.Tower;
using Viruzurive.Metagame.Warmode.ArmyInfo;
using Viruzurive.Metagame.Warmode.Attack;
using Viruzurive.Metagame.Warmode.Chapters;
using Viruzurive.Metagame.Warmode.Fog;
using Viruzurive.Metagame.Warmode.Map;
using Viruzurive.Metagame.Warmode.ProvinceData;
using Viruzurive.Metagame.Warmode.Screen;
using Viruzurive.Player.City;
using Viruzurive.Player.Tower;
using Viruzurive.Player.Warmode;
using Viruzurive.PlayerView.MainScreen;
using Viruzurive.PlayerView.Profile.ClientModes;
using Viruzurive.PlayerView.Shop.Offers;
using Viruzurive.PlayerView.SpellBook;

namespace Viruzurive.Game.Start.Starters;

/// <summary>
/// Passes the choice about metagame data and the progress factor on to the base class unchanged,
/// and fixes the metagame's share at .75.
/// </summary>
public class WarmodeStarter(IGameServicesProvider servicesProvider, bool loadMetagameData, float progressFactor)
    : MetagameStarter(servicesProvider, loadMetagameData, metagameShare: .75f, progressFactor)
{
    /// <summary>
    /// Each entry pairs a number with a factory, which makes its operation only when called with
    /// the services and a share. The table is static, so it keeps no services between visits to the
    /// map.
    /// </summary>
    internal static readonly LoadingStep[] Steps =
    [
        new(.01f, static (services, share) => new SpellBookInfoLoadingOperation(services, GameData.Warmode, share)),
        new(.14f, static (services, share) => new SpellBookLoadingOperation(services, GameData.Warmode, share)),
        new(.14f, static (services, share) => new WarmodeCameraLoadingOperation(services, share)),
        new(.01f, static (services, share) => new ProvinceDataViewLoadingOperation(services, share)),
        new(.01f, static (services, share) => new WarmodeGraphicsLoadingOperation(services, share)),
        new(.3f, static (services, share) => new GridLoadingOperation(services, share)),
        new(.045f, static (services, share) => new ConquestMapBookLoadingOperation(services, share)),
        new(.2f, static (services, share) => new HolesLoadingOperation(services, share)),
        new(.05f, static (services, share) => new BoostersLoadingOperation(services, share)),
        new(.05f, static (services, share) => new WarmodeAttackControllerLoadingOperation(services, share)),
        new(.026f, static (services, share) => new ArmyInfoControllerLoadingOperation(services, share)),
        new(.01f, static (services, share) => new ChaptersViewLoadingOperation(services, share)),
        new(.044f, static (services, share) => new WarmodeControllerLoadingOperation(services, share)),
        new(.09f, (services, share) =>
            new ClientModeLoaderExecutionOperation(services, factory => factory.GetWarmodePvpModeEntitiesLoader(), share)
        ),
        new(.01f, static (services, share) => new AdventureUiLoadingOperation(services, share)),
        new(.015f, static (services, share) => new OffersShopViewLoadingOperation(services, GameData.Warmode, share)),
        new(.1f, static (services, share) => new TutorialLoadingOperation(services, GameData.Warmode, share)),
    ];

    /// <summary>
    /// The order matters. The tower's notification is registered before the event runner is built,
    /// because one of its events asks for ITowerFreeEntranceUnlockedNotification. The counter for
    /// the city marker collects the TownErrand services at the moment it is made, so the errands
    /// must be registered by then.
    /// </summary>
    internal static readonly StartStep[] StartSteps =
    [
        new(static services =>
        {
            // The chapter is stored from zero and the sounds are named from one: chapter 0 gives
            // "map_1". The same name serves for the playlist and for the place.
            string land = $"map_{services.Require<IWarmodeChaptersStorage>().currentChapter + 1}";
            IAudioPlayer audio = services.Require<IAudioPlayer>();
            audio.PlaySound("open_map");
            audio.StartPlayList(land);
            audio.EnterPlace(land);
        }),
        new(static services => services.Require<HeroesHealthProvider>(SubsystemIdentity.WARMODE_HEALTH_PROVIDER).Resume()),
        new(CheatsLoadingOperation.EnterMap),
        new(static services => services.Require<WarmodeController>().Activate()),
        new(static services =>
            services.Register(
                new TowerFreeEntranceUnlockedNotification(
                    services.Require<ITowerFreeEntrance>(),
                    welcomeController: null,
                    services.Require<IMessageDialog>(),
                    services.Require<ITowerStorage>(),
                    services.Require<NewsQueue>()
                ),
                GameData.Warmode
            )
        ),
        new(static services =>
            services.Register(
                new EventsCounter(services.Require<WarmodeView>().cityMarker, services.GetAll<TownErrand>()),
                GameData.Warmode
            )
        ),
        new(static services =>
        {
            // The builder is kept in a variable because it is needed twice, for this run and for
            // the cheats.
            WarmodeEventsAutoRunnerBuilder events = new(services);
            events.Build().Run();
            // The cheats model is optional, so Get with a null check is used here instead of
            // Require. It receives the builder, not the used runner, and can build a fresh one.
            services.Get<ICheatsModel>()?.SetEventRunnerBuilder(events);
        }),
        new(static services => services.Require<ICityGraphicsLoader>().Load(null)),
    ];

    private protected override (LoadingStep[] Loading, StartStep[] Starting) Own => (Steps, StartSteps);
}
