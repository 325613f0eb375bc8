using Viruzurive.Player.Gifts;
using Viruzurive.Player.Online;
using Viruzurive.Player.Storage;
using Viruzurive.PlayerView.Profile.Clocks;
using Viruzurive.Tests.PlayerView.Profile;

namespace Viruzurive.Tests.Core.Time;

public sealed class ClockTests : IDisposable, IServerTimeProvider
{
    private const int Noon = 1_800_000_000,
        Day = 86_400;

    private readonly FreshFolder folder = new(),
        otherFolder = new();
    private readonly LoadedProfile profile;
    private readonly List<ServerTimeReceivedDelegate> questions = [];
    private readonly GameTimer timer;
    private readonly Wall wall = new();

    public ClockTests()
    {
        profile = new(folder.path);
        timer = GameTimer.Create();
        timer.Initialize(this, profile.Get<IUserInfoStorage>(), profile.Get<ISystemInfoStorage>(), wall);
    }

    public void Dispose()
    {
        profile.Dispose();
        folder.Dispose();
        otherFolder.Dispose();
    }

    void IServerTimeProvider.GetServerTime(ServerTimeReceivedDelegate receivedCallback) => questions.Add(receivedCallback);

    [Fact]
    public void Time_follows_the_server_and_stands_still_without_it()
    {
        IClock clock = timer.clock;
        Assert.Equal((60, false), (clock.gameTime, clock.synchronizedWithExternalClock));
        questions[0](Noon * 1000L + 999);
        Assert.Equal((Noon, true, Noon), (clock.gameTime, clock.synchronizedWithExternalClock, clock.gameStartTime));

        Pass(14);
        Assert.Single(questions);
        Pass(2);
        Assert.Equal(2, questions.Count);
        questions[1](-1); // changes nothing but the next question's moment
        Assert.Equal(Noon + 16, clock.gameTime);
        Pass(100);
        Assert.Equal((3, Noon + 60), (questions.Count, clock.gameTime));
    }

    /// <summary>Whoever opens his laptop again must not pay for a house that was finished in the night.</summary>
    [Fact]
    public void A_device_that_has_slept_asks_for_the_time_at_once()
    {
        questions[0](Noon * 1000L);
        Pass(1);
        wall.slept = 8 * 3600;
        Pass(1);
        Assert.Equal(2, questions.Count);
        questions[1]((Noon + 8 * 3600) * 1000L);
        Pass(1);
        Assert.Equal((2, Noon + 8 * 3600 + 1), (questions.Count, timer.clock.gameTime));
    }

    /// <summary>A window that lies behind others says itself when the player comes back to it.</summary>
    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void Whoever_wakes_his_device_comes_back_to_the_game_once_the_clock_is_right(bool isBehind, int returns)
    {
        questions[0](Noon * 1000L);
        Pass(1);
        if (isBehind)
            profile.world.PauseApplication(true);
        int heard = 0;
        timer.clock.OnResumed += () => heard++;
        wall.slept = 8 * 3600;
        Pass(1);
        questions[1](-1); // there is no connection yet
        Pass(16);
        Assert.Equal(0, heard);
        questions[2]((Noon + 8 * 3600) * 1000L);
        Pass(16);
        questions[3]((Noon + 8 * 3600 + 16) * 1000L);
        Assert.Equal(returns, heard);
    }

    [Fact]
    public void The_wall_clock_is_measured_once_and_anew_for_another_profile()
    {
        IClock clock = timer.clock;
        questions[0](Noon * 1000L);
        Assert.Equal(Noon + 7200, clock.localGameTime);
        wall.zone = 9;
        Pass(16);
        questions[1]((Noon + 16) * 1000L);
        Assert.Equal(Noon + 16 + 7200, clock.localGameTime);

        using LoadedProfile other = new(otherFolder.path);
        Later server = new();
        timer.Follow(server, other.Get<IUserInfoStorage>(), other.Get<ISystemInfoStorage>());
        server.question!(Noon * 1000L);
        Assert.Equal((Noon + 9 * 3600, Noon), (clock.localGameTime, clock.gameStartTime));
        Assert.Equal(Noon, profile.Get<IUserInfoStorage>().gameStartTime / 1000);
    }

