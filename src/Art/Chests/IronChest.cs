/*
 * Draws the iron chest in four pictures: box, lid, padlock and the lining of the open lid. The
 * methods share only the tones and the two outlines at the top, and y grows downwards, so the box
 * hangs below 0 and the lid rises above it. Within a method the order of calls is the stacking
 * order, later shapes covering earlier ones. DrawBox hands its pen to Frame once the body is done,
 * which puts the bands and rivets on top.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Chests;

/// <summary>The iron chest: square, heavy and riveted. It trusts nobody but its padlock.</summary>
internal sealed class IronChest : Chest
{
    private static readonly Tone plate = "#6D7890",
        band = "#A9B2C2",
        rust = "#B4663E";
    private static readonly Shape box = "-114,0! 114,0! 114,110! -114,110!",
        lid = "-123,6! -123,-26! -92,-62! 92,-62! 123,-26! 123,6!";

    public override string name => "iron";
    protected override SKColor light => SKColor.Parse("#FFC27A");
    public override SKPoint latchPlace => new(0, 14);

    public override void DrawBox(Pen pen) =>
        pen.Inked(
            ink =>
            {
                // The feet come first so that the body hides their upper part: they span y 98 to
                // 119 and the body ends at 110, which leaves 9 units showing.
                foreach (int side in (int[])[-1, 1])
                    ink.Surface(Shapes.Box(side * 92 - 18, 98, 36, 21, 3), Iron, 5, 0, 2.4f);
                ink.Surface(box, plate, 13, 0, 0, inside: () =>
                {
                    // Two fills make a sunken panel: the second starts 4 further right and 6
                    // lower, and the rest of the first stays as a shadow along the left and top
                    // edges.
                    ink.Fill("-92,22! 92,22! 92,86! -92,86!", plate.Shadow);
                    ink.Fill("-88,28! 92,28! 92,86! -88,86!", plate.Colour);
                    ink.Strokes(2.6f, plate.Light.Mix(plate.Colour, .4f), "-70,44 -52,40 -38,42", "-64,54 -56,52 -48,53");
                    ink.Fill(Shapes.Through(new(52, 87), new(60, 66), new(78, 60), new(96, 72), new(98, 90)), rust.Colour, .55f);
                    ink.Fill(Shapes.Box(-116, 0, 232, 9), Palette.Ink, .3f);
                });
                Frame(ink);
            },
            Ink
        );

    public override void DrawLid(Pen pen)
    {
        pen.Inked(
            ink =>
            {
                ink.Surface(lid, plate, 10, 3, 0, inside: () =>
                {
                    ink.Fill("-92,-62! 92,-62! 123,-26! -123,-26!", plate.Light.Mix(plate.Colour, .55f));
                    ink.Line("-124,-26! 124,-26!", 3, plate.Fold);
                    ink.Strokes(3, SKColors.White.WithAlpha(150), "-58,-50 -30,-52 -8,-50", "-66,-42 -54,-43 -44,-42");
                });
            },
            Ink
        );
        // The -62 and 6 given to the straps are the top and bottom of the lid's outline, so a
        // change to its height must be repeated here.
        foreach (float x in (float[])[-78, 78])
            Strap(pen, lid, x, 24, -62, 6, band, 2);
        Strap(pen, lid, 0, 40, -62, 6, band, 0);
        foreach (float x in (float[])[-12, 12])
            Rivet(pen, x, -44, band);
    }

    public override void DrawLatch(Pen pen) =>
        pen.Inked(
            ink =>
            {
                ink.Surface(
                    "M-19,-2 L-19,-17 C-19,-42 19,-42 19,-17 L19,-2 L10,-2 L10,-16 C10,-30 -10,-30 -10,-16 L-10,-2 Z",
                    Steel,
                    4,
                    2,
                    2.4f
                );
                ink.Surface("-27,-6! 27,-6! 29,24 16,39 0,43 -16,39 -29,24", Gold, 8, 3.4f, 2.4f);
                ink.Fill("M0,8 m-6,0 a6,6 0 1,1 12,0 L4,16 L6,28 L-6,28 L-4,16 Z", Palette.Ink);
            },
            3.2f
        );

    protected override void DrawLining(Pen pen) =>
        pen.Inked(ink => ink.Surface("-114,4! -122,-76! -94,-108! 94,-108! 122,-76! 114,4!", plate, 8, 0, 0, inside: () =>
                {
                    ink.Fill("-98,10! -104,-70! -84,-92! 84,-92! 104,-70! 98,10!", Iron.Fold);
                    ink.Glow(0, 10, 112, 90, light, .7f);
                    // The sides lean outwards as y falls, and the rivets follow: at y -66 the
                    // factor is 1.041 and x becomes 106.2, at -36 it is 104.3.
                    foreach (float x in (float[])[-102, 102])
                    foreach (float y in (float[])[-66, -36])
                        Rivet(ink, x * (1 - y / 1600), y, band, 3.6f);
                }), Ink);

    private static void Frame(Pen pen)
    {
        foreach (
            (float x, float y, float width, float height) in ((float, float, float, float)[])
                [(-114, 9, 24, 101), (90, 9, 24, 101), (-114, 88, 228, 22)]
        )
            pen.Surface(Shapes.Box(x, y, width, height), band, 4, 2.4f, 2.4f, alone: false);
        // 102 is the middle of a 24 wide post that starts at 90, and 99 the middle of the bottom
        // band. The corner rivets are set here, so the next loop leaves them out.
        foreach (float x in (float[])[-102, 102])
        foreach (float y in (float[])[24, 49, 74, 99])
            Rivet(pen, x, y, band);
        foreach (float x in (float[])[-62, -22, 22, 62])
            Rivet(pen, x, 99, band);
    }
}
