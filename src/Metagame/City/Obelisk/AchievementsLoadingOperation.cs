/*
 * Builds the obelisk's achievements and its model, and registers them among the game's services.
 * AchievementsLoadingOperation turns each entry of the configuration into an Achievement, hands it
 * to the controller, adds the achievement for watching ads, and registers them together as one
 * repository. ObeliskModelLoadingOperation takes that repository back out to build the
 * ObeliskModel, so it must run after the first operation. The services required here must be
 * registered before either runs.
 */
using Viruzurive.Core.Device;
using Viruzurive.Metagame.City.Actions;
using Viruzurive.Player.Ads;
using Viruzurive.Player.City;
using Viruzurive.Player.Quests;
using Viruzurive.Player.Quests.Tasks;
using Viruzurive.Player.Rewards;
using Viruzurive.PlayerView.Ads;
using Viruzurive.PlayerView.Messages.News;

namespace Viruzurive.Metagame.City.Obelisk;

public interface IAchievementComponentsRepository
{
    IWatchAdAchievement watchAdAchievement { get; }
    IAchievementsController achievementsController { get; }
    IAchievementInfoBuilder achievementsInfoBuilder { get; }
}

/// <summary>
/// Groups the parts so that they are registered, found and released as one service.
/// </summary>
public sealed class AchievementComponentsRepository(
    IWatchAdAchievement watchAdAchievement,
    IAchievementsController achievementsController,
    IAchievementInfoBuilder achievementsInfoBuilder
) : ObjectUnderProfiler, IAchievementComponentsRepository, IReleasable
{
    public IWatchAdAchievement watchAdAchievement { get; } = watchAdAchievement;
    public IAchievementsController achievementsController { get; } = achievementsController;
    public IAchievementInfoBuilder achievementsInfoBuilder { get; } = achievementsInfoBuilder;

    /// <summary>
    /// Passes the release on to the two parts that hold subscriptions or tasks; the builder of
    /// infos has nothing to let go.
    /// </summary>
    public void Release()
    {
        watchAdAchievement.Release();
        achievementsController.Release();
    }
}

/// <summary>
/// Being an iterator, Perform does nothing until it is first advanced; then all its work up to the
/// yield is done in one step.
/// </summary>
public sealed class AchievementsLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        IInterpreter interpreter = servicesProvider.Require<IInterpreter>();
        IAchievementsStorage storage = servicesProvider.Require<IAchievementsStorage>();
        IRewardBuilder rewardBuilder = servicesProvider.Require<IRewardBuilder>();
        IRewardInfoBuilder rewardInfoBuilder = servicesProvider.Require<IRewardInfoBuilder>();
        IConfigsRepository configs = servicesProvider.Require<IConfigsRepository>();

        AchievementsController controller = new(servicesProvider.Require<ICityBuildingStructure>());
        // The configuration must be in the repository by now: the loop reads its total at once and
        // would fail on null.
        IAchievementsConfig config = configs.GetConfig<IAchievementsConfig>("")!;
        // Goes through the configuration in order, so an achievement has the same index in the
        // controller as in the configuration.
        for (int i = 0; i < config.achievementsTotal; i++)
        {
            IAchievementSettings settings = config.GetAchievementSettings(i);
            // May start the achievement at once, if the obelisk's grade already suffices.
            controller.AddAchievement(
                new Achievement(
                    settings.id,
                    interpreter.Translate(settings.descriptionId),
                    settings.obeliskLevel,
                    settings.taskType,
                    settings.tasks,
                    storage,
                    servicesProvider.Require<ITasksFactory>(),
                    rewardBuilder,
                    rewardInfoBuilder,
                    servicesProvider.Require<IAnalyticsTracker>()
                )
            );
        }
        // Shares the storage and the reward builders with the staged achievements. Its rewards and
        // its ads controller are found by an identity, since they are asked for as particular
        // instances of their interfaces.
        WatchAdAchievement watchAdAchievement = new(
            servicesProvider.Require<IRewardsRepository>(SubsystemIdentity.AD_ACHIEVEMENT_REWARDS),
            servicesProvider.Require<ICityLevelProvider>(),
            storage,
            rewardBuilder,
            rewardInfoBuilder,
            servicesProvider.Require<IMessageDialog>(),
            interpreter,
            servicesProvider.Require<IAdsController>(SubsystemIdentity.ACHIEVEMENT_ADS_CONTROLLER),
            servicesProvider.Require<IAudioPlayer>(),
            configs.GetConfig<IAdsConfig>("")!.adsUnlockCityLevel
        );
        // Comes after the loop, so whoever finds the repository gets a controller with its full
        // list.
        servicesProvider.Register(
            new AchievementComponentsRepository(watchAdAchievement, controller, new AchievementInfoBuilder(interpreter)),
            GameData.Metagame
        );
        // Added when the work is done, so the indicator doesn't run ahead of what is registered.
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }
}

/// <summary>
/// Adds nothing to the progress indicator, and so takes no factor.
/// </summary>
public sealed class ObeliskModelLoadingOperation(IGameServicesProvider servicesProvider) : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        IAchievementComponentsRepository achievements = servicesProvider.Require<IAchievementComponentsRepository>();
        servicesProvider.Register(
            new ObeliskModel(
                achievements.watchAdAchievement,
                servicesProvider.Require<IInterpreter>(),
                servicesProvider.Require<IRewardInfoBuilder>(),
                achievements.achievementsController,
                achievements.achievementsInfoBuilder,
                servicesProvider.Require<INewsRepository>(),
                servicesProvider.Require<IActionsUpgradeController>()
            ),
            GameData.Metagame
        );
        // Makes the method an iterator, as its return type is used here, and ends it within its
        // first step, with no wait.
        yield break;
    }
}
