namespace Viruzurive.Tests.Game.Start;

/// <summary>A date for a game, until a test lets time pass.</summary>
internal sealed class MovedTime(DateTimeOffset now) : TimeProvider
{
    private DateTimeOffset now = now;

    public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;
    public override DateTimeOffset GetUtcNow() => now;
    public void Pass(TimeSpan time) => now += time;
}
