/*
 * Turns a type name and JSON parameters into an ITask. Create checks the parameters, then its
 * switch pairs a value to read with the event that announces its changes, in a TaskCounter. Count
 * makes of it a task that measures growth since the start, See one whose condition is met or not;
 * unique inventories and the city's level have classes of their own. The private helpers mostly
 * differ in the event they subscribe to. Values are computed anew at each reading, so the counters
 * hold no totals.
 */
using Viruzurive.Core.Device;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Statistics;
using Viruzurive.Player.Warmode;

namespace Viruzurive.Player.Quests.Tasks;

/// <summary>Makes tasks of their type and their parameters, as quests and achievements write them.</summary>
public interface ITasksFactory
{
    /// <param name="parameters">The task's parameters as JSON text.</param>
    /// <param name="title">The task's title, already translated. So is the description.</param>
    /// <exception cref="ArgumentException">There is no such type, or a parameter makes no sense.</exception>
    ITask Create(string taskId, string taskType, string parameters, string title, string description, ITasksStorage storage);
}

/// <summary>A new type of task is a line here, and one in <see cref="TaskParameters"/>.</summary>
public sealed class TasksFactory(
    ICityBuildingStructure buildings,
    IWarmodeStorage warmodeStorage,
    ICityLevelProvider cityLevelProvider,
    IHeroesRepository heroes,
    IUserStatistics statistics,
    IInventoryRepository inventories,
    IInterpreter interpreter,
    ICityNameChangingProvider cityName
) : ObjectUnderProfiler, ITasksFactory
{
    /// <summary>
    /// Making a task may already subscribe it to an event. A caller that drops it unfinished has to
    /// call Release, or the event's source goes on holding and calling it.
    /// </summary>
    public ITask Create(string taskId, string taskType, string parameters, string title, string description, ITasksStorage storage)
    {
        // Throws for an unknown type or an absent parameter before anything is subscribed. The
        // table there and the switch here must name the same types: one that only the switch knows
        // is refused here, one that only the table knows ends in the last arm.
        TaskParameters config = new(taskType, parameters);
        IUserStatistics s = statistics;
        // Upgrade totals leave out the first level. Buildings of grades 3, 1 and 0 give 2 + 0 + 0
        // = 2, where the clamp keeps grade 0 from counting as -1; received inventories of levels 4
        // and 1 give 3 + 0 = 3. Hero ids are put in upper case before the lookup, while building
        // names are used as written.
        return taskType switch
        {
            "USE_SPELL" => Count(
                Spells(
                    config.Pick(
                        () => s.fireSpellsUsageTotal,
                        () => s.earthSpellsUsageTotal,
                        () => s.airSpellsUsageTotal,
                        () => s.waterSpellsUsageTotal,
                        () => s.spellsUsedTotal
                    )
                )
            ),
            "SPEND_ELEMENTS" => Count(
                Elements(
                    config.Pick(
                        () => s.fireElementsSpentTotal,
                        () => s.earthElementsSpentTotal,
                        () => s.airElementsSpentTotal,
                        () => s.waterElementsSpentTotal,
                        () => s.allElementsSpentTotal
                    )
                )
            ),
            "GATHER_ELEMENTS" => Count(
                Elements(
                    config.Pick(
                        () => s.fireElementsGatheredTotal,
                        () => s.earthElementsGatheredTotal,
                        () => s.airElementsGatheredTotal,
                        () => s.waterElementsGatheredTotal,
                        () => s.allElementsGatheredTotal
                    )
                )
            ),
            "USE_SPELLS_SPELL_BOOK" => Count(
                Book(
                    config.Pick(
                        () => s.spellBookSpellsWithFireElementTotal,
                        () => s.spellBookSpellsWithEarthElementTotal,
                        () => s.spellBookSpellsWithAirElementTotal,
                        () => s.spellBookSpellsWithWaterElementTotal,
                        () => s.spellBookSpellsTotal
                    )
                )
            ),
            "SPEND_ELEMENTS_SPELL_BOOK" => Count(
                Book(
                    config.Pick(
                        () => s.spellBookFireElementsSpendTotal,
                        () => s.spellBookEarthElementsSpendTotal,
                        () => s.spellBookAirElementsSpendTotal,
                        () => s.spellBookWaterElementsSpendTotal,
                        () => s.spellBookAllElementsSpendTotal
                    )
                )
            ),
            "UNLOCK_SPELLS_SPELL_BOOK" => Count(Book(() => s.unlockedSpellBookSpellsTotal)),
            "UPGRADE_SPELLS_SPELL_BOOK" => Count(Book(() => s.upgradedSpellBookSpellsTotal)),
            "DEFEAT_ARMIES" => Count(Battles(() => s.armiesDefeated)),
            "KILL_HEROES" => Count(Battles(() => s.killedHeroesTotal)),
            "CAUSE_DAMAGE" => Count(Battles(() => s.causedDamage)),
            "HEAL_ALLY" => Count(Battles(() => s.restoredAlliesXP)),
            "WIN_BATTLES_WITH_HERO_KINDRED" => CountWins(config.Get<string>("kindred"), "KINDRED", s.GetBattlesWonWithKindred),
            "WIN_BATTLES_WITH_HERO_RACE" => CountWins(config.Get<string>("race"), "RACE", s.GetBattlesWonWithRace),
            "GRAB_PROVINCES" => Count(
                new(() => s.grabProvincesTotal, f => s.OnProvincesStatisticsChanged += f, f => s.OnProvincesStatisticsChanged -= f)
            ),
            "SAVE_UP_CURRENCY" => Count(SavedUp(config.Get<string>("currency"))),
            "LEVEL_UP_HEROES" => Count(
                new(() => s.heroesUpgradesTotal, f => s.OnHeroesStatisticsChanges += f, f => s.OnHeroesStatisticsChanges -= f)
            ),
            "OPEN_CHESTS" => Count(
                new(() => s.chestsOpened, f => s.OnLootboxStatisticsChanged += f, f => s.OnLootboxStatisticsChanged -= f)
            ),
            "TOWER_STEPS_FINISHED" => Count(
                new(() => s.stepsCompleted, f => s.OnTowerStatisticsChanged += f, f => s.OnTowerStatisticsChanged -= f)
            ),
            "TAKE_DAILY_BONUS" => Count(
                new(() => s.bonusesTaken, f => s.OnDailyBonusStatisticsChanged += f, f => s.OnDailyBonusStatisticsChanged -= f)
            ),
            "UPGRADE_BUILDINGS" => Count(
                Buildings(() =>
                    buildings
                        .buildingsNames.Select(name => buildings.GetBuildingBy(name)!)
                        .Sum(static house => Math.Clamp(house.currentGradeLevel - 1, 0, house.maximumGradeLevel))
                )
            ),
            "UPGRADE_INVENTORIES" => Count(Things(() => AllThings().Where(thing => thing.received).Sum(thing => thing.currentLevel - 1))),
            "FULLY_UPGRADE_INVENTORIES" => Count(Things(() => AllThings().Count(thing => thing.currentLevel == thing.levelsTotal))),
            "RECEIVE_UNIQUE_INVENTORIES" => new ReceiveUniqueInventoriesTask(
                taskId,
                title,
                description,
                config.Get<int>("amount"),
                storage,
                inventories
            ),
            "ACHIEVE_LEVEL" => new AchieveCityLevelTask(taskId, title, description, config.Get<int>("level"), cityLevelProvider),
            "UPGRADE_HERO" => See(HeroAt(config.Get<string>("hero_id").ToUpperInvariant(), config.Get<int>("level"))),
            "IMPROVE_BUILDING" => See(BuildingAt(config.Get<string>("building_name"), config.Get<int>("grade"))),
            "CHANGE_CITY_NAME" => See(
                new(
                    () => cityName.isCityNameAlreadyChanged ? 1 : 0,
                    f => cityName.OnCityNameChanged += f,
                    f => cityName.OnCityNameChanged -= f
                )
            ),
            "CONQUE_PROVINCE" => See(ProvinceOfUser(config.Get<int>("province_id"))),
            _ => throw new ArgumentException($"Invalid task type {taskType}."),
        };

        // Reads "amount", so a type that comes through here must require it in the table. With an
        // amount of 5 and a counter at 12 when the task starts, the goal is reached at 17.
        ITask Count(TaskCounter counter) => new CounterDrivenTask(taskId, title, description, config.Get<int>("amount"), storage, counter);
        // Takes no storage, because the condition is read from the game's state. A hero who
        // already has the wanted level makes a task that is complete at once.
        ITask See(TaskCounter condition) => new SimpleTask(taskId, title, description, condition);

        // For the kind "RACE" and the trait "elf", "{race}" in the description becomes the
        // translation of "default/ID_ELF_RACE_NAME". The statistics are asked for the trait as the
        // parameters spell it.
        ITask CountWins(string trait, string kind, Func<string, int> won)
        {
            // Has to come before Count, which reads this same captured variable when it makes the
            // task. "{amount}" is left for CounterDrivenTask to fill.
            description = description.Replace(
                $"{{{kind.ToLowerInvariant()}}}",
                interpreter.Translate($"default/ID_{trait.ToUpperInvariant()}_{kind}_NAME")
            );
            return Count(Battles(() => won(trait)));
        }
    }

    /// <summary>
    /// The follower is added to the event as it is. Leave can remove it without a stored handler,
    /// since two delegates of the same method and object are equal.
    /// </summary>
    private TaskCounter Spells(Func<int> value) =>
        new(value, f => statistics.OnSpellsStatisticsChanged += f, f => statistics.OnSpellsStatisticsChanged -= f);

    /// <summary>
    /// Serves both spent and gathered elements, so a task may be called when its own total hasn't
    /// moved. It then reports the same progress again.
    /// </summary>
    private TaskCounter Elements(Func<int> value) =>
        new(value, f => statistics.OnElementsStatisticsChanged += f, f => statistics.OnElementsStatisticsChanged -= f);

    private TaskCounter Book(Func<int> value) =>
        new(value, f => statistics.OnSpellBookStatisticsChanged += f, f => statistics.OnSpellBookStatisticsChanged -= f);

    private TaskCounter Battles(Func<int> value) =>
        new(value, f => statistics.OnBattleStatisticsChanged += f, f => statistics.OnBattleStatisticsChanged -= f);

    /// <summary>
    /// Which building was upgraded doesn't matter, as the value is worked out anew from the
    /// structure.
    /// </summary>
    private TaskCounter Buildings(Func<int> value) =>
        Follow<Action<ICityBuilding>>(
            value,
            f => _ => f(),
            f => buildings.OnBuildingUpgradeFinished += f,
            f => buildings.OnBuildingUpgradeFinished -= f
        );

    /// <summary>
    /// Only upgrades are announced. An inventory received at level 1 adds 1 - 1 = 0 to the upgrade
    /// total, so that total loses nothing by it.
    /// </summary>
    private TaskCounter Things(Func<int> value) =>
        Follow<Action<IInventory, IUpgradedInventoryInfo>>(
            value,
            f => (_, _) => f(),
            f => inventories.OnInventoryUpgraded += f,
            f => inventories.OnInventoryUpgraded -= f
        );

    /// <summary>
    /// The event doesn't say which currency changed; the amount is asked for by name at each
    /// reading.
    /// </summary>
    private TaskCounter SavedUp(string currency) =>
        new(
            () => statistics.GetCurrencySavedUpAmount(currency),
            f => statistics.OnCurrenciesStatisticsChanged += f,
            f => statistics.OnCurrenciesStatisticsChanged -= f
        );

    /// <summary>
    /// If GetHeroBy gives null, the comparison is false and the condition simply isn't met. A level
    /// above the wanted one counts as well.
    /// </summary>
    private TaskCounter HeroAt(string hero, int level) =>
        Follow<Action<IHero>>(
            () => heroes.GetHeroBy(hero)?.currentLevel >= level ? 1 : 0,
            f => _ => f(),
            f => heroes.OnHeroLevelChanged += f,
            f => heroes.OnHeroLevelChanged -= f
        );

    /// <summary>
    /// Gives 1 or 0 because SimpleTask tests for a value above zero. The question is asked again
    /// after any building's upgrade.
    /// </summary>
    private TaskCounter BuildingAt(string building, int grade) => Buildings(() => buildings.IsBuildingBuilt(building, grade) ? 1 : 0);

    /// <summary>
    /// Whether the player owns a province. The counter reports no changes: the task's owner reads it when the map or the city opens.
    /// </summary>
    private TaskCounter ProvinceOfUser(int province) =>
        new(() => warmodeStorage.GetProvinceBelongToUser(province) ? 1 : 0, static _ => { }, static _ => { });

    /// <summary>
    /// OfType drops the ids for which GetInventory gives null. The sequence is lazy, so each
    /// reading of a counter goes through the inventories again.
    /// </summary>
    private IEnumerable<IInventory> AllThings() => inventories.availableInventories.Select(inventories.GetInventory).OfType<IInventory>();

    /// <summary>Follows an event that has arguments which the task doesn't need.</summary>
    private static TaskCounter Follow<T>(Func<int> value, Func<Action, T> adapt, Action<T> add, Action<T> remove)
        where T : Delegate
    {
        // Each adapted lambda is a new delegate, so the one that was added is kept here for
        // removal. Leave must therefore come after Follow, and a counter can have only one
        // follower at a time: a second Follow would overwrite the handler of the first. The tasks
        // keep to this with their following flag.
        T? handler = null;
        return new(value, changed => add(handler = adapt(changed)), _ => remove(handler!));
    }
}
