/*
 * Checks when RateMeController asks for a rating and what it reports, and that the thanks wait
 * behind another message. The test class itself plays the controller's view, reward and
 * interpreter, so no rating window is needed: a question only leaves its callback in `answer`, and
 * calling that callback is the player's reply. Reports are read from the log, where Hear picks out
 * the lines with this instance's mark. xUnit creates an instance for each case, so the rows share
 * neither folder nor preferences.
 */
using Viruzurive.Core.Device;
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Stores;
using Viruzurive.Player.Storage;
using Viruzurive.PlayerView.Analytics;
using Viruzurive.PlayerView.Rating;
using Viruzurive.Tests.Core.Windows;
using Viruzurive.Tests.Metagame;

namespace Viruzurive.Tests.PlayerView.Rating;

public sealed class RatingRulesTests : IRateMeViewController, IRateMeReward, IInterpreter, IDisposable
{
    private const int Now = 1_000_000;

    private readonly FreshFolder folder = new();
    private readonly PreferenceStore preferences;
    private readonly string mark = Guid.NewGuid().ToString(); // other tests write into the log, too
    private readonly List<string> told = [];
    /// <summary>
    /// Set while a question is open; isShown is derived from it, so clearing it is what closes the
    /// question for the controller.
    /// </summary>
    private Action<bool>? answer;

    public RatingRulesTests()
    {
        preferences = new(folder.path);
        Log.OnWritten += Hear;
    }

    public bool isShown => answer is not null;

    /// <summary>
    /// The log's event is static and would go on calling this instance if Hear stayed subscribed.
    /// The preferences are closed before the folder they were created in.
    /// </summary>
    public void Dispose()
    {
        Log.OnWritten -= Hear;
        preferences.Dispose();
        folder.Dispose();
    }

    /// <summary>In a battle a message thanks the player. Whoever awaits the answer to another one would wait for ever without it.</summary>
    [Fact]
    public void The_thanks_take_no_other_messages_place()
    {
        using WindowStage game = new();
        SampleWidget.Make(game.Manager.transform, "battle", [], bornVisible: true);
        MessageDialog dialog = game.Make<MessageDialog>("Metagame/UI/Dialogs/MessageDialog");
        RateMeRewardCongratulation thanks = new(game.Manager, dialog, this, this);
        thanks.EnableAnimations(false);
        dialog.ShowMessage("another", () => told.Add("another"));
        thanks.Show(5, 50, null, () => told.Add("thanks"));
        // Three presses for two messages: the spare one must not bring a callback a second time.
        for (int i = 0; i < 3; i++)
        {
            game.Run(1);
            game.Stage.Press(Key.Enter);
        }
        Assert.Equal(["another", "thanks"], told);
    }

    /// <summary>
    /// The columns: how often the player was asked before, how long ago, how long he has played, whether he has rated, and the occasion;
    /// then the reports that are sent if he is asked.
    /// </summary>
    [Theory]
    [InlineData(0, -1, 0, false, RateMeReason.Win, "RateMeFirst RateMeSecondFifth")]
    [InlineData(0, -1, 9999, false, RateMeReason.Purchase, null)]
    [InlineData(0, -1, 9999, false, RateMeReason.RareCard, null)]
    [InlineData(1, 1800, 300, false, RateMeReason.Win, null)]
    [InlineData(1, 1800, 360, false, RateMeReason.Win, null)]
    [InlineData(1, 1800, 361, false, RateMeReason.Win, "RateMeSecondFifth")]
    [InlineData(1, 1200, 2000, false, RateMeReason.Win, null)]
    [InlineData(1, 1201, 2000, false, RateMeReason.RareCard, "RateMeAfterRareCard")]
    [InlineData(1, -5000, 2000, false, RateMeReason.Win, "RateMeSecondFifth")]
    [InlineData(4, 9999, 2000, false, RateMeReason.Win, "RateMeSecondFifth")]
    [InlineData(5, 9999, 2000, false, RateMeReason.Win, "RateMeMore")]
    [InlineData(7, 9999, 2000, false, RateMeReason.Purchase, "RateMeAfterPurchase")]
    [InlineData(0, -1, 0, true, RateMeReason.Win, null)]
    [InlineData(3, 9999, 2000, true, RateMeReason.Purchase, null)]
    public void He_is_asked_after_something_good_and_seldom(
        int askedBefore,
        int secondsSince,
        int secondsPlayed,
        bool hasRated,
        RateMeReason reason,
        string? events
    )
    {
        preferences.SetInt("RATE_ME_COUNT", askedBefore);
        // A row with -1 leaves the key unwritten, as for a player who was never asked. The row
        // with -5000 stores 1,005,000, a moment ahead of the clock, and must still lead to a
        // question.
        if (secondsSince != -1)
            preferences.SetInt("RATE_ME_LAST_TIME", Now - secondsSince);
        foreach (bool rates in (bool[])[false, true])
        {
            SetClock clock = new(Now - 86400);
            // The controller is created while the clock stands here, and the clock then jumps to
            // Now; the gap is the time played. For 361 seconds it is created at 999,639.
            clock.Set(Now - secondsPlayed);
            UserInfoOfflineStorage player = new(new Dictionary<string, string>(), new LocalDisk(preferences)) { isRated = hasRated };
            RateMeController controller = new(this, clock, new DefaultAnalyticsTracker(), this, player, preferences);
            clock.Set(Now);
            controller.TryShow(reason, mark);
            // The rows mark both limits: 360 seconds of play are too few and 361 enough, 1200
            // seconds since the last question are too few and 1201 enough.
            Assert.Equal(events is not null, isShown);
            if (!isShown)
                return;

            // A second occasion must be ignored while the question is open. Hear would miss its
            // report, which lacks the mark, but the count of offers below would be one too high.
            controller.TryShow(RateMeReason.RareCard, "another");
            Action<bool> close = answer!;
            // Cleared before the reply, so that isShown is already false when the controller hears
            // it.
            answer = null;
            close(rates);
            string response = rates ? "yes" : "later";
            // The reports come only with the reply, since they name it. The first row expects two
            // lines in this order, RateMeFirst and then RateMeSecondFifth.
            Assert.Equal(
                events!
                    .Split(' ')
                    .Select(id => $"Analytics event {id} has been sent with arguments: userResponse = {response}, parameters = {mark}."),
                told
            );
            told.Clear();
            Assert.Equal(rates, player.isRated);
            Assert.Equal((askedBefore + 1, clock.gameTime), (controller.numberOfRateMeOffers, controller.lastShowingTime));

            // Undoes what the first pass stored, so that the other reply meets the same history.
            // Here -1 is written out, and it must count as never asked just as the missing key
            // did.
            preferences.SetInt("RATE_ME_COUNT", askedBefore);
            preferences.SetInt("RATE_ME_LAST_TIME", secondsSince == -1 ? -1 : Now - secondsSince);
        }
    }

    string IInterpreter.Translate(string key) => key;

    void IRateMeViewController.ActivateRateMeView(Action<bool>? closedCallback) => answer = closedCallback;

    void IRateMeViewController.ActivateForCongratulation(int starsTotal, int rewardAmount, Action<bool>? closedCallback) { }

    void IRateMeReward.EnableResumeHandling() { }

    void IRateMeReward.HandleResume() { }

    void IRateMeReward.TryGiveRateMePrize(RateMeRewardTakenDelegate? takenCallback) { }

    private void Hear(LogLine line)
    {
        if (line.Text.Contains(mark, StringComparison.Ordinal))
            told.Add(line.Text);
    }
}
