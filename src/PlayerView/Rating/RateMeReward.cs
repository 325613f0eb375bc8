/*
 * Pays the gold for a rating whose stars are stored in the preferences. A sent review, a rating
 * without a store page, a return to the game and the auto event all end in TryGiveRateMePrize. It
 * shows the congratulation if stars are waiting, and Pay then adds the income and clears them.
 * Because the mark is stored, a reward left unpaid can still be given after a restart.
 */
using Viruzurive.Common.Stores;
using Viruzurive.Player.Money;
using Viruzurive.PlayerView.MainScreen.AutoEvents;

namespace Viruzurive.PlayerView.Rating;

public delegate void RateMeRewardTakenDelegate();

/// <summary>Rewards the player for rating the game.</summary>
public interface IRateMeReward
{
    void EnableResumeHandling();

    /// <summary>Called when the player returns to the game, perhaps from rating it.</summary>
    void HandleResume();
    void TryGiveRateMePrize(RateMeRewardTakenDelegate? takenCallback);
}

/// <summary>Pays each rating once, however many occasions try to.</summary>
public sealed class RateMeReward : ListeningObject, IRateMeReward
{
    private readonly IIncome reward;
    private readonly ICurrencyRepository currencyRepository;
    private readonly IRateMeRewardCongratulation rewardCongratulation;
    private readonly IPreferences preferences;
    /// <summary>
    /// Good for one return: HandleResume clears it, so ordinary returns don't trigger a try until
    /// the next offer.
    /// </summary>
    private bool afterResumeRewardEnabled;

    public RateMeReward(
        IIncome reward,
        ICurrencyRepository currencyRepository,
        IRateMeReviewController reviewController,
        IRateMeModel model,
        IRateMeRewardCongratulation rewardCongratulation,
        IPreferences preferences
    )
    {
        this.reward = reward;
        this.currencyRepository = currencyRepository;
        this.rewardCongratulation = rewardCongratulation;
        this.preferences = preferences;
        // Whoever raises this must have stored the stars first, since Give carries none and reads
        // them from the preferences.
        Listen(() => reviewController.OnReviewSent += Give, () => reviewController.OnReviewSent -= Give);
        Listen(() => model.OnRatedWithoutStore += Give, () => model.OnRatedWithoutStore -= Give);
    }

    public void EnableResumeHandling() => afterResumeRewardEnabled = true;

    public void HandleResume()
    {
        if (!afterResumeRewardEnabled)
            return;
        afterResumeRewardEnabled = false;
        Give();
    }

    public void TryGiveRateMePrize(RateMeRewardTakenDelegate? takenCallback)
    {
        int stars = preferences.GetInt(RateMeModel.StarsToReward);
        // Zero means that nothing is waiting, and other values outside 1 to 5 are treated alike.
        // The callback still runs then, so a caller can rely on it to continue.
        if (stars is >= 1 and <= RateMeModel.MostStars)
            rewardCongratulation.Show(stars, reward.GetCurrencyAmount(reward.currenciesMix.First()), Pay, () => takenCallback?.Invoke());
        else
            takenCallback?.Invoke();
    }

    private void Give() => TryGiveRateMePrize(null);

    /// <summary>
    /// Runs when the congratulation becomes visible, not when it is closed. Setting the stars to 0
    /// is what makes the next try find nothing to pay.
    /// </summary>
    private void Pay()
    {
        currencyRepository.AddIncome(reward, notify: true, playSound: true);
        preferences.SetInt(RateMeModel.StarsToReward, 0);
    }
}

/// <summary>Gives the reward for a rating if the game was closed before it could be given.</summary>
public sealed class RateMeRewardAutoEvent(IWidgetsStatusProvider widgetsStatusProvider, IRateMeReward reward)
    : MetagameAutoEvent(widgetsStatusProvider)
{
    /// <summary>
    /// OnEventShown is called after the window closes, or at once if there is no reward, so the
    /// event finishes either way.
    /// </summary>
    protected override void RunEvent() => reward.TryGiveRateMePrize(OnEventShown);
}
