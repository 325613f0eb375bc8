using Viruzurive.Core.Device;
using Viruzurive.Metagame.Pass.Guild;
using Viruzurive.Metagame.Pass.Rewards;
using Viruzurive.Player.Duels.Results;
using Viruzurive.Player.Money.Payments;
using Viruzurive.Player.Pass;
using Viruzurive.Player.Rewards;
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.MainScreen;
using Viruzurive.PlayerView.Messages.Reminders;
using Viruzurive.PlayerView.Profile.ClientModes;
using Viruzurive.PlayerView.Rewards;

namespace Viruzurive.Metagame.Pass;

/// <summary>All that the player sees of the season's pass. It comes after the duels, whose results it asks for.</summary>
public sealed class BattlePassLoader : ObjectUnderProfiler, IClientModeEntitiesLoader
{
    public void LoadModeEntities(IGameServicesProvider servicesProvider, Action<bool>? resultCallback)
    {
        BattlePassRemoteStorage storage = servicesProvider.Require<BattlePassRemoteStorage>();
        IConfigsRepository configs = servicesProvider.Require<IConfigsRepository>();
        IMessageDialog messageDialog = servicesProvider.Require<IMessageDialog>();
        IQuestionDialog questionDialog = servicesProvider.Require<IQuestionDialog>();
        IAudioPlayer audioPlayer = servicesProvider.Require<IAudioPlayer>();
        IRewardsModel rewardsModel = servicesProvider.Require<IRewardsModel>();
        IWidgetsStatusProvider widgets = servicesProvider.Require<IWidgetsStatusProvider>();
        IBattlePassUnlockCondition unlockCondition = servicesProvider.Require<IBattlePassUnlockCondition>();
        IBattlePassSeason season = servicesProvider.Require<IBattlePassSeason>();
        IBattlePassRewardsInfo rewards = servicesProvider.Require<IBattlePassRewardsInfo>();
        IGuildPassDailyChestOpenTime chestTime = servicesProvider.Require<IGuildPassDailyChestOpenTime>();
        PassComponentsLocator locator = new();

        GuildPassDailyRewardPresenter dailyReward = new(
            configs.GetConfig<IGuildPassDailyRewardConfig>("")!,
            storage,
            servicesProvider.Require<IGuildPassDailyRewardReceivedTime>(),
            servicesProvider.Require<IRewardBuilder>(),
            rewardsModel
        );
        GuildPassSeller seller = new(
            servicesProvider.Require<ISeller>(),
            servicesProvider.Require<IPaymentsStorage>(),
            storage,
            season,
            dailyReward,
            messageDialog,
            audioPlayer,
            new GuildPassSellerViewLoader(locator.guildPassSellerViewPrefabLocation, servicesProvider)
        );
        BattlePassStageManualUnlocker unlocker = new(
            configs.GetConfig<IBattlePassStagesUnlockConfig>("")!.unlockStagePrice,
            servicesProvider.Require<IInterpreter>(),
            questionDialog,
            messageDialog,
            season,
            servicesProvider.Require<IBattlePassStagesOpener>(),
            servicesProvider.Require<IInGamePaymentTransaction>()
        );
        BattlePassRewardPresenter presenter = new(season, rewards, seller, unlocker, messageDialog, audioPlayer, rewardsModel);
        BattlePassPendingRewards pendingRewards = new(
            servicesProvider.Require<IBattlePassPendingRewardsStorage>(),
            servicesProvider.Require<IBattlePassPendingRewardsConverter>(),
            rewardsModel
        );
        foreach (
            object entity in (object[])
                [
                    dailyReward,
                    new GuildPassDailyRewardWatch(
                        widgets,
                        dailyReward,
                        servicesProvider.Require<IGameStarter>(),
                        servicesProvider.Require<NewsQueue>()
                    ),
                    seller,
                    presenter,
                    pendingRewards,
                    new BattlePass(
                        new(season, servicesProvider.Require<IBattlePassVictimsCounter>(), rewards, storage),
                        pendingRewards,
                        servicesProvider.Require<IPvpChampionship>(),
                        presenter,
                        seller,
                        new(locator.battlePassViewPrefabLocation, servicesProvider, GameData.Metagame)
                    ),
                    new GuildPassDailyChest(storage, unlockCondition, chestTime, seller, questionDialog, messageDialog),
                ]
        )
            servicesProvider.Register(entity, GameData.Metagame);

        if (servicesProvider.Get<INotificationFactory>() is { } reminders)
        {
            IClock clock = servicesProvider.Require<IClock>();
            servicesProvider.AddReminders(
                GameData.Metagame,
                new GuildPassDailyChestReadyNotification(
                    reminders.ContentOf(GuildPassDailyChestReadyNotification.notificationId),
                    clock,
                    storage,
                    chestTime
                ),
                new BattlePassEndSoonNotification(
                    reminders.ContentOf(BattlePassEndSoonNotification.notificationId),
                    clock,
                    season,
                    unlockCondition
                )
            );
        }
        resultCallback?.Invoke(true);
    }
}

internal sealed class PassComponentsLocator : ObjectUnderProfiler
{
    public ComponentLocator battlePassViewPrefabLocation => new("Metagame/UI/Widgets/BattlePassView");
    public ComponentLocator guildPassSellerViewPrefabLocation => new("Metagame/UI/Dialogs/GuildPassSellerView");
}
