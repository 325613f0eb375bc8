/*
 * Runs the review form: Activate stores the stars and opens the window, typing updates the counter
 * and the send button, and sending closes the window, hands the text to the model and reports
 * OnReviewSent.
 */
namespace Viruzurive.PlayerView.Rating;

public interface IRateMeReviewController
{
    /// <summary>The player has sent the review.</summary>
    event Action? OnReviewSent;

    void Activate(int starsCount);
}

/// <summary>Asks players who gave few stars what they miss.</summary>
public sealed class RateMeReviewController(IRateMeReviewViewLoader viewLoader, IRateMeReviewModel model)
    : ObjectUnderProfiler,
        IRateMeReviewController
{
    private readonly KeptView<IRateMeReviewView> window = new(viewLoader.LoadView);

    public event Action? OnReviewSent;

    public void Activate(int starsCount)
    {
        // Has to come before the window is used, because ShowView asks the model for a message
        // that depends on the stars.
        model.SetStarsCount(starsCount);
        window.Use(_ => ShowView(), Connect);
    }

    private void Connect(IRateMeReviewView loaded)
    {
        // The handlers are added, so running this twice on the same view would send each review
        // twice.
        loaded.OnInputFieldTextChanged += ShowLength;
        loaded.OnSendButtonClicked += Send;
        loaded.SetCharactersLimit(model.charactersLimit);
    }

    private void ShowView()
    {
        window.view!.SetMessage(model.GetMessageForStars());
        window.view.ResetInputField();
        // Sets the full limit and a disabled send button for the emptied field, without relying on
        // a change event.
        ShowLength("");
        window.view.Open();
    }

    private void ShowLength(string text)
    {
        window.view!.SetLeftSymbols(model.GetLeftSymbols(text));
        window.view.SetSendButtonActive(text.Length > 0);
    }

    private void Send(string text)
    {
        window.view!.Close();
        // The model stores the stars here, and RateMeReward reads them on OnReviewSent, so the
        // event must come second.
        model.SendReview(text);
        OnReviewSent?.Invoke();
    }
}
