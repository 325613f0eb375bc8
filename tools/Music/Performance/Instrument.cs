/*
 * Holds the fixed table of instruments that a score can name, and finds them by that name. The
 * reader calls Get for each part line, and Performer then takes from the instrument the program,
 * the channel, the way notes end and how early they start. Entries are shared between the parts
 * that use them and hold no state of a performance.
 */
using Viruzurive.Music.Notation;

namespace Viruzurive.Music.Performance;

/// <summary>An instrument of the sound font, with the range in which it sounds good.</summary>
public sealed record Instrument(string Name, int Program, string Low, string High, Playing Playing, int Bank = 0, int DrumKey = 0)
{
    /// <summary>
    /// Performer uses the bank only to choose the channel: entries in this one play on channel 9,
    /// which MIDI keeps for percussion.
    /// </summary>
    private const int DrumBank = 128;
    private const int OrchestraKit = 48;

    /// <summary>
    /// The name is the key and must be unique, as Get takes the first match. Programs may repeat:
    /// Strings and Spiccato both use 48 and differ in the samples skipped and the seconds they
    /// start early. EarlySeconds is turned into beats at the first tempo, so at 120 beats per
    /// minute the Cello's 0.15 seconds are 0.3 beats.
    /// </summary>
    private static readonly Instrument[] all =
    [
        new("Piccolo", 72, "D5", "A7", Playing.Sustained) { EarlySeconds = 0.03 },
        new("Flute", 73, "A4", "C7", Playing.Sustained) { EarlySeconds = 0.03 },
        new("Recorder", 74, "F4", "D7", Playing.Sustained) { EarlySeconds = 0.03 },
        new("Oboe", 68, "C4", "D6", Playing.Sustained) { EarlySeconds = 0.03 },
        new("Clarinet", 71, "D3", "C6", Playing.Sustained) { EarlySeconds = 0.03 },
        new("Bassoon", 70, "C2", "G4", Playing.Sustained) { EarlySeconds = 0.03 },
        new("Horn", 60, "F2", "F5", Playing.Sustained) { EarlySeconds = 0.05 },
        new("Trumpet", 56, "G3", "B5", Playing.Sustained),
        new("Trombone", 57, "E2", "A4", Playing.Sustained) { EarlySeconds = 0.04 },
        new("Brass", 61, "E2", "B5", Playing.Sustained) { EarlySeconds = 0.04 },
        new("Strings", 48, "E2", "E6", Playing.Sustained) { EarlySeconds = 0.06 },
        new("SlowStrings", 49, "E2", "E6", Playing.Sustained) { EarlySeconds = 0.12 },
        new("Tremolo", 44, "E2", "E6", Playing.Sustained) { EarlySeconds = 0.08 },
        new("Choir", 52, "E2", "G5", Playing.Sustained) { EarlySeconds = 0.08 },
        new("Violin", 40, "G3", "D6", Playing.Sustained) { EarlySeconds = 0.10 },
        new("Viola", 41, "C3", "A5", Playing.Sustained) { EarlySeconds = 0.10 },
        new("Cello", 42, "C2", "G4", Playing.Sustained) { EarlySeconds = 0.15 },
        new("Contrabass", 43, "E1", "D3", Playing.Sustained) { EarlySeconds = 0.10 },
        new("Spiccato", 48, "E2", "E6", Playing.Sustained) { SkippedSamples = 5000, EarlySeconds = 0.02 },
        new("DeepSpiccato", 43, "E1", "D3", Playing.Sustained) { SkippedSamples = 7000, EarlySeconds = 0.03 },
        new("Pizzicato", 45, "E2", "E6", Playing.Dry) { EarlySeconds = 0.04 },
        new("Concertina", 23, "F3", "C6", Playing.Sustained) { EarlySeconds = 0.02 },
        new("Harp", 46, "D2", "D7", Playing.Ringing),
        new("Guitar", 24, "E2", "B5", Playing.Ringing),
        new("Celesta", 8, "C4", "C8", Playing.Ringing),
        new("Glockenspiel", 9, "G4", "C8", Playing.Ringing),
        new("MusicBox", 10, "C4", "C7", Playing.Ringing),
        new("Vibraphone", 11, "F3", "F6", Playing.Ringing),
        new("Marimba", 12, "C3", "C7", Playing.Ringing),
        new("Bells", 14, "C4", "G5", Playing.Ringing),
        new("Timpani", 47, "D2", "C4", Playing.Ringing),
        new("Taiko", 116, "C2", "C5", Playing.Ringing, DrumKey: 52),
        new("BassDrum", OrchestraKit, "C1", "C7", Playing.Ringing, DrumBank, 36),
        new("Snare", OrchestraKit, "C1", "C7", Playing.Ringing, DrumBank, 38),
        new("Cymbal", OrchestraKit, "C1", "C7", Playing.Ringing, DrumBank, 59),
        new("Tambourine", OrchestraKit, "C1", "C7", Playing.Ringing, DrumBank, 54),
        new("Triangle", OrchestraKit, "C1", "C7", Playing.Ringing, DrumBank, 81),
    ];

    /// <summary>
    /// The number of samples to skip at the start of each recording: the font's bowed instruments begin too slowly for quick notes.
    /// </summary>
    public int SkippedSamples { get; init; }

    /// <summary>The seconds by which the player of a slow instrument begins early, so that the note is heard on the beat.</summary>
    public double EarlySeconds { get; init; }
    /// <summary>
    /// Wider than IsDrumKit: the Taiko has a drum key but stays in bank 0, so it plays on an
    /// ordinary channel. Either way, notes struck together are not spread like a harp's.
    /// </summary>
    public bool IsDrum => DrumKey > 0;

    public bool IsDrumKit => Bank == DrumBank;
    /// <summary>
    /// Parsed anew at each call; "E2" gives 12 * 3 + 4 = 40.
    /// </summary>
    public int LowKey => Pitch.Parse(Low);

    public int HighKey => Pitch.Parse(High);

    /// <summary>
    /// An unknown name throws a FormatException, so that ScoreReader.Read can add the file name to
    /// it.
    /// </summary>
    public static Instrument Get(string name) =>
        all.FirstOrDefault(instrument => instrument.Name == name)
        ?? throw new FormatException($"There is no instrument '{name}'. Known: {string.Join(", ", all.Select(known => known.Name))}.");
}
