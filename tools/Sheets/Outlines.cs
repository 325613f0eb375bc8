/*
 * Builds a numbered quiz sheet of 20 figures that are reduced to flat shapes in one colour. A
 * single Random, started from the seed, first shuffles the names and then draws a bearing for each
 * figure, so the same seed and book give the same sheet. The answers are gathered in the same loop
 * as the pictures and written at the end, which keeps their numbers in step.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures;
using Viruzurive.Art.Figures.Motions;
using Viruzurive.Common.Content;
using Viruzurive.Common.Figures;

namespace Viruzurive.Tools.Sheets;

/// <summary>
/// Draws the black outlines of figures without heads and weapons, to test whether people recognise a character by its posture. They are
/// mixed by a seed, and each stands differently than in its recipe. A text file beside the picture has the right answers.
/// </summary>
internal static class Outlines
{
    private const int Columns = 10,
        Count = 20;

    private static readonly Bone[] shown = [.. Bones.All.Except([Bone.Head, Bone.Hair, Bone.MainHand, Bone.OffHand])];

    public static SKBitmap Draw(FighterBook book, int pixelsHigh, int seed, string answers)
    {
        float scale = pixelsHigh / 420f,
            caption = MathF.Max(13, 36 * scale);
        int width = (int)(360 * scale),
            high = (int)(400 * scale + caption);
        Random chance = new(seed);
        // Rooted fighters are left out. At least 20 others are needed, as the loop takes the first
        // 20 names after the shuffle.
        string[] names = [.. book.Names.Where(name => !book.Read(name).IsRooted)];
        chance.Shuffle(names);
        SKBitmap picture = new(Columns * width, Count / Columns * high);
        using SKCanvas canvas = new(picture);
        canvas.Clear(Palette.Grass);
        using SKTypeface face = SKTypeface.FromFile(ContentFolder.Find().PathOf("fonts/Lato-Heavy.ttf"));
        using SKFont font = new(face, caption);
        using SKPaint ink = new() { Color = Palette.Ink, IsAntialias = true };
        using SKPaint black = new() { ColorFilter = SKColorFilter.CreateBlendMode(Palette.Ink, SKBlendMode.SrcIn) };
        List<string> right = [];
        for (int i = 0; i < Count; i++)
        {
            // The number is cast straight to a Bearing, so the values of that enum have to run
            // from 0 without gaps.
            Bearing bearing = (Bearing)chance.Next(Enum.GetValues<Bearing>().Length);
            right.Add($"{i + 1} {bearing} {names[i]}");
            // Changes the bearing in the recipe before the design is made, so that the clips are
            // built for the new posture.
            FighterDesign fighter = book.Read(names[i], recipe => recipe with { bearing = bearing });
            canvas.Save();
            // Keeps a figure inside its own cell, and also limits the size of the layer that is
            // opened below.
            canvas.ClipRect(new(i % Columns * width, i / Columns * high, (i % Columns + 1) * width, (i / Columns + 1) * high));
            canvas.Translate((i % Columns + .5f) * width, i / Columns * high + 370 * scale);
            canvas.Scale(scale);
            // Collects the whole figure in a layer. Its paint replaces the colours by ink but
            // keeps the transparency, so inner lines vanish and only the shape remains.
            canvas.SaveLayer(black);
            new StillFigure(fighter, FigureSide.Front) { Shown = shown }.Draw(canvas, fighter.Clips[0].At(0));
            // The first Restore lays the coloured layer on the sheet, the second ends the clip and
            // the scale. The number below is therefore placed in plain pixels.
            canvas.Restore();
            canvas.Restore();
            canvas.DrawText($"{i + 1}", (i % Columns + .5f) * width, (i / Columns + 1) * high - 3, SKTextAlign.Center, font, ink);
        }
        File.WriteAllLines(answers, right);
        return picture;
    }
}
