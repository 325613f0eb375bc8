using System.Text;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Common.Lifetime;

namespace Viruzurive.Battle.Simulation;

/// <summary>The results of many simulated matches, a record for each level, to be compared side by side.</summary>
public sealed partial class SimulationSummary : ObjectUnderProfiler
{
    /// <summary>The keys of every record, in the order of the export.</summary>
    public IReadOnlyList<string> header { get; } = CreateHeader();
    public List<Record> records { get; } = [];

    /// <param name="runs">How many matches were asked for.</param>
    public void Add(IReadOnlyList<MatchSimulatorStatistic> statistics, LevelConfig level, TimeSpan elapsed, int runs) =>
        records.Add(new(statistics, level, elapsed, runs));

    public void Clear() => records.Clear();

    /// <summary>A line for each key, with a column for each level.</summary>
    public string ExportAsCsv()
    {
        StringBuilder text = new();
        foreach (string key in header)
        {
            text.Append(key);
            foreach (Record record in records)
                text.Append(';').Append(record.Get(key));
            text.Append('\n');
        }
        return text.ToString();
    }

    private static List<string> CreateHeader()
    {
        List<string> keys = ["level", "team1_win", "team1_round", "team2_win", "team2_round", "draw"];
        foreach (int survivors in (int[])[3, 2, 1])
            keys.AddRange([$"team1_surv{survivors}", $"team2_surv{survivors}"]);
        foreach (string count in (string[])["dmg", "get"])
            AddForUnits((team, unit) => $"team{team}_{count}{unit}");
        AddForUnits((team, unit) => $"team{team}_unit{unit}_surv");
        AddForUnits((team, unit) => $"team{team}_heal{unit}");
        foreach (string count in (string[])["kill", "token", "spell", "kindred", "luck", "evade", "refill"])
            AddForUnits((team, unit) => $"team{team}_unit{unit}_{count}");
        return [.. keys, "time", "runs"];

        void AddForUnits(Func<int, int, string> name)
        {
            for (int team = 1; team <= 2; team++)
            for (int unit = 1; unit <= 3; unit++)
                keys.Add(name(team, unit));
        }
    }
}
