namespace Viruzurive.Music.Notation;

/// <summary>A chord symbol such as Em7 or A7/C#.</summary>
public sealed record Chord(string Name, int Root, IReadOnlyList<int> Intervals, int Bass)
{
    private static readonly Dictionary<string, int[]> qualities = new()
    {
        [""] = [0, 4, 7],
        ["m"] = [0, 3, 7],
        ["7"] = [0, 4, 7, 10],
        ["m7"] = [0, 3, 7, 10],
        ["maj7"] = [0, 4, 7, 11],
        ["m7b5"] = [0, 3, 6, 10],
        ["6"] = [0, 4, 7, 9],
        ["add9"] = [0, 4, 7, 14],
        ["sus2"] = [0, 2, 7],
        ["sus4"] = [0, 5, 7],
        ["7sus4"] = [0, 5, 7, 10],
        ["dim"] = [0, 3, 6],
    };

    public static Chord Parse(string text)
    {
        string[] halves = text.Split('/');
        int letters = halves[0].Length > 1 && halves[0][1] is '#' or 'b' ? 2 : 1;
        int root = Pitch.ParseClass(halves[0][..letters]);
        if (!qualities.TryGetValue(halves[0][letters..], out int[]? intervals))
            throw new FormatException($"Chord '{text}' has an unknown quality.");
        return new Chord(text, root, intervals, halves.Length > 1 ? Pitch.ParseClass(halves[1]) : root);
    }

    public bool Contains(int key) => key % 12 == Bass || Intervals.Any(interval => (Root + interval) % 12 == key % 12);

    /// <summary>
    /// The interval of a degree above the root: degree 1 is the root, 3 the third (or what is suspended for it), 8 the root an octave
    /// higher.
    /// </summary>
    public int IntervalOf(int degree)
    {
        int octave = (degree - 1) / 7;
        int interval = ((degree - 1) % 7) switch
        {
            0 => 0,
            1 => 2,
            2 => Intervals[1],
            4 => Intervals[2],
            5 => 9,
            6 when Intervals.Count > 3 => Intervals[3],
            _ => throw new FormatException($"Chord {Name} has no degree {degree}."),
        };
        return 12 * octave + interval;
    }
}
