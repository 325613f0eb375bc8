/*
 * Picks the keys for each chord by trying every combination of chord tones within the pattern's
 * range and keeping the cheapest. Cost compares a candidate with the previous voicing, so one
 * Voicer must get the chords of a part in playing order.
 */
namespace Viruzurive.Music.Notation;

/// <summary>Lays chords for several voices so that each voice moves little and none runs parallel to the bass.</summary>
public sealed class Voicer(Pattern pattern)
{
    private int[] last = [];
    private Chord? lastChord;

    public int[] Lay(Chord chord)
    {
        // A repeated chord returns the same array, which also serves as the starting point for the
        // next chord, so callers must not change it.
        if (chord == lastChord)
            return last;
        int[] tones = Enumerable
            .Range(pattern.Floor, pattern.Ceiling - pattern.Floor + 1)
            .Where(key => chord.Intervals.Any(interval => (chord.Root + interval) % 12 == key % 12))
            .ToArray();
        // MinBy gives null when there are fewer tones than voices. Cost still reads the old
        // voicing here, so lastChord may change only afterwards.
        last = Choose(tones, pattern.Voices).MinBy(voicing => Cost(voicing, chord))
            ?? throw new FormatException($"No room for {chord.Name} in {pattern.Voices} voices.");
        lastChord = chord;
        return last;
    }

    private double Cost(int[] voicing, Chord chord)
    {
        // The third and the seventh make the chord; the bass already has the root.
        double cost = chord
            .Intervals.Select(
                (interval, index) =>
                    (
                        Class: (chord.Root + interval) % 12,
                        Weight: index switch
                        {
                            0 => 3,
                            2 => 2,
                            _ => 30,
                        }
                    )
            )
            .Where(tone => voicing.All(key => key % 12 != tone.Class))
            .Sum(tone => tone.Weight);
        // Each doubled tone costs 6: three voices that double the root of a triad and drop its
        // fifth pay 6 + 2 = 8.
        cost += 6 * (voicing.Length - voicing.Select(key => key % 12).Distinct().Count());
        cost += Math.Max(0, voicing[^1] - voicing[0] - 14);
        cost += 0.15 * Math.Abs(voicing.Average() - (pattern.Floor + pattern.Ceiling) / 2.0);
        if (lastChord is null)
            return cost;
        for (int voice = 0; voice < voicing.Length; voice++)
        {
            cost += Math.Abs(voicing[voice] - last[voice]);
            // Adding 120 leaves the interval above the bass unchanged but keeps the remainder from
            // going negative.
            int before = (last[voice] - lastChord.Bass + 120) % 12;
            int now = (voicing[voice] - chord.Bass + 120) % 12;
            bool parallel = before == now && now is 0 or 7 && voicing[voice] != last[voice];
            cost += parallel ? 8 : 0;
        }
        return cost;
    }

    private static IEnumerable<int[]> Choose(int[] tones, int count, int from = 0)
    {
        // The single empty choice ends the recursion; without it no combination would be yielded.
        if (count == 0)
        {
            yield return [];
            yield break;
        }
        for (int index = from; index <= tones.Length - count; index++)
            foreach (int[] rest in Choose(tones, count - 1, index + 1))
                yield return [tones[index], .. rest];
    }
}
