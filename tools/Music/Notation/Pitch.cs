namespace Viruzurive.Music.Notation;

/// <summary>Converts the names of notes to numbers of keys: C4 is 60, as on a MIDI keyboard.</summary>
public static class Pitch
{
    private static readonly string[] names = ["C", "C#", "D", "D#", "E", "F", "F#", "G", "G#", "A", "A#", "B"];

    public static int ParseClass(string name)
    {
        int step = "C D EF G A B".IndexOf(name[0]);
        if (step < 0 || name[0] == ' ')
            throw new FormatException($"'{name}' is no note name.");
        int shift =
            name.Length > 1
                ? name[1] switch
                {
                    '#' => 1,
                    'b' => -1,
                    _ => 0,
                }
                : 0;
        return (step + shift + 12) % 12;
    }

    public static int Parse(string name)
    {
        int octave = name[^1] - '0';
        int letter = "C D EF G A B".IndexOf(name[0]);
        int shift = name[1] switch
        {
            '#' => 1,
            'b' => -1,
            _ => 0,
        };
        return 12 * (octave + 1) + letter + shift;
    }

    public static string Name(int key) => names[key % 12] + (key / 12 - 1);

    public static double Frequency(string name) => Frequency(Parse(name));

    public static double Frequency(int key) => 440 * Math.Pow(2, (key - 69) / 12.0);

    /// <summary>The lowest key of a pitch class that is not below the floor.</summary>
    public static int AtOrAbove(int floor, int pitchClass) => floor + ((pitchClass - floor) % 12 + 12) % 12;
}
