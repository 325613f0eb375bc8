/*
 * Brings the player into the city: loads its scenery, buildings, shops and screens, then starts
 * what runs there. MetagameStarter drives the work and takes both tables from Own, Steps for
 * loading and StartSteps for the actions that follow. The two phases share state through the
 * services provider, mostly under GameData.CityBuilder, so a service has to be registered before a
 * later step requires it. Several of the services needed here, such as NewsQueue, come from
 * CommonEntities, so the common data must be loaded before the city.
 */
using Viruzurive.Metagame.Arenas;
using Viruzurive.Metagame.Arenas.Ladders;
using Viruzurive.Metagame.BattleSetup.Results;
using Viruzurive.Metagame.City.Build;
using Viruzurive.Metagame.City.Healing;
using Viruzurive.Metagame.City.HeroHouses;
using Viruzurive.Metagame.City.Houses;
using Viruzurive.Metagame.City.Market;
using Viruzurive.Metagame.City.Obelisk;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Metagame.City.Telescope;
using Viruzurive.Metagame.Duels.Multiplayer;
using Viruzurive.Metagame.Lessons.Loading;
using Viruzurive.Metagame.Quests;
using Viruzurive.Metagame.Tower;
using Viruzurive.Metagame.Warmode.Gate;
using Viruzurive.Metagame.Warmode.Screen;
using Viruzurive.Player.Arenas;
using Viruzurive.Player.City;
using Viruzurive.Player.Numbers;
using Viruzurive.Player.Tower;
using Viruzurive.PlayerView.Chests.Waiting;
using Viruzurive.PlayerView.Gifts.DailyBonus;
using Viruzurive.PlayerView.MainScreen;
using Viruzurive.PlayerView.Messages.Reminders;
using Viruzurive.PlayerView.Profile.Records;
using Viruzurive.PlayerView.Shop.Discounts;
using Viruzurive.PlayerView.Shop.Exchange;
using Viruzurive.PlayerView.Shop.Offers;
using Viruzurive.PlayerView.Shop.Vip;
using Viruzurive.PlayerView.SpellBook;

namespace Viruzurive.Game.Start.Starters;

