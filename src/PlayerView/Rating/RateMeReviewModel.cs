/*
 * Holds the stars of the current review, supplies the form's texts and limits, and mails the
 * finished review. SetStarsCount has to run first, because the message, the stored reward mark and
 * the mail all use its value.
 */
using Viruzurive.Common.Stores;
using Viruzurive.Common.Texts;
using Viruzurive.Core.Device;

namespace Viruzurive.PlayerView.Rating;

public interface IRateMeReviewModel
{
    int charactersLimit { get; }
    void SetStarsCount(int starsCount);
    string GetMessageForStars();
    int GetLeftSymbols(string inputText);
    void SendReview(string review);
}

/// <summary>
/// Sends the review of a player who gave few stars to the support mailbox. One that can't be sent stays in the log, which the player may hand in.
/// </summary>
public sealed class RateMeReviewModel(SupportMailbox mailbox, string userId, IPreferences preferences)
    : ObjectUnderProfiler,
        IRateMeReviewModel
{
    private const int MAX_SYMBOLS_IN_REVIEW = 1000;

    private int starsCount;

    public int charactersLimit => MAX_SYMBOLS_IN_REVIEW;

    public void SetStarsCount(int starsCount) => this.starsCount = starsCount;

    /// <summary>
    /// Three stars give "rateme/ID_RATEME_3STARS_MESSAGE".
    /// </summary>
    public string GetMessageForStars() => $"rateme/ID_RATEME_{starsCount}STARS_MESSAGE";

    /// <summary>
    /// A text of 40 characters leaves 960. The result isn't clamped, so it relies on the input
    /// field keeping to charactersLimit.
    /// </summary>
    public int GetLeftSymbols(string inputText) => MAX_SYMBOLS_IN_REVIEW - inputText.Length;

    public void SendReview(string review)
    {
        // Stored before the mail and whatever its outcome, so the reward doesn't depend on
        // delivery.
        preferences.SetInt(RateMeModel.StarsToReward, starsCount);
        mailbox.Send(
            $"Ingame Review. User Id: {userId}",
            $"{review}\n\nUser ID: {userId}\nStars count: {starsCount}\nOS: {SupportMailbox.systemName}",
            success => Log.Info(success ? "Rate me email sent success." : $"RateMeReviewModel.SendReview ~ no mail went out [{review}]")
        );
    }

    /// <summary>
    /// Covers one to four stars, as five never reach the form. The pattern must stay the same as in
    /// GetMessageForStars.
    /// </summary>
    [ListsTextKeys]
    internal static IEnumerable<string> ListMessages() =>
        Enumerable.Range(1, RateMeModel.MostStars - 1).Select(stars => $"rateme/ID_RATEME_{stars}STARS_MESSAGE");
}
