namespace Viruzurive.Player.Gifts;

/// <summary>When the next login bonus is due, and which day of the calendar it pays.</summary>
public interface IDailyBonusStatusProvider
{
    /// <summary>
    /// A gift that has come at eight can be had until midnight of the next day. So nobody who plays every evening loses his place, whether he
    /// comes before eight or after.
    /// </summary>
    const int HoursToTake = 28;

    event Action OnDailyBonusTaken;
    event Action OnDailyBonusReseted;

    /// <summary>Allows one more check whether a bonus is due.</summary>
    void ResetCheck();

    /// <returns>Whether a bonus is due. It is true at most once for each check.</returns>
    bool IsBonusReady();

    /// <returns>Whether the player has taken a bonus before and the next one isn't due yet.</returns>
    bool IsBonusScheduled();
    int GetCurrentDayIndex();
    DateTimeOffset GetEndOfLastDay();
    void Save(int dayIndex);
}
