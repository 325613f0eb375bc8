/*
 * Runs the star window both for asking the player to rate and for thanking him afterwards. The
 * window is loaded on use, and its events lead to the model and to a single stored callback. Low
 * ratings reported by the model open the review window.
 */
namespace Viruzurive.PlayerView.Rating;

public interface IRateMeViewController
{
    bool isShown { get; }

    /// <param name="closedCallback">The argument is true when the player has rated.</param>
    void ActivateRateMeView(Action<bool>? closedCallback);

    /// <summary>Shows the stars that the player gave, and lets the gold fly.</summary>
    void ActivateForCongratulation(int starsTotal, int rewardAmount, Action<bool>? closedCallback);
}

/// <summary>Controls the window with the stars.</summary>
public sealed class RateMeViewController : ListeningObject, IRateMeViewController
{
    private readonly KeptView<IRateMeView> window;
    private readonly IRateMeModel model;
    /// <summary>
    /// Belongs to whoever opened the window last. TakeCallback empties it, so one callback is
    /// called at most once.
    /// </summary>
    private Action<bool>? OnRateMeViewClosed;

    public RateMeViewController(IRateMeViewLoader viewLoader, IRateMeModel model, IRateMeReviewController rateMeReviewController)
    {
        (window, this.model) = (new(viewLoader.LoadView), model);
        Listen(
            () => model.OnRatedWithLowStars += rateMeReviewController.Activate,
            () => model.OnRatedWithLowStars -= rateMeReviewController.Activate
        );
    }

    public bool isShown => window.view?.isShown ?? false;

    public void ActivateRateMeView(Action<bool>? closedCallback) => WithView(shown => ShowView(shown, 0, closedCallback), closedCallback);

    public void ActivateForCongratulation(int starsTotal, int rewardAmount, Action<bool>? closedCallback) =>
        WithView(
            shown =>
            {
                // A window that is already open just changes its callback. Otherwise ShowView must
                // come before AnimateReward, because Open shows the question and the button again
                // and stops a running thanks.
                if (isShown)
                    OnRateMeViewClosed = closedCallback;
                else
                    ShowView(shown, starsTotal, closedCallback);
                shown.SetStarsFull(starsTotal);
                shown.AnimateReward(rewardAmount);
            },
            closedCallback
        );

    /// <summary>
    /// A window that can't be loaded answers false, so the caller isn't left waiting.
    /// </summary>
    private void WithView(Action<IRateMeView> show, Action<bool>? closedCallback) =>
        window.Use(show, Connect, missing: () => closedCallback?.Invoke(false));

    private void Connect(IRateMeView loaded)
    {
        loaded.OnStarClicked += SelectStars;
        loaded.OnRateMeButtonClicked += Rate;
        loaded.OnCloseButtonClicked += CancelRate;
    }

    /// <summary>
    /// Needs a loaded window, since SelectStars uses window.view. Asking starts with 0 stars, which
    /// leaves the rate button disabled until a star is chosen.
    /// </summary>
    private void ShowView(IRateMeView shown, int stars, Action<bool>? closedCallback)
    {
        OnRateMeViewClosed = closedCallback;
        SelectStars(stars);
        shown.SetRewardAmount(model.rateMeRewardGoldsAmount);
        shown.Open();
    }

    private void SelectStars(int stars)
    {
        model.starsSelected = stars;
        window.view!.SetStarsFull(stars);
        window.view.SetRateButtonActive(stars > 0);
    }

    private void Rate()
    {
        // The callback is taken first, since the thanks may follow at once in this window, with a callback of their own.
        Action<bool>? callback = TakeCallback();
        // Closing raises OnCloseButtonClicked and so runs CancelRate. The callback is already
        // taken by then, so the caller hears true once and no false before it.
        window.view!.Close();
        model.Rate();
        callback?.Invoke(true);
    }

    private void CancelRate() => TakeCallback()?.Invoke(false);

    private Action<bool>? TakeCallback()
    {
        Action<bool>? callback = OnRateMeViewClosed;
        OnRateMeViewClosed = null;
        return callback;
    }
}
