/*
 * Draws the marks that blows leave and the weapons that fly, as named pieces for a caller to look
 * up and draw. The list pairs a name with a delegate, and nothing is drawn until that delegate is
 * given a pen. The marks are built from layers of fills or brush strokes, the weapons from
 * surfaces inside one Inked call. In both, what is drawn later covers what came before, so the
 * order of the calls is part of the picture.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Fields.Effects;

/// <summary>The effects of weapons, and things that are thrown or shot.</summary>
internal static class BlowEffects
{
    private static readonly Tone steel = new(SKColor.Parse("#C9CFD8"), SKColor.Parse("#8088A0"), SKColors.White, Palette.Ink),
        wood = "#9A6440";

    public static readonly EffectPiece[] All =
    [
        new("impact", pen => Impact(pen, SKColor.Parse("#FFC94F"))),
        new("critical", pen => Impact(pen, Palette.Theirs)),
        new("slash", Slash),
        new("claws", Claws),
        new("arrow", Arrow),
        new("thrown axe", Axe),
        new("thrown dagger", Dagger),
        new("thrown spear", Spear),
        new("miss", pen => pen.Streak("-30,14 -8,-12 20,-16 34,-6", 8, SKColor.Parse("#B8C4D8"), SKColors.White)),
    ];

    /// <summary>The star of two tones where a blow lands.</summary>
    private static void Impact(Pen pen, SKColor heart)
    {
        // Eighteen corners, 20 degrees apart, take turns between a point and a notch at radius 20.
        // A point reaches 39, or 48.75 when i divides by 4. With nine points the pattern does not
        // close evenly: i = 16 and i = 0 are neighbours and both long, which keeps the star
        // uneven.
        Shape star = Shapes.Angular(
            Enumerable
                .Range(0, 18)
                .Select(i =>
                    new Vector2(MathF.Cos(i * MathF.PI / 9), MathF.Sin(i * MathF.PI / 9))
                    * (i % 2 == 0 ? 39 * (i % 4 == 0 ? 1.25f : 1) : 20)
                )
        );
        pen.Body(star, SKColor.Parse("#FFF3CF"), SKColor.Parse("#FFF3CF"), 0, 2.7f);
        pen.Fill(star.Scaled(.62f), heart);
        // The white heart depends on the colour passed in, not on the name of the piece, so
        // another caller that passes Palette.Theirs gets it too.
        if (heart == Palette.Theirs)
            pen.Fill(star.Scaled(.3f), SKColors.White);
    }

    private static void Slash(Pen pen)
    {
        Shape arc = "-48,26 -26,-16 14,-34 52,-30";
        // The same arc is brushed three times, 20, 15 and 8 wide. Dark goes first and is moved
        // down and right, white goes last and is moved up and left, so the rim looks heavier
        // below.
        pen.Brush(arc.Moved(1, 1.4f), 20, Palette.Ink.Faded(.8f), .02f, .02f);
        pen.Brush(arc, 15, SKColor.Parse("#FFE9A8"), .02f, .02f);
        pen.Brush(arc.Moved(-1, -1), 8, SKColors.White, .02f, .02f);
    }

    private static void Claws(Pen pen)
    {
        foreach (float x in (float[])[-20, 0, 20])
        {
            // For x = 0 the scratch runs from 12,-34 through 4,-6 to -12,32. The scratches are 20
            // apart and their ink is 12 wide, so they stay separate.
            Shape scratch = Shapes.Through(new(x + 12, -34), new(x + 4, -6), new(x - 12, 32));
            pen.Brush(scratch.Moved(1, 1.4f), 12, Palette.Ink, .05f, .05f);
            pen.Brush(scratch, 8, Palette.Theirs, .05f, .05f);
            pen.Brush(scratch, 3, SKColor.Parse("#FFD8C8"), .05f, .05f);
        }
    }

    /// <summary>An arrow that flies to the right, as all that is thrown or shot does.</summary>
    private static void Arrow(Pen pen) =>
        pen.Inked(
            ink =>
            {
                ink.Surface("-34,-2! 24,-2! 24,2! -34,2!", wood, 1, line: 0);
                ink.Surface("22,-7! 40,0! 22,7! 26,0!", steel, 2, line: 0);
                ink.Surface("-40,-8! -26,-2! -22,0! -26,2! -40,8! -34,0!", "#E0E8F4", 2, line: 0);
            },
            2
        );

    private static void Spear(Pen pen) =>
        pen.Inked(
            ink =>
            {
                ink.Surface("-52,-2! 26,-2! 26,2! -52,2!", wood, 1.4f, line: 0);
                ink.Surface("22,-3! 30,-8! 50,0! 30,8! 22,3!", steel, 3, 2, 0);
                // The collar goes on last because it hides the joint: the shaft runs on to 26,
                // under a blade that begins at 22.
                ink.Surface("14,-4! 22,-4! 22,4! 14,4!", "#E0A94E", 2, line: 0);
            },
            2
        );

    private static void Axe(Pen pen) =>
        pen.Inked(
            ink =>
            {
                ink.Surface("-30,-2.6! 22,-2.6! 22,2.6! -30,2.6!", wood, 1.6f, line: 0);
                ink.Surface("10,-3! 4,-18! 20,-22 32,-14! 26,0 32,12! 20,18 6,14! 10,3!", steel, 4, 2, 0);
            },
            2.2f
        );

    private static void Dagger(Pen pen) =>
        pen.Inked(
            ink =>
            {
                ink.Surface("-26,-2.6! -8,-2.6! -8,2.6! -26,2.6!", wood, 1.6f, line: 0);
                ink.Surface("-6,-5! 16,-5! 32,0! 16,5! -6,5!", steel, 3, 2, 0);
                // The guard spans -10 to -5 and must come last, as it covers the gap between the
                // handle, which ends at -8, and the blade, which starts at -6.
                ink.Surface("-10,-9! -5,-9! -5,9! -10,9!", "#D9A441", 1.6f, line: 0);
            },
            2
        );
}
