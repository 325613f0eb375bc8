namespace Viruzurive.Player.Storage;

public interface ISystemInfoStorage
{
    bool firstLaunch { get; set; }

    /// <summary>
    /// Seconds that led from UTC to the player's time where he began. It is measured once and then stays; the largest number until then.
    /// </summary>
    int timezoneOffset { get; set; }

    /// <summary>The game's time when it was last confirmed, in seconds since 1970 UTC.</summary>
    long lastTimeValidationUtc { get; set; }

    /// <summary>
    /// What the clock of the device or of a server showed when the game's time was last confirmed. It may have been wrong.
    /// </summary>
    long lastShownUtc { get; set; }
}

public sealed class SystemInfoStorage(IReadOnlyDictionary<string, string> data, IDeviceDisk disk)
    : UserDataStorage(data, disk, STORAGE_ID),
        ISystemInfoStorage
{
    public const string STORAGE_ID = "system_info";

    public bool firstLaunch
    {
        get => GetFlag("FL", true);
        set => SetFlag("FL", value);
    }
    public int timezoneOffset
    {
        get => GetInt("TZ", int.MaxValue);
        set => SetInt("TZ", value);
    }
    public long lastTimeValidationUtc
    {
        get => GetLong("LVT");
        set => SetLong("LVT", value);
    }
    public long lastShownUtc
    {
        get => GetLong("LSU", lastTimeValidationUtc);
        set => SetLong("LSU", value);
    }
}
