using Viruzurive.Battle.Simulation;

namespace Viruzurive.Metagame.Skirmish.Simulation;

/// <summary>Results of simulations, kept to be compared after a change of numbers.</summary>
internal static class SimulationFile
{
    /// <returns>The new file. Earlier ones stay.</returns>
    public static string Write(string folder, SimulationSummary summary)
    {
        Directory.CreateDirectory(folder);
        string levels = string.Join('+', summary.records.Select(static record => record.Get("level")));
        string file;
        for (int i = 1; File.Exists(file = Path.Combine(folder, $"{levels} {i}.csv")); i++) { }
        File.WriteAllText(file, summary.ExportAsCsv());
        return file;
    }
}
