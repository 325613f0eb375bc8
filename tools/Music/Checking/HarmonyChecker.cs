/*
 * Collects remarks about a score in one list. Check tests the range of each pitched part, and
 * strong beats, leaps and breath only where IsLine finds a melody; then CheckRubbing and
 * CheckParallels compare notes across the score. The list is shared by the checks and never
 * emptied, so a second Check on the same object would repeat its remarks. Times are in beats, keys
 * in semitones, and the notes of a part are expected in order of time.
 */
using Viruzurive.Music.Notation;
using Viruzurive.Music.Performance;

namespace Viruzurive.Music.Checking;

/// <summary>Reads a score with a strict teacher's eye. Not every remark is a fault, but each deserves a look.</summary>
public sealed class HarmonyChecker(Score score)
{
    private const double LongestBreathSeconds = 9.5;
    private const int HighestBass = 54; // what lies below may jump
    private readonly List<string> remarks = [];

    public IReadOnlyList<string> Check()
    {
        foreach (Part part in score.Parts.Where(part => !part.Instrument.IsDrum && part.Notes.Count > 0))
        {
            CheckRange(part);
            if (IsLine(part))
            {
                CheckStrongBeats(part);
                if (part.Notes.Average(note => note.Key) > HighestBass)
                    CheckLeaps(part);
                CheckBreath(part);
            }
        }
        CheckRubbing();
        CheckParallels();
        return remarks;
    }

    /// <summary>
    /// Sustained notes of which no two start together; they may still overlap.
    /// </summary>
    private static bool IsLine(Part part) =>
        part.Instrument.Playing == Playing.Sustained && part.Notes.GroupBy(note => note.Start).All(together => together.Count() == 1);

    private void CheckRange(Part part)
    {
        (int low, int high) = (part.Instrument.LowKey, part.Instrument.HighKey);
        // Each key out of range is reported once for a part, at its first note.
        foreach (Note note in part.Notes.Where(note => note.Key < low || note.Key > high).DistinctBy(note => note.Key))
            remarks.Add($"range: {part.Name} {Pitch.Name(note.Key)} at {score.BarAt(note.Start)}");
    }

    private void CheckStrongBeats(Part part)
    {
        for (int index = 0; index < part.Notes.Count; index++)
        {
            Note note = part.Notes[index];
            double beat = note.Start % score.BeatsPerBar;
            // The first beat is strong, and with four beats or a Pulse above 1 the middle of the
            // bar is too: beats 0 and 2 of 4.
            bool strong = beat < 1e-6 || ((score.BeatsPerBar == 4 || score.Pulse > 1) && Math.Abs(beat - score.BeatsPerBar / 2) < 1e-6);
            // A foreign note is let through if it's shorter than two beats and the next one lies
            // one or two semitones away. The last note has no next one and can't resolve.
            bool resolves = index + 1 < part.Notes.Count && Math.Abs(part.Notes[index + 1].Key - note.Key) is 1 or 2 && note.Length < 2;
            if (strong && !resolves && !score.ChordAt(note.Start).Contains(note.Key))
                remarks.Add(
                    $"foreign to {score.ChordAt(note.Start).Name}: {part.Name} {Pitch.Name(note.Key)} at {score.BarAt(note.Start)}"
                );
        }
    }

    private void CheckLeaps(Part part)
    {
        foreach ((Note first, Note second) in part.Notes.Zip(part.Notes.Skip(1)))
        {
            int leap = Math.Abs(second.Key - first.Key);
            // Leaps above an octave count, and those of 6, 10 or 11 semitones: 60 to 70 is
            // remarked, 60 to 68 and 60 to 72 aren't. A gap of 0.1 beats, or two notes that last
            // no more than a beat together, excuse any leap.
            if (first.Length + second.Length > 1 && second.Start - first.End < 0.1 && (leap > 12 || leap is 6 or 10 or 11))
                remarks.Add($"leap of {leap}: {part.Name} {Pitch.Name(first.Key)}-{Pitch.Name(second.Key)} at {score.BarAt(second.Start)}");
        }
    }

