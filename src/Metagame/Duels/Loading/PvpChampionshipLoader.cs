using Viruzurive.Core.Device;
using Viruzurive.Metagame.Duels.Analytics;
using Viruzurive.Metagame.Duels.Championship;
using Viruzurive.Player.Duels;
using Viruzurive.Player.Duels.Bonuses;
using Viruzurive.Player.Duels.Ranks;
using Viruzurive.Player.Duels.Results;
using Viruzurive.Player.Duels.Seasons;
using Viruzurive.Player.Money;
using Viruzurive.Player.Online;
using Viruzurive.Player.Rewards;
using Viruzurive.PlayerView.Equipment.Skins;
using Viruzurive.PlayerView.Profile.ClientModes;
using Viruzurive.PlayerView.Rewards;

namespace Viruzurive.Metagame.Duels.Loading;

/// <summary>
/// Loads the championship: glory, ranks and months, and how results reach the player. All other loaders of the duels come after it.
/// </summary>
public sealed class PvpChampionshipLoader : ObjectUnderProfiler, IClientModeEntitiesLoader
{
    public void LoadModeEntities(IGameServicesProvider servicesProvider, Action<bool>? resultCallback)
    {
        PvpModeStorage storage = servicesProvider.Require<PvpModeStorage>();
        IMessageDialog messageDialog = servicesProvider.Require<IMessageDialog>();
        IInterpreter interpreter = servicesProvider.Require<IInterpreter>();
        IAudioPlayer audioPlayer = servicesProvider.Require<IAudioPlayer>();
        IRewardBuilder rewardBuilder = servicesProvider.Require<IRewardBuilder>();
        IRewardsModel rewardsModel = servicesProvider.Require<IRewardsModel>();
        IConfigsRepository configs = servicesProvider.Require<IConfigsRepository>();
        IPvpRanksConfig ranksConfig = configs.GetConfig<IPvpRanksConfig>("")!;

        PvpRank rank = new(
            ranksConfig,
            storage,
            new NewPvpRankCongratulation(messageDialog, rewardsModel, rewardBuilder, interpreter, audioPlayer)
        );
        IHeroSkinModel skins = servicesProvider.Require<IHeroSkinModel>();
        rank.OnSeasonBestAchieved += achieved => skins.OnEvent(new GainPvpRankEvent(achieved));
        PvpRankCalculator calculator = new(rank, servicesProvider.Require<ICurrencyRepository>());
        PvpRankInfo rankInfo = new(storage, ranksConfig);

        PvpSeasonStartRewardProvider startReward = new(rewardBuilder, ranksConfig, rankInfo, storage);
        NewPvpSeasonStartCongratulation seasonCongratulation = new(messageDialog, startReward, rewardsModel);
        NewPvpSeasonPreparationCompositeAction preparation = new();
        preparation.Add(new ResetMaxAchievedRankPvpSeasonPreparationAction(storage));
        preparation.Add(
            new ResetDefendersBonusesPvpSeasonPreparationAction(
                new DefendersBonusesCleaner(configs.GetConfig<IDefendersBonusesConfig>("")!, storage)
            )
        );
        PvpSeasonStarter seasonStarter = new(
            new NewPvpSeasonRankInitializer(ranksConfig, calculator, rankInfo),
            seasonCongratulation,
            preparation,
            startReward
        );
        PvpSeasonPages pages = new(
            storage,
            storage,
            ranksConfig,
            servicesProvider.Require<ICurrencyRepository>(),
            configs.GetConfig<IDefendersBonusesConfig>("")!,
            storage
        );
        ActivePvpSeason activeSeason = new(storage, seasonStarter, storage, pages);
        PvpSeason season = new(activeSeason, calculator, servicesProvider.Require<IClock>());

        IGameServerRequest request = servicesProvider.Require<IGameServerRequest>();
        PvpBattlesResultReceiver receiver = new(
            new InterruptedPvpBattlesFinalizer(request),
            new PvpBattleResultRequest(request, new PvpBattleResultResponseParser(), storage),
            messageDialog
        );
        PvpBattleResultHandler handler = new(season, storage, storage);
        PvpRankChangesDisplay rankChanges = new(activeSeason, rankInfo, messageDialog, interpreter, audioPlayer);
        PvpChampionship championship = new(
            new PvpChampionshipResultsSynchronizer(receiver, handler, servicesProvider.Require<IWaitDialog>()),
            season,
            rankChanges
        );

        PvpRanksStateInfoRepository ranks = new(
            ranksConfig,
            new PvpRankRewardInfoBuilder(ranksConfig, rewardBuilder, servicesProvider.Require<IRewardInfoBuilder>()),
            rankInfo
        );
        foreach (
            object entity in (object[])
                [
                    seasonCongratulation,
                    rankChanges,
                    season,
                    rankInfo,
                    rank,
                    championship,
                    new PvpSeasonActivityRecorder(season, storage),
                    new PvpRanksDisplay(ranks, season, season, new PvpRanksDisplayViewLoader(servicesProvider)),
                    new PvpChampionshipProgressInfo(rankInfo, calculator),
                ]
        )
            servicesProvider.Register(entity, GameData.Metagame);

        foreach (
            PvpAnalyticsEvent counted in (PvpAnalyticsEvent[])
                [
                    new PvpRankAchievedAnalyticsEvent(storage),
                    new DefendersBonusHelpedWinAnalyticsEvent(handler, storage, storage.currentRank),
                    new DefendersSkinHelpedWinAnalyticsEvent(handler, storage, storage.currentRank),
                    new AttackSkinHelpedWinAnalyticsEvent(handler, storage, storage.currentRank),
                ]
        )
            servicesProvider.Track(counted);
        resultCallback?.Invoke(true);
    }
}
