/*
 * Gives the loudness at any beat from marks and hairpins collected earlier. At looks for the last
 * mark in the list that has begun, so marks must be added in order of beat.
 */
namespace Viruzurive.Music.Notation;

/// <summary>The loudness of a part through the piece: marks, and hairpins that lead to the next mark.</summary>
public sealed class DynamicLine
{
    private static readonly Dictionary<string, double> levels = new()
    {
        ["pp"] = 0.38,
        ["p"] = 0.47,
        ["mp"] = 0.56,
        ["mf"] = 0.66,
        ["f"] = 0.77,
        ["ff"] = 0.88,
    };

    /// <summary>
    /// The mark at beat 0 gives At a level before the first written one.
    /// </summary>
    private readonly List<(double Beat, double Level)> marks = [(0, levels["mp"])];
    private readonly List<double> hairpins = [];

    public static bool IsMark(string token) => levels.ContainsKey(token);

    public void Mark(double beat, string mark) => marks.Add((beat, levels[mark]));

    public void BeginHairpin(double beat) => hairpins.Add(beat);

    public double At(double beat)
    {
        int index = marks.FindLastIndex(mark => mark.Beat <= beat + 1e-6);
        (double from, double level) = marks[index];
        if (index + 1 == marks.Count)
            return level;
        (double to, double target) = marks[index + 1];
        // With p at 0, a hairpin at 4 and f at 8, beat 6 gives 0.47 + 0.30 * 2 / 4 = 0.62. The
        // next mark alone decides whether it rises or falls.
        int hairpin = hairpins.FindIndex(start => start >= from - 1e-6 && start < to);
        return hairpin < 0 || beat < hairpins[hairpin]
            ? level
            : level + (target - level) * (beat - hairpins[hairpin]) / (to - hairpins[hairpin]);
    }
}
