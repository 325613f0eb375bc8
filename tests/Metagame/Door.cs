/*
 * Lists ways to open windows of the metagame, so that a test can go through them one after
 * another. An entry pairs the regime the game has to be in with the type name of the expected
 * window and an action that opens it on a running GameStage. House, Town and Map build the usual
 * entries: House goes through a building's action and then through Town, while Town and Map fix
 * the regime and pass on the stage's services. Where a window needs something to show, its action
 * first prepares that state in the player's data.
 */
using Viruzurive.Metagame.Adventures.Window;
using Viruzurive.Metagame.Arenas.Gladiators;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Metagame.Duels.Bonuses;
using Viruzurive.Metagame.Duels.History;
using Viruzurive.Metagame.Duels.Lobby;
using Viruzurive.Metagame.Events;
using Viruzurive.Metagame.Events.Window;
using Viruzurive.Metagame.Pass;
using Viruzurive.Metagame.Pass.Guild;
using Viruzurive.Metagame.Tower;
using Viruzurive.Metagame.Warmode.Attack;
using Viruzurive.Metagame.Warmode.Battles;
using Viruzurive.Metagame.Warmode.Chapters;
using Viruzurive.Player.Arenas;
using Viruzurive.Player.City;
using Viruzurive.Player.Duels;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.Chests;
using Viruzurive.PlayerView.Heroes.Cards;
using Viruzurive.PlayerView.Heroes.LevelUp;
using Viruzurive.PlayerView.MainScreen;
using Viruzurive.PlayerView.Messages;
using Viruzurive.PlayerView.Shop.Chests;
using Viruzurive.PlayerView.Shop.Exchange;
using Viruzurive.PlayerView.Shop.Offers;
using Viruzurive.PlayerView.Shop.Packs;
using Viruzurive.PlayerView.Shop.Vip;
using Viruzurive.Server.Towns;
using Viruzurive.Tests.Game.Start;
using Viruzurive.Tests.Metagame.Warmode;

namespace Viruzurive.Tests.Metagame;