/// <summary>
/// This class supplies the city's own tables and leaves the metagame data to its base, which is
/// told through loadMetagameData whether to load it and is given .25 as its share. The shares in
/// Steps add up to about 1.05, with the graphics at .15 and the quests at .1 as the largest. A new
/// row therefore changes how much of the progress each of the others stands for.
/// </summary>
public class CityStarter(IGameServicesProvider servicesProvider, bool loadMetagameData, float progressFactor)
    : MetagameStarter(servicesProvider, loadMetagameData, metagameShare: .25f, progressFactor)
{
    // Each step reads what those before it have registered: the background takes the camera, houses stand on the background, the screen
    // shows them.
    internal static readonly LoadingStep[] Steps =
    [
        new(.056f, static (services, share) => new CityBuilderCameraLoadingOperation(services, share)),
        new(.15f, static (services, share) => new CityBuilderGraphicsLoadingOperation(services, share)),
        new(.0064f, static (services, share) => new BackLoadingOperation(services, share)),
        new(.05f, static (services, share) => new BuildingLoadingOperation(services, share)),
        new(.04f, static (services, share) => new CityBuilderControllerLoadingOperation(services, share)),
        new(.055f, static (services, share) => new LootboxesViewLoadingOperation(services, share)),
        new(.013f, static (services, share) => new ChestsShopViewLoadingOperation(services, share)),
        new(.02f, static (services, share) => new VipShopLoadingOperation(services, share)),
        new(.001f, static (services, share) => new ChestsDiscountLoadingOperation(services, share)),
        new(.04f, static (services, share) => new BuildingsBuildOrderLoadingOperation(services, share)),
        new(.021f, static (services, share) => new BuildActionLoadingOperation(services, share)),
        new(.01f, static (services, share) => new SpellBookInfoLoadingOperation(services, GameData.CityBuilder, share)),
        new(.05f, static (services, share) => new SpellBookLoadingOperation(services, GameData.CityBuilder, share)),
        new(.043f, static (services, share) => new ConquestActionLoadingOperation(services, share)) { isFixed = true },
        new(.1f, static (services, share) => new QuestsViewLoadingOperation(services, share)),
        new(.06f, static (services, share) => new TowerLoadingOperation(services, share)),
        new(.012f, static (services, share) => new HeroesActionLoadingOperation(services, share)),
        new(.055f, static (services, share) => new HealingActionControllerLoadingOperation(services, share)),
        new(.0042f, static (services, share) => new TelescopeLoadingOperation(services, share)),
        new(.02f, static (services, share) => new ObeliskLoadingOperation(services, share)),
        new(.015f, static (services, share) => new OffersShopViewLoadingOperation(services, GameData.CityBuilder, share)),
        new(.015f, static (services, share) => new ResourcesShopLoadingOperation(services, share)),
        new(.01f, static (services, share) => new ShopLoadingOperation(services, share)),
        new(.022f, static (services, share) => new DailyBonusLoadingOperation(services, share)),
        new(.02f, static (services, share) => new VictoryLoadingOperation(services, GameData.CityBuilder, share)),
        new(.02f, static (services, share) => new LadderViewLoadingOperation(services, ArenaMode.Survival, share)),
        new(.02f, static (services, share) => new LadderViewLoadingOperation(services, ArenaMode.OneVsOne, share)),
        new(.01f, static (services, share) => new ArenaActionLoadingOperation(services, share)),
        new(.0001f, (services, share) => new RecordsLoadingOperation(services, share)),
        new(.0001f, static (services, share) => new MultiplayerModeLoadingOperation(services, share)),
        new(.04f, static (services, share) => new TutorialLoadingOperation(services, GameData.CityBuilder, share)),
        new(.015f, static (services, share) => new AnnouncementsLoadingOperation(services, share)),
        new(.059f, static (services, share) => new ActionsLoadingOperation(services, share)),
    ];

    /// <summary>
    /// The order holds real dependencies. TowerFreeEntranceUnlockedNotification is registered
    /// before CityEventsAutoRunnerBuilder runs, because one row of its Events looks that
    /// notification up; registered later, it would not be there when the runner is built. Both
    /// notification objects need NewsQueue, and they are registered under GameData.CityBuilder, so
    /// they belong to the city and not to the common data. The animations timer is optional and
    /// skipped when absent, while the audio player and the warmode graphics loader are required.
    /// </summary>
    internal static readonly StartStep[] StartSteps =
    [
        new(static services => services.Require<IAudioPlayer>().EnterPlace("town")),
        new(static services =>
            services.Register(
                new NotificationsAuthorizationRequest(
                    services.Require<INotificationAuthorizationStatus>(),
                    services.Require<IConfigsRepository>().GetConfig<IGameConfig>("")!.minBuildingNotificationTime,
                    services.Require<ICityBuildingStructure>(),
                    services.Require<IClock>(),
                    services.Require<NewsQueue>()
                ),
                GameData.CityBuilder
            )
        ),
        new(static services =>
            services.Register(
                new TowerFreeEntranceUnlockedNotification(
                    services.Require<ITowerFreeEntrance>(),
                    services.Require<ITowerWelcomeController>(),
                    services.Require<IMessageDialog>(),
                    services.Require<ITowerStorage>(),
                    services.Require<NewsQueue>()
                ),
                GameData.CityBuilder
            )
        ),
        new(static services => new CityEventsAutoRunnerBuilder(services).Build().Run()),
        new(static services => services.Get<CityBuildingAnimationsTimer>()?.StartTimer()),
        new(static services =>
        {
            // The book is filled before the notification is told of a change, so that whatever it
            // reads from the book is already up to date. The notification may be absent; the book
            // is filled even then.
            SpellBookSpellMetagameModel.FillBook(services);
            services.Get<ISpellBookNotification>()?.SpellbookActivitiesChanged();
        }),
        new(static services => services.Require<IWarmodeGraphicsLoader>().Load(null)),
    ];

    /// <summary>
    /// This is the one link between the tables and the base class: a table that isn't returned here
    /// is not run. Loading and starting have different element types, so the two can't be swapped
    /// by mistake.
    /// </summary>
    private protected override (LoadingStep[] Loading, StartStep[] Starting) Own => (Steps, StartSteps);
}
