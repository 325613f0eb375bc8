namespace Viruzurive.Gallery.Pages;

/// <summary>Goes on from a date of the page's choice.</summary>
internal sealed class SetDate(DateTimeOffset start) : TimeProvider
{
    private readonly long begun = TimeProvider.System.GetTimestamp();

    public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;
    public override DateTimeOffset GetUtcNow() => start + TimeProvider.System.GetElapsedTime(begun);
}
