/*
 * Moves a clock by hand and checks what one repeating event makes of it: its state, the number of
 * its run, its progress and the rewards it leaves behind. Create builds the event on the storages
 * of one loaded profile, so a second event made in the same test goes on from what the first has
 * stored. Open supplies progress by opening chests, and Take asks for a reward. The class itself
 * plays the unlock condition and the reward presenter, which lets a test lock events and read the
 * refusals in their order.
 */
using Viruzurive.Metagame.Events;
using Viruzurive.Metagame.Events.Counters;
using Viruzurive.Metagame.Events.Progress;
using Viruzurive.Player.Events;
using Viruzurive.Player.Rewards;
using Viruzurive.Player.Statistics;
using Viruzurive.Tests.PlayerView.Profile;

namespace Viruzurive.Tests.Metagame.Events;

/// <summary>
/// One event that begins at 1000, runs for two hours and pauses for one. It wants chests opened: 2, then 4, then 3 again and again.
/// </summary>
public sealed class EventTimesTests : IDisposable, IGameEventsModeUnlockCondition, IGameEventRewardPresenter
{
    /// <summary>
    /// One round takes 7200 + 3600 = 10800 seconds, so run n begins at 1000 + 10800 * (n - 1): the
    /// second at 11800, the fourth at 33400.
    /// </summary>
    private const int Start = 1000,
        Duration = 7200,
        Pause = 3600;

    private readonly FreshFolder folder = new();
    private readonly LoadedProfile profile;
    private readonly SetClock clock = new(0);
    private readonly List<string> refusals = [];

    public EventTimesTests() => profile = new(folder.path);

    public event GameEventsModeUnlockConditionSatisfiedDelegate? OnSatisfied
    {
        // Nobody is told when the condition changes; whoever needs it has to read satisfied at
        // that moment.
        add { }
        remove { }
    }

    public bool satisfied { get; private set; } = true;

    public void Dispose()
    {
        profile.Dispose();
        folder.Dispose();
    }

    /// <summary>
    /// The clock's times one after the other, then what is expected at the last: state, run, when the next one comes, and how often the
    /// state has changed.
    /// </summary>
    [Theory]
    [InlineData(new[] { 0, 999 }, GameEventState.Locked, 0, 1000, 0)]
    [InlineData(new[] { 0, 1000 }, GameEventState.Active, 1, 8200, 1)]
    [InlineData(new[] { 1000, 8199 }, GameEventState.Active, 1, 8200, 0)]
    [InlineData(new[] { 1000, 8200 }, GameEventState.WaitingRepeat, 1, 11800, 1)]
    [InlineData(new[] { 1000, 8200, 11800 }, GameEventState.Active, 2, 19000, 2)]
    [InlineData(new[] { 22700 }, GameEventState.Active, 3, 29800, 0)]
    [InlineData(new[] { 0, 33400 }, GameEventState.Active, 4, 40600, 1)] // over three runs at once
    [InlineData(new[] { 1500, 12300 }, GameEventState.Active, 2, 19000, 1)] // slept through the end and the pause
    public void Where_an_event_stands_follows_from_the_clock(int[] times, GameEventState state, int run, int next, int changes)
    {
        // The first time is set before the event exists, so the state it starts in isn't counted
        // as a change. The loop then sets that time once more, which changes nothing.
        clock.Set(times[0]);
        GameEvent evt = Create(Pause);
        int changed = 0;
        evt.OnStateChanged += () => changed++;
        foreach (int time in times)
            clock.Set(time);
        // The table gives the moment of the next change, the event the seconds left until then: at
        // 999 with the next at 1000, that is 1. The run is read from the stored number of
        // activations, which stays the same during a pause.
        Assert.Equal(
            (state, run, next - times[^1], changes),
            (
                evt.currentState,
                profile.Get<IGameEventTasksCountersStorage>().GetCounterActivationsTotal("e"),
                evt.timeTillNextState,
                changed
            )
        );
        // A chest opened outside a run must not count.
        Open(1);
        Assert.Equal(state == GameEventState.Active ? 1 : 0, evt.progressValue);
    }

    [Fact]
    public void What_comes_once_ends_for_good()
    {
        clock.Set(Start);
        // A pause of -1 means that the event doesn't come again.
        GameEvent evt = Create(pause: -1);
        clock.Set(Start + Duration - 1);
        Assert.Equal(GameEventState.Active, evt.currentState);
        GameEventState seen = evt.currentState;
        // Whoever is told of the new time must already find the new state, or an open window would
        // go on showing the event as active.
        evt.OnTimeTillNextStateChanged += _ => seen = evt.currentState; // an open window
        clock.Set(Start + Duration);
        Assert.Equal((GameEventState.Finished, GameEventState.Finished, int.MaxValue), (evt.currentState, seen, evt.timeTillNextState));
    }

