/*
 * Keeps the statistics as texts in one section of the profile, opening the protected key access of
 * UserDataStorage to callers.
 */
using Viruzurive.Player.Storage;

namespace Viruzurive.Player.Statistics;

/// <summary>Counters over the player's whole life. Whoever counts chooses the keys.</summary>
public interface IStatisticsStorage
{
    void SetStatisticsValue(string key, string value);
    string GetStatisticsValue(string key, string defaultValue);
}

public sealed class StatisticsStorage(IReadOnlyDictionary<string, string> data, IDeviceDisk disk)
    : UserDataStorage(data, disk, STORAGE_ID),
        IStatisticsStorage
{
    public const string STORAGE_ID = "statistics";

    /// <summary>
    /// An equal value is skipped; a changed one goes to the disk's buffer and marks the section as
    /// not synced.
    /// </summary>
    public void SetStatisticsValue(string key, string value) => SetKey(key, value);

    public string GetStatisticsValue(string key, string defaultValue) => GetKey(key, defaultValue);
}
