/*
 * Builds two title pictures, "game" and "studio", and paints the game's shield alone as an icon.
 * All wraps DrawGame and DrawStudio in drawings that first move the origin to the middle of the
 * 880 x 440 box, so both work in coordinates about 0, 0. DrawGame layers swords, shield and word,
 * in that order. PaintIcon shares only DrawShield with it; being static, it works without the
 * lettering, which needs the content folder.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Baking;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Icons;
using Viruzurive.Common.Content;
using Viruzurive.Common.Pictures;

namespace Viruzurive.Art.Titles;

/// <summary>What the game shows first: the sign of its makers, then its own name.</summary>
public sealed class Logos(ContentFolder content)
{
    public const float Width = 880,
        Height = 440;

    /// <summary>
    /// Both follow from the outline in DrawShield, which runs from -152 to 112: its middle is -20,
    /// and its height of 264 leaves 10 units free above and below in a square of 284. Change them
    /// together with that outline.
    /// </summary>
    private const float IconSide = 284,
        ShieldMiddle = -20;

    private static readonly SKColor goldLight = SKColor.Parse("#FFE9A0"),
        gold = SKColor.Parse("#F2B23A"),
        goldDark = SKColor.Parse("#B8642A");

    private readonly Lettering lettering = new(content);

    /// <summary>
    /// Each read makes a new list with new drawings, so a caller that needs the same objects twice
    /// has to keep the list.
    /// </summary>
    public IReadOnlyList<Artwork> All =>
        [
            new BoxDrawing("game", Width, Height, 0, (pen, _) => pen.Placed(Width / 2, Height / 2, () => DrawGame(pen))),
            new BoxDrawing("studio", Width, Height, 0, (pen, _) => pen.Placed(Width / 2, Height / 2, () => DrawStudio(pen))),
        ];

    /// <summary>The shield alone: the sign of the game's window.</summary>
    /// <param name="side">The icon's width and height, in pixels.</param>
    public static PixelSheet PaintIcon(int side) => Baker.Paint(side, side, canvas =>
        {
            // From here on the canvas is 284 units wide whatever the pixel size; for a side of 142
            // one unit is half a pixel.
            canvas.Scale(side / IconSide);
            using Pen pen = new(canvas);
            // The origin goes to 142, 162 rather than to the centre, because the shield reaches
            // further up than down. Its top then lies at 10 and its bottom at 274.
            pen.Placed(IconSide / 2, IconSide / 2 - ShieldMiddle, () => DrawShield(pen));
        });

    private void DrawGame(Pen pen)
    {
        // The swords come first, so that the shield hides the place where they cross.
        DrawSwords(pen);
        DrawShield(pen);
        // The word rises in its middle, like a banner in the wind.
        IReadOnlyList<Shape> letters = lettering.Write("Viruzurive", 150, 3);
        // The shapes are kept in an array because the loops below go over them several times, and
        // each pass must find the letters at the same places.
        Shape[] placed =
        [
            .. letters.Select(
                (letter, i) =>
                {
                    // Runs evenly from the first letter to the last and is 0 in the middle. With
                    // ten letters it goes from -.45 to .45, so the cosine below stays above zero.
                    float t = (i - (letters.Count - 1) / 2f) / letters.Count;
                    // The skew adds x times its tangent to y, so it tilts the letter and also
                    // lowers points far from the middle: at t = -.45 a point at x = -300 sinks by
                    // about 27. The move then lifts the middle letters by nearly 14 and the
                    // outermost by about 2. Skewing must come before moving, and x is left as the
                    // lettering set it.
                    return letter.Changed(Matrix3x2.CreateSkew(0, t * .2f)).Moved(0, 150 - 14 * MathF.Cos(t * MathF.PI));
                }
            ),
        ];
        foreach (Shape letter in placed)
            pen.Soft(letter.Moved(4, 13), Palette.Ink, .6f, 6);
        // Widest first: each narrower line leaves a rim of the one before, about 5 of ink and 4 of
        // red. The bands are the outer loop, so that a letter's wide line can't cover the narrow
        // lines of its neighbour.
        foreach (
            (float width, float down, SKColor colour) in ((float, float, SKColor)[])
                [(27, 5, Palette.Ink), (17, 2, SKColor.Parse("#7E2A4A")), (9, 0, Palette.Ink)]
        )
        foreach (Shape letter in placed)
            pen.Line(letter.Moved(down * .4f, down), width, colour, closed: true);
        foreach (Shape letter in placed)
        {
            // The ends of the gradient are the same for all letters, so the gold changes at the
            // same height across the whole word, even where letters are raised.
            pen.Gradient(letter, new(0, 54), new(0, 154), goldLight, gold, goldDark);
            pen.Crescent(letter, 1.6f, 3, SKColor.Parse("#FFFBE6"));
            pen.Crescent(letter, -1.6f, -3, SKColor.Parse("#8E4426"));
        }
    }

    private static void DrawSwords(Pen pen)
    {
        pen.Glow(0, -30, 330, 200, SKColor.Parse("#FFE49A"), .55f);
        foreach (int side in (int[])[-1, 1])
            pen.Placed(
                0,
                -22,
                () =>
                    pen.Inked(
                        ink =>
                        {
                            Tone steel = new("#D2D8E2", "#8890AA", "#FFFFFF", "#5E6684");
                            ink.Surface("-13,60! -13,-176! 0,-206! 13,-176! 13,60!", steel, 7, 0, 2, inside: () =>
                                ink.Line("0,58! 0,-176!", 3, steel.Fold)
                            );
                            ink.Surface("-40,64! 40,64! 36,78! -36,78!", gold, 4, 2, 2);
                            ink.Surface("-7,78! 7,78! 8,122! -8,122!", "#7E4A34", 4, 2, 2);
                        },
                        4
                    ),
                1,
                side * 58
            );
    }

    /// <summary>The game's shield: the four elements about a star.</summary>
    private static void DrawShield(Pen pen)
    {
        // Reaches 104 to either side, and from -152 to 112. The icon's constants above rely on
        // these numbers.
        Shape shield = "-96,-128! 0,-152 96,-128! 104,-30 70,58 0,112! -70,58 -104,-30";
        pen.Inked(
            ink =>
            {
                ink.Surface(shield, new Tone(gold, goldDark, goldLight, goldDark), 11, 5, 0);
                // Scaling about the origin alone would leave a rim of 21.3 above and 15.7 below,
                // as the shield isn't centred on it. Moving the face up by 2 makes that 19.3 and
                // 17.7.
                ink.Surface(shield.Scaled(.86f).Moved(0, -2), "#3A4E92", 16, 4, 2.6f);
            },
            4.4f
        );
        foreach (
            (Action<Pen> draw, float x, float y) in ((Action<Pen>, float, float)[])
                [(ElementIcons.Fire, 0, -100), (ElementIcons.Water, 56, -52), (ElementIcons.Air, -54, -52), (ElementIcons.Earth, 0, -8)]
        )
            pen.Placed(x, y, () => draw(pen), 1.3f);
        // The star sits between the four icons and comes last, so that it lies over whatever
        // reaches into the middle.
        pen.Inked(ink => ink.Surface(Shapes.Star(0, -54, 4, 26, 9), goldLight, 3, 0, 0), 2.6f);
    }

    /// <summary>The makers' sign: a brush that has just painted a hill and the sun over it.</summary>
    private static void DrawStudio(Pen pen)
    {
        Shape ground = Shapes.Oval(0, 0, 150);
        pen.Inked(ink => ink.Surface(ground, "#F6D79A", 0, line: 0), 7);
        // The landscape is cut to the circle of radius 150. Its shapes run out to 160, so no gap
        // shows at the rim.
        pen.Within(ground, () =>
        {
            pen.Gradient(
                Shapes.Box(-160, -160, 320, 320),
                new(0, -150),
                new(0, 90),
                SKColor.Parse("#86B6BE"),
                SKColor.Parse("#F4D8A0"),
                SKColor.Parse("#FBE6B4")
            );
            pen.Dot(-46, -34, 40, SKColor.Parse("#FFF6D0"));
            // The hills go from far to near. Each begins lower at the left, at 30, 70 and 110, and
            // covers the foot of the one behind it.
            pen.Fill("-160,30 -80,-8 10,34 90,-14 160,20! 160,160! -160,160!", SKColor.Parse("#A993AE"));
            pen.Fill("-160,70 -70,34 30,64 120,30 160,44! 160,160! -160,160!", SKColor.Parse("#8FAE62"));
            pen.Fill("-160,110 -40,76 60,104 160,74! 160,160! -160,160!", SKColor.Parse("#5E8A58"));
        });
        // The landscape was painted right up to the rim, so the circle's line is drawn after it to
        // stay whole.
        pen.Line(ground, 7, Palette.Ink);
        pen.Brush("-118,126 -40,92 40,92 96,60", 30, Palette.Ink, .04f, .8f, .8f);
        // The brush is set down near the end of the stroke at 96, 60 and leans by 38. If the
        // stroke moves, this point has to move with it.
        pen.Placed(
            96,
            62,
            () =>
                pen.Inked(
                    ink =>
                    {
                        ink.Surface("-15,-30! -20,-4 -8,22 0,44! 10,22 20,-4 15,-30!", Palette.Ink, 0, line: 0);
                        // Overlaps the top of the hair by 2, from -30 to -28, so it must be drawn
                        // after the hair.
                        ink.Surface("-17,-62! 17,-62! 17,-28! -17,-28!", new Tone(gold, goldDark, goldLight, goldDark), 6, 3, 2);
                        ink.Surface("-14,-62! -9,-216 0,-226 9,-216 14,-62!", "#9A4A3E", 7, 3, 2);
                    },
                    4
                ),
            1,
            38
        );
    }
}