    /// <summary>
    /// The game does nothing at the moment when a run of the event ends, and several runs may go by between two clicks. Each run must keep
    /// what was earned in it.
    /// </summary>
    [Fact]
    public void Each_run_leaves_what_was_earned_in_it()
    {
        IGameEventProgressStorage storage = profile.Get<IGameEventProgressStorage>();
        clock.Set(Start);
        GameEvent evt = Create(Pause);
        // Three chests reach the goal 2 but not 4, so the first run leaves one reward: bar 0,
        // stage 1.
        Open(3);
        clock.Pass(Duration + Pause);
        Assert.Equal(0, evt.progressValue);
        Open(9);
        Assert.Equal(4, evt.progressValue); // a full bar waits for its rewards
        // From the second run straight into the fourth. On the way the second must leave its full
        // bar, stages 1 and 2.
        clock.Pass(2 * (Duration + Pause));
        clock.Pass(-2 * (Duration + Pause)); // back in the second, which is new again
        // Two chests in the second run, begun anew, reach stage 1 again. This progress must
        // outlive the change to a new event object before the run ends.
        Open(2);
        evt.Release();
        GameEvent later = Create(Pause);
        clock.Pass(Duration);
        // In order: stage 1 from the first run, stages 1 and 2 from the second, and stage 1 from
        // the second when it was played again.
        Assert.Equal([new(0, 1), new(0, 1), new(0, 2), new(0, 1)], storage.GetActivePendingRewards("e"));
        clock.Pass(-1); // the clock was a little ahead: the run goes on, and pays no second time
        // Progress goes on from 2 to 4, so only stage 2 is added when the run ends again; stage 1
        // has already been left.
        Open(2);
        clock.Pass(1);
        Assert.Equal([new(0, 1), new(0, 1), new(0, 2), new(0, 1), new(0, 2)], storage.GetActivePendingRewards("e"));
        later.Release();
    }

    [Fact]
    public void Bars_follow_each_other_and_the_last_comes_again()
    {
        clock.Set(Start);
        GameEvent evt = Create(Pause);
        // Nothing has been opened yet, so stage 1 isn't achieved, and bar 1 is locked as long as
        // bar 0 is the current one.
        Take(evt, 0, 1);
        Take(evt, 1, 1);
        Open(4);
        // Stages may be taken in any order. Bar 0 stays current until stage 1 is taken too, so the
        // second try at stage 2 is refused as already taken.
        Take(evt, 0, 2);
        Take(evt, 0, 2);
        Take(evt, 0, 1);
        Assert.Equal((1, 0), (evt.currentProgressBar.id, evt.progressValue));
        Assert.True(evt.RewardReceived(0, 1));
        // The last bar follows itself: each time its one stage is taken, progress returns to 0 and
        // the count of loops grows by one.
        for (int loop = 1; loop <= 2; loop++)
        {
            Open(3);
            Take(evt, 1, 1);
            Assert.Equal((1, 0, loop), (evt.currentProgressBar.id, evt.progressValue, evt.progressLoopsTotal));
        }
        Assert.Equal(["not achieved", "locked", "taken"], refusals);
    }

    [Fact]
    public void Who_cant_know_of_events_yet_is_reminded_of_none()
    {
        satisfied = false;
        clock.Set(Start);
        GameEvent evt = Create(Pause);
        int reminders = 0;
        new GameEventStartNotification(evt, this, "", clock).OnNotificationEventRaised += _ => reminders++;
        // The first run ends at 8200 without a reminder, since events are still locked. Once they
        // are unlocked during the second run, its end at 19000 brings the count to exactly one.
        clock.Pass(Duration);
        Assert.Equal(0, reminders);
        clock.Pass(Pause);
        satisfied = true; // his town has grown meanwhile
        clock.Pass(Duration);
        Assert.Equal(1, reminders);
    }

    void IGameEventRewardPresenter.ShowRewardLocked() => refusals.Add("locked");

    void IGameEventRewardPresenter.ShowRewardNotAchieved() => refusals.Add("not achieved");

    void IGameEventRewardPresenter.ShowRewardAlreadyTaken() => refusals.Add("taken");

    /// <summary>
    /// Calls back at once, as if the player had closed the window immediately, so a reward counts
    /// as received before Take returns.
    /// </summary>
    void IGameEventRewardPresenter.ApplyReward(
        IReward reward,
        string congratulationHeader,
        GameEventRewardAppliedDelegate appliedCallback
    ) => appliedCallback();

    private static void Take(GameEvent evt, int bar, int stage) => evt.TakeProgressBarStageReward(bar, stage);

    private GameEvent Create(int pause)
    {
        GameEventSettings settings = new(
            "e",
            "",
            "",
            Start,
            Duration,
            pause,
            GameEventType.OpenLootboxes,
            "",
            GameEventExpensesType.None,
            0,
            [],
            [new([Stage(2), Stage(4)]), new([Stage(3)])],
            "",
            "",
            "",
            GameEventHeaderColor.Blue,
            "",
            "",
            "",
            ""
        );
        // The game's own check has to accept these settings, so the tests don't rest on an event
        // that it would reject.
        Assert.Null(settings.FindFault());
        GameEventOpenLootboxesTaskCounter counter = new(
            "e",
            profile.Get<ILootboxStatistics>(),
            profile.Get<IGameEventTasksCountersStorage>()
        );
        // The bars take their goals from the settings and their ids from their position, 0 and 1.
        // The stages carry no reward, as the tests look only at which stage was reached or taken.
        IGameEventProgressBar[] bars =
        [
            .. settings.progressBars.Select(
                (bar, id) => new GameEventProgressBar(id, [.. bar.progressStages.Select(stage => new EmptyStage(stage.progressValue))])
            ),
        ];
        return new(
            settings,
            clock,
            new GameEventTask(new GameEventProgress(bars, counter, profile.Get<IGameEventProgressStorage>()), this, "", null),
            new("", "")
        );
    }

    private void Open(int chests)
    {
        // One at a time, so the counter sees each chest by itself, also those that come after the
        // bar is full.
        for (int i = 0; i < chests; i++)
            profile.Get<ILootboxStatistics>().chestsOpened++;
    }

    private sealed record EmptyStage(int goalValue) : IGameEventProgressBarStage
    {
        public StageReward? reward => null;
    }

    private static GameEventProgressBarStageSettings Stage(int goal) => new(goal, GameEventRewardType.Coins, "gold", 1);
}
