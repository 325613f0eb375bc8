/*
 * Draws small marks to be laid on other things: badges, level shields, stars, a sale seal, a money
 * plate and a price tag. All ties each name and size to its drawing, and variants share a method
 * that takes a colour, a size or a lit flag. Most shapes are built by a local function that takes
 * an inset, and are painted from the largest to the smallest, so that each layer leaves a rim of
 * the one before.
 */
using SkiaSharp;
using Viruzurive.Art.Baking;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Windows;

/// <summary>Small marks that are pinned on other things: numbers, ranks, amounts of money, reduced prices.</summary>
internal static class Marks
{
    /// <summary>
    /// Drawn about the origin, some 20 to either side, so that scaling shrinks it evenly towards
    /// its middle. DrawLevel must move it to the box's middle after scaling, not before.
    /// </summary>
    private static readonly Shape shield = "M-18,-19 Q0,-25 18,-19 C20,0 14,14 0,21 C-14,14 -20,0 -18,-19 Z";

    public static readonly Artwork[] All =
    [
        BoxDrawing.Three("mark/badge", 26, 13, 13, 2, (pen, box) => DrawBadge(pen, box, SKColor.Parse("#C22F4A"))),
        BoxDrawing.Three("mark/badge/quiet", 26, 13, 13, 2, (pen, box) => DrawBadge(pen, box, SKColor.Parse("#6B4458"))),
        new BoxDrawing("mark/level", 40, 44, 5, (pen, box) => DrawLevel(pen, box, 1)),
        new BoxDrawing("mark/level/big", 62, 68, 7, (pen, box) => DrawLevel(pen, box, 1.54f)),
        new BoxDrawing("mark/sale", 62, 62, 4, DrawSale),
        new BoxDrawing("mark/star", 22, 22, 2, (pen, box) => DrawStar(pen, box, lit: true)),
        new BoxDrawing("mark/star/off", 22, 22, 2, (pen, box) => DrawStar(pen, box, lit: false)),
        new BoxDrawing("mark/star/great", 66, 66, 4, (pen, box) => DrawStar(pen, box, lit: true)),
        new BoxDrawing("mark/star/great/off", 66, 66, 4, (pen, box) => DrawStar(pen, box, lit: false)),
        new BoxDrawing("mark/glow", 96, 96, 0, static (pen, box) => pen.Glow(box.MidX, box.MidY, 47, 47, Palette.Sunlight, .9f, .1f)),
        new BoxDrawing("mark/spark", 24, 24, 0, static (pen, box) => pen.Fill(Shapes.Star(box.MidX, box.MidY, 4, 11, 3), SKColors.White)),
        BoxDrawing.Three("mark/money", 36, 20, 20, 8, DrawMoney),
        BoxDrawing.Three("mark/tag", 26, 22, 10, 4, DrawTag),
        new BoxDrawing("mark/struck", 56, 12, 2, static (pen, box) =>
            pen.Brush(
                $"{box.Left},{box.Bottom - 3} {box.MidX},{box.MidY - 1} {box.Right},{box.Top + 2}",
                3.4f,
                SKColor.Parse("#C62F3E"),
                .3f,
                .5f
            )
        ),
    ];

    private static void DrawBadge(Pen pen, SKRect box, SKColor colour)
    {
        float radius = box.Height / 2;
        SKRect rim = pen.Edged(box, radius);
        pen.Fill(Shapes.Box(rim, radius - 2), Palette.Cream);
        // The face lies 2 + 1.2 = 3.2 inside the box, and its radius is less by the same amount,
        // so the cream rim keeps its width round the ends.
        Shape face = Shapes.Box(pen.Inner(rim, 1.2f), radius - 3.2f);
        pen.Fill(face, colour);
        pen.Crescent(face, 0, -3, colour.Shaded(.8f));
        pen.Crescent(face, 0, 1.4f, colour.Lit(.5f));
    }

