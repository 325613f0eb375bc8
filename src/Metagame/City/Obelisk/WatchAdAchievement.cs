/*
 * Keeps at most one gift at a time and gives it for a film watched to its end. A change of the
 * city's level picks the gift and stores it in serialized form, from which the constructor
 * restores it later. ShowAd runs a film if one is loaded, and otherwise offers the gift without
 * one; both ways lead through a message to Apply. Only there is the gift cleared, in memory and in
 * storage together, so a film left early costs the player nothing.
 */
using System.Globalization;
using Viruzurive.Core.Device;
using Viruzurive.Player.Ads;
using Viruzurive.Player.City;
using Viruzurive.Player.Quests;
using Viruzurive.Player.Rewards;

namespace Viruzurive.Metagame.City.Obelisk;

/// <summary>Now and then a small gift waits at the obelisk for whoever watches a film.</summary>
public interface IWatchAdAchievement : IReleasable
{
    event Action? OnBecameAvailable;

    bool available { get; }
    IReward? availableReward { get; }

    /// <param name="adFullyWatchedCallback">Called when the gift has arrived.</param>
    void ShowAd(IApplyRewardEffectParametersProvider? effectConfig, Action? adFullyWatchedCallback);
}

/// <summary>A new level of the city brings the gift, and the profile keeps it until it is taken.</summary>
public sealed class WatchAdAchievement : ListeningObject, IWatchAdAchievement
{
    private readonly IRewardsRepository rewardsRepository;
    private readonly IAchievementsStorage achievementsStorage;
    private readonly IRewardBuilder rewardBuilder;
    private readonly IRewardInfoBuilder rewardInfoBuilder;
    private readonly IMessageDialog messageDialog;
    private readonly IInterpreter interpreter;
    private readonly IAdsController adsController;
    private readonly IAudioPlayer audioPlayer;
    /// <summary>
    /// The lowest level that brings a gift; the level itself counts.
    /// </summary>
    private readonly int watchAdsAchievementMinCityLevel;

    public WatchAdAchievement(
        IRewardsRepository rewardsRepository,
        ICityLevelProvider cityLevelProvider,
        IAchievementsStorage achievementsStorage,
        IRewardBuilder rewardBuilder,
        IRewardInfoBuilder rewardInfoBuilder,
        IMessageDialog messageDialog,
        IInterpreter interpreter,
        IAdsController adsController,
        IAudioPlayer audioPlayer,
        int watchAdsAchievementMinCityLevel
    )
    {
        this.rewardsRepository = rewardsRepository;
        this.achievementsStorage = achievementsStorage;
        this.rewardBuilder = rewardBuilder;
        this.rewardInfoBuilder = rewardInfoBuilder;
        this.messageDialog = messageDialog;
        this.interpreter = interpreter;
        this.adsController = adsController;
        this.audioPlayer = audioPlayer;
        this.watchAdsAchievementMinCityLevel = watchAdsAchievementMinCityLevel;
        Listen(
            () => cityLevelProvider.OnCityLevelChanged += CityLevelChanged,
            () => cityLevelProvider.OnCityLevelChanged -= CityLevelChanged
        );
        // Only a stored text that isn't empty is turned back into a reward. No event is raised for
        // it, as nobody can have subscribed yet, so a new listener has to read availableReward
        // once by itself.
        if (achievementsStorage.adAchievementReward is { Length: > 0 } kept)
            availableReward = rewardBuilder.BuildFrom([kept]);
    }

    public event Action? OnBecameAvailable;

    public IReward? availableReward { get; private set; }
    public bool available => availableReward is not null;

    /// <summary>
    /// Without a gift this returns at once and the callback is never called. The gift is held in a
    /// local variable, so the message and Apply deal with the same reward even though they run
    /// later.
    /// </summary>
    public void ShowAd(IApplyRewardEffectParametersProvider? effectConfig, Action? adFullyWatchedCallback)
    {
        if (availableReward is not { } reward)
            return;
        string gift = rewardInfoBuilder.BuildFor(reward, RewardInfoPurpose.Default).GetRewardsTextList();
        string congratulation = interpreter.Translate("default/ID_CONGRATULATION_YOUR_REWARD");
        if (adsController.IsRewardAdLoaded(Placement.Achievement))
            adsController.ShowRewardedAd(Placement.Achievement, watched =>
            {
                if (watched)
                    Tell(congratulation, Apply);
                else
                    OnBecameAvailable?.Invoke(); // again: whoever has left early may look at it once more
            });
        else
            Tell($"{interpreter.Translate("default/ID_NO_NEED_WATCH_AD")} {congratulation}", () =>
            {
                audioPlayer.PlaySound("store_purchase");
                Apply();
            });

        // The text is a format string that takes the list of rewards. Without a film it is two
        // translations joined, and both are read as a format, so a stray brace in either would
        // make it throw.
        void Tell(string text, Action closed)
        {
            messageDialog.ShowMessage(string.Format(CultureInfo.InvariantCulture, text, gift), closed);
            audioPlayer.PlaySound("store_purchase");
        }

        // The gift is cleared inside a callback of reward.Apply and not before the call. Until
        // that callback runs it stays available and stored, and can be asked for again.
        void Apply() =>
            reward.Apply(
                effectConfig,
                ignoreLimits: true,
                _ =>
                {
                    availableReward = null;
                    achievementsStorage.adAchievementReward = "";
                },
                _ => adFullyWatchedCallback?.Invoke()
            );
    }

    /// <summary>
    /// A waiting gift is neither replaced nor added to. With a minimum of 5, level 4 brings
    /// nothing, level 5 brings a gift, and level 6 brings another only if the first has been taken.
    /// The level also passes without a gift while rewarded films are unavailable.
    /// </summary>
    private void CityLevelChanged(int newCityLevel)
    {
        if (available || newCityLevel < watchAdsAchievementMinCityLevel || !adsController.rewardsAdsAvailable)
            return;
        availableReward = rewardsRepository.SelectReward();
        // Stored before the event is raised, so listeners find the gift both available and kept.
        achievementsStorage.adAchievementReward = rewardBuilder.Serialize(availableReward);
        OnBecameAvailable?.Invoke();
    }
}
