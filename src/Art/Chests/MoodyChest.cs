/*
 * Draws a chest with teeth, horns and two eyes, in layers from back to front. What sticks out from
 * behind, the feet and horns, is drawn before the body that hides its roots, and what lies on the
 * surface follows. DrawLid calls DrawEye twice with different sizes, lids and tilts, which gives
 * the face its look. The glow tone ties the pictures together, since it colours the runes, the
 * irises and the light in the lining.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Chests;

/// <summary>A chest that hasn't decided yet which one it is today, and would like not to be looked at meanwhile.</summary>
internal sealed class MoodyChest : Chest
{
    private static readonly Tone hide = "#5B4A9E",
        dark = "#3B2F72",
        horn = "#E9D9B4",
        glow = "#7FE8E0";
    /// <summary>
    /// Both outlines are crooked on purpose of the drawing, so nothing here can be mirrored: the
    /// teeth, eyes and horns have left and right places of their own.
    /// </summary>
    private static readonly Shape box = "-108,0! 114,-4! 108,40 98,112! -90,108! -110,50",
        lid = "-122,8! -128,-28 -104,-62 -50,-78 10,-72 66,-88 112,-64 128,-24 122,4! 60,10 0,4 -60,11";

    public override string name => "mystic";
    protected override SKColor light => glow.Colour;
    public override SKPoint latchPlace => new(2, 22);

    public override void DrawBox(Pen pen) =>
        pen.Inked(
            ink =>
            {
                // Both feet are one blob laid round a given point. It reaches 13 below that point,
                // so to 121 and 123, and shows under the body, whose lower corners are at 108 and
                // 112.
                foreach ((float x, float y) in ((float, float)[])[(-72, 108), (76, 110)])
                    ink.Surface(
                        Shapes.Through(new(x - 26, y + 8), new(x - 18, y - 8), new(x + 18, y - 8), new(x + 28, y + 8), new(x, y + 13)),
                        hide,
                        5,
                        2,
                        2.4f
                    );
                ink.Surface(box, hide, 14, 3, 0, inside: () =>
                {
                    ink.Fill("-120,-6! 120,-8! 118,16 40,22 -40,18 -118,24!", dark.Colour);
                    // A tooth is a triangle hanging from y 2: size 10 gives 14 across and a tip at
                    // 18. The teeth at -28 and 34 leave a gap from -21 to 26.3 round latchPlace's
                    // x of 2, enough for the tongue, which is 44 wide.
                    foreach ((float x, float size) in ((float, float)[])[(-84, 10), (-56, 13), (-28, 10), (34, 11), (60, 14), (88, 10)])
                        ink.Fill($"{x - size * .7f},2! {x + size * .7f},2! {x},{size * 1.5f + 3}!", horn.Colour);
                    foreach (
                        (string rune, float x) in ((string, float)[])
                            [
                                ("0,50! 0,80! 12,64! 0,56!", -70),
                                ("0,52! 14,52! 2,80! 16,80!", 50),
                                ("0,54! 10,66! 0,78!", 84),
                                ("0,60! 12,52! 12,80!", -36),
                            ]
                    )
                    {
                        // The wide, faint line goes under the narrow, bright one, and what sticks
                        // out on both sides looks like a shimmer. Both need the same move, or the
                        // rune parts from its halo.
                        ink.Line(((Shape)rune).Moved(x, 6), 8, glow.Colour.WithAlpha(60));
                        ink.Line(((Shape)rune).Moved(x, 6), 3.4f, glow.Colour);
                    }
                });
            },
            Ink
        );

    public override void DrawLid(Pen pen) =>
        pen.Inked(
            ink =>
            {
                ink.Surface("-98,-52! -126,-74 -128,-104 -112,-116! -110,-92 -92,-78 -72,-72!", horn, 5, 3, 2.4f);
                ink.Surface("84,-70! 108,-92 106,-118 92,-128! 92,-104 74,-92 58,-84!", horn, 5, 3, 2.4f);
                ink.Surface(lid, hide, 12, 4, 0, inside: () => ink.Strokes(3, hide.Fold, "-96,-16 -84,-6 -70,-10", "72,-12 86,-8 98,-16"));
                DrawEye(ink, -42, -30, 23, lidded: .46f, tilt: 8);
                DrawEye(ink, 44, -36, 27, lidded: .16f, tilt: -10);
                ink.Brush("-74,-56 -48,-58 -20,-48", 9, dark.Fold, .5f, .3f);
                ink.Brush("14,-66 44,-76 76,-64", 9, dark.Fold, .3f, .5f);
            },
            Ink
        );

    /// <summary>The latch is a tongue.</summary>
    public override void DrawLatch(Pen pen) =>
        pen.Inked(
            ink =>
                ink.Surface("-19,-16! 19,-16! 22,12 12,30 -2,34 -16,26 -22,8", "#E0628A", 6, 3, 0, inside: () =>
                    ink.Brush("0,-14 2,4 -1,22", 3.4f, SKColor.Parse("#A33A68"))
                ),
            3
        );

    protected override void DrawLining(Pen pen) =>
        pen.Inked(ink => ink.Surface("-112,4! -124,-50 -100,-98 -40,-112 20,-104 80,-116 118,-80 112,4!", hide, 8, 3, 0, inside: () =>
                {
                    ink.Fill("-94,10! -104,-48 -84,-82 -36,-94 20,-88 70,-98 98,-70 94,10!", dark.Fold);
                    ink.Glow(0, 10, 112, 90, light, .8f);
                }), Ink);

    /// <summary>
    /// Placed moves the origin to the middle of the eye and tilts it, so everything inside is
    /// measured from 0,0 and scales with size, apart from the small fixed offsets that turn the
    /// gaze down to the right.
    /// </summary>
    private static void DrawEye(Pen pen, float x, float y, float size, float lidded, float tilt) =>
        pen.Placed(
            x,
            y,
            () =>
            {
                Shape eye = Shapes.Oval(0, 0, size, size * .86f);
                pen.Silhouette(2.6f, eye);
                pen.Fill(eye, SKColor.Parse("#FFF6DC"));
                pen.Within(eye, () =>
                {
                    pen.Dot(4, 4, size * .52f, glow.Colour.Shaded(1.2f));
                    pen.Dot(4, 4, size * .27f, Palette.Ink, size * .44f);
                    pen.Dot(-1, -3, size * .13f, SKColors.White);
                    // The eyelid is a box let down from the top of the eye. With size 23 and
                    // lidded .46 it is 23.16 high and ends at y .16, half shut; with 27 and .16 it
                    // ends at -16.36. The line below repeats the same sum for the lid's edge, so
                    // the two must change together.
                    pen.Fill(Shapes.Box(-size, -size, size * 2, size * 2 * lidded + 2), hide.Shadow);
                    pen.Line($"{-size},{-size + size * 2 * lidded + 2}! {size},{-size + size * 2 * lidded + 2}!", 3, Palette.Ink);
                });
            },
            degrees: tilt
        );
}
