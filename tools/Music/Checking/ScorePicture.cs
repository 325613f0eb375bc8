/*
 * Draws a score as a piano roll that wraps into a new row every 72 beats. Save paints the chord
 * lines and names first, so that the notes lie on top of them, and then the notes part by part
 * without the drums. Place is the one spot where beats and keys become pixels, so chords and notes
 * stay aligned.
 */
using SkiaSharp;
using Viruzurive.Music.Notation;

namespace Viruzurive.Music.Checking;

/// <summary>Draws a score as bars, with one colour for each part. Crossing parts, crowded places and gaps are seen at once.</summary>
public static class ScorePicture
{
    private const int BeatWidth = 20;
    private const int KeyHeight = 5;
    private const int LowestKey = 28;
    private const int HighestKey = 96;
    private const int BeatsPerRow = 72;
    /// <summary>
    /// The 24 pixels beyond the keys leave room for the chord names below them: 68 keys of 5 pixels
    /// make a row 364 high.
    /// </summary>
    private const int RowHeight = (HighestKey - LowestKey) * KeyHeight + 24;

    public static void Save(Score score, string path)
    {
        int rows = (int)Math.Ceiling(score.Length / BeatsPerRow);
        using SKBitmap bitmap = new(BeatsPerRow * BeatWidth, rows * RowHeight);
        using SKCanvas canvas = new(bitmap);
        canvas.Clear(new SKColor(250, 246, 236));
        using SKPaint paint = new();
        using SKFont font = new(SKTypeface.Default, 11);
        foreach (ChordSpan span in score.Chords)
        {
            (float x, float y) = Place(span.Start, LowestKey);
            paint.Color = new SKColor(205, 195, 175);
            // Place gives the y of the lowest key, 340 pixels below the top of the row;
            // subtracting 364 and adding 24 leads back to that top.
            canvas.DrawLine(x, y - RowHeight + 24, x, y, paint);
            paint.Color = SKColors.Black;
            canvas.DrawText(span.Chord.Name, x + 2, y + 14, SKTextAlign.Left, font, paint);
        }
        List<Part> parts = score.Parts.Where(part => !part.Instrument.IsDrum).ToList();
        for (int index = 0; index < parts.Count; index++)
        {
            // Hues are divided evenly among the parts that remain without drums; with 4 parts they
            // are 90 degrees apart.
            SKColor colour = SKColor.FromHsl(360f * index / parts.Count, 75, 45);
            foreach (Note note in parts[index].Notes)
            {
                (float x, float y) = Place(note.Start, note.Key);
                // Louder notes are more opaque. From a loudness of 0.85 they are solid, and at 0.2
                // or less they stay faintly visible.
                paint.Color = colour.WithAlpha((byte)Math.Clamp(note.Loudness * 300, 60, 255));
                canvas.DrawRect(x + 1, y - KeyHeight, (float)note.Length * BeatWidth - 2, KeyHeight - 1, paint);
            }
            paint.Color = colour;
            canvas.DrawText(parts[index].Name, 4 + index * 70, 12, SKTextAlign.Left, font, paint);
        }
        using FileStream file = File.Create(path);
        bitmap.Encode(file, SKEncodedImageFormat.Png, 100);
    }

    private static (float X, float Y) Place(double beat, int key)
    {
        // The small addition keeps a beat that rounding left just under a row's end, such as
        // 71.9999999, from landing at the far right of the row before.
        int row = (int)((beat + 1e-6) / BeatsPerRow);
        return ((float)(beat - row * BeatsPerRow) * BeatWidth, row * RowHeight + (HighestKey - key) * KeyHeight);
    }
}
