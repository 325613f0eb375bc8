using Viruzurive.Engine.Stages;

namespace Viruzurive.Tests.Game.Start;

/// <summary>A date for a game, until a test lets time pass.</summary>
internal sealed class MovedTime(DateTimeOffset now) : TimeProvider
{
    private DateTimeOffset now = now;

    /// <summary>
    /// The date for games that don't set their own: a test that passes by day must not fail at night. Each seed gives another day and hour.
    /// </summary>
    public static DateTimeOffset today { get; } =
        new DateTimeOffset(2027, 3, 10, 15, 0, 0, TimeSpan.Zero) + (Stage.seed - 1) * TimeSpan.FromHours(31);

    public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

    public override DateTimeOffset GetUtcNow() => now;

    public void Pass(TimeSpan time) => now += time;
}
