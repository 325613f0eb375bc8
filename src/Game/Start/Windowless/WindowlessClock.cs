namespace Viruzurive.Game.Start.Windowless;

/// <summary>Stands until somebody moves it.</summary>
public sealed class WindowlessClock(int now, int? start = null) : IClock
{
    public event Action<int>? OnGameTimeChanged;
    public event Action? OnResumed;

    public int gameTime { get; private set; } = now;
    public int gameStartTime { get; } = start ?? now;
    public int localGameTime => gameTime;
    public bool synchronizedWithExternalClock => true;

    /// <summary>The same time as a <see cref="TimeProvider"/>, as the device's own clock would show it.</summary>
    public TimeProvider onTheWall => new Wall(this);

    public void Pass(int seconds)
    {
        gameTime += seconds;
        OnGameTimeChanged?.Invoke(gameTime);
    }

    public void Resume() => OnResumed?.Invoke();

    private sealed class Wall(WindowlessClock clock) : TimeProvider
    {
        public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

        public override DateTimeOffset GetUtcNow() => DateTimeOffset.FromUnixTimeSeconds(clock.gameTime);
    }
}
