using Viruzurive.Core.Device;
using Viruzurive.Metagame.Duels.Analytics;
using Viruzurive.Metagame.Duels.Bonuses;
using Viruzurive.Player.Duels;
using Viruzurive.Player.Duels.Bonuses;
using Viruzurive.Player.Duels.Ranks;
using Viruzurive.Player.Duels.Seasons;
using Viruzurive.Player.Money;
using Viruzurive.Player.Money.Payments;
using Viruzurive.PlayerView.Equipment.Skins;
using Viruzurive.PlayerView.Profile.ClientModes;

namespace Viruzurive.Metagame.Duels.Loading;

/// <summary>Loads the bonuses that the player's gate can have. It needs the championship.</summary>
public sealed class DefendersBonusesLoader : ObjectUnderProfiler, IClientModeEntitiesLoader
{
    public void LoadModeEntities(IGameServicesProvider servicesProvider, Action<bool>? resultCallback)
    {
        IDefendersBonusesConfig config = servicesProvider.Require<IConfigsRepository>().GetConfig<IDefendersBonusesConfig>("")!;
        IDefendersBonusLevelsStorage levelsStorage = servicesProvider.Require<IDefendersBonusLevelsStorage>();
        IInterpreter interpreter = servicesProvider.Require<IInterpreter>();
        IPvpRankInfo rank = servicesProvider.Require<IPvpRankInfo>();
        PvpModeComponentsLocator locator = new();

        DefendersBonusesRepository repository = Register(new DefendersBonusesRepository(config));
        DefendersActiveBonus active = Register(
            new DefendersActiveBonus(servicesProvider.Require<IDefendersActiveBonusStorage>(), servicesProvider.Require<IPvpModeStorage>())
        );
        DefendersBonusLevelProvider levels = Register(new DefendersBonusLevelProvider(config, levelsStorage));
        DefendersBonusLevelUpPriceProvider prices = new(config, levels, servicesProvider.Require<ICurrencyRepository>());
        DefendersBonusesIconsRepository icons = new(servicesProvider.LoadSigns(), repository, levels);
        DefendersBonusInfoRepository infos = Register(
            new DefendersBonusInfoRepository(config, interpreter, icons, levels, prices, active, rank, levelsStorage)
        );
        Register(new DefendersActiveBonusInfoProvider(infos, active));

        DefendersBonusImprover improver = new(servicesProvider.Require<IInGamePaymentTransaction>(), levels, prices);
        DefendersBonusInfoDisplay display = new(
            infos,
            improver,
            servicesProvider.Require<IPvpSeason>(),
            servicesProvider.Require<IPvpSeasonEndInfo>(),
            new(locator.defendersBonusInfoViewPrefabLocation, servicesProvider, GameData.Metagame),
            servicesProvider.Require<IMessageDialog>(),
            interpreter,
            servicesProvider.Require<IAudioPlayer>()
        );
        DefendersActiveBonusSelector selector = Register(
            new DefendersActiveBonusSelector(
                infos,
                active,
                display,
                new(locator.defendersBonusesViewPrefabLocation, servicesProvider, GameData.Metagame)
            )
        );
        servicesProvider.Require<IHeroSkinController>().Attach(levels);
        servicesProvider.Track(new DefendersBonusImprovedAnalyticsEvent(levelsStorage));
        servicesProvider.Track(new DefendersBonusActivatedAnalyticsEvent(active, selector, rank));
        resultCallback?.Invoke(true);

        T Register<T>(T entity)
            where T : class
        {
            servicesProvider.Register(entity, GameData.Metagame);
            return entity;
        }
    }
}