/// <summary>The way into a window of the metagame.</summary>
/// <param name="Window">The name of the window's type.</param>
internal sealed record Door(GameRegime Regime, string Window, Action<GameStage> Open)
{
    /// <summary>
    /// Built once for the process, but the actions run when Open is called and take their services
    /// from the stage given then. No entry may therefore keep a service or a hero from an earlier
    /// game. The names are those of the windows that appear, which is why the statue is listed
    /// under the general MessageDialog.
    /// </summary>
    public static readonly Door[] All =
    [
        House("BuildActionView", CityBuilderAction.Build, "TownHall"),
        House("TowerWelcomeView", CityBuilderAction.Tower, "Tower"),
        House("QuestsDialog", CityBuilderAction.Quest, "Tavern"),
        House("HeroesActionView", CityBuilderAction.Heroes, "Barrack"),
        House("HealingActionView", CityBuilderAction.Healing, "Heal"),
        House("SpellBookView", CityBuilderAction.Totem, "Fire"),
        House("ResourcesView", CityBuilderAction.Store, "Store"),
        House("ObeliskView", CityBuilderAction.Obelisk, "Obelisk"),
        House("MessageDialog", CityBuilderAction.HeroesLevels, "StatueWise"),
        House("ShopView", CityBuilderAction.Shop, "Market"),
        House("ArenaView", CityBuilderAction.Arena, "Colliseum"),
        Town("SurvivalLadderView", static services => OpenArena(services, ArenaMode.Survival)),
        Town("OneVsOneLadderView", static services => OpenArena(services, ArenaMode.OneVsOne)),
        Town("GladiatorView", static services => services.Require<IGladiatorController>().Activate(null, null)),
        Town("ChooseHeroView", static services => OpenArena(services, ArenaMode.Colliseum)),
        Town("TowerLadderView", static services =>
        {
            // The tower is started before its ladder is opened, and without spending real money.
            services.Require<TowerWelcomeModel>().StartTower(useRealMoney: false);
            services.Require<ITowerLadderController>().Activate(null);
        }),
        Town("ChestsShopView", static services => services.Require<IChestsShopController>().Activate()),
        Town("PacksShopView", static services => services.Require<IPacksShopController>().Activate([])),
        Town("OffersShopView", static services => services.Require<IOffersShopController>().Activate()),
        Town("ResourcesShopView", static services => services.Require<IResourcesShopController>().Activate()),
        Town("VipShopView", static services => services.Require<IVipShopController>().Activate()),
        Town("CoinsView", static services => services.Require<ICoinsController>().Activate("")),
        Town("InventoriesView", static services => services.Require<IInventoriesList>().ShowAvailableInventories()),
        Town("HeroSkinSelectorView", static services => services.Require<IHeroSkinSelector>().ShowFor("WREN", null)),
        Town("LootboxesView", static services => services.Require<ILootboxesList>().ShowAvailableLootboxes(null)),
        Town("HeroFullInfoView", static services =>
            services
                .Require<IHeroInfoDisplay>()
                .ShowFullInfo(
                    new(
                        services.Require<IHeroesRepository>().GetHeroBy("WREN")!,
                        services.Require<IHeroesHealthProvider>(SubsystemIdentity.WARMODE_HEALTH_PROVIDER),
                        showInventoryInfo: true,
                        allowSkinsChange: true,
                        rerollAvailable: true,
                        levelUpAvailable: true
                    )
                )
        ),
        Town("HeroesLevelUpView", static services =>
        {
            // The exclamation mark only quiets the compiler: if the player has no WREN, the next
            // line throws.
            IHero hero = services.Require<IHeroesRepository>().GetHeroBy("WREN")!;
            // The hero gets the points of the level above his own, so a hero at level 4 is given
            // GetPointsForLevel(5). That leaves a level-up to show when the controller returns to
            // the metagame.
            hero.experience = hero.GetPointsForLevel(hero.currentLevel + 1);
            services.Require<IHeroesLevelUpController>().ReturnToMetagame();
        }),
        Town("UserStatisticsView", static services => services.Require<IUserStatisticsDisplay>().Show()),
        Town("GameGuideView", static services => services.Require<IGameGuide>().Show()),
        Town("SettingsView", static services => services.Require<ISettingsController>().Show()),
        Town("GameEventsListView", static services => services.Require<IGameEventsList>().Show()),
        Town("GameEventDetailsView", static services =>
        {
            // An event has to be active at the game's time, otherwise First throws before a window
            // can open.
            IGameEventsRepository events = services.Require<IGameEventsRepository>();
            services.Require<IGameEventDetails>().Show(events.allEvents.First(one => one.currentState == GameEventState.Active), null);
        }),
        Town("BattlePassView", static services => services.Require<IBattlePass>().Show()),
        Town("GuildPassSellerView", static services => services.Require<IGuildPassSeller>().Show()),
        Map("PvpModeLobbyView", static services => services.Require<IPvpModeLobby>().Show()),
        Map("PvpHistoryView", static services =>
        {
            // Puts one won attack into the history, dated 3600 before the present game time, so
            // that the window has an entry to draw. It must be remembered before Show is called.
            new WorldMemory(services.Require<IPvpWorldStorage>()).RememberAttack(
                new(town: 3, strength: 12, bonus: 2, place: 21, isWon: true, points: 30, services.Require<IClock>().gameTime - 3600)
            );
            services.Require<IPvpHistory>().Show();
        }),
        Map("PvpRanksDisplayView", static services => services.Require<IPvpRanksDisplay>().Show()),
        Map("DefendersBonusView", static services => services.Require<IDefendersActiveBonusSelector>().Show()),
        Map("AdventureDisplayView", static services => services.Require<IAdventureDisplay>().Show()),
        new(GameRegime.Warmode, "AttackView", static game =>
        {
            // The victim is chosen before the window is activated. This entry is built without Map
            // because finding the victim takes the stage itself, not just its services.
            game.Services.Require<IAttackController>().SetVictimProvince(game.Victim(new ProvinceAttack(game.Services).targets.First()));
            game.Services.Require<IAttackController>().Activate(null);
        }),
        Map("ChaptersView", static services => services.Require<IChaptersController>().Activate()),
    ];

    /// <summary>
    /// Replaces the text a record generates, which would also print the regime and the delegate,
    /// with the window's name alone.
    /// </summary>
    public override string ToString() => Window;

    /// <summary>
    /// Takes the path of a player who uses a building: the activator gets the action together with
    /// the building's id, and both have to fit each other. The lambda captures them, so it can't be
    /// static like those in the list.
    /// </summary>
    private static Door House(string window, CityBuilderAction action, string house) =>
        Town(window, services => services.Require<ICityBuilderActionActivator>().ActivateAction(action, house));

    /// <summary>
    /// Narrows the action from the whole stage to its services, for windows that are opened while
    /// the game is in the town.
    /// </summary>
    private static Door Town(string window, Action<IGameServicesProvider> open) =>
        new(GameRegime.CityBuilder, window, game => open(game.Services));

    /// <summary>
    /// The same as Town for windows that belong to the map, so the caller has to bring the game
    /// into the Warmode regime first.
    /// </summary>
    private static Door Map(string window, Action<IGameServicesProvider> open) =>
        new(GameRegime.Warmode, window, game => open(game.Services));

    /// <summary>
    /// Starts the first event of the given mode whose access is open. The pattern also rejects a
    /// missing closestEvent, which makes the later exclamation mark sound. If no event of that mode
    /// is open, First throws, so the content and the clock of the test must provide one.
    /// </summary>
    private static void OpenArena(IGameServicesProvider services, ArenaMode mode) =>
        services
            .Require<IArenaModeEventsRepository>()
            .AllEvents.First(provider => provider.mode == mode && provider.closestEvent is { isAccessOpened: true })
            .closestEvent!.Start(null);
}
