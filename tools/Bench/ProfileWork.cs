using System.Diagnostics;
using Viruzurive.Engine.Stores;
using Viruzurive.Player.Statistics;
using Viruzurive.Player.Storage;

namespace Viruzurive.Bench;

/// <summary>
/// Measures how long it takes to save one changed value of a large profile at the end of a frame. All keys lie in one section, which is the
/// worst case.
/// </summary>
internal sealed class ProfileWork : IMeasurement
{
    private const int Keys = 5000;
    private const int Changes = 300;

    public IReadOnlyList<string> names => ["profile_change_ms"];

    public IEnumerable<Figure> Take()
    {
        DirectoryInfo folder = Directory.CreateTempSubdirectory("profile");
        double[] times = new double[Changes];
        using (PreferenceStore preferences = new(folder.FullName))
        {
            LocalDisk disk = new(preferences);
            StatisticsStorage section = new(disk.GetData(StatisticsStorage.STORAGE_ID), disk);
            for (int i = 0; i < Keys; i++)
                section.SetStatisticsValue($"battles_won_with_{i}", "0");
            disk.Flush();
            for (int i = 0; i < Changes; i++)
            {
                long start = Stopwatch.GetTimestamp();
                section.SetStatisticsValue($"battles_won_with_{i}", "1");
                disk.Flush();
                times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            }
        }
        folder.Delete(true);
        Array.Sort(times);
        yield return new("profile_change_ms", times[Changes / 2], "ms");
    }
}
