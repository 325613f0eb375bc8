using System.Globalization;
using Viruzurive.Common.Stores;
using Viruzurive.Player.Storage;

namespace Viruzurive.Player.Gifts;

public interface IDailyBonusStorage
{
    /// <summary>The bonus day taken last, from 0; -1 before the first.</summary>
    int lastDayNumber { get; set; }

    /// <summary>When the player last took a bonus, in seconds since 1970 UTC; -1 before the first.</summary>
    long lastTakeTime { get; set; }
}

public sealed class DailyBonusStorage(IReadOnlyDictionary<string, string> data, IDeviceDisk disk)
    : UserDataStorage(data, disk, STORAGE_ID),
        IDailyBonusStorage
{
    public const string STORAGE_ID = "daily_bonus";

    protected override IReadOnlyList<string> moments => ["DBLT"];

    /// <summary>Marks the first gift of a new player as taken now. To be called before the profile is loaded.</summary>
    public static void TakeFirst(IPreferences preferences, DateTimeOffset now)
    {
        string key = LocalDisk.GetCollectionKey(STORAGE_ID);
        if (preferences.GetMap(key).Count > 0)
            return;
        preferences.SetInMap(key, "DBLD", "0");
        preferences.SetInMap(key, "DBLT", SteadyTime.GetFirst(now.ToUnixTimeSeconds()).ToString(CultureInfo.InvariantCulture));
    }

    public int lastDayNumber
    {
        get => GetInt("DBLD", -1);
        set => SetInt("DBLD", value);
    }
    public long lastTakeTime
    {
        get => GetLong("DBLT", -1);
        set => SetLong("DBLT", value);
    }
}
