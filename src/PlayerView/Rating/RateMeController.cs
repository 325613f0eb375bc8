/*
 * Offers the rating window when its conditions hold and records each offer and answer. TryShow
 * stores the reason and parameters, CanBeShown checks them against the clock and the stored
 * history, and Show opens the window and updates that history. The answer comes back later through
 * SendAnalytics, which still needs the stored reason. RateMeSellerTrigger is one source of calls,
 * made after purchases.
 */
using Viruzurive.Common.Stores;
using Viruzurive.Player.Shop;
using Viruzurive.Player.Storage;

namespace Viruzurive.PlayerView.Rating;

/// <summary>Decides when to ask the player for a rating: rarely, and after something good.</summary>
public sealed class RateMeController : ObjectUnderProfiler, IRateMeController
{
    private const int SECONDS_IN_MINUTE = 60;
    private const int MINUTES_BETWEEN_SHOW = 20;
    private const int MIN_SESSION_MINUTES = 6;

    /// <summary>
    /// Stands for a missing time. The gap is then the game time plus one, so at 1300 seconds it is
    /// 1301 and passes the 1200-second limit.
    /// </summary>
    private const int Never = -1;
    private const int ManyOffers = 6;
    private const string LastTime = "RATE_ME_LAST_TIME",
        Count = "RATE_ME_COUNT",
        RatedBefore = "RATED";

    private readonly IRateMeViewController rateMeViewController;
    private readonly IClock clock;
    private readonly IAnalyticsTracker analyticsTracker;
    private readonly IRateMeReward reward;
    private readonly IUserInfoStorage userInfoStorage;
    private readonly IPreferences preferences;
    private readonly int sessionStart;
    /// <summary>
    /// Set by TryShow before CanBeShown reads it, and read again when the player answers.
    /// </summary>
    private RateMeReason reason;
    private string parameters = "";

    public RateMeController(
        IRateMeViewController rateMeViewController,
        IClock clock,
        IAnalyticsTracker analyticsTracker,
        IRateMeReward reward,
        IUserInfoStorage userInfoStorage,
        IPreferences preferences
    )
    {
        (this.rateMeViewController, this.clock, this.analyticsTracker) = (rateMeViewController, clock, analyticsTracker);
        (this.reward, this.userInfoStorage, this.preferences) = (reward, userInfoStorage, preferences);
        // Sessions are measured from the creation of this object.
        sessionStart = clock.gameTime;
        // Carries a rating noted in the preferences over to the user's storage, which is what
        // alreadyRated reads.
        if (preferences.GetInt(RatedBefore) == 1)
            userInfoStorage.isRated = true;
    }

    public bool alreadyRated => userInfoStorage.isRated;
    public int lastShowingTime => preferences.GetInt(LastTime, Never);
    public int numberOfRateMeOffers => preferences.GetInt(Count);

    /// <summary>
    /// The first offer needs a win but no minimum session. Later ones accept any reason once the
    /// session has passed 6 * 60 = 360 seconds. Both also need a gap of more than 20 * 60 = 1200
    /// seconds since the last offer. For example, a second offer 400 seconds into the session and
    /// 1300 after the first is allowed, but at exactly 1200 it isn't.
    /// </summary>
    private bool CanBeShown =>
        (numberOfRateMeOffers == 0 ? reason == RateMeReason.Win : clock.gameTime - sessionStart > MIN_SESSION_MINUTES * SECONDS_IN_MINUTE)
        && clock.gameTime - lastShowingTime is > MINUTES_BETWEEN_SHOW * SECONDS_IN_MINUTE or < 0 // another town's time was ahead
        && !alreadyRated;

    public void TryShow(RateMeReason reason, string parameters)
    {
        // Leaving early also protects the reason and parameters of the open window, which its
        // answer will report.
        if (rateMeViewController.isShown)
            return;
        (this.reason, this.parameters) = (reason, parameters);
        if (CanBeShown)
            Show();
    }

    /// <summary>
    /// Skips all conditions and passes no answer callback, so this showing is neither counted nor
    /// tracked.
    /// </summary>
    public void ForceShow()
    {
        reward.EnableResumeHandling();
        rateMeViewController.ActivateRateMeView(null);
    }

    public void Reset()
    {
        userInfoStorage.isRated = false;
        preferences.SetInt(LastTime, Never);
        preferences.SetInt(Count, 0);
    }

    private void Show()
    {
        // Must be on before the player can leave for the store, or the return wouldn't lead to the
        // reward.
        reward.EnableResumeHandling();
        rateMeViewController.ActivateRateMeView(SendAnalytics);
        // The offer is recorded when the window is requested, so one left without an answer still
        // counts towards the gap and the total.
        preferences.SetInt(LastTime, clock.gameTime);
        preferences.SetInt(Count, numberOfRateMeOffers + 1);
    }

    private void SendAnalytics(bool rated)
    {
        // From here on alreadyRated blocks further offers.
        if (rated)
            userInfoStorage.isRated = true;
        Dictionary<string, object> arguments = new() { ["userResponse"] = rated ? "yes" : "later", ["parameters"] = parameters };
        // Show has already raised the count by the time the player answers, so the first offer
        // reads as 1, not 0.
        if (numberOfRateMeOffers == 1)
            analyticsTracker.TrackEvent("RateMeFirst", arguments);
        analyticsTracker.TrackEvent(
            reason switch
            {
                RateMeReason.RareCard => "RateMeAfterRareCard",
                RateMeReason.Purchase => "RateMeAfterPurchase",
                _ => numberOfRateMeOffers < ManyOffers ? "RateMeSecondFifth" : "RateMeMore",
            },
            arguments
        );
    }
}

/// <summary>Asks for a rating after a purchase, once the player has closed its message.</summary>
public sealed class RateMeSellerTrigger : ListeningObject
{
    private readonly IRateMeController rateMeController;

    public RateMeSellerTrigger(IRateMeController rateMeController, IPurchaseConfirmation purchaseConfirmation)
    {
        this.rateMeController = rateMeController;
        Listen(() => purchaseConfirmation.OnConfirmationsShown += Ask, () => purchaseConfirmation.OnConfirmationsShown -= Ask);
    }

    /// <summary>
    /// Zero confirmations means that nothing was bought, so no question follows.
    /// </summary>
    private void Ask(int confirmations)
    {
        if (confirmations > 0)
            rateMeController.TryShow(RateMeReason.Purchase, "");
    }
}
