/*
 * Holds the services and listeners behind the developers' panel and tells the panel what it can
 * offer. Control runs in two steps: listeners subscribe to the events, then Announce goes through
 * the repositories and raises one event for each entry. Tutorial, hero skins and map become known
 * later through the Set methods. What belongs to the map is kept in nullable fields that LeaveMap
 * empties together, when the view is destroyed or this object is released, and the actions check
 * those fields before use.
 */
using System.Globalization;
using Viruzurive.Common.Stores;
using Viruzurive.Core.Device;
using Viruzurive.Metagame.Warmode.Fog;
using Viruzurive.Metagame.Warmode.Screen;
using Viruzurive.Player.Chests;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;
using Viruzurive.Player.Pictures;
using Viruzurive.Player.Statistics;
using Viruzurive.Player.Storage;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;
using Viruzurive.PlayerView.Equipment.Skins;
using Viruzurive.PlayerView.Equipment.Skins.Tasks;
using Viruzurive.PlayerView.MainScreen.AutoEvents;

namespace Viruzurive.Game.Tools.Cheats;

/// <summary>Connects the developers' panel with town and map once they are loaded. It only exists for developers.</summary>
public interface ICheatsModel
{
    /// <summary>Names the map's view: until it is destroyed, what is done in the panel is seen on the map at once.</summary>
    void SetWarmodeView(IWarmodeView view);
    void SetHolesRepository(IHolesRepository? repository);
    void SetEventRunnerBuilder(RegimeEventsAutoRunnerBuilder builder);
    void SetTutorial(ITutorial tutorial);
    void SetHeroSkin(IHeroSkinModel heroSkinModel);
}

/// <summary>
/// Changes a player's game through the services that the game itself uses, so that whatever is tried out looks as if it had been played.
/// </summary>
public sealed partial class CheatsModel : ListeningObject, ICheatsModel
{
    /// <summary>
    /// These are null until the matching Set method is called. The first three become null again
    /// when the map is left, while the tutorial stays.
    /// </summary>
    private IWarmodeView? warmodeView;
    private IHolesRepository? holesRepository;
    private RegimeEventsAutoRunnerBuilder? eventsAutoRunnerBuilder;
    private ITutorial? gameTutorial;

    public event Action<string, string>? OnCurrencySupportAdded;
    public event Action<string, string>? OnLootboxesSupportAdded;
    public event Action<string, int, string>? OnBuildingsSupportAdded;
    /// <summary>
    /// Carries a house's name and the grade that can no longer be offered, because its upgrade has
    /// begun.
    /// </summary>
    public event Action<string, int>? OnBuildingsCheatDenied;
    public event Action<string, string, IInventoryResource>? OnInventoriesSupportAdded;
    public event Action<ArmyCheatInfo>? OnEnemyArmySupportAdded;
    public event Action<int, string>? OnProvincesSupportAdded;
    /// <summary>
    /// Raised by OccupyProvince when the holes repository reports that it has holes to show.
    /// </summary>
    public event Action? OnBurningHolesAnimationStarted;
    public event Action? OnTutorialChanged;
    public event Action<string>? OnTutorialScenarioAdded;
    public event Action? OnHeroSkinTaskClear;
    public event Action<IHeroSkinTask>? OnHeroSkinTaskChanged;

    public required IInterpreter interpreter { get; init; }
    public required IPreferences preferences { get; init; }
    public required ICurrencyRepository currencyRepository { get; init; }
    public required IUserStatistics statistics { get; init; }
    public required ILootboxesRepository lootboxesRepository { get; init; }
    public required IHeroesRepository heroesRepository { get; init; }
    public required IProvincesProvider provincesProvider { get; init; }
    public required IInventoryRepository inventoriesRepository { get; init; }
    public required IEnemyArmiesConfig armiesConfig { get; init; }
    public required IArmiesSpawner armiesSpawner { get; init; }
    public required IWarmodeStorage warmodeStorage { get; init; }
    public required IClock clock { get; init; }
    public required ICityBuildingStructure buildingStructure { get; init; }
    public required IProgressCleaner progressCleaner { get; init; }
    public required IGameStarter gameStarter { get; init; }
    public required IRateMeController rateMeController { get; init; }

