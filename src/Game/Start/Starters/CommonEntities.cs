using Viruzurive.Game.Metagame.Economy.Collecting;
using Viruzurive.Game.Metagame.Economy.DailyBonus;
using Viruzurive.Game.Metagame.Profile.ClientModes;
using Viruzurive.Game.Metagame.Profile.Cloud;
using Viruzurive.Game.Metagame.Profile.Sections;
using Viruzurive.Game.Metagame.Tutorial;

namespace Viruzurive.Game.Start.Starters;

/// <summary>What ties features together for the whole run, a line a service.</summary>
internal static class CommonEntities
{
    public static readonly StartStep[] All =
    [
        new("RewardInfoBuilder"),
        new(static services => Add(services, new ServerTimeDailyBonusStatusProvider(
            services.Require<IDailyBonusStorage>(), services.Require<ISystemInfoStorage>(), services.Require<ITutorialStorage>(), services.Require<IClock>(),
            services.Require<IConfigsRepository>().GetConfig<IDailyBonusConfig>("")!))),
        new("CityLevelProvider", static services => Add(services, new EmptyCityLevelProvider())),
        new("HeroesHealthProvider"),
        new("BattleAdsBannerUnlock"),
        new("HealHeroAdsUnlock"),
        new("MaxHeroesHealthProvider"),
        new("PremiumChestsRepository.SetCityLevelProvider"),
        new("DailyBonusEndNotification"),
        new("DailyBonusReadyNotification"),
        new("HeroesHealedNotification"),
        new("X2ExpAnnouncementUnlockTrigger"),
        new("X2ExpAnnouncementTimeProvider"),
        new("X2ExpAvailableNotification"),
        new(static services => Add(services, new ResourcesCollectorProvider(services))),
        new("RewardBuilder"),
        new(static services => Add(services, services.Require<INetModeEntitiesFactory>().CreateUserIdProvider(services))),
        new("BattleEventsToMetagameReporter"),
    ];

    private static void Add<T>(IGameServicesProvider services, T entity) where T : class => services.Register(entity, GameData.Common);
}
