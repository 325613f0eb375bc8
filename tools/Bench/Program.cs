/*
 * Starts the bench from the command line. A first word such as simulate or arena hands the
 * remaining words to that command; otherwise the word names one figure, and no word means all of
 * them. The chosen measurements run in the order of the table, and their results are printed as
 * they come. Wrong words and the two expected kinds of failure give exit code 1.
 */
using System.Globalization;
using Viruzurive.Bench.Arena;
using Viruzurive.Bench.Campaign;
using Viruzurive.Bench.Duels;
using Viruzurive.Bench.Simulate;
using Viruzurive.Common.Json;
using Viruzurive.Engine.Screens;

namespace Viruzurive.Bench;

internal static class Program
{
    private static readonly IMeasurement[] all =
    [
        new UnitWork(),
        new DrawingWork(),
        new Fighters(),
        new BattleFields(),
        new BattleFrames(),
        new MapFrames(),
        new CityFrames(),
        new ArenaWork(),
        new MarketWindows(),
        new AttackWindow(),
        new ProvinceBattles(),
        new BotDecisions(),
        new Windows(),
        new HeroCards(),
        new WardrobeFrames(),
        new PassFrames(),
        new DuelsLobby(),
        new ProfileWork(),
        new BakingWork(),
        new GameStart(),
        new QuickClicks(),
    ];

    private static int Main(string[] words)
    {
        // The commands are matched before the words are counted, since they may take further
        // words, which the check below would refuse.
        if (words is ["simulate", ..])
            return SimulateCommand.Run(words.AsSpan(1));
        if (words is ["campaign", ..])
            return CampaignCommand.Run(words.AsSpan(1));
        if (words is ["arena", ..])
            return ArenaCommand.Run(words.AsSpan(1));
        if (words is ["duels", ..])
            return DuelsCommand.Run(words.AsSpan(1));
        if (words is ["counters", ..])
            return CountersCommand.Run(words.AsSpan(1));
        if (words is [QuickPlayer.Word, ..])
            return QuickPlayer.Run(words.AsSpan(1));
        if (words.Length > 1)
        {
            Console.Error.WriteLine($"\"{words[1]}\" means nothing here: ./bench measures one figure, or all.");
            return 1;
        }
        // The whole measurement is chosen by any of its names: map_frame_ms_p99 picks MapFrames,
        // and its other figures are measured too but not printed.
        IMeasurement[] wanted = [.. all.Where(measurement => words.Length == 0 || measurement.names.Contains(words[0]))];
        if (wanted.Length == 0)
        {
            Console.Error.WriteLine(
                $"There is no figure \"{words[0]}\", only {string.Join(", ", all.SelectMany(measurement => measurement.names))}."
            );
            return 1;
        }
        try
        {
            // Figures arrive lazily, so those already printed remain if a later measurement fails.
            // The invariant culture keeps the decimal point in any language, and 1.23456 is
            // printed as 1.235.
            foreach (Figure figure in wanted.SelectMany(measurement => measurement.Take()))
                if (words.Length == 0 || figure.Name == words[0])
                    Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{figure.Name} {figure.Value:0.###} {figure.Unit}"));
            return 0;
        }
        catch (Exception fault) when (fault is ContentException or ScreenException)
        {
            Console.Error.WriteLine(fault.Message);
            return 1;
        }
    }
}
