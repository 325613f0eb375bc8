using System.Diagnostics;
using System.Globalization;
using Viruzurive.Game.Platform;

namespace Viruzurive.Bench;

/// <summary>
/// Measures how long a player waits: from the start of the process to the first picture, to the town or the menu when the logos are tapped
/// away, and from the menu's button to the battle. It also measures the game's memory there. The pictures are in the cache already, as at
/// every start but the first.
/// </summary>
internal sealed class GameStart : IMeasurement
{
    private const int Rounds = 7;
    private const int MostSeconds = 60;
    private const int SecondsInBattle = 5;

    public IReadOnlyList<string> names => ["start_ms", "menu_ms", "city_ms", "battle_ready_ms", "memory_mb", "memory_own_mb"];

    public IEnumerable<Figure> Take()
    {
        string folder = Directory.CreateTempSubdirectory("viruzurive-bench-").FullName;
        try
        {
            // The first rounds aren't counted: the loading screen shows another hero each time, and each is drawn once and then cached.
            for (int i = 0; i < Rounds; i++)
                Play(folder, TimeSpan.Zero);
            Wait[] waits = [.. Enumerable.Range(0, Rounds).Select(i => Play(folder, TimeSpan.FromSeconds(i == 0 ? SecondsInBattle : 0)))];
            double[] towns = [.. Enumerable.Range(0, Rounds).Select(_ => Play(folder, TimeSpan.Zero, "--to-city", GameHost.City).City)];
            return
            [
                new("start_ms", Middle(waits.Select(wait => wait.Picture)), "ms"),
                new("menu_ms", Middle(waits.Select(wait => wait.Menu)), "ms"),
                new("city_ms", Middle(towns), "ms"),
                new("battle_ready_ms", Middle(waits.Select(wait => wait.Battle)), "ms"),
                new("memory_mb", waits[0].Memory, "MB"),
                new("memory_own_mb", waits[0].OwnMemory, "MB"),
            ];
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    private static double Middle(IEnumerable<double> times) => times.Order().ElementAt(Rounds / 2);

    private static Wait Play(string folder, TimeSpan longer, string where = "--to-battle", string arrival = GameHost.Battle)
    {
        string program = Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "../../../play/Viruzurive"));
        ProcessStartInfo start = new(program, [where]) { RedirectStandardError = true };
        start.Environment["VIRUZURIVE_DATA"] = folder;
        string log = Path.Combine(folder, LogFile.Name);
        File.Delete(log);
        using Process game = Process.Start(start)!;
        game.ErrorDataReceived += static (_, _) => { };
        game.BeginErrorReadLine();
        long begun = Stopwatch.GetTimestamp();
        while (Read(log, arrival) is null)
            if (game.WaitForExit(10) || Stopwatch.GetElapsedTime(begun).TotalSeconds > MostSeconds)
                throw new InvalidOperationException("The game doesn't arrive.");
        game.WaitForExit(longer);
        game.Refresh();
        Wait wait = new(
            Read(log, GameHost.FirstPicture)!.Value,
            Read(log, GameHost.Menu) ?? 0,
            Read(log, GameHost.City) ?? 0,
            Read(log, GameHost.Battle) ?? 0,
            game.WorkingSet64 / 1e6,
            OwnMemory(game) / 1e6
        );
        game.Kill();
        game.WaitForExit();
        return wait;
    }

    // The memory that the game itself uses. Pages of files, such as the driver, the runtime and the game's code, don't count, since the
    // system can drop them and read them again.
    public static double OwnMemory(Process game)
    {
        const string Mark = "RssAnon:";
        if (!OperatingSystem.IsLinux())
            return game.PrivateMemorySize64;
        string line = File.ReadLines($"/proc/{game.Id}/status").First(line => line.StartsWith(Mark, StringComparison.Ordinal));
        return double.Parse(line[Mark.Length..^"kB".Length], CultureInfo.InvariantCulture) * 1024;
    }

    private static double? Read(string log, string what)
    {
        string mark = $"~ {what} after ";
        string? line = File.Exists(log) ? File.ReadLines(log).FirstOrDefault(line => line.Contains(mark, StringComparison.Ordinal)) : null;
        return line is null ? null : double.Parse(line.Split(mark)[1].Split(' ')[0], CultureInfo.InvariantCulture);
    }

    private readonly record struct Wait(double Picture, double Menu, double City, double Battle, double Memory, double OwnMemory);
}
