/*
 * Reads bars of text tokens and collects notes for one part. Write passes each bar to WriteBar,
 * which sends its tokens on as dynamics, rests, drum grids, patterns or notes. Length, ties and
 * voicers carry over from bar to bar, so bars must be written in playing order. Notes wait in a
 * list of their own until Finish applies the dynamics and adds them to the part; it should be
 * called once, after the last Write.
 */
using System.Text.RegularExpressions;

namespace Viruzurive.Music.Notation;

/// <summary>Turns the bars of one part into notes, in the order in which they are played.</summary>
public sealed partial class PartWriter(Score score, Part part, IReadOnlyDictionary<string, Pattern> patterns)
{
    private readonly DynamicLine dynamics = new();
    private readonly List<Note> written = [];
    private readonly Dictionary<Pattern, Voicer> voicers = [];
    /// <summary>
    /// The last length given, used by tokens without one: in "C4h D4" both notes are half notes.
    /// </summary>
    private double length = 1;
    private bool tied;

    public void Write(IEnumerable<string> bars, double start)
    {
        string previous = "R";
        foreach (string bar in bars)
        {
            // Keeps the resolved text, so several "%" in a row repeat the same bar, dynamics
            // included. At the start of a Write, "%" is a rest.
            string tokens = bar == "%" ? previous : bar;
            WriteBar(tokens.Split(' ', StringSplitOptions.RemoveEmptyEntries), start);
            previous = tokens;
            start += score.BeatsPerBar;
        }
    }

    /// <summary>
    /// Adds the notes to the part with their loudness. It is known only now, since a hairpin leads to a mark that comes later.
    /// </summary>
    public void Finish() => part.Notes.AddRange(written.Select(note => note with { Loudness = note.Loudness * dynamics.At(note.Start) }));

    private void WriteBar(string[] tokens, double start)
    {
        double beat = start;
        foreach (string token in tokens)
        {
            // The order of the tests decides: a pattern named like a mark, such as "p", would
            // never be reached.
            if (DynamicLine.IsMark(token))
                dynamics.Mark(beat, token);
            else if (token is "<" or ">")
                dynamics.BeginHairpin(beat);
            else if (token == "R")
                beat = start + score.BeatsPerBar;
            else if (DrumGrid().IsMatch(token))
            {
                WriteGrid(token, beat);
                beat = start + score.BeatsPerBar;
            }
            else if (patterns.TryGetValue(token, out Pattern? pattern))
                beat = WritePattern(pattern, beat);
            else
                beat = WriteNote(token, beat, name => name.Split('+').Select(Pitch.Parse));
        }
        // Each bar must fill its beats exactly; a bar of patterns or notes that comes out short or
        // long is refused.
        if (Math.Abs(beat - start - score.BeatsPerBar) > 1e-6)
            throw new FormatException($"{part.Name}, {score.BarAt(start)}: '{string.Join(' ', tokens)}' has {beat - start} beats.");
    }

    private double WritePattern(Pattern pattern, double beat)
    {
        foreach (string token in pattern.Tokens)
        {
            // Looked up for each token, so a pattern follows a chord change in its middle.
            Chord chord = score.ChordAt(beat);
            beat = WriteNote(token, beat, name => name == "x" ? Voices(pattern, chord) : [Degree(pattern, chord, int.Parse(name))]);
        }
        return beat;
    }

    private int[] Voices(Pattern pattern, Chord chord)
    {
        // One voicer serves a pattern for the whole part, so it lays all the chords of that
        // pattern in turn.
        if (!voicers.TryGetValue(pattern, out Voicer? voicer))
            voicers[pattern] = voicer = new Voicer(pattern);
        return voicer.Lay(chord);
    }

    /// <summary>The bass of a chord such as D/F# lies lowest, and the other degrees close above it.</summary>
    private static int Degree(Pattern pattern, Chord chord, int degree)
    {
        int bass = Pitch.AtOrAbove(pattern.Floor, chord.Bass);
        if (degree == 1)
            return bass;
        // Finds the root at or below the bass. For D/F# with the bass at 42 the root is 38: the
        // fifth lands on 45, while the third lands on 42 itself and moves up to 54.
        int root = Pitch.AtOrAbove(bass - 11, chord.Root);
        int key = root + chord.IntervalOf(degree);
        return key > bass ? key : key + 12;
    }

    /// <summary>
    /// Adds one note for each key and returns the beat after them. A rest adds none, but it still
    /// moves the beat and can set the length for later tokens.
    /// </summary>
    private double WriteNote(string token, double beat, Func<string, IEnumerable<int>> keysOf)
    {
        Match match = NoteForm().Match(token);
        if (!match.Success)
            throw new FormatException($"{part.Name}, {score.BarAt(beat)}: '{token}' is neither note, rest nor pattern.");
        if (match.Groups["length"].Value is { Length: > 0 } letters)
        {
            length = letters[0] switch
            {
                'w' => 4,
                'h' => 2,
                'q' => 1,
                'e' => 0.5,
                's' => 0.25,
                _ => 0.125,
            };
            length *= letters.EndsWith('.') ? 1.5 : 1;
        }
        string marks = match.Groups["marks"].Value;
        if (match.Groups["name"].Value != "R")
            foreach (int key in keysOf(match.Groups["name"].Value))
                Add(new Note(beat, length, key + 12 * part.Octave, 1, marks.Contains('\''), marks.Contains('!')));
        // Set after the notes are added, so the tie applies to the next token.
        tied = marks.Contains('~');
        return beat + length;
    }

    private void Add(Note note)
    {
        // Joins only a note of the same key that ends right here, so "C4h~ C4q" becomes one note
        // of 3 beats and a tied chord is matched key by key. Otherwise a new note begins.
        int previous = tied ? written.FindLastIndex(other => other.Key == note.Key && Math.Abs(other.End - note.Start) < 1e-6) : -1;
        if (previous < 0)
            written.Add(note);
        else
            written[previous] = written[previous] with { Length = written[previous].Length + note.Length };
    }

    private void WriteGrid(string grid, double start)
    {
        // The characters share the bar equally: four of them in a bar of 4 beats last one beat
        // each.
        double step = score.BeatsPerBar / grid.Length;
        for (int index = 0; index < grid.Length; index++)
        {
            if (grid[index] != '.')
            {
                // These are factors for the dynamics, not final levels: "X" under mf gives 1.15 *
                // 0.66 = 0.759.
                double loudness = grid[index] switch
                {
                    'X' => 1.15,
                    'x' => 0.9,
                    _ => 0.62,
                };
                written.Add(new Note(start + index * step, step, part.Instrument.DrumKey, loudness, false, false));
            }
        }
    }

    /// <summary>
    /// Needs at least three characters, so a lone "x" isn't taken for a grid.
    /// </summary>
    [GeneratedRegex(@"^[Xxo.]{3,}$")]
    private static partial Regex DrumGrid();

    /// <summary>
    /// Keys joined by "+" form a chord. The marks may come in any order: ' is short, ! accented and
    /// ~ tied.
    /// </summary>
    [GeneratedRegex(@"^(?<name>R|x|\d+|[A-G][#b]?\d(\+[A-G][#b]?\d)*)(?<length>[whqest]\.?)?(?<marks>['!~]*)$")]
    private static partial Regex NoteForm();
}
