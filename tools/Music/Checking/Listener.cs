/*
 * Judges a recorded mix by measuring it and prints the findings to the console. The constructor
 * already reads the whole recording into memory, so a missing file fails there and not in Report.
 * Report computes one loudness curve and shares it between the summary and FindRise, while
 * FindSilences works on the raw samples instead. The list file supplies the moment and name of the
 * sounds that were played; their rises are averaged by name, sorted once and printed in three
 * selections.
 */
using System.Globalization;
using System.Runtime.InteropServices;
using Viruzurive.Music.Mixing;

namespace Viruzurive.Music.Checking;

/// <summary>
/// Analyses a recording of the game's own mix: how loud it is, where it falls silent, and how much louder each sound makes it.
/// </summary>
public sealed class Listener(string recording, string list)
{
    /// <summary>
    /// Seconds between two entries of the loudness curve. FindRise turns times into indices with
    /// it, so it has to agree with the spacing that Loudness.Curve uses.
    /// </summary>
    private const double CurveStep = 0.02;
    private const double SilenceDecibels = -55;
    private const double ShortestSilence = 0.05;
    private const double DrownedRise = 0.5;
    private const int MostLines = 12;

    private readonly Clip clip = Read(recording);

    public void Report()
    {
        double[] curve = Loudness.Curve(clip);
        Console.WriteLine(
            string.Create(
                CultureInfo.InvariantCulture,
                $"{clip.Seconds:0} s at {Loudness.Integrated(clip):0.0} LUFS, the loudest fifth of a second at {curve.Max():0.0}, peaks at {Decibels.FromGain(clip.Peak):0.0} dB"
            )
        );
        List<(double At, double Seconds)> silences = FindSilences();
        Console.WriteLine(
            silences.Count == 0
                ? "never silent once it had begun"
                : $"silent {silences.Count} times: {string.Join(", ", silences.Select(one => string.Create(CultureInfo.InvariantCulture, $"{one.Seconds:0.00} s at {one.At:0.0}")))}"
        );
        // A line holds the time in seconds, a space and the name; further words are ignored.
        // Sounds too near either end of the recording come back as NaN and are dropped before
        // grouping, because a single NaN would spoil the average of its whole group.
        var sounds = File.ReadLines(list)
            .Select(line => line.Split(' '))
            .Select(words => (Name: words[1], Rise: FindRise(curve, double.Parse(words[0], CultureInfo.InvariantCulture))))
            .Where(sound => !double.IsNaN(sound.Rise))
            .GroupBy(sound => sound.Name, sound => sound.Rise)
            .Select(group => (Name: group.Key, Times: group.Count(), Rise: group.Average()))
            .OrderByDescending(sound => sound.Rise)
            .ToList();
        Print("stood out, in dB over what was heard before", sounds.Take(MostLines));
        // The list runs from the highest rise to the lowest, so TakeLast keeps the most thoroughly
        // drowned sounds and the worst stands at the bottom.
        Print("drowned", sounds.Where(sound => sound.Rise < DrownedRise).TakeLast(MostLines));
        Print("heard most often", sounds.OrderByDescending(sound => sound.Times).Take(MostLines));
    }

    private static void Print(string title, IEnumerable<(string Name, int Times, double Rise)> sounds)
    {
        Console.WriteLine($"{title}:");
        foreach ((string name, int times, double rise) in sounds)
            Console.WriteLine(
                string.Create(CultureInfo.InvariantCulture, $"  {rise, 5:+0.0;-0.0} {name}{(times > 1 ? $", {times} times" : "")}")
            );
    }

    /// <summary>
    /// By how much a sound makes the mix louder: its loudest moment in the first third of a second, compared with the one before it began.
    /// </summary>
    private static double FindRise(double[] curve, double at)
    {
        // At 10 s, start is 500 and span is 15: entries 500 to 514 are compared with 470 to 484.
        // The 15 entries directly before the start count for neither side. A sound in the first
        // 0.6 s has no full earlier window and gives NaN.
        int start = (int)(at / CurveStep),
            span = (int)(0.3 / CurveStep);
        return start - 2 * span < 0 || start + span >= curve.Length
            ? double.NaN
            : curve.AsSpan(start, span).ToArray().Max() - curve.AsSpan(start - 2 * span, span).ToArray().Max();
    }

    private List<(double At, double Seconds)> FindSilences()
    {
        float threshold = (float)Decibels.ToGain(SilenceDecibels);
        List<(double, double)> silences = [];
        // Minus one means that nothing has been heard yet, so the quiet before the first loud
        // sample is not reported. A silence is only added when sound returns, which leaves out the
        // quiet at the end as well.
        int last = -1;
        for (int i = 0; i < clip.Length; i++)
        {
            // One channel above the threshold is enough to count as sound.
            if (Math.Abs(clip.Left[i]) < threshold && Math.Abs(clip.Right[i]) < threshold)
                continue;
            double gap = (double)(i - last) / Clip.Rate;
            if (last >= 0 && gap > ShortestSilence)
                silences.Add(((double)last / Clip.Rate, gap));
            last = i;
        }
        return silences;
    }

    /// <summary>Reads the sound as the sound card would have got it: two channels of 16 bits.</summary>
    private static Clip Read(string path)
    {
        // The file is taken as bare samples without a header, left and right in turn. Dividing by
        // 32768 maps the lowest value, -32768, to exactly -1 and keeps the highest just below 1.
        ReadOnlySpan<short> samples = MemoryMarshal.Cast<byte, short>(File.ReadAllBytes(path));
        Clip clip = new(samples.Length / 2);
        for (int i = 0; i < clip.Length; i++)
        {
            clip.Left[i] = samples[2 * i] / 32768f;
            clip.Right[i] = samples[2 * i + 1] / 32768f;
        }
        return clip;
    }
}
