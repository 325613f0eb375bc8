using Viruzurive.Common.Texts;
using Viruzurive.Music.Mixing;
using Viruzurive.Music.Notation;
using Viruzurive.Music.Performance;

namespace Viruzurive.Music.Effects;

/// <summary>
/// The sheet on which an effect is drawn, with notes of real instruments or with the strokes of <see cref="Bodies"/>,
/// <see cref="Air"/> and <see cref="Throat"/>. Times are in seconds, levels from 0 to 1.
/// </summary>
public sealed class Sketch(string name, int variation, double sheetSeconds = Sketch.UsualSeconds)
{
    public const double UsualSeconds = 4;
    private const double FontGain = 2.5; // its notes are softer than what is drawn

    private readonly Clip clip = new(Clip.Samples(sheetSeconds));
    private readonly Dictionary<string, MidiTrack> players = [];

    /// <summary>The number of the variation; 0 for the first one. A recipe can use it to choose another pitch.</summary>
    public int Variation => variation;

    /// <summary>How much of the sound goes to the hall, in percent.</summary>
    public double Hall { get; set; } = 12;

    /// <summary>The length of the sound in seconds. After this time it has faded out, whatever still rings.</summary>
    public double Seconds { get; set; } = 1.1;

    /// <summary>
    /// The highest frequency that is kept, in hertz. Higher ones tire the ear when a sound is heard a hundred times an hour.
    /// </summary>
    public double Brightness { get; set; } = 9000;
    public Random Chance { get; } = new(StableHash.Of(name) + variation);

    public double Between(double low, double high) => low + (high - low) * Chance.NextDouble();

    public T Take<T>(params ReadOnlySpan<T> choices) => choices[variation % choices.Length];

    /// <summary>Plays a note of an instrument of the sound font.</summary>
    public void Play(string instrument, double at, string note, double seconds, double level)
    {
        if (!players.TryGetValue(instrument, out MidiTrack? track))
        {
            players[instrument] = track = new MidiTrack(0);
            track.Tempo(0, 60);
            track.Program(Instrument.Get(instrument).Program);
        }
        track.Note(at, at + seconds, Pitch.Parse(note), 127 * level);
    }

    /// <summary>Plays notes one after the other, each a little stronger than the one before.</summary>
    public void Run(string instrument, double at, double step, double seconds, double level, params ReadOnlySpan<string> notes)
    {
        for (int index = 0; index < notes.Length; index++)
            Play(instrument, at + step * index, notes[index], seconds, level + 0.03 * index);
    }

    /// <param name="place">The place between the ears: -1 is left, 1 is right.</param>
    public void Draw(double at, double seconds, Func<double, double> wave, double place = 0)
    {
        int start = Clip.Samples(at);
        int count = Math.Min(Clip.Samples(seconds), clip.Length - start);
        (float left, float right) = ((float)Math.Min(1, 1 - place), (float)Math.Min(1, 1 + place));
        for (int index = 0; index < count; index++)
        {
            float sample = (float)wave((double)index / Clip.Rate);
            clip.Left[start + index] += left * sample;
            clip.Right[start + index] += right * sample;
        }
    }

    public Clip Finish(Hall hall)
    {
        Clip answer = Ring(hall).Slice(0, Clip.Samples(Seconds));
        answer.FadeOut(Seconds / 2);
        return Colour(answer);
    }

    /// <summary>Finishes the sound as a loop. Whatever still sounds after its end is heard over its beginning.</summary>
    public Clip FinishLoop(Hall hall, double seconds) => Colour(Ring(hall)).Loop(0, Clip.Samples(seconds));

    private Clip Ring(Hall hall)
    {
        foreach ((string instrument, MidiTrack track) in players)
        {
            string path = Path.Combine(Path.GetTempPath(), $"{name}-{variation}-{instrument}.mid");
            track.Save(path, sheetSeconds);
            clip.Add(SoundFont.Play(path), 0, FontGain);
            File.Delete(path);
        }
        Clip answer = hall.Answer(clip);
        answer.Scale(Hall / 100);
        answer.Add(clip);
        return answer;
    }

    private Clip Colour(Clip answer)
    {
        foreach (float[] side in answer.Sides)
        {
            Filter.LowPass(Brightness).Apply(side);
            Filter.HighPass(45).Apply(side);
        }
        return answer;
    }
}
