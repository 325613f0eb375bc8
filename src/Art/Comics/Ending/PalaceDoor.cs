/*
 * Draws an arched door in its own coordinates, with the foot at 0,0 and heights negative, so a
 * caller sets place and size with Placed. The stone surround comes first, then either a lit room
 * with the leaf swung outwards or the shut leaf with its fittings. The step and the lamp follow in
 * both cases, over whatever the opening shows.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Comics.Ending;

/// <summary>The smallest of the palace's forty doors, seen from the yard. Its step is at 0,0.</summary>
internal static class PalaceDoor
{
    /// <summary>
    /// Matches the outline's peak at 0,-320, which is written out separately in Draw, so the two
    /// must change together.
    /// </summary>
    public const float High = 320;

    public static void Draw(Pen pen, SKColor wall, bool isOpen, bool isLit)
    {
        Tone stone = wall,
            paint = new("#6E9A72", "#46665E", "#B4D09A", "#3C5852");
        Shape opening = "-100,-10! -100,-220 -60,-298 0,-320 60,-298 100,-220 100,-10!";
        // The ink line is 8 wider than the stone line over it, which leaves an edge of 4 on either
        // side.
        pen.Line(opening, 44, Palette.Ink, closed: true);
        pen.Line(opening, 36, stone.Light, closed: true);
        for (int i = 0; i <= 10; i++)
        {
            (float sin, float cos) = MathF.SinCos(MathF.PI * i / 10f);
            // The joints fan out round the arch, without the two level ones at its ends. For i = 5
            // the joint runs from 0,-316 to 0,-340.
            if (i is > 0 and < 10)
                pen.Line(Shapes.Angular(new(cos * 100, -200 - sin * 116), new(cos * 122, -200 - sin * 140)), 3, stone.Fold);
        }
        if (isOpen)
        {
            pen.Gradient(opening, new(0, -320), new(0, 0), SKColor.Parse("#FFD890"), SKColor.Parse("#FFF0C4"), SKColor.Parse("#F6B870"));
            pen.Within(opening, () =>
            {
                pen.Fill(Shapes.Box(-110, -180, 60, 8), SKColor.Parse("#B8743E"));
                foreach (float x in (float[])[-92, -70])
                    pen.Dot(x, -188, 9, SKColor.Parse("#D8904E"));
                pen.Fill("30,-10! 30,-110! 110,-110! 110,-10!", SKColor.Parse("#C8804A"), .8f);
                pen.Fill("44,-110! 48,-146! 96,-146! 100,-110!", SKColor.Parse("#A0603E"), .8f);
            });
            // The open leaf hangs from the right jamb at x = 100, and its outer edge drops to 14,
            // below the sill, as it comes towards the viewer.
            pen.Inked(ink => ink.Surface("100,-10! 100,-226 112,-290! 196,-262! 206,-200 206,14!", paint.Shadow, 12, 4, 0), 4);
        }
        else
        {
            pen.Surface(opening, paint, 16, 6, 3, inside: () =>
            {
                foreach (float x in (float[])[-50, 0, 50])
                    pen.Line(Shapes.Angular(new(x, -330), new(x, 0)), 4, paint.Fold);
                foreach (float y in (float[])[-70, -220])
                    pen.Fill(Shapes.Box(-104, y, 130, 13), SKColor.Parse("#3A3450"));
            });
            pen.Stud(66, -130, 10, Palette.Brass);
        }
        pen.Inked(
            ink =>
            {
                ink.Surface("-150,0! -130,-18! 130,-18! 150,0! 150,26! -150,26!", stone.Towards(SKColors.White, .16f), 6, 6, 0);
            },
            4
        );
        pen.Placed(-52, -440, () => Capital.Lamp(pen, isLit, hasMoths: isLit), 1.1f);
    }
}
