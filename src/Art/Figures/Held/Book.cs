/*
 * Paints an open book together with the hand that holds it. Draw shows the pages, with fingertips
 * beneath the binding and the thumb over the fold, while DrawInside shows the covers with the hand
 * in front. Both use the same outline for the binding, so a change to one belongs in the other.
 */
using System.Numerics;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Motions;

namespace Viruzurive.Art.Figures.Held;

/// <summary>An open book lying in the hand, seen from above.</summary>
public sealed class Book : HeldThing
{
    private static readonly Tone page = "#F6EAD0",
        binding = "#7E2F45";

    public override Grip Grip => Grip.Palm;
    /// <summary>
    /// Goes with the skin-coloured fingers that both drawing methods paint themselves.
    /// </summary>
    public override bool HasHand => true;
    public override Vector2 Tip => new(0, -20);

    public override void Draw(Pen pen, Dyes dyes)
    {
        foreach (Shape finger in (Shape[])["-20,8 -6,8 -7,24 -14,31 -21,24", "8,8 22,8 23,24 16,31 9,24"])
            pen.Surface(finger, dyes.Skin, 4, line: 2.4f);
        pen.Surface("-54,-27! 0,-14! 52,-31! 60,10! 2,31! -60,15!", binding, 7, 3);
        pen.Surface("-48,-32! -30,-39 -10,-33 0,-20! 2,23! -14,12 -34,8 -54,12!", page, 0, line: 2.6f, inside: () =>
        {
            pen.Fill("-8,-40! 10,-30! 10,30! -10,20!", page.Shadow);
            foreach ((int from, int to, int y) in ((int, int, int)[])[(-43, -12, -22), (-44, -12, -13), (-46, -26, -4)])
                Line(pen, from, to, y, 5);
        });
        pen.Surface("0,-20! 12,-35 30,-43 47,-37! 55,8! 34,4 14,10 2,23!", page, 0, line: 2.6f, inside: () =>
        {
            pen.Dot(28, -19, 9.5f, dyes.Lining.Colour, 8.5f);
            // A smaller dot in the page's colour on the same centre turns the disc beneath it into
            // a ring.
            pen.Dot(28, -19, 5, page.Colour, 4.4f);
            Line(pen, 14, 46, -2, 5);
        });
        pen.Surface("-5,28 -6,8 0,1 6,8 10,28 2,36", dyes.Skin, 4, line: 2.6f, inside: () => pen.Brush("-4,6 0,2 5,6", 2, dyes.Skin.Fold));
    }

    /// <summary>From behind only its covers are seen.</summary>
    public override void DrawInside(Pen pen, Dyes dyes)
    {
        pen.Surface("-54,-27! 0,-14! 52,-31! 60,10! 2,31! -60,15!", binding, 7, 3, inside: () =>
            pen.Brush("0,-14 2,10 2,31", 3, binding.Fold, .6f, .6f)
        );
        pen.Surface("-16,8 0,2 16,8 18,24 0,32 -16,24", dyes.Skin, 4, line: 2.4f);
    }

    /// <summary>
    /// Draws a line of writing that bows upwards, because sag is taken off y at the midpoint. From
    /// -43 to -12 at y = -22 with a sag of 5, the middle point is -27.5,-27.
    /// </summary>
    private static void Line(Pen pen, float from, float to, float y, float sag) =>
        pen.Brush($"{from},{y} {(from + to) / 2},{y - sag} {to},{y}", 2, page.Fold, .8f, .5f, .5f);
}
