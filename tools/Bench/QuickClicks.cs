using System.Diagnostics;
using System.Globalization;
using Viruzurive.Bench.Campaign;

namespace Viruzurive.Bench;

/// <summary>
/// Measures the most memory that the game uses while a late player clicks all the time for ten minutes, in a real window, through town, map
/// and battles. BENCH_CLICKS_SECONDS sets a shorter time. BENCH_CLICKS_LOG names a file that records five times a second what was on the
/// screen, and how much memory the game used.
/// </summary>
internal sealed class QuickClicks : IMeasurement
{
    private const int Seconds = 600,
        Days = 12;

    public IReadOnlyList<string> names => ["clicks_memory_mb", "clicks_memory_own_mb"];

    public IEnumerable<Figure> Take()
    {
        string folder = Directory.CreateTempSubdirectory("viruzurive-bench-").FullName;
        try
        {
            CampaignCommand.PlayInto(folder, Habit.All[1], Days).Dispose();
            int seconds = int.TryParse(
                Environment.GetEnvironmentVariable("BENCH_CLICKS_SECONDS"),
                CultureInfo.InvariantCulture,
                out int asked
            )
                ? asked
                : Seconds;
            // The game's own settings decide how much garbage .NET keeps; this tool's would let it keep more.
            string settings = Path.Combine(AppContext.BaseDirectory, "Viruzurive.runtimeconfig.json"),
                program = typeof(QuickClicks).Assembly.Location;
            ProcessStartInfo start = new("dotnet", ["exec", "--runtimeconfig", settings, program, QuickPlayer.Word, folder, $"{seconds}"]);
            using Process game = Process.Start(start)!;
            double most = 0,
                mostOwn = 0;
            while (!game.WaitForExit(TimeSpan.FromSeconds(1)))
            {
                game.Refresh();
                (double memory, double own) = (game.WorkingSet64 / 1e6, GameStart.OwnMemory(game) / 1e6);
                (most, mostOwn) = (Math.Max(most, memory), Math.Max(mostOwn, own));
            }
            if (game.ExitCode != 0)
                throw new InvalidOperationException("The game has ended by itself.");
            return [new("clicks_memory_mb", most, "MB"), new("clicks_memory_own_mb", mostOwn, "MB")];
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }
}
