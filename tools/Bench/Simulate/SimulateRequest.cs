/*
 * Turns the words of the command line into an immutable request. Read starts from the defaults and
 * takes the words in pairs of option and value, each of which yields a changed copy. Whatever
 * can't be understood ends in an ArgumentException, whose message SimulateCommand prints above the
 * usage.
 */
using System.Globalization;

namespace Viruzurive.Bench.Simulate;

/// <summary>The matches that the command line asks for.</summary>
internal sealed record SimulateRequest
{
    public const string Usage = """
        ./bench simulate [options]   plays matches, bots against bots, by the steps of the rules that players see
          --teams A,B,C/D,E,F        these fighters against those; one team alone fights itself; random heroes without it
          --size 3                   heroes in a random team
          --matches 1000
          --maps meadow_ford,...     by turns; all without it
          --seed 1                   the same matches every time, on any number of threads
          --threads 4
        """;

    private const int MostFighters = 6;

    /// <summary>The heroes of the first team; none for random ones.</summary>
    public string[]? First { get; private init; }
    /// <summary>
    /// Set together with First, so either both are null or neither is.
    /// </summary>
    public string[]? Second { get; private init; }
    public int Size { get; private init; } = 3;
    public int Matches { get; private init; } = 1000;
    /// <summary>
    /// Null stands for all maps. The order is kept, and Simulation goes through them by turns, so a
    /// map named twice is played twice as often.
    /// </summary>
    public string[]? Maps { get; private init; }
    public int Seed { get; private init; } = 1;
    public int Threads { get; private init; } = 4;

    /// <exception cref="ArgumentException">The message is one sentence that says what is wrong.</exception>
    public static SimulateRequest Read(ReadOnlySpan<string> words)
    {
        SimulateRequest request = new();
        for (int i = 0; i < words.Length; i += 2)
        {
            // The last option may stand alone: "--seed 5 --size" is refused here with "--size
            // lacks its value."
            string value = i + 1 < words.Length ? words[i + 1] : throw new ArgumentException($"{words[i]} lacks its value.");
            // If an option is given twice, the later value replaces the earlier one.
            request = words[i] switch
            {
                "--teams" => request.WithTeams(value),
                "--size" => request with { Size = Number(value, 1, MostFighters) },
                "--matches" => request with { Matches = Number(value, 1, 10_000_000) },
                "--maps" => request with { Maps = value.Split(',') },
                "--seed" => request with { Seed = Number(value, 0, int.MaxValue) },
                "--threads" => request with { Threads = Number(value, 1, 256) },
                _ => throw new ArgumentException($"There is no option {words[i]}."),
            };
        }
        return request;
    }

    private SimulateRequest WithTeams(string text)
    {
        // Upper case lets ids be typed in small letters: "a,b/c" becomes the teams A, B and C.
        string[][] teams = [.. text.ToUpperInvariant().Split('/').Select(team => team.Split(','))];
        if (teams.Length > 2)
            throw new ArgumentException("Only two teams can fight each other.");
        // Without a slash the last team is also the first, and so it fights itself.
        return this with { First = teams[0], Second = teams[^1] };
    }

    /// <summary>
    /// Both limits are allowed. A number too large for an int fails to parse and gets the same
    /// message.
    /// </summary>
    private static int Number(string text, int least, int most) =>
        int.TryParse(text, CultureInfo.InvariantCulture, out int number) && number >= least && number <= most
            ? number
            : throw new ArgumentException($"\"{text}\" is no number from {least} to {most}.");
}