    private void CheckBreath(Part part)
    {
        bool blown = part.Instrument.Name is "Flute" or "Piccolo" or "Recorder" or "Oboe" or "Clarinet" or "Bassoon" or "Horn" or "Trumpet";
        double breath = part.Notes[0].Start;
        foreach ((Note first, Note second) in part.Notes.Zip(part.Notes.Skip(1)))
        {
            double seconds = score.Tempo.SecondsAt(first.End) - score.Tempo.SecondsAt(breath);
            // A rest of more than 0.4 beats or a note of a full bar starts a new breath. This is
            // tested first, so the stretch before it draws no remark.
            if (second.Start - first.End > 0.4 || first.Length >= score.BeatsPerBar)
                breath = second.Start;
            else if (blown && seconds > LongestBreathSeconds)
            {
                remarks.Add($"no breath for {seconds:0} s: {part.Name} before {score.BarAt(first.End)}");
                // Counting anew avoids a remark for each further note of the same stretch.
                breath = second.Start;
            }
        }
    }

    /// <summary>Finds two players who hold notes a semitone apart.</summary>
    private void CheckRubbing()
    {
        List<(Part Part, Note Note)> held = score
            .Parts.Where(part => part.Instrument.Playing == Playing.Sustained && !part.Instrument.IsDrum)
            .SelectMany(part => part.Notes.Where(note => note.Length >= 1).Select(note => (part, note)))
            .OrderBy(item => item.note.Start)
            .ToList();
        for (int index = 0; index < held.Count; index++)
        {
            // As held is sorted by start, the first note that begins too late ends the search. All
            // notes here last a beat or more, so the pairs left overlap by more than half a beat.
            // Both may belong to the same part.
            for (int other = index + 1; other < held.Count && held[other].Note.Start < held[index].Note.End - 0.5; other++)
            {
                int distance = Math.Abs(held[index].Note.Key - held[other].Note.Key);
                // 13 is a semitone with an octave between; 11, a major seventh, passes.
                if (distance is 1 or 13)
                {
                    remarks.Add(
                        $"semitone: {held[index].Part.Name} {Pitch.Name(held[index].Note.Key)} and "
                            + $"{held[other].Part.Name} {Pitch.Name(held[other].Note.Key)} at {score.BarAt(held[other].Note.Start)}"
                    );
                }
            }
        }
    }

    private void CheckParallels()
    {
        List<Part> lines = score.Parts.Where(part => !part.Instrument.IsDrum && part.Notes.Count > 0 && IsLine(part)).ToList();
        for (int index = 0; index < lines.Count; index++)
        for (int other = index + 1; other < lines.Count; other++)
            CheckParallels(lines[index], lines[other]);
    }

    private void CheckParallels(Part upper, Part lower)
    {
        Dictionary<double, (Note Before, Note Now)> moves = Moves(lower);
        int unisons = 0;
        List<string> found = [];
        foreach ((double beat, (Note before, Note now)) in Moves(upper))
        {
            if (!moves.TryGetValue(beat, out (Note Before, Note Now) below))
                continue;
            // Whole octaves are dropped from the interval, and both parts must move by the same
            // step: 67 to 69 over 60 to 62 gives 7 before and after, hence parallel fifths.
            int interval = Math.Abs(now.Key - below.Now.Key) % 12;
            if (
                interval is 0 or 7
                && interval == Math.Abs(before.Key - below.Before.Key) % 12
                && now.Key - before.Key == below.Now.Key - below.Before.Key
            )
            {
                unisons += interval == 0 ? 1 : 0;
                found.Add($"parallel {(interval == 0 ? "octaves" : "fifths")}: {upper.Name} and {lower.Name} at {score.BarAt(beat)}");
            }
        }
        // Two players who share a whole line do so on purpose.
        const int DoublingFrom = 6;
        // With six or more octaves or unisons, the fifths found between these two parts are
        // dropped as well.
        remarks.AddRange(unisons < DoublingFrom ? found : []);
    }

    /// <summary>
    /// Maps the beat of arrival to each change of key that has no real gap and ends on a note of at
    /// least a beat. ToDictionary throws on a repeated start, so the part must have passed IsLine.
    /// </summary>
    private static Dictionary<double, (Note Before, Note Now)> Moves(Part part) =>
        part
            .Notes.Zip(part.Notes.Skip(1))
            .Where(pair => pair.Second.Start - pair.First.End < 0.1 && pair.First.Key != pair.Second.Key && pair.Second.Length >= 1)
            .ToDictionary(pair => pair.Second.Start, pair => (pair.First, pair.Second));
}
