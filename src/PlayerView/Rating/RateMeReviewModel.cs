using Viruzurive.Common.Stores;
using Viruzurive.Common.Texts;
using Viruzurive.Core.Device;

namespace Viruzurive.PlayerView.Rating;

public interface IRateMeReviewModel
{
    /// <summary>Whether there is a mailbox to which the review can be sent.</summary>
    bool hasMailbox { get; }
    int charactersLimit { get; }
    void SetStarsCount(int starsCount);
    string GetMessageForStars();
    int GetLeftSymbols(string inputText);
    void SendReview(string review);

    /// <summary>Keeps the rating without a review.</summary>
    void SkipReview();
}

/// <summary>Sends the review of a player who gave few stars to the support mailbox.</summary>
public sealed class RateMeReviewModel(SupportMailbox mailbox, string userId, IPreferences preferences)
    : ObjectUnderProfiler,
        IRateMeReviewModel
{
    private const int MAX_SYMBOLS_IN_REVIEW = 1000;

    private int starsCount;

    public bool hasMailbox => mailbox.isOpen;
    public int charactersLimit => MAX_SYMBOLS_IN_REVIEW;

    public void SetStarsCount(int starsCount) => this.starsCount = starsCount;

    public string GetMessageForStars() => $"rateme/ID_RATEME_{starsCount}STARS_MESSAGE";

    public int GetLeftSymbols(string inputText) => MAX_SYMBOLS_IN_REVIEW - inputText.Length;

    public void SendReview(string review)
    {
        preferences.SetInt(RateMeModel.StarsToReward, starsCount);
        mailbox.Send(
            $"Ingame Review. User Id: {userId}",
            $"{review}\n\nUser ID: {userId}\nStars count: {starsCount}\nOS: {SupportMailbox.systemName}",
            static success =>
            {
                if (success)
                    Log.Info("Rate me email sent success.");
            }
        );
    }

    public void SkipReview() => preferences.SetInt(RateMeModel.StarsToReward, starsCount);

    [ListsTextKeys]
    internal static IEnumerable<string> ListMessages() =>
        Enumerable.Range(1, RateMeModel.MostStars - 1).Select(stars => $"rateme/ID_RATEME_{stars}STARS_MESSAGE");
}