    /// <summary>Reports everything that can be changed to the listeners. Call this once they are connected.</summary>
    public void Announce()
    {
        // An event without listeners is simply skipped and nothing is stored for later, so whoever
        // subscribes after this has run misses the entries.
        foreach (string id in currencyRepository.GetSupportedCurrencies())
            OnCurrencySupportAdded?.Invoke(id, interpreter.Translate(currencyRepository.GetCurrencyLocalizationNameId(id)));
        foreach (string id in lootboxesRepository.availableLootboxes)
            OnLootboxesSupportAdded?.Invoke(id, $"Add {interpreter.Translate(lootboxesRepository.GetLootbox(id).nameId)} ({id})");
        // Offers the provinces that aren't the user's yet; the property pattern also passes over
        // an id for which no province is found.
        foreach (int id in provincesProvider.availableProvincesIds)
            if (provincesProvider.GetProvinceBy(id) is { belongToUser: false } province)
                OnProvincesSupportAdded?.Invoke(
                    id,
                    string.Create(CultureInfo.InvariantCulture, $"Occupy \n{interpreter.Translate(province.name)} (ID:{id})")
                );
        // An id without a thing behind it is left out, as the name and the picture are read from
        // the thing.
        foreach (string id in inventoriesRepository.availableInventories)
            if (inventoriesRepository.GetInventory(id) is { } thing)
                OnInventoriesSupportAdded?.Invoke(id, interpreter.Translate(thing.nameId), thing.renderResource);
        foreach (string id in armiesConfig.availableArmies)
            AnnounceArmy(id, armiesConfig.GetHeroes(id));
        foreach (string name in buildingStructure.buildingsNames)
            if (buildingStructure.GetBuildingBy(name) is { } building)
                AnnounceGrades(building);
        // Hands over the subscription together with its removal, so that the two stay paired. It
        // comes after the grades have been reported, and from then on each upgrade that starts
        // withdraws a grade.
        Listen(
            () => buildingStructure.OnBuildingUpgradeStarted += DenyNextGrade,
            () => buildingStructure.OnBuildingUpgradeStarted -= DenyNextGrade
        );
    }

    /// <summary>
    /// The change is announced before the scenarios, so a listener can drop its old entries before
    /// new ones arrive. In the opposite order it would drop the new ones.
    /// </summary>
    public void SetTutorial(ITutorial tutorial)
    {
        gameTutorial = tutorial;
        OnTutorialChanged?.Invoke();
        foreach (string id in tutorial.scenariosIds)
            OnTutorialScenarioAdded?.Invoke(id);
    }

    /// <summary>
    /// Clears before it reports, so that calling it again replaces the tasks instead of adding them
    /// a second time.
    /// </summary>
    public void SetHeroSkin(IHeroSkinModel heroSkinModel)
    {
        OnHeroSkinTaskClear?.Invoke();
        foreach (IHeroSkinTask task in heroSkinModel.allTasks)
            OnHeroSkinTaskChanged?.Invoke(task);
    }

    public void SetEventRunnerBuilder(RegimeEventsAutoRunnerBuilder builder) => eventsAutoRunnerBuilder = builder;

    /// <summary>
    /// Accepts null, after which OccupyProvince shows no holes.
    /// </summary>
    public void SetHolesRepository(IHolesRepository? repository) => holesRepository = repository;

    /// <summary>
    /// Follows the view's own end, so that later cheats don't call a view that has been destroyed.
    /// </summary>
    public void SetWarmodeView(IWarmodeView view)
    {
        warmodeView = view;
        view.OnViewDestroyed += LeaveMap;
    }

    /// <summary>
    /// Takes the handler off a view that outlives this object. If the view is already gone,
    /// LeaveMap finds null and has nothing to remove.
    /// </summary>
    protected override void Released() => LeaveMap();

    // The fog belongs to the map and is dropped with it.
    private void LeaveMap()
    {
        // Must come before the fields are emptied, since the view is needed to take the handler
        // off.
        if (warmodeView is not null)
            warmodeView.OnViewDestroyed -= LeaveMap;
        (warmodeView, eventsAutoRunnerBuilder, holesRepository) = (null, null, null);
    }

    /// <summary>
    /// Expects the grade not to have risen yet when the upgrade starts: a house at grade 2 reports
    /// 3.
    /// </summary>
    private void DenyNextGrade(ICityBuilding building) => OnBuildingsCheatDenied?.Invoke(building.name, building.currentGradeLevel + 1);

    private void AnnounceArmy(string id, IReadOnlyList<string> heroes)
    {
        OnEnemyArmySupportAdded?.Invoke(new(id, interpreter.Translate(armiesConfig.GetNameId(id)), AvatarAt(0), AvatarAt(1), AvatarAt(2)));

        // Gives null both for a place beyond the end of the list and for a hero who isn't found.
        // An army with two heroes has places 0 and 1, so its third avatar is null.
        IHeroResource? AvatarAt(int place) => place < heroes.Count ? heroesRepository.GetHeroBy(heroes[place])?.miniAvatarResource : null;
    }

    private void AnnounceGrades(ICityBuilding building)
    {
        // Reports the grades still ahead, the highest included: at grade 2 of 5 these are 3, 4 and
        // 5. A finished house reports none.
        for (int grade = building.currentGradeLevel + 1; grade <= building.maximumGradeLevel; grade++)
            OnBuildingsSupportAdded?.Invoke(building.name, grade, interpreter.Translate("city/" + building.GetGradeLocalizationId(grade)));
    }
}

/// <summary>An army that can be sent, with the first three who lead it.</summary>
public sealed record ArmyCheatInfo(
    string armyId,
    string name,
    IHeroResource? firstHeroAvatar,
    IHeroResource? secondHeroAvatar,
    IHeroResource? thirdHeroAvatar
);
