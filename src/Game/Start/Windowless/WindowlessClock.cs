using Viruzurive.Player.Storage;

namespace Viruzurive.Game.Start.Windowless;

/// <summary>A clock that stands until somebody moves it. The game's time follows it by the same rule as in the game.</summary>
public sealed class WindowlessClock(long shown, int? start = null) : IClock
{
    private const long Milliseconds = 1000;

    private ISystemInfoStorage? profile;

    public event Action<int>? OnGameTimeChanged;
    public event Action? OnResumed;

    public int gameTime { get; private set; } = ToSeconds(shown);
    public int date => profile is null ? ToSeconds(shown) : ToSeconds(gameTime - profile.GetAheadOfCalendar());
    public int gameStartTime { get; private set; } = start ?? ToSeconds(shown);
    public int localGameTime => gameTime;
    public bool synchronizedWithExternalClock => true;

    private long wall => shown;

    /// <summary>The same time as a <see cref="TimeProvider"/>, as the device's own clock would show it.</summary>
    public TimeProvider onTheWall => new Wall(this);

    public void Pass(int seconds)
    {
        shown += seconds;
        gameTime = ToSeconds(profile?.Follow(shown) ?? shown);
        OnGameTimeChanged?.Invoke(gameTime);
    }

    public void Resume() => OnResumed?.Invoke();

    /// <summary>Has the clock go on from where the profile's time was, even if it shows less.</summary>
    internal void GoOnWith(ISystemInfoStorage system, IUserInfoStorage player, IEnumerable<UserDataStorage> sections)
    {
        profile = system;
        system.Mend(sections, shown);
        gameTime = ToSeconds(system.Follow(shown));
        if (system.timezoneOffset == int.MaxValue)
            system.timezoneOffset = 0;
        if (player.gameStartTime < 1)
            player.gameStartTime = gameTime * Milliseconds;
        if (start is null)
            gameStartTime = (int)(player.gameStartTime / Milliseconds);
    }

    private static int ToSeconds(long time) => (int)Math.Clamp(time, 0, int.MaxValue);

    private sealed class Wall(WindowlessClock clock) : TimeProvider
    {
        public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

        public override DateTimeOffset GetUtcNow() => DateTimeOffset.FromUnixTimeSeconds(clock.wall);
    }
}
