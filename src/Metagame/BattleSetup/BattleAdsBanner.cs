/*
 * Alternates a banner at the top of the screen with pauses while a battle lasts, and decides
 * during loading whether the battle gets one at all. Show and Hide each schedule the other, so one
 * pending task keeps the cycle going until Deactivate cancels it. The loading operation creates
 * the cycle, starts it and registers it among the battle's services.
 */
using Viruzurive.BattleScene;
using Viruzurive.Player.Ads;
using Viruzurive.Player.City;
using Viruzurive.PlayerView.Ads;

namespace Viruzurive.Metagame.BattleSetup;

public interface IBattleAdsBanner
{
    void Activate();
    void Deactivate();
}

/// <summary>Shows an advertisement for a while, takes it away for a while, and so on until the battle is left.</summary>
public sealed class BattleAdsBanner(
    ITasksScheduler tasksScheduler,
    IBattleAdsBannersTimeConfig timeConfig,
    IAdsBanner banner,
    int bannerWidth
) : ObjectUnderProfiler, IBattleAdsBanner, IReleasable
{
    /// <summary>
    /// The task scheduled last, which is the only one that Deactivate can cancel.
    /// </summary>
    private IDelayedTask? currentTask;

    /// <summary>
    /// Begins with a pause, not with a banner. Call it once before each Deactivate: a second call
    /// would start another cycle beside the first.
    /// </summary>
    public void Activate() => Schedule(Show, timeConfig.firstBattleAdsBannerDelay);

    public void Deactivate()
    {
        banner.HideBanner();
        if (currentTask is not null)
            tasksScheduler.CancelTask(currentTask);
        currentTask = null;
    }

    public void Release() => Deactivate();

    private void Show()
    {
        banner.ShowBanner(AdsBannerPosition.AtScreenTop, bannerWidth);
        Schedule(Hide, timeConfig.battleAdsBannerPresentationDelay);
    }

    private void Hide()
    {
        banner.HideBanner();
        Schedule(Show, timeConfig.betweenBattleAdsBannersDelay);
    }

    private void Schedule(Action next, int seconds) => tasksScheduler.AddTask(currentTask = new BannerCooldownTask(next), seconds);

    private sealed class BannerCooldownTask(Action ended) : IDelayedTask
    {
        public void Execute() => ended();
    }
}

/// <summary>Loads the advertisements of a battle. The battle's controls are loaded before, since they hold the place for them.</summary>
public sealed class BattleAdsBannerLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        IConfigsRepository configs = servicesProvider.Require<IConfigsRepository>();
        // The checks run in this order, so storage and city level are only asked for when there is
        // a banner service. With an unlock level of 5, a city of level 5 passes and one of level 4
        // doesn't.
        if (
            servicesProvider.Get<IAdsBanner>() is { } banner
            && servicesProvider.Require<IAdsStorage>().battleAdsBannersAvailable
            && servicesProvider.Require<ICityLevelProvider>().currentCityLevel >= configs.GetConfig<IAdsConfig>("")!.bannerUnlockCityLevel
        )
        {
            BattleAdsBanner shown = new(
                servicesProvider.Require<ITasksScheduler>(),
                configs.GetConfig<IBattleAdsBannersTimeConfig>("")!,
                banner,
                SceneManager.Running.uiGameHud.GetAdsBannerWidth()
            );
            shown.Activate();
            servicesProvider.Register(shown, GameData.Battle);
        }
        // Added with or without a banner, so that the loading bar gets its full share.
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }
}
