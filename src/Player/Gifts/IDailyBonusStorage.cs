namespace Viruzurive.Player.Gifts;

public interface IDailyBonusStorage
{
    /// <summary>The bonus day taken last, from 0; -1 before the first.</summary>
    int lastDayNumber { get; set; }

    /// <summary>Seconds since 1970 UTC, or -1.</summary>
    long lastTakeTime { get; set; }
}