    private static void DrawLevel(Pen pen, SKRect box, float size)
    {
        // Dividing by 20, about half the shield's width, turns an inset in units into a loss of
        // scale: 1.4 gives 1 - .07 = .93. A negative inset makes the shield larger.
        Shape Shield(float inset) => shield.Scaled(size - inset / 20).Moved(box.MidX, box.MidY);
        pen.Cast(Shield(0), 2, 1, 3, .4f);
        pen.Fill(Shield(-1), Palette.Ink);
        pen.Metal(Shield(1.4f));
        // Insets multiplied by size keep their proportion: the scale is .8 at size 1 and 1.232,
        // which is .8 of 1.54, for the big one. The plain insets above keep the same width at both
        // sizes.
        pen.Fill(Shield(4 * size), Palette.Ink);
        pen.Raised(Shield(5.4f * size), SKColor.Parse("#35597A"), 5, 1.5f);
    }

    private static void DrawSale(Pen pen, SKRect box)
    {
        Shape seal = Shapes.Star(box.MidX, box.MidY, 16, 30, 25.6f);
        pen.Cast(seal, 2, 1, 3, .4f);
        // Half of the line lies inside the seal and is covered by the next step, so 2 of its 4
        // show.
        pen.Line(seal, 4, Palette.Ink, closed: true);
        pen.Raised(seal, SKColor.Parse("#CF3B4C"), 4, 2);
    }

    private static void DrawStar(Pen pen, SKRect box, bool lit)
    {
        float size = box.Width / 22;
        Shape star = Shapes.Star(box.MidX, box.MidY + .6f * size, 5, 8.6f * size, 4.3f * size);
        // The outline grows with the root of the size, so that a great star does not look clumsy:
        // at 66 wide the size is 3 and the line about 7.6, not 13.2. Lit and unlit stars share
        // shape and outline, and can take each other's place without a shift.
        pen.Line(star, 4.4f * MathF.Sqrt(size), Palette.Ink, closed: true);
        if (lit)
            pen.Raised(star, SKColor.Parse("#F6C64C"), 2 * size, size > 1 ? 1.6f : 0);
        else
            pen.Fill(star, SKColor.Parse("#7A6470"));
    }

    private static void DrawMoney(Pen pen, SKRect box)
    {
        // The left corners are rounder than the right ones. The second argument must be the whole
        // inset from the box, here 2, 4 and 5, or the rims grow uneven at the corners.
        static Shape Capsule(SKRect at, float less) => Shapes.Box(at, 18 - less, 12 - less, 12 - less, 18 - less);
        pen.Cast(Capsule(box, 0), 3, 1, 3, .45f);
        pen.Fill(Capsule(box, 0), Palette.Ink);
        SKRect brass = pen.Inner(box, 2),
            hole = pen.Inner(brass, 2);
        pen.Metal(Capsule(brass, 2), 1);
        pen.Fill(Capsule(hole, 4), Palette.Ink);
        pen.Sunken(Capsule(pen.Inner(hole, 1), 5), SKColor.Parse("#422B38"), SKColor.Parse("#2C1927"));
    }

    /// <summary>A paper tag on a string, for the old price of something that is cheaper now.</summary>
    private static void DrawTag(Pen pen, SKRect box)
    {
        Shape Paper(SKRect at, float cut) =>
            Shapes.Angular(
                new(at.Left + cut, at.Top),
                new(at.Right, at.Top),
                new(at.Right, at.Bottom),
                new(at.Left + cut, at.Bottom),
                new(at.Left, at.MidY)
            );
        pen.Cast(Paper(box, 9), 2, 1, 3, .35f);
        pen.Fill(Paper(box, 9), Palette.Ink);
        pen.Fill(Paper(pen.Inner(box, 2), 8), SKColor.Parse("#FBF1D8"));
        pen.Dot(box.Left + 11, box.MidY, 2.4f, Palette.Ink);
    }
}
