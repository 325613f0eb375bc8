namespace Viruzurive.Player.Duels.Seasons;

/// <summary>Seasons are months, the same ones for everybody. Times are seconds since 1970, UTC.</summary>
public static class PvpSeasonCalendar
{
    private static readonly DateTimeOffset firstSeasonStartDate = new(2018, 10, 1, 0, 0, 0, TimeSpan.Zero);

    /// <returns>The season's number, from 1. A time before the first season gives 0 or less.</returns>
    public static int GetSeasonAt(int time)
    {
        DateTimeOffset date = DateTimeOffset.FromUnixTimeSeconds(time);
        return (date.Year - firstSeasonStartDate.Year) * 12 + date.Month - firstSeasonStartDate.Month + 1;
    }

    public static long GetSeasonEnd(int seasonNo) => firstSeasonStartDate.AddMonths(seasonNo).ToUnixTimeSeconds();
}
