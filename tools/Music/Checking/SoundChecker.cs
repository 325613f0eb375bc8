/*
 * Checks finished music, effects and places against limits and returns one line of text for each
 * file. The three Check methods share a path: load the file, measure it with ClipReport, collect
 * CommonFaults, add the faults of their own kind and let Line format the result. Faults are only
 * reported in the text, never thrown. Music is held to the loudness of its score, places to a
 * common one, and effects to a wished loudness or, without one, to a range 12 dB wide.
 */
using Viruzurive.Music.Effects;
using Viruzurive.Music.Mixing;
using Viruzurive.Music.Notation;

namespace Viruzurive.Music.Checking;

/// <summary>Measures finished files and names what a listener would complain about.</summary>
public static class SoundChecker
{
    /// <summary>
    /// Stands in a line only if at least one fault was found, so callers can recognise a faulty
    /// file by searching for it.
    /// </summary>
    public const string FaultMark = "  <-- ";

    public static string CheckMusic(string path, Score score)
    {
        Clip clip = OggFile.Load(path);
        ClipReport report = new(clip);
        List<string> faults = CommonFaults(report);
        if (Math.Abs(report.Loudness - score.Loudness) > 0.7)
            faults.Add("loudness");
        // Outside 45 to 130 seconds is a fault; both limits themselves are allowed.
        if (clip.Seconds is < 45 or > 130)
            faults.Add("length");
        if (score.Loops && report.SeamClick > 1)
            faults.Add("click at the loop");
        // In a loop the silence at the end runs into the silence at the start, so the two are
        // added: 0.03 s on each side is already a fault.
        if (score.Loops && report.SilenceBeforeSeconds + report.SilenceAfterSeconds > 0.05)
            faults.Add("gap at the loop");
        // Only a piece that does not loop has to fade to nearly nothing; a loop continues at its
        // start, and its seam is tested instead.
        if (!score.Loops && report.LastStep > 0.002)
            faults.Add("cut off");
        return Line(path, clip, report, report.Loudness, faults) + (score.Loops ? $", seam {report.SeamClick:0.00}" : "");
    }

    /// <param name="wished">The loudness that it was made for; none for what only has to fit beside the others.</param>
    public static string CheckEffect(string path, double? wished)
    {
        Clip clip = OggFile.Load(path);
        ClipReport report = new(clip);
        List<string> faults = CommonFaults(report);
        if (
            wished is { } loudness
                ? Math.Abs(report.Loudest - loudness) > 1
                : report.Loudest is < EffectMaker.CommonLoudness - 8.5 or > EffectMaker.CommonLoudness + 3.5
        )
            faults.Add("loudness");
        if (report.SilenceBeforeSeconds > 0.03)
            faults.Add("starts late");
        if (report.LastStep > 0.002)
            faults.Add("cut off");
        // Effects are listed with their loudest moment, the same figure that was compared above,
        // and not with the loudness of the whole clip as music and places are.
        return Line(path, clip, report, report.Loudest, faults);
    }

    public static string CheckPlace(string path)
    {
        Clip clip = OggFile.Load(path);
        ClipReport report = new(clip);
        List<string> faults = CommonFaults(report);
        if (Math.Abs(report.Loudness - Places.Loudness) > 1)
            faults.Add("loudness");
        if (report.SeamClick > 1.5)
            faults.Add("click at the loop"); // wind is rough anyway
        return Line(path, clip, report, report.Loudness, faults) + $", seam {report.SeamClick:0.00}";
    }

    private static List<string> CommonFaults(ClipReport report)
    {
        List<string> faults = [];
        if (report.PeakDecibels > -0.8)
            faults.Add("peaks too high");
        // The last entry of Balance is the band judged here as the highs.
        if (report.Balance[^1] > -9)
            faults.Add("sharp highs");
        return faults;
    }

    /// <summary>
    /// Fixed widths keep the columns of successive lines aligned. The size is a whole number of KB,
    /// rounded down: 2047 bytes show as 1.
    /// </summary>
    private static string Line(string path, Clip clip, ClipReport report, double loudness, List<string> faults) =>
        $"{Path.GetFileNameWithoutExtension(path), -22} {clip.Seconds, 6:0.00} s {new FileInfo(path).Length / 1024, 5} KB "
        + $"{loudness, 6:0.0} LUFS, peak {report.PeakDecibels, 5:0.0}, width {report.Width:0.00}, "
        + $"bands {string.Join(' ', report.Balance.Select(band => $"{band, 4:0}"))}"
        + (faults.Count > 0 ? FaultMark + string.Join(", ", faults) : "");
}
