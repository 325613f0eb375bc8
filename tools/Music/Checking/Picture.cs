/*
 * Lays clips out as a grid of cells in one PNG, filled row by row. Save sizes the bitmap and gives
 * Draw the corner of each cell; Draw then walks through the pixel columns, and each column shows
 * one slice of the clip as a waveform bar with its spectrum below. The waveform comes from the
 * left channel alone.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Music.Mixing;

namespace Viruzurive.Music.Checking;

/// <summary>Draws sounds as a waveform above a spectrogram, so that they can be checked without listening.</summary>
public static class Picture
{
    private const int WaveHeight = 60;
    private const int SpectrumHeight = 170;
    private const int TitleHeight = 16;
    private const double LowestFrequency = 50;
    private const double HighestFrequency = 16000;

    public static void Save(IReadOnlyList<(string Title, Clip Clip)> clips, int columns, int width, string path)
    {
        int height = TitleHeight + WaveHeight + SpectrumHeight + 6;
        // Rounds up, so that a last row that is only partly filled still gets its space: 5 clips
        // in 2 columns need 3 rows.
        int rows = (clips.Count + columns - 1) / columns;
        using SKBitmap bitmap = new(columns * (width + 6), rows * height);
        using SKCanvas canvas = new(bitmap);
        canvas.Clear(new SKColor(20, 18, 28));
        for (int index = 0; index < clips.Count; index++)
            Draw(canvas, clips[index].Title, clips[index].Clip, index % columns * (width + 6), index / columns * height, width);
        using FileStream file = File.Create(path);
        bitmap.Encode(file, SKEncodedImageFormat.Png, 100);
    }

    private static void Draw(SKCanvas canvas, string title, Clip clip, int left, int top, int width)
    {
        using SKPaint paint = new() { Color = SKColors.White };
        using SKFont font = new(SKTypeface.Default, 12);
        canvas.DrawText($"{title}  {clip.Seconds:0.00} s", left + 3, top + 12, SKTextAlign.Left, font, paint);
        int middle = top + TitleHeight + WaveHeight / 2;
        // Long clips get a longer window, which separates frequencies better but blurs moments.
        int size = clip.Seconds > 10 ? 4096 : 1024;
        for (int column = 0; column < width; column++)
        {
            // The product is formed as a long, since samples times columns can exceed an int. A
            // clip with fewer samples than columns would give empty slices, so end is at least one
            // past start.
            int start = (int)((long)clip.Length * column / width);
            int end = Math.Max(start + 1, (int)((long)clip.Length * (column + 1) / width));
            float[] samples = clip.Left[start..Math.Min(end, clip.Length)];
            paint.Color = new SKColor(240, 190, 90);
            canvas.DrawRect(
                left + column,
                middle - WaveHeight / 2f * samples.Max(),
                1,
                1 + WaveHeight / 2f * (samples.Max() - samples.Min()),
                paint
            );

            // Centres the window on the start of the slice, except near the beginning, where it
            // cannot reach before sample 0.
            Complex[] spectrum = ClipReport.Spectrum(clip, Math.Max(0, start - size / 2), size);
            for (int row = 0; row < SpectrumHeight; row++)
            {
                // Rows are spaced by ratio and not by hertz: row 0 is 16000 Hz, row 85, halfway
                // down, about 894 Hz, and the last row lies just above 50 Hz.
                double frequency = HighestFrequency * Math.Pow(LowestFrequency / HighestFrequency, (double)row / SpectrumHeight);
                double decibels = Decibels.FromGain(spectrum[(int)(frequency * size / Clip.Rate)].Magnitude / size * 4);
                // Everything at -90 dB or less is darkest, and full light is reached at about -10
                // dB.
                byte light = (byte)Math.Clamp((decibels + 90) * 3.2, 0, 255);
                paint.Color = new SKColor(light, (byte)(light * light / 255), (byte)(60 + light / 3));
                canvas.DrawRect(left + column, top + TitleHeight + WaveHeight + row, 1, 1, paint);
            }
        }
    }
}
