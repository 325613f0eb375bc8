/*
 * Checks when a repeating arena event opens, how it stands and when its run is free, on a clock
 * that the tests move by hand. Begin builds an access provider around a sample event of one day,
 * and the test class itself plays the town's level and the starter of events. A test then passes
 * time, writes to the storage or raises the town's level, and reads the provider's closest event.
 * Providers begun in the same test share one storage.
 */
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Player.Arenas;
using Viruzurive.Player.City;
using Viruzurive.Player.Storage;

namespace Viruzurive.Tests.Player.Arenas;

/// <summary>When an event opens, who may enter it and what its clock shows, also for whoever was away.</summary>
public sealed class ArenaAccessTests : ICityLevelProvider, IArenaModeEventStarter
{
    private const string Id = "e";
    /// <summary>
    /// Start and End are the startAccess and endAccess of Event in Unix seconds, read as UTC. The
    /// numbers and those texts must change together, or the expected openings no longer fit.
    /// </summary>
    private const int Day = 86400,
        Week = 7 * Day,
        Hour = 3600,
        Start = 1_599_999_960,
        End = Start + Day;

    private readonly SurvivalStorage storage = new(EmptyDisk.NoData, new EmptyDisk());
    private readonly List<string> heard = [];

    public event Action<int>? OnCityLevelChanged;
    /// <summary>
    /// No test starts an event, so there is nobody to tell and subscribers are dropped.
    /// </summary>
    public event Action OnArenaModeEventStarted
    {
        add { }
        remove { }
    }
    public int currentCityLevel { get; private set; } = 36;

    /// <summary>
    /// The first opening still counts at the very second of its end, but a later one has given way
    /// by then: End + Week is the end of number 1 and already gives 2. Without a gap, number 2
    /// begins at End + Day, the second at which number 1 ends.
    /// </summary>
    [Theory]
    [InlineData(Start - 3 * Week, 0)] // the first one, however long it is to come
    [InlineData(End, 0)]
    [InlineData(End + 1, 1)]
    [InlineData(End + Week - 1, 1)]
    [InlineData(End + Week, 2)]
    [InlineData(End + 9 * Week + 5, 10)]
    [InlineData(End + 1, 1, 0)] // without a gap
    [InlineData(End + Day, 2, 0)]
    public void The_opening_is_the_one_whose_end_is_next(int now, int number, int repeat = Week - Day)
    {
        // Openings lie their length plus the gap apart. With the usual gap of six days, number 10
        // starts ten weeks after Start.
        int start = Start + number * (Day + repeat);
        Assert.Equal((start, start + Day), Opening(Begin(new(now), repeat)));
    }

    [Fact]
    public void Whoever_waits_comes_to_the_same_openings_as_whoever_was_away()
    {
        WindowlessClock waited = new(Start);
        ArenaModeAccessProvider stayed = Begin(waited);
        // Steps of one hour for five weeks, 840 in all, meet each start and end; the last step
        // leaps over many openings at once.
        foreach (int seconds in Enumerable.Repeat(Hour, 5 * 7 * 24).Append(20 * Week))
        {
            waited.Pass(seconds);
            WindowlessClock away = new(waited.gameTime);
            ArenaModeAccessProvider came = Begin(away);
            // Passing no seconds gives the newcomer's clock a turn without moving it away from the
            // other clock's time.
            away.Pass(0);
            Assert.Equal(Opening(came), Opening(stayed));
        }
    }

    /// <param name="from">
    /// The seconds since the event opened; it lasts a day. In its last two hours, the clock counts down to the last entrance.
    /// </param>
    [Theory]
    [InlineData(-10, false, ArenaEventStatus.Closed, 10)]
    [InlineData(0, false, ArenaEventStatus.Opened, Day)]
    [InlineData(Day - 8000, false, ArenaEventStatus.Opened, 8000)]
    [InlineData(Day - 5000, false, ArenaEventStatus.Opened, 1400)] // to the last entrance
    [InlineData(Day - Hour, false, ArenaEventStatus.Closed, Week - Day + Hour)] // the last hour is for those who have begun
    [InlineData(Day - 1000, true, ArenaEventStatus.Started, 1000)]
    [InlineData(Day, true, ArenaEventStatus.Closed, Week - Day)]
    public void An_event_says_how_it_stands_and_for_how_long(int from, bool hasRun, ArenaEventStatus status, int timer)
    {
        // The clock starts ten seconds early and first goes no further than the opening, so that a
        // run is written down while the event is open. Only then does the rest of the time pass.
        // With 5000 seconds left, less than the two hours given in Begin, the timer shows 5000 -
        // 3600 = 1400.
        WindowlessClock clock = new(Start - 10);
        ArenaModeAccessProvider provider = Begin(clock);
        clock.Pass(Math.Min(10, 10 + from));
        if (hasRun)
            storage.SetCurrentWave(Id, 2);
        clock.Pass(Math.Max(0, from));
        Assert.Equal((status, timer), (provider.closestEvent!.GetStatus(), provider.closestEvent.GetTimerTime()));
        // An event counts as just finished only if a run had begun and the end has come.
        Assert.Equal(hasRun && from >= Day, storage.GetJustFinished(Id));
    }

