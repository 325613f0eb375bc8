namespace Viruzurive.Player.Storage;

public interface ISystemInfoStorage
{
    bool firstLaunch { get; set; }

    /// <summary>Seconds that lead from UTC to the player's time; the largest number until it has been measured.</summary>
    int timezoneOffset { get; set; }
    long lastTimeValidationUtc { get; set; }
}
