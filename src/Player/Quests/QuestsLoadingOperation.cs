/*
 * Builds the three quest managers, linear, limited and daily, and makes them available to the rest
 * of the game. Perform fetches the common services once, then gives each manager its own list of
 * quests and its own way to choose the next one, while the storage, the chances and QuestServices
 * are shared. Add lets each manager restore its places from the profile before it is registered.
 * The services required here must be registered before this operation runs.
 */
using Viruzurive.Core.Device;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Commands;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Numbers;
using Viruzurive.Player.Quests.Tasks;
using Viruzurive.Player.Rewards;
using Viruzurive.Player.SpellBook;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.Player.Quests;

public sealed class QuestsLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor) : LoadingOperationWithoutFailResult
{
    /// <summary>The names of the managers, in the order in which the window shows them.</summary>
    public static readonly string[] Kinds =
    [
        SubsystemIdentity.LINEAR_QUESTS,
        SubsystemIdentity.LIMITED_QUESTS,
        SubsystemIdentity.DAILY_QUESTS,
    ];

    /// <summary>
    /// As an iterator it does nothing until the caller first moves it. Then all three managers are
    /// built, loaded and registered in one step, before the only yield.
    /// </summary>
    public override IEnumerator Perform()
    {
        IQuestsStorage storage = servicesProvider.Require<IQuestsStorage>();
        IInterpreter interpreter = servicesProvider.Require<IInterpreter>();
        IRewardBuilder rewards = servicesProvider.Require<IRewardBuilder>();
        IRandom<int> random = servicesProvider.Require<IRandom<int>>();
        IConfigsRepository configs = servicesProvider.Require<IConfigsRepository>();
        IGameConfig game = configs.GetConfig<IGameConfig>("")!;
        QuestServices services = new(
            storage,
            new QuestsBuilder(servicesProvider.Require<ITasksFactory>(), rewards, interpreter, storage),
            servicesProvider.Require<IRewardInfoBuilder>(),
            rewards,
            servicesProvider.Require<IClock>(),
            interpreter,
            servicesProvider.Require<IDoubleRewardsModel>(),
            servicesProvider.Require<IAnalyticsTracker>()
        );
        QuestChances chances = new(
            servicesProvider.Require<ICityBuildingStructure>(),
            servicesProvider.Require<IProvincesProvider>(),
            servicesProvider.Require<IWarmodeStorage>(),
            configs.GetConfig<IChaptersConfig>("")!,
            servicesProvider.Require<IHeroesRepository>(),
            servicesProvider.Require<IHeroCommandsRepository>(),
            configs.GetConfig<ISpellBookRepository>("")!,
            servicesProvider.Require<ISpellBookStorage>(),
            servicesProvider.Require<IInventoryRepository>()
        );

        // A manager turns the id from its selector into an index with GetQuestIndex, so both must
        // get the same list. With another list the index could be -1.
        IQuestsConfig linear = ListOf(SubsystemIdentity.LINEAR_QUESTS),
            limited = ListOf(SubsystemIdentity.LIMITED_QUESTS),
            daily = ListOf(SubsystemIdentity.DAILY_QUESTS);
        // The chances go in twice: the selector skips impossible quests when it chooses, and the
        // manager replaces a running quest that has become impossible when it loads.
        Add(
            SubsystemIdentity.LINEAR_QUESTS,
            new LinearQuestManager(linear, new OneByOneQuestsSelector(linear, storage, LinearQuestManager.Type, chances), chances, services)
        );
        Add(
            SubsystemIdentity.LIMITED_QUESTS,
            new LimitedQuestManager(
                limited,
                game,
                new ByCityLevelQuestsSelector(
                    limited,
                    configs.GetConfig<ICityLevelQuestsGroupsConfig>("")!,
                    servicesProvider.Require<ICityLevelProvider>(),
                    random,
                    chances
                ),
                services
            )
        );
        // The selector remembers one task type per place and uses the slot number as index, so its
        // total must match the manager's activeQuestsTotal.
        Add(
            SubsystemIdentity.DAILY_QUESTS,
            new DailyQuestsManager(
                daily,
                game,
                new NotRepeatedQuestsSelector(daily, storage, game.questsSlotsTotal, DailyQuestsManager.Type, random, chances),
                services
            )
        );
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;

        IQuestsConfig ListOf(string name) => configs.GetConfig<IQuestsConfig>(name)!;
    }

    private void Add(string name, QuestsManager manager)
    {
        // Before this call the manager's arrays are empty and GetQuestInfo(0) would throw, so
        // loading comes before registering.
        manager.LoadActiveQuests();
        servicesProvider.Register(manager, name, GameData.Metagame);
    }
}
