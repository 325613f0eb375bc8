/*
 * Builds the objects of the pass by hand and registers them for the rest of the game. Perform
 * first fetches the storage, configs and clock, which must be available by then, then creates the
 * objects in the order of their dependencies. All of them work on the same
 * BattlePassRemoteStorage, so what one saves the others see at once.
 */
using Viruzurive.Player.City;
using Viruzurive.Player.Duels;
using Viruzurive.Player.Rewards;

namespace Viruzurive.Player.Pass;

/// <summary>Loads the part of the pass that also runs during battles: it counts defeated enemies and notices the end of a season.</summary>
public sealed class BattlePassCounterLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        BattlePassRemoteStorage storage = servicesProvider.Require<BattlePassRemoteStorage>();
        IConfigsRepository configs = servicesProvider.Require<IConfigsRepository>();
        IBattlePassSeasonsConfig seasons = configs.GetConfig<IBattlePassSeasonsConfig>("")!;
        IClock clock = servicesProvider.Require<IClock>();

        BattlePassStagesOpener opener = new(seasons, storage, storage);
        // The counter gets the number itself and not the config, so it keeps the value read here.
        BattlePassVictimsCounter counter = new(storage, configs.GetConfig<IBattlePassStagesUnlockConfig>("")!.victimsToUnlockStage, opener);
        BattlePassUnlockCondition unlockCondition = new(
            servicesProvider.Require<ICityLevelProvider>(),
            configs.GetConfig<IPvpModeGeneralConfig>("")!.pvpModeUnlockCityLevel,
            clock
        );
        // This, the repository and the pages aren't registered: they are reached only through the
        // objects that hold them.
        BattlePassIdProvider tables = new(seasons, storage);
        BattlePassRewardsRepository rewards = new(seasons, servicesProvider.Require<IStageRewardBuilder>());
        // The storage is passed five times because it fills five separate interfaces.
        BattlePassPendingRewardsStorage pendingRewards = new(storage, storage, storage, storage, storage, seasons);
        // The array is complete before the first Register call, so these objects get each other
        // only through their constructors.
        foreach (
            object entity in (object[])
                [
                    counter,
                    opener,
                    unlockCondition,
                    pendingRewards,
                    new BattlePassPendingRewardsConverter(rewards, servicesProvider.Require<IRewardBuilder>()),
                    new BattlePassSeason(storage, new BattlePassPages(storage, tables), pendingRewards, tables, unlockCondition, clock),
                    new BattlePassRewardsInfo(seasons, tables, rewards, storage),
                    new GuildPassDailyChestOpenTime(storage, clock),
                    new GuildPassDailyRewardReceivedTime(storage, clock),
                ]
        )
            servicesProvider.Register(entity, GameData.Common);
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        // Makes the method an iterator: nothing above runs until the caller first advances it, and
        // then all of it runs in one step.
        yield return null;
    }
}
