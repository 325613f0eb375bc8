using System.Diagnostics;
using System.Globalization;
using Viruzurive.Game.Platform;

namespace Viruzurive.Bench;

/// <summary>
/// What a player waits for: from the start of the process to the first picture, and to the menu when the logos are tapped away. The pictures are drawn
/// already, as at every start but the first.
/// </summary>
internal sealed class GameStart : IMeasurement
{
    private const int Rounds = 7;
    private const int MostSeconds = 60;

    public IReadOnlyList<string> names => ["start_ms", "menu_ms"];

    public IEnumerable<Figure> Take()
    {
        string folder = Directory.CreateTempSubdirectory("viruzurive-bench-").FullName;
        try
        {
            // The loading screen shows another hero each time, and each is drawn once.
            for (int i = 0; i < Rounds; i++) Play(folder);
            (double Picture, double Menu)[] times = [.. Enumerable.Range(0, Rounds).Select(_ => Play(folder))];
            return [new("start_ms", Middle(times.Select(time => time.Picture)), "ms"), new("menu_ms", Middle(times.Select(time => time.Menu)), "ms")];
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    private static double Middle(IEnumerable<double> times) => times.Order().ElementAt(Rounds / 2);

    private static (double, double) Play(string folder)
    {
        string program = Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "../../../play/Viruzurive"));
        ProcessStartInfo start = new(program, ["--to-menu"]) { RedirectStandardError = true };
        start.Environment["VIRUZURIVE_DATA"] = folder;
        string log = Path.Combine(folder, LogFile.Name);
        File.Delete(log);
        using Process game = Process.Start(start)!;
        game.ErrorDataReceived += static (_, _) => { };
        game.BeginErrorReadLine();
        long begun = Stopwatch.GetTimestamp();
        while (Read(log, GameHost.Menu) is null)
            if (game.WaitForExit(10) || Stopwatch.GetElapsedTime(begun).TotalSeconds > MostSeconds) throw new InvalidOperationException("The game doesn't reach its menu.");
        (double, double) times = (Read(log, GameHost.FirstPicture)!.Value, Read(log, GameHost.Menu)!.Value);
        game.Kill();
        game.WaitForExit();
        return times;
    }

    private static double? Read(string log, string what)
    {
        string mark = $"~ {what} after ";
        string? line = File.Exists(log) ? File.ReadLines(log).FirstOrDefault(line => line.Contains(mark, StringComparison.Ordinal)) : null;
        return line is null ? null : double.Parse(line.Split(mark)[1].Split(' ')[0], CultureInfo.InvariantCulture);
    }
}