    [Fact]
    public void The_first_run_of_each_opening_is_free_and_the_hall_calls_for_it()
    {
        WindowlessClock clock = new(Start + 5);
        ArenaModeAccessProvider provider = Begin(clock);
        ArenaFreeEntranceOrStartedNotificationRegulator sign = new(provider, this, isColliseumActivated: true);
        // The listener comes after the sign is built, so the list holds only later changes.
        sign.OnNotificationStatusUpdated += () => heard.Add($"{sign.IsSwitchedOn}");
        Assert.True(provider.closestEvent!.hasFreeEntrance && sign.IsSwitchedOn);

        storage.SetLastGameTime(Id, clock.gameTime); // a run began here
        storage.SetCurrentWave(Id, 3);
        // The run has used up the free entrance, yet the sign stays on because a wave is under
        // way.
        Assert.Equal((false, true, 3), (provider.closestEvent.hasFreeEntrance, sign.IsSwitchedOn, provider.closestEvent.currentWave));
        provider.CloseEvent();
        // The two steps end five seconds into the next opening. The last game then belongs to an
        // earlier opening, so the entrance is free again.
        clock.Pass(Day);
        clock.Pass(Week - Day);
        Assert.Equal(["False", "False", "True"], heard); // paid, closed, open again
        Assert.True(provider.closestEvent!.hasFreeEntrance);
    }

    [Fact]
    public void An_event_waits_until_the_town_has_grown()
    {
        currentCityLevel = 35;
        ArenaModeAccessProvider provider = Begin(new(Start));
        provider.OnUnlockLevelReached += () => heard.Add("grown");
        // Begin has already called UnlockAccess, but that doesn't open the event below its
        // unlockLevel of 36. As long as it is locked, there is no next opening, which -1 says.
        Assert.Equal((ArenaEventStatus.Locked, -1), (provider.closestEvent!.GetStatus(), provider.timeToNextAccessOpenning));
        foreach (int level in (int[])[35, 36, 37])
        {
            // The level is set before the event is raised, so that a listener who reads the
            // property finds the new one. Level 35 must unlock nothing, and 37 must not tell it a
            // second time.
            currentCityLevel = level;
            OnCityLevelChanged!(level);
        }
        Assert.Equal((ArenaEventStatus.Opened, Week), (provider.closestEvent.GetStatus(), provider.timeToNextAccessOpenning));
        Assert.Equal(["grown"], heard);
    }

    void IArenaModeEventStarter.StartRegimeTry(IArenaModeEvent modeEvent, Action? OnEventLaunched) => throw new NotSupportedException();

    private static (int, int) Opening(ArenaModeAccessProvider provider) =>
        (provider.closestEvent!.startTime, provider.closestEvent.endTime);

    private ArenaModeAccessProvider Begin(WindowlessClock clock, int repeat = Week - Day)
    {
        ArenaModeAccessProvider provider = new(
            clock,
            this,
            storage,
            this,
            ArenaMode.Survival,
            new Event(repeat),
            hoursBeforeEndToChangeTimer: 2
        );
        provider.UnlockAccess();
        return provider;
    }

    /// <summary>
    /// The repeat is the gap from one end to the next start, not the time between two starts.
    /// </summary>
    private sealed class Event(int repeat)
        : ArenaEventConfig(
            new Parameters
            {
                id = Id,
                notificationId = "",
                nameId = "",
                panelDescriptionId = "",
                shortDescriptionId = "",
                detailedDescriptionId = "",
                spriteName = "",
                price = "gold:1",
                startAccess = "13.09.2020.12.26",
                endAccess = "14.09.2020.12.26",
                repeatTime = repeat,
                map = "",
                unlockLevel = 36,
            }
        )
    {
        public override int totalWaves => 1;

        public override string GetRewardForWave(int wavesIndex) => "";
    }

    private sealed record Parameters : ArenaEventParameters;
}
