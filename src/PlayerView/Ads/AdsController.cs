/*
 * Stands between the game and the ads provider and decides who may see a rewarded film. A caller
 * first asks rewardsAdsAvailable, then IsRewardAdLoaded, then calls ShowRewardedAd and learns from
 * the callback whether to pay. AdsController checks the pause and the shared limits, while its
 * subclasses add the limit, pause and counter of one kind. The watch counters are shared by the
 * controllers, but the time of the last film belongs to each one. SimpleAdsController goes without
 * counting.
 */
using Viruzurive.Player.Ads;

namespace Viruzurive.PlayerView.Ads;

/// <summary>Offers one kind of rewarded film. Each kind has limits of its own, beside those that all kinds share.</summary>
public abstract class AdsController : ObjectUnderProfiler, IAdsController
{
    private readonly IAdsProvider provider;
    private readonly IClock clock;
    private readonly IAdsChance chance;
    /// <summary>
    /// Kept only in memory and for this controller, so a film of one kind doesn't start the pause
    /// of another. It begins at 0, so the first pause is measured from game time 0.
    /// </summary>
    private int lastAdWatchedTime;

    protected AdsController(
        IAdsFrequencyProvider frequencyProvider,
        IAdsWatchedController watchController,
        IAdsProvider provider,
        IAdsChance chance,
        IClock clock
    )
    {
        this.frequencyProvider = frequencyProvider;
        this.watchController = watchController;
        this.provider = provider;
        this.chance = chance;
        this.clock = clock;
        // Asks for films early, since loading takes time and ShowRewardedAd doesn't wait for it.
        provider.RequestNewAds();
    }

    // The chance comes last: it is drawn only when nothing else stands against a film.
    public bool rewardsAdsAvailable =>
        clock.gameTime - lastAdWatchedTime > pauseBetweenAds
        && watchController.rewardsAdsWatchedToday < frequencyProvider.maxRewardsAdsPerDay
        && watchController.rewardsAdsWatchedPerPeriod < frequencyProvider.maxRewardsAdsPerPeriod
        && specialTypeAdsAvailable
        && chance.adsAvailable;

    protected IAdsFrequencyProvider frequencyProvider { get; }
    protected IAdsWatchedController watchController { get; }

    /// <summary>Whether this kind of film is still below its own limit for today.</summary>
    protected abstract bool specialTypeAdsAvailable { get; }
    /// <summary>
    /// In the unit of gameTime. The pause must be exceeded, not just reached: after a film at 1000
    /// with a pause of 60, the next is possible from 1061.
    /// </summary>
    protected abstract int pauseBetweenAds { get; }

    public bool IsRewardAdLoaded(Placement placement) => provider.IsReady(placement);

    /// <summary>
    /// Doesn't check limits or chance again. Asking rewardsAdsAvailable here would make a second
    /// draw and could refuse a film that was already offered.
    /// </summary>
    public void ShowRewardedAd(Placement placement, Action<bool>? finishedCallback)
    {
        if (!IsRewardAdLoaded(placement))
        {
            // Without a loaded film the caller still gets an answer, so it isn't left waiting, and
            // nothing is counted.
            finishedCallback?.Invoke(false);
            return;
        }
        provider.Watch(placement, rewarded =>
        {
            // Runs before the counting, so code in the callback still sees the counters and the
            // pause as they were before this film.
            finishedCallback?.Invoke(rewarded);
            if (!rewarded)
                return;
            // Reached only after a rewarded film. One that was broken off uses up no limit and
            // starts no pause.
            IncreaseWatchedAdsNumber();
            lastAdWatchedTime = clock.gameTime;
        });
    }

    /// <summary>
    /// Must raise the counter that specialTypeAdsAvailable compares, or the limit of this kind
    /// would never be reached.
    /// </summary>
    protected abstract void IncreaseWatchedAdsNumber();
}

public sealed class DoubleRewardAdsController(
    IAdsFrequencyProvider frequencyProvider,
    IAdsWatchedController watchController,
    IAdsProvider provider,
    IAdsChance chance,
    IClock clock
) : AdsController(frequencyProvider, watchController, provider, chance, clock)
{
    /// <summary>
    /// A limit of 3 allows films while 0, 1 or 2 were watched today; a limit of 0 switches this
    /// kind off.
    /// </summary>
    protected override bool specialTypeAdsAvailable =>
        watchController.doubleRewardsAdsWatchedToday < frequencyProvider.maxDoubleRewardAdsPerDay;
    protected override int pauseBetweenAds => frequencyProvider.doubleRewardAdsPause;

    protected override void IncreaseWatchedAdsNumber() => watchController.AddDoubleRewardsAdWatch();
}

public sealed class TelescopeAdsController(
    IAdsFrequencyProvider frequencyProvider,
    IAdsWatchedController watchController,
    IAdsProvider provider,
    IAdsChance chance,
    IClock clock
) : AdsController(frequencyProvider, watchController, provider, chance, clock)
{
    protected override bool specialTypeAdsAvailable => watchController.telescopeAdsWatchedToday < frequencyProvider.maxTelescopeAdsPerDay;
    protected override int pauseBetweenAds => frequencyProvider.telescopeAdsPause;

    protected override void IncreaseWatchedAdsNumber() => watchController.AddTelescopeAdWatch();
}

public sealed class AchievementAdsController(
    IAdsFrequencyProvider frequencyProvider,
    IAdsWatchedController watchController,
    IAdsProvider provider,
    IAdsChance chance,
    IClock clock
) : AdsController(frequencyProvider, watchController, provider, chance, clock)
{
    protected override bool specialTypeAdsAvailable =>
        watchController.achievementAdsWatchedToday < frequencyProvider.maxAchievementAdsPerDay;
    protected override int pauseBetweenAds => frequencyProvider.achievementAdsPause;

    protected override void IncreaseWatchedAdsNumber() => watchController.AddAchievementAdWatch();
}

/// <summary>Offers films without any limit. When no film is available, the player gets the reward all the same.</summary>
public sealed class SimpleAdsController(IAdsProvider provider) : ObjectUnderProfiler, IAdsController
{
    public bool rewardsAdsAvailable => true;

    public bool IsRewardAdLoaded(Placement placement) => provider.IsReady(placement);

    /// <summary>
    /// If a film is shown, its own result reaches the callback, so one that was broken off can
    /// still give false. Only a missing film counts as watched.
    /// </summary>
    public void ShowRewardedAd(Placement placement, Action<bool>? finishedCallback)
    {
        if (IsRewardAdLoaded(placement))
            provider.Watch(placement, finishedCallback);
        else
            finishedCallback?.Invoke(true);
    }
}

/// <summary>The controllers of all films that are limited, in one place.</summary>
public interface IAdsComponentsRepository
{
    IAdsController doubleRewardAdsController { get; }
    IAdsController telescopeRewardAdsController { get; }
    IAdsController achievementRewardAdsController { get; }
}

/// <summary>
/// All three must be given when the object is created, as required demands. They can be exchanged
/// later through this class, but not through the interface.
/// </summary>
public sealed class AdsComponentsRepository : IAdsComponentsRepository
{
    public required IAdsController doubleRewardAdsController { get; set; }
    public required IAdsController telescopeRewardAdsController { get; set; }
    public required IAdsController achievementRewardAdsController { get; set; }
}
