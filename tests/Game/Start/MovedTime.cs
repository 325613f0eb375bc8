using Viruzurive.Engine.Stages;

namespace Viruzurive.Tests.Game.Start;

/// <summary>The time of a game: it passes with the frames of its stage, or when a test says so.</summary>
internal sealed class MovedTime(DateTimeOffset now) : TimeProvider
{
    private DateTimeOffset now = now;
    private Func<double>? frames;

    /// <summary>
    /// The date for games that don't set their own: a test that passes by day must not fail at night. Each seed gives another day and hour.
    /// </summary>
    public static DateTimeOffset today { get; } =
        new DateTimeOffset(2027, 3, 10, 15, 0, 0, TimeSpan.Zero) + (Stage.seed - 1) * TimeSpan.FromHours(31);

    public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

    public override DateTimeOffset GetUtcNow() => now + TimeSpan.FromSeconds(frames?.Invoke() ?? 0);

    public void Pass(TimeSpan time) => now += time;

    /// <param name="seconds">How long the stage has been running; none when it ends.</param>
    public void Follow(Func<double>? seconds)
    {
        now = GetUtcNow();
        frames = seconds;
    }
}
