using Viruzurive.Player.Storage;

namespace Viruzurive.Player.Statistics;

public sealed class StatisticsStorage(IReadOnlyDictionary<string, string> data, IDeviceDisk disk)
    : UserDataStorage(data, disk, STORAGE_ID),
        IStatisticsStorage
{
    public const string STORAGE_ID = "statistics";

    public void SetStatisticsValue(string key, string value) => SetKey(key, value);

    public string GetStatisticsValue(string key, string defaultValue) => GetKey(key, defaultValue);
}
