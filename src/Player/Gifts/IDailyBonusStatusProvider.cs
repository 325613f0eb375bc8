namespace Viruzurive.Player.Gifts;

/// <summary>When the next login bonus is due, and which day of the calendar it pays.</summary>
public interface IDailyBonusStatusProvider
{
    /// <summary>How long a gift can be had once it is due. Then a whole day has passed without one, and the calendar begins anew.</summary>
    const int HoursToTake = 24;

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