    /// <summary>
    /// The columns: the times that the device has shown, one after the other, and the game's time after the last of them. Both are in
    /// seconds from noon.
    /// </summary>
    [Theory]
    [InlineData(new[] { 0, 5000 }, 5000)]
    [InlineData(new[] { 0, -2 * Day }, 0)]
    [InlineData(new[] { 0, -2 * Day, 90 - 2 * Day }, 90)] // it goes on at the clock's pace
    [InlineData(new[] { 0, -2 * Day, 90 - 2 * Day, 5000 }, 5000)] // and then the clock is right again
    [InlineData(new[] { 0, 2 * Day, 100, 190 }, 2 * Day + 90)]
    [InlineData(new[] { 0, 6000 * Day, 100, 190 }, 31 * Day + 90)] // nobody has been away for years
    [InlineData(new[] { 0, -9000 * Day, 100 }, 100)]
    public void Time_never_goes_back_and_the_calendar_may(int[] shown, int time)
    {
        foreach (int earlier in shown[..^1])
            profile.Get<ISystemInfoStorage>().Follow(Noon + (long)earlier);
        questions[0]((Noon + shown[^1]) * 1000L);
        Assert.Equal((Noon + time, Noon + shown[^1]), (timer.clock.gameTime, timer.clock.date));
    }

    /// <summary>
    /// A player whose first date is impossible gets another one until his clock is right, and then that date. A running game stays where it
    /// is: its features have read their moments.
    /// </summary>
    [Theory]
    [InlineData(1_230_768_000)] // 2009
    [InlineData(4_070_908_800)] // 2099
    public void An_impossible_first_date_is_replaced(long shown)
    {
        questions[0](shown * 1000);
        int first = timer.clock.gameTime;
        Assert.InRange(first, Noon - 800 * Day, Noon - 650 * Day);
        Assert.Equal((0, first), ((shown - first) % (7 * Day), timer.clock.date));

        ISystemInfoStorage system = profile.Get<ISystemInfoStorage>();
        Pass(16);
        questions[1]((shown + 16) * 1000);
        Pass(16);
        questions[2](Noon * 1000L);
        Assert.InRange(timer.clock.gameTime, first + 16, first + 32);

        profile.Get<IDailyBonusStorage>().lastTakeTime = first;
        system.Mend(profile.storages, Noon);
        Assert.Equal(Noon, system.Follow(Noon));
        Assert.InRange(profile.Get<IDailyBonusStorage>().lastTakeTime, Noon - Day, Noon);
    }

    private void Pass(float seconds)
    {
        for (float passed = 0; passed < seconds; passed += .5f)
            profile.world.Step(.5f);
    }

    /// <summary>A time server that answers only when the test says so.</summary>
    private sealed class Later : IServerTimeProvider
    {
        public ServerTimeReceivedDelegate? question { get; private set; }

        public void GetServerTime(ServerTimeReceivedDelegate receivedCallback) => question = receivedCallback;
    }

    /// <summary>The clock of a device. It stands still but for the time that the device has slept.</summary>
    private sealed class Wall : TimeProvider
    {
        public int slept { get; set; }

        /// <summary>By how many hours the device's time zone is ahead of UTC.</summary>
        public int zone { get; set; } = 2;

        public override TimeZoneInfo LocalTimeZone =>
            TimeZoneInfo.CreateCustomTimeZone("there", TimeSpan.FromHours(zone), "there", "there");

        public override DateTimeOffset GetUtcNow() => DateTimeOffset.FromUnixTimeSeconds(Noon + slept);
    }
}
