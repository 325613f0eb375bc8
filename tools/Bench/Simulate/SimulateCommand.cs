/*
 * Runs the simulate command: it reads the options, lets Simulation play the matches, and prints
 * the summary and a Markdown table with a row for each hero. The exit code is 1 if the request is
 * wrong, and 0 otherwise.
 */
namespace Viruzurive.Bench.Simulate;

internal static class SimulateCommand
{
    public static int Run(ReadOnlySpan<string> words)
    {
        if (words is ["--help", ..])
        {
            Console.WriteLine(SimulateRequest.Usage);
            return 0;
        }
        Simulation simulation;
        // Covers the constructor too, since it refuses unknown fighters with the same exception as
        // the options.
        try
        {
            simulation = new(SimulateRequest.Read(words));
        }
        catch (ArgumentException wrong)
        {
            Console.Error.WriteLine(wrong.Message);
            Console.Error.WriteLine(SimulateRequest.Usage);
            return 1;
        }
        simulation.Run();
        Console.WriteLine(simulation.Summary);
        Console.WriteLine();
        Console.WriteLine("| fighter | wins % | damage | healing | kills | deaths | casts, each in % of its turns |");
        Console.WriteLine("|---|---|---|---|---|---|---|");
        foreach ((string hero, HeroTally tally) in simulation.Heroes)
            Console.WriteLine(Row(hero, tally));
        return 0;
    }

    /// <summary>One hero's line in the table. Damage, healing, kills and deaths are averages for one match.</summary>
    private static string Row(string hero, HeroTally tally)
    {
        // The most frequent spell comes first. 30 casts in 120 turns are shown as 25.
        IEnumerable<string> casts = tally
            .Casts.OrderByDescending(spell => spell.Value)
            .Select(spell => $"{spell.Key} {100.0 * spell.Value / tally.Turns:0}");
        return $"| {hero} | {100.0 * tally.Wins / tally.Matches:0.0} | {Each(tally.Damage):0} | {Each(tally.Healing):0} | {Each(tally.Kills):0.00} | {Each(tally.Deaths):0.00} | {string.Join(", ", casts)} |";

        // Divides as double, or 7 kills in 2 matches would give 3 instead of 3.50.
        double Each(int sum) => (double)sum / tally.Matches;
    }
}
