namespace Viruzurive.Player.Gifts;

/// <summary>When the next login bonus is due, and which day of the calendar it pays.</summary>
public interface IDailyBonusStatusProvider
{
    event Action OnDailyBonusTaken;
    event Action OnDailyBonusReseted;

    /// <summary>Allows one more check whether a bonus is due.</summary>
    void ResetCheck();

    /// <returns>True at most once a check.</returns>
    bool IsBonusReady();

    /// <returns>Whether one was taken before and the next isn't due yet.</returns>
    bool IsBonusScheduled();
    int GetCurrentDayIndex();
    DateTimeOffset GetEndOfLastDay();
    void Save(int dayIndex);
}
