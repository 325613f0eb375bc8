/*
 * Loads the heroes with their classes, races, commands and equipment into a service container of
 * its own, using the game's loading operations but storages without saved data. The constructor
 * does it all in order: basic services, configs, then the operations, each run to its end by
 * stepping the stage. After that a page can take heroes from Heroes, change them with Raise and
 * Dress, and show them with MakeCards or MakeLevelUp. The roster also stands in the container
 * itself, as the progress indicator and the heroes' statistics.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Common.Texts;
using Viruzurive.Core.Device;
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Stages;
using Viruzurive.Game.Start.Configs;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Commands;
using Viruzurive.Player.Heroes.Definitions;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Numbers;
using Viruzurive.Player.Statistics;
using Viruzurive.Player.Storage;
using Viruzurive.PlayerView.Analytics;
using Viruzurive.PlayerView.Equipment;
using Viruzurive.PlayerView.Heroes;
using Viruzurive.PlayerView.Heroes.Cards;
using Viruzurive.PlayerView.Heroes.LevelUp;

namespace Viruzurive.Gallery;

/// <summary>All heroes of the game for a page, loaded as the game loads them. Their profile is never saved.</summary>
public sealed class SampleRoster : IProgressIndicator, IHeroesStatistics
{
    /// <summary>
    /// The order matters, since each step takes from the container what earlier ones put there. The
    /// stage is stepped while loading, so it must be ready to run.
    /// </summary>
    public SampleRoster(Stage stage, Transform canvas)
    {
        World = stage;
        services.Register(new AssetsProvider(new ResourcesAssetsLoader(false)), SubsystemIdentity.RESOURCES_ASSET_BUNDLE, GameData.Common);
        services.Register(this, GameData.Common);
        // The three storages start without data and write to an empty disk, so each roster begins
        // with a fresh profile.
        services.Register(new HeroesStorage(EmptyDisk.NoData, new EmptyDisk()), GameData.Common);
        services.Register(new BuildingsStateStorage(EmptyDisk.NoData, new EmptyDisk()), GameData.Common);
        services.Register(new InventoryStorage(EmptyDisk.NoData, new EmptyDisk()), GameData.Common);
        services.Register(new DefaultAnalyticsTracker(), GameData.Common);
        services.Register(new LocalizationTableInterpreter(Localization.table!), GameData.Common);
        // MakeCards takes the canvas from here as the parent of its widget.
        services.Register(canvas, SubsystemIdentity.UI_MANAGER, GameData.Common);
        // Needs the assets provider registered above.
        services.Register(
            new SpritesSheet(
                services
                    .Require<IAssetsProvider>(SubsystemIdentity.RESOURCES_ASSET_BUNDLE)
                    .LoadAllAssets<Sprite>("Metagame/Sprites/UI/common")
            ),
            SubsystemIdentity.COMMON_SPRITES,
            GameData.Common
        );
        // Comes before the loading operations, which find their configs in the container.
        LoadConfigs();
        Load(new InventoriesLoadingOperation(services, 0));
        Load(new CommandsLoadingOperation(services, GameData.Common, 0));
        Load(new HeroClassesLoadingOperation(services, GameData.Common, 0));
        Load(new HeroKindredsLoadingOperation(services, GameData.Common, 0));
        Load(new HeroKindredLevelsLoadingOperation(services, GameData.Common, 0));
        Load(new HeroRacesLoadingOperation(services, GameData.Common, 0));
        // Heroes come last, when the equipment, commands, classes, kindreds and races they are
        // made of are loaded.
        Load(new HeroesLoadingOperation(services, GameData.Common, 0));
        // Possible only now, because Heroes is looked up in the container and the helper comes
        // from LoadConfigs.
        Health = new(Heroes, services.Require<HeroPropertiesHelper>());
        services.Register(Health, SubsystemIdentity.WARMODE_HEALTH_PROVIDER, GameData.Common);
    }

    /// <summary>
    /// Required by an interface; handlers are dropped, as this roster never raises the event.
    /// </summary>
    public event Action<ILoadingHeroInfo> OnBecameVisible
    {
        add { }
        remove { }
    }

    public event Action OnHeroesStatisticsChanges
    {
        add { }
        remove { }
    }

    public int heroesUpgradesTotal { get; set; }
    public GameServicesProvider services { get; } = new();
    /// <summary>
    /// Looked up at each use, so it works only once the heroes are loaded.
    /// </summary>
    public IHeroesRepository Heroes => services.Require<IHeroesRepository>();
    public MaxHeroesHealthProvider Health { get; }
    public float progress { get; set; }

    private Stage World { get; }

    /// <summary>
    /// Starts the operation as a routine and steps the stage by .03 seconds until it has ended, so
    /// the caller can use the result at once. The operation must come to an end by itself.
    /// </summary>
    public void Load(ILoadingOperation operation)
    {
        Routine routine = World.world.routines.Start(null, operation.Perform());
        while (!routine.ended)
            World.Run(.03f);
    }

    /// <summary>Raises a hero to a level, with higher values and some history.</summary>
    public IHero Raise(string heroId, int level)
    {
        // The id must belong to a loaded hero, as the result is used without a check.
        IHero hero = Heroes.GetHeroBy(heroId)!;
        // Odd steps add 1 to vitality and even steps add 1 to might. From level 1 to 4 the steps
        // are 1, 2 and 3, which gives 2 vitality and 1 might. A level at or below the current one
        // adds nothing, though it is still set below.
        for (int step = Math.Max(hero.currentLevel, 1); step < level; step++)
        {
            hero.SetVitality(hero.GetVitality(false) + step % 2);
            hero.SetMight(hero.GetMight(false) + (step + 1) % 2);
        }
        // Set after the loop, which starts from the old level. The experience is then the points
        // for the new level, so the two agree.
        hero.currentLevel = level;
        hero.experience = hero.GetPointsForLevel(level);
        return hero;
    }

    /// <summary>Puts the best fitting equipment into every open slot of a hero.</summary>
    public void Dress(IHero hero)
    {
        IInventoryRepository inventories = services.Require<IInventoryRepository>();
        // Puts one more of each thing into the stock at every call, so that dressing one hero
        // leaves enough for the next.
        foreach (string id in inventories.availableInventories)
            inventories.IncreaseInventoryQuantity(id, 1);
        for (int i = 0; i < hero.inventorySlotsTotal; i++)
        {
            if (!hero.IsSlotUnlockedAt(i))
                continue;
            // A new filter for each slot, so that the type locked for one slot does not limit the
            // next.
            InventoryFilter filter = new();
            filter.Lock(hero.GetSlotTypeAt(i), hero);
            // Takes the highest rarity, and the first found among equals. If nothing fits, the
            // slot is set to null.
            hero.SetInventoryAt(i, inventories.SelectInventories(filter).MaxBy(item => item.rarity));
        }
    }

    /// <summary>
    /// The info widget is registered before the two views load, so that they can find it. The
    /// display returned is the one that these operations leave in the container.
    /// </summary>
    public IHeroInfoDisplay MakeCards()
    {
        services.Register(
            World.world.MakeView<IInfoWidget>("Metagame/UI/Widgets/InfoWidget", services.Require<Transform>(SubsystemIdentity.UI_MANAGER)),
            GameData.Common
        );
        Load(new HeroShortInfoViewLoadingOperation(services, GameData.Common, 0));
        Load(new HeroFullInfoViewLoadingOperation(services, GameData.Common, 0));
        return services.Require<IHeroInfoDisplay>();
    }

    /// <summary>Makes the window for new levels, for heroes with enough experience.</summary>
    public HeroesLevelUpController MakeLevelUp(int seed) =>
        new(
            new HeroesLevelUpModel(
                Heroes,
                services.Require<IHeroesStorage>(),
                services.Require<HeroPropertiesHelper>(),
                services.Require<IInterpreter>(),
                this,
                new FloatRandom(new(seed))
            ),
            new HeroesLevelUpViewLoader(new HeroesComponentsLocator().levelUpViewPrefabLocation, services)
        );

    /// <summary>
    /// There is no loading screen here, so showing and hiding do nothing.
    /// </summary>
    void IProgressIndicator.Show() { }

    void IProgressIndicator.Hide() { }

    /// <summary>
    /// Starts all loaders together, waits for the last and only then registers the repository, so
    /// nobody gets it half filled.
    /// </summary>
    private void LoadConfigs()
    {
        ConfigsRepository configs = new();
        GameConfigsLocator places = new();
        IAssetsProvider assets = services.Require<IAssetsProvider>(SubsystemIdentity.RESOURCES_ASSET_BUNDLE);
        IConfigLoader[] loaders =
        [
            new GeneralGameConfigLoader(places.globalGameConfigLocation.path, assets, null),
            new HeroesConfigLoader(places.heroesConfigLocation.path, assets, null),
            new HeroLevelsConfigLoader(places.heroesLevelsConfigLocation.path, assets, null),
            new HeroClassConfigLoader(places.heroesClassesConfigLocation.path, assets, null),
            new HeroRaceConfigLoader(places.heroesRacesConfigLocation.path, assets, null),
            new HeroKindredConfigLoader(places.heroesKindredsConfigLocation.path, assets, null),
            new HeroKindredLevelsConfigLoader(places.heroesKindredLevelsConfigLocation.path, assets, null),
            new HeroCommandsConfigLoader(places.spellsConfigLocation.path, assets, null),
            new HeroCommandsModsConfigLoader(places.spellsModsConfigLocation.path, assets, null),
            new InventoriesConfigLoader(places.inventoriesConfigLocation.path, assets, null),
            new InventoriesRaritiesConfigLoader(places.inventoriesRaritiesConfigLocation.path, assets, null),
            new CityBuildingsConfigLoader(places.buildingsConfigLocation.path, assets, null),
        ];
        // Set to the full number before the first loader starts, because a callback may come at
        // once or only in a later frame.
        int waiting = loaders.Length;
        foreach (IConfigLoader loader in loaders)
            loader.Load(
                (config, error) =>
                {
                    // A config that failed to load stops the roster with the loader's own message.
                    configs.AddConfig(config ?? throw new InvalidOperationException(error));
                    waiting--;
                }
            );
        // Stepping the stage gives loaders that need several frames the time to answer.
        while (waiting > 0)
            World.Run(.03f);
        services.Register(configs, GameData.Common);
        // The helper reads the game config, so it can be made only after the wait.
        services.Register(new HeroPropertiesHelper(configs.GetConfig<IGameConfig>("")!), GameData.Common);
    }
}
