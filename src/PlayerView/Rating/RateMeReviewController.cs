namespace Viruzurive.PlayerView.Rating;

public interface IRateMeReviewController
{
    /// <summary>The player has said what he had to say.</summary>
    event Action? OnReviewSent;

    void Activate(int starsCount);
}

/// <summary>Asks whoever gave few stars what he misses, as long as somebody reads it.</summary>
public sealed class RateMeReviewController(IRateMeReviewViewLoader viewLoader, IRateMeReviewModel model) : ObjectUnderProfiler, IRateMeReviewController
{
    private IRateMeReviewView? view;

    public event Action? OnReviewSent;

    public void Activate(int starsCount)
    {
        model.SetStarsCount(starsCount);
        if (!model.hasMailbox)
        {
            model.SkipReview();
            OnReviewSent?.Invoke();
        }
        else if (view is not null) ShowView();
        else viewLoader.LoadView(loaded =>
        {
            if (loaded is null) return;
            if (view is null) Connect(loaded);
            ShowView();
        });
    }

    private void Connect(IRateMeReviewView loaded)
    {
        view = loaded;
        loaded.OnInputFieldTextChanged += ShowLength;
        loaded.OnSendButtonClicked += Send;
        loaded.OnDestroyed += () => view = null;
        loaded.SetCharactersLimit(model.charactersLimit);
    }

    private void ShowView()
    {
        view!.SetMessage(model.GetMessageForStars());
        view.ResetInputField();
        ShowLength("");
        view.Open();
    }

    private void ShowLength(string text)
    {
        view!.SetLeftSymbols(model.GetLeftSymbols(text));
        view.SetSendButtonActive(text.Length > 0);
    }

    private void Send(string text)
    {
        view!.Close();
        model.SendReview(text);
        OnReviewSent?.Invoke();
    }
}
