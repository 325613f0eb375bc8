using System.Diagnostics;
using System.Globalization;
using Viruzurive.Game.Platform;

namespace Viruzurive.Bench;

/// <summary>What a player waits for: from the start of the process to the first picture. The pictures are drawn already, as at every start but the first.</summary>
internal sealed class GameStart : IMeasurement
{
    private const int Rounds = 7;

    public IReadOnlyList<string> names => ["start_ms"];

    public IEnumerable<Figure> Take()
    {
        string folder = Directory.CreateTempSubdirectory("viruzurive-bench-").FullName;
        try
        {
            Play(folder);   // draws the pictures
            double[] times = [.. Enumerable.Range(0, Rounds).Select(_ => Play(folder)).Order()];
            return [new("start_ms", times[Rounds / 2], "ms")];
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    private static double Play(string folder)
    {
        string program = Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "../../../play/Viruzurive"));
        ProcessStartInfo start = new(program, ["--seconds", "0.2"]) { RedirectStandardError = true };
        start.Environment["VIRUZURIVE_DATA"] = folder;
        string log = Path.Combine(folder, LogFile.Name);
        File.Delete(log);
        using Process game = Process.Start(start)!;
        string errors = game.StandardError.ReadToEnd();
        game.WaitForExit();
        if (game.ExitCode != 0) throw new InvalidOperationException($"The game doesn't start: {errors}");
        return Read(log, GameHost.FirstPicture);
    }

    private static double Read(string log, string what)
    {
        string line = File.ReadLines(log).First(line => line.Contains(what, StringComparison.Ordinal));
        return double.Parse(line.Split(what)[1].Split(' ', StringSplitOptions.RemoveEmptyEntries)[1], CultureInfo.InvariantCulture);
    }
}
