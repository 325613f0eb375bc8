namespace Viruzurive.PlayerView.Rating;

public interface IRateMeViewController
{
    bool isShown { get; }

    /// <param name="closedCallback">True when the player has rated.</param>
    void ActivateRateMeView(Action<bool>? closedCallback);

    /// <summary>Shows the stars that he gave, and lets the gold fly.</summary>
    void ActivateForCongratulation(int starsTotal, int rewardAmount, Action<bool>? closedCallback);
}

/// <summary>Leads the window with the stars.</summary>
public sealed class RateMeViewController(IRateMeViewLoader viewLoader, IRateMeModel model, IRateMeReviewController rateMeReviewController) : ListeningObject, IRateMeViewController
{
    private IRateMeView? view;
    private Action<bool>? OnRateMeViewClosed;

    public bool isShown => view?.isShown ?? false;

    public void ActivateRateMeView(Action<bool>? closedCallback) => WithView(() => ShowView(0, closedCallback), closedCallback);

    public void ActivateForCongratulation(int starsTotal, int rewardAmount, Action<bool>? closedCallback) => WithView(() =>
    {
        if (isShown) OnRateMeViewClosed = closedCallback;
        else ShowView(starsTotal, closedCallback);
        view!.SetStarsFull(starsTotal);
        view.AnimateReward(rewardAmount);
    }, closedCallback);

    protected override void Released() => view = null;

    private void WithView(Action show, Action<bool>? closedCallback)
    {
        if (view is not null) show();
        else viewLoader.LoadView(loaded =>
        {
            if (loaded is null) closedCallback?.Invoke(false);
            else
            {
                if (view is null) Connect(loaded);
                show();
            }
        });
    }

    private void Connect(IRateMeView loaded)
    {
        view = loaded;
        loaded.OnStarClicked += SelectStars;
        loaded.OnRateMeButtonClicked += Rate;
        loaded.OnCloseButtonClicked += CancelRate;
        loaded.OnDestroyed += Release;
        Listen(() => model.OnRatedWithLowStars += AskForReview, () => model.OnRatedWithLowStars -= AskForReview);
    }

    private void ShowView(int stars, Action<bool>? closedCallback)
    {
        OnRateMeViewClosed = closedCallback;
        SelectStars(stars);
        view!.SetRewardAmount(model.rateMeRewardGoldsAmount);
        view.Open();
    }

    private void SelectStars(int stars)
    {
        model.starsSelected = stars;
        view!.SetStarsFull(stars);
        view.SetRateButtonActive(stars > 0);
    }

    private void Rate()
    {
        // He may be thanked at once, in this same window and with a callback of its own.
        Action<bool>? callback = TakeCallback();
        view!.Close();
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

    private void AskForReview(int stars) => rateMeReviewController.Activate(stars);
}
