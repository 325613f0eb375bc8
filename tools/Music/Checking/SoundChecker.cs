using Viruzurive.Music.Mixing;

namespace Viruzurive.Music.Checking;

/// <summary>Measures finished files and names what a listener would complain about.</summary>
public static class SoundChecker
{
    public const string FaultMark = "  <-- ";
    private const double MusicLoudness = -16;

    public static string Check(string path, bool loops)
    {
        Clip clip = OggFile.Load(path);
        ClipReport report = new(clip);
        double[] balance = report.Balance();
        List<string> faults = [];
        void Expect(bool holds, string fault)
        {
            if (!holds)
                faults.Add(fault);
        }
        Expect(report.PeakDecibels < -0.8, "peaks too high");
        Expect(balance[^1] < -9, "sharp highs");
        if (loops)
        {
            Expect(Math.Abs(report.Loudness - MusicLoudness) < 0.7, "loudness");
            Expect(report.SeamClick < 1, "click at the loop");
            Expect(clip.Seconds is > 60 and < 90, "length");
            Expect(report.SilenceBeforeSeconds + report.SilenceAfterSeconds < 0.05, "gap at the loop");
        }
        else
        {
            Expect(report.Loudest is > -25.5 and < -13.5, "loudness");
            Expect(report.SilenceBeforeSeconds < 0.03, "starts late");
            Expect(Math.Max(Math.Abs(clip.Left[^1]), Math.Abs(clip.Right[^1])) < 0.002, "cut off");
        }
        double loudness = loops ? report.Loudness : report.Loudest;
        return $"{Path.GetFileNameWithoutExtension(path),-16} {clip.Seconds,6:0.00} s {new FileInfo(path).Length / 1024,5} KB "
            + $"{loudness,6:0.0} LUFS, peak {report.PeakDecibels,5:0.0}, width {report.Width:0.00}, bands {string.Join(' ', balance.Select(band => $"{band,4:0}"))}"
            + (loops ? $", seam {report.SeamClick:0.00}" : "")
            + (faults.Count > 0 ? FaultMark + string.Join(", ", faults) : "");
    }
}
