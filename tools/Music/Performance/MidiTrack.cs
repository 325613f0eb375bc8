/*
 * Gathers events in any order and sorts them only in Save, which writes them with the time since
 * the event before. Beats become ticks in Add, where a negative beat is moved to 0.
 */
using System.Buffers.Binary;

namespace Viruzurive.Music.Performance;

/// <summary>Collects events at beats and writes them as a MIDI file with one track.</summary>
public sealed class MidiTrack(int channel)
{
    private const int TicksPerBeat = 960;
    /// <summary>
    /// Order ranks events at the same tick: tempo, program, controllers and bends, note ends, note
    /// starts, end of track.
    /// </summary>
    private readonly List<(int Tick, int Order, byte[] Bytes)> events = [];

    public void Tempo(double beat, double beatsPerMinute)
    {
        // Microseconds per beat in three bytes: 120 beats per minute give 500000, or 07 A1 20.
        int microseconds = (int)(60_000_000 / beatsPerMinute);
        Add(beat, 0, 0xFF, 0x51, 3, (byte)(microseconds >> 16), (byte)(microseconds >> 8), (byte)microseconds);
    }

    public void Program(int program) => Add(0, 1, (byte)(0xC0 | channel), (byte)program);

    /// <summary>Shifts a value of the sound font itself, which fluidsynth takes as a numbered parameter.</summary>
    public void ShiftGenerator(int generator, int shift)
    {
        // A shift of 5000 gives 13192, sent as 8 and 103. The four messages share a tick and rank,
        // and only the stable sort in Save keeps them in this sequence.
        int value = 8192 + shift;
        Controller(0, 99, 120);
        Controller(0, 98, generator);
        Controller(0, 38, value & 0x7F);
        Controller(0, 6, value >> 7);
    }

    public void Controller(double beat, int controller, double value) =>
        Add(beat, 2, (byte)(0xB0 | channel), (byte)controller, Value(value));

    public void Bend(double beat, double cents)
    {
        // 8192 is no bend and 200 cents the full reach, so 50 cents give 10240.
        int value = Math.Clamp((int)Math.Round(8192 + cents / 200 * 8192), 0, 16383);
        Add(beat, 2, (byte)(0xE0 | channel), (byte)(value & 0x7F), (byte)(value >> 7));
    }

    // At the same tick a note ends before the next begins, else a repeated key falls silent.
    public void Note(double start, double end, int key, double velocity)
    {
        // A start with velocity 0 would count as a note end in MIDI, hence at least 1.
        Add(start, 4, (byte)(0x90 | channel), (byte)key, Math.Max((byte)1, Value(velocity)));
        Add(end, 3, (byte)(0x80 | channel), (byte)key, 0);
    }

    public void Save(string path, double endBeat)
    {
        // endBeat must lie at or after the last event, since nothing may follow the end of the
        // track.
        Add(endBeat, 5, 0xFF, 0x2F, 0);
        using MemoryStream track = new();
        int last = 0;
        foreach ((int tick, _, byte[] bytes) in events.OrderBy(item => item.Tick).ThenBy(item => item.Order))
        {
            WriteDelta(track, tick - last);
            track.Write(bytes);
            last = tick;
        }
        using FileStream file = File.Create(path);
        file.Write("MThd"u8);
        file.Write([0, 0, 0, 6, 0, 0, 0, 1, TicksPerBeat >> 8, TicksPerBeat & 0xFF]);
        file.Write("MTrk"u8);
        byte[] length = new byte[4];
        BinaryPrimitives.WriteInt32BigEndian(length, (int)track.Length);
        file.Write(length);
        file.Write(track.ToArray());
    }

    private static byte Value(double value) => (byte)Math.Clamp(Math.Round(value), 0, 127);

    private static void WriteDelta(Stream stream, int delta)
    {
        // Seven bits per byte, highest first, with the top bit set on all but the last: 960
        // becomes 87 40.
        for (int shift = 21; shift > 0; shift -= 7)
        {
            if (delta >> shift > 0)
                stream.WriteByte((byte)(0x80 | (delta >> shift & 0x7F)));
        }
        stream.WriteByte((byte)(delta & 0x7F));
    }

    private void Add(double beat, int order, params byte[] bytes) =>
        events.Add(((int)Math.Round(Math.Max(0, beat) * TicksPerBeat), order, bytes));
}
