using Viruzurive.Music.Notation;

namespace Viruzurive.Music.Performance;

/// <summary>Plays a written part as a person would: a little early or late, with weight on the beat, breath and swell.</summary>
public sealed class Performer(Score score)
{
    // The silence before a piece, in beats. Some first notes come early and need it; the mixer takes it away again.
    public const double LeadBeats = 1;

    private const int ModulationWheel = 1;
    private const int Expression = 11;
    private const int SampleStart = 0;
    private const int DrumChannel = 9;
    private const double LoosenessSeconds = 0.012;
    private const double TailBeats = 10;

    public void Save(Part part, string path)
    {
        MidiTrack track = Begin(part);
        Random chance = new(StableSeed(part.Name));
        List<Note> notes = part.Notes.OrderBy(note => note.Start).ThenBy(note => note.Key).ToList();
        double averageKey = notes.Select(note => note.Key).DefaultIfEmpty().Average();
        double beatsPerSecond = score.Tempo.Steps[0].BeatsPerMinute / 60;
        double lead = LeadBeats - part.Instrument.EarlySeconds * beatsPerSecond;

        // Fast music is played tighter: from a moderate tempo on the spread stays the same in beats.
        double looseness = LoosenessSeconds * Math.Min(beatsPerSecond, 1.7);
        double drift = 0;
        bool alone = part.Instrument.Playing == Playing.Sustained && notes.DistinctBy(note => note.Start).Count() == notes.Count;
        for (int index = 0; index < notes.Count; index++)
        {
            Note note = notes[index];
            drift = 0.8 * drift + 0.6 * looseness * Bell(chance);
            double start = lead + note.Start + drift + looseness * Bell(chance) + Strum(part, notes, index);
            double climb = part.Instrument.Playing == Playing.Sustained ? 1 + 0.006 * (note.Key - averageKey) : 1;
            double velocity = 127 * note.Loudness * Weight(note) * climb + 5 * Bell(chance);
            track.Note(start, lead + End(part, notes, index), note.Key, velocity);
            if (part.Instrument.Playing == Playing.Sustained && note.Length >= 1 && !note.Short)
                Swell(track, start, note.Length);
            if (alone)
                Intone(track, start, note.Length, beatsPerSecond, 4 * Bell(chance));
        }
        track.Save(path, LeadBeats + score.Length + TailBeats);
    }

    private MidiTrack Begin(Part part)
    {
        MidiTrack track = new(part.Instrument.IsDrumKit ? DrumChannel : 0);
        foreach ((double beat, double beatsPerMinute) in score.Tempo.Steps)
            track.Tempo(beat == 0 ? 0 : beat + LeadBeats, beatsPerMinute);
        track.Program(part.Instrument.Program);
        track.Controller(0, Expression, 110);
        if (part.Instrument.SkippedSamples > 0)
            track.ShiftGenerator(SampleStart, part.Instrument.SkippedSamples);
        return track;
    }

    // A harp breaks its chords from the lowest string upwards.
    private static double Strum(Part part, List<Note> notes, int index)
    {
        if (part.Instrument.Playing != Playing.Ringing || part.Instrument.IsDrum)
            return 0;
        int lower = 0;
        while (lower < index && notes[index - lower - 1].Start == notes[index].Start)
            lower++;
        return 0.035 * lower;
    }

    private double Weight(Note note)
    {
        double beat = note.Start % score.BeatsPerBar;
        double weight =
            beat < 1e-6 ? 1.04
            : beat % score.Pulse < 1e-6 ? 0.98
            : 0.93;
        return note.Accented ? weight * 1.16 : weight;
    }

    private static double End(Part part, List<Note> notes, int index)
    {
        Note note = notes[index];
        if (part.Instrument.Playing == Playing.Ringing)
        {
            double again = notes.Skip(index + 1).FirstOrDefault(next => next.Key == note.Key)?.Start - 0.02 ?? double.MaxValue;
            return Math.Min(again, note.Start + Math.Max(note.Length, 2.5));
        }
        bool joins = notes.Skip(index + 1).Any(next => Math.Abs(next.Start - note.End) < 1e-6 && next.Key != note.Key);
        return note.Start
            + note.Length
                * (
                    note.Short ? 0.5
                    : joins ? 1.02
                    : 0.93
                );
    }

    // A long note opens after its start and closes before its end; the vibrato comes late.
    private static void Swell(MidiTrack track, double start, double length)
    {
        for (double beat = 0; beat < length; beat += 0.125)
        {
            double progress = beat / length;
            track.Controller(start + beat, Expression, 98 + 24 * Math.Sin(Math.PI * Math.Pow(progress, 0.75)));
            track.Controller(start + beat, ModulationWheel, 22 * Math.Clamp(beat - 0.75, 0, 1));
        }
    }

    /// <summary>
    /// Changes the pitch within a note as a player does: he reaches it from a little below, never quite hits it, and lets a long one sink
    /// at its end. The font has only one recording for each note, which would sound like a machine.
    /// </summary>
    private static void Intone(MidiTrack track, double start, double length, double beatsPerSecond, double cents)
    {
        for (int step = 0; step < 5; step++)
            track.Bend(start + 0.018 * step * beatsPerSecond, cents - 15 * Math.Pow(1 - step / 4.0, 2));
        for (double beat = length - 0.3; length >= 1.5 && beat < length; beat += 0.1)
            track.Bend(start + beat, cents - 20 * (beat - length + 0.3));
    }

    private static double Bell(Random chance) => chance.NextDouble() + chance.NextDouble() + chance.NextDouble() - 1.5;

    private static int StableSeed(string text) => text.Aggregate(17, (seed, letter) => seed * 31 + letter);
}
