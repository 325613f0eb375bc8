/*
 * Turns a score into a finished clip. Record performs each part to a MIDI file and plays it to a
 * take; Mix then seats the takes, sums them and adds the hall's answer. Cut removes the lead or
 * folds the mix into a loop, and Master brings it to the loudness of the score. Takes and parts
 * are matched by index throughout, and each Record replaces Balance.
 */
using Viruzurive.Music.Notation;
using Viruzurive.Music.Performance;

namespace Viruzurive.Music.Mixing;

/// <summary>Records every part of a score alone, seats the players in the hall, and masters the sum.</summary>
public sealed class Studio(Hall hall)
{
    private const double CeilingDecibels = -2;
    private const double Width = 0.8;

    /// <summary>How loud each part of the last recording stands in the mix, before mastering.</summary>
    public IReadOnlyList<(string Part, double Loudness)> Balance { get; private set; } = [];

    public Clip Record(Score score)
    {
        string folder = Directory.CreateTempSubdirectory("studio").FullName;
        Clip[] takes = new Clip[score.Parts.Count];
        // Parts run at once, each with its own Performer, slot and file. The files are named after
        // the parts, so part names must differ.
        Parallel.For(0, takes.Length, index =>
        {
            string path = Path.Combine(folder, score.Parts[index].Name + ".mid");
            new Performer(score).Save(score.Parts[index], path);
            takes[index] = SoundFont.Play(path);
        });
        Directory.Delete(folder, recursive: true);
        return Mix(score, takes);
    }

    private Clip Mix(Score score, Clip[] takes)
    {
        int longest = takes.Max(take => take.Length);
        Clip dry = new(longest);
        Clip send = new(longest);
        for (int index = 0; index < takes.Length; index++)
        {
            Part part = score.Parts[index];
            // Changes the take in place, so it must come before the sums and before Balance is
            // measured.
            Seat(takes[index], part);
            dry.Add(takes[index]);
            send.Add(takes[index], 0, part.Hall / 100);
        }
        Balance = score.Parts.Zip(takes, (part, take) => (part.Name, Loudness.Integrated(take))).ToList();
        // The answer is longer than the dry sound, and Add stops at the end of its target; adding
        // the dry sound to the answer keeps the echo's tail.
        Clip mix = hall.Answer(send);
        mix.Add(dry);
        foreach (float[] side in mix.Sides)
        {
            // The recordings of the font are a little dull.
            Filter.HighShelf(5000, 3).Apply(side);
        }
        mix.Narrow(Width);
        Clip piece = Cut(mix, score);
        Master(piece, score);
        return piece;
    }

    /// <summary>
    /// A loop takes its length from the tempo, and its tail rings over its beginning. Other pieces
    /// keep 20 milliseconds before the first beat, so that early attacks survive, and lose their
    /// silent end.
    /// </summary>
    private static Clip Cut(Clip mix, Score score)
    {
        int lead = Clip.Samples(Performer.LeadBeats * 60 / score.Tempo.Steps[0].BeatsPerMinute);
        if (score.Loops)
            return mix.Loop(lead, Clip.Samples(score.Tempo.SecondsAt(score.Length)));
        int early = Clip.Samples(0.02);
        Clip piece = mix.Slice(lead - early, mix.Length - lead + early);
        piece.TrimEnd(-50, 0.4);
        return piece;
    }

    private static void Seat(Clip take, Part part)
    {
        double gain = Decibels.ToGain(part.LevelDecibels);
        // Keeps the power equal across the stage: place 0 gives both sides a gain of 1, and -100
        // gives 1.414 on the left and 0 on the right.
        double angle = (part.Place / 100 + 1) * Math.PI / 4;
        (double leftGain, double rightGain) = (Math.Sqrt(2) * Math.Cos(angle) * gain, Math.Sqrt(2) * Math.Sin(angle) * gain);
        // The count is tested first because Average throws on an empty list.
        bool low = part.Notes.Count > 0 && part.Notes.Average(note => note.Key) < 50;
        foreach (float[] side in take.Sides)
        {
            // Only the bass and the drums may fill the lowest octave.
            Filter.HighPass(low || part.Instrument.IsDrum ? 32 : 110).Apply(side);
        }
        for (int index = 0; index < take.Length; index++)
        {
            take.Left[index] *= (float)leftGain;
            take.Right[index] *= (float)rightGain;
        }
    }

    private static void Master(Clip piece, Score score)
    {
        // Limiting makes a piece a little quieter, so its loudness is adjusted twice.
        for (int turn = 0; turn < 2; turn++)
        {
            // Limiting comes last in each turn, so the final gain can't lift peaks past the
            // ceiling.
            double loudness = score.IsPiece ? Loudness.Integrated(piece) : Loudness.Loudest(piece);
            piece.Scale(Decibels.ToGain(score.Loudness - loudness));
            Limiter.Apply(piece, CeilingDecibels);
        }
    }
}
