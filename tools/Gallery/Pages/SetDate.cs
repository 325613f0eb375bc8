using Viruzurive.Engine.Frames;

namespace Viruzurive.Gallery.Pages;

/// <summary>A clock that begins at a date of the page's choice, and goes on with the stage's own time.</summary>
internal sealed class SetDate(DateTimeOffset start) : TimeProvider
{
    public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

    public override DateTimeOffset GetUtcNow() => start + TimeSpan.FromSeconds(World.current.time.realNow);
}
