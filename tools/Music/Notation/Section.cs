using System.Globalization;

namespace Viruzurive.Music.Notation;

/// <summary>Some bars that belong together; another section can take them over and change single parts.</summary>
public sealed class Section
{
    private const string ChordLine = "chords";
    private readonly Dictionary<string, List<string>> bars = [];
    private readonly HashSet<string> inherited = [];

    public required string Name { get; init; }

    /// <summary>The speed of the section; 1 is the tempo of the piece.</summary>
    public required double Speed { get; init; }

    /// <summary>By how many percent the last bar slows down.</summary>
    public required double Slowing { get; init; }

    /// <summary>Reads "Return like Tune speed 1.02 slowing 8".</summary>
    public static Section Parse(string text, IReadOnlyDictionary<string, Section> earlier)
    {
        string[] words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        string? Setting(string name) => Array.IndexOf(words, name) is var index and >= 0 ? words[index + 1] : null;
        Section section = new()
        {
            Name = words[0],
            Speed = double.Parse(Setting("speed") ?? "1", CultureInfo.InvariantCulture),
            Slowing = double.Parse(Setting("slowing") ?? "0", CultureInfo.InvariantCulture),
        };
        if (Setting("like") is { } model)
        {
            foreach ((string part, List<string> lines) in earlier[model].bars)
            {
                section.bars[part] = lines;
                section.inherited.Add(part);
            }
        }
        return section;
    }

    public void Append(string part, string line)
    {
        if (inherited.Remove(part) || !bars.ContainsKey(part))
            bars[part] = [];
        foreach (
            string bar in line.Split('|', StringSplitOptions.RemoveEmptyEntries).Select(bar => bar.Trim()).Where(bar => bar.Length > 0)
        )
        {
            // "wave*4" is four bars of the same; dynamics before it count once.
            string[] halves = bar.Split('*');
            bars[part].Add(halves[0]);
            int times = halves.Length > 1 ? int.Parse(halves[1]) : 1;
            bars[part].AddRange(Enumerable.Repeat(halves[0].Split(' ')[^1], times - 1));
        }
    }

    /// <summary>Fails when the section has an unknown part or too many bars, which would otherwise go unnoticed.</summary>
    public void Require(IReadOnlyCollection<string> parts)
    {
        foreach ((string part, List<string> lines) in bars.Where(line => line.Key != ChordLine))
        {
            if (!parts.Contains(part))
                throw new FormatException($"Section {Name} has a line for '{part}', which is no part.");
            if (lines.Count > bars[ChordLine].Count)
                throw new FormatException($"Section {Name}: {part} has {lines.Count} bars, the chords have {bars[ChordLine].Count}.");
        }
    }

    public IEnumerable<string> BarsOf(string part) => bars.GetValueOrDefault(part, []);

    /// <summary>Reads bars such as "G", "G D" (halves) or "G:2 G/B:1".</summary>
    public void WriteChords(Score score, double start)
    {
        foreach (string bar in bars[ChordLine])
        {
            string[] symbols = bar.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            foreach (string symbol in symbols)
            {
                string[] halves = symbol.Split(':');
                double length =
                    halves.Length > 1 ? double.Parse(halves[1], CultureInfo.InvariantCulture) : score.BeatsPerBar / symbols.Length;
                score.Chords.Add(new ChordSpan(start, start + length, Chord.Parse(halves[0])));
                start += length;
            }
        }
    }
}
