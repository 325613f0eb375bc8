namespace Viruzurive.Player.Gifts;

public interface IDailyBonusStorage
{
    /// <summary>The bonus day taken last, from 0; -1 before the first.</summary>
    int lastDayNumber { get; set; }

    /// <summary>When the player last took a bonus, in seconds since 1970 UTC; -1 before the first.</summary>
    long lastTakeTime { get; set; }
}
