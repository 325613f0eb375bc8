namespace Viruzurive.Player.Storage;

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
