/*
 * Lists the cloakroom's pictures as named boxes, each with a callback that places the pen and then
 * calls one of the private methods. Those methods draw around an origin of their own, so the
 * callback decides where in the box a picture sits. Both tags share one method and differ only in
 * the metal passed to it. Later strokes cover earlier ones, so their order matters.
 */
using SkiaSharp;
using Viruzurive.Art.Baking;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Pass;

/// <summary>The pictures of the guild's cloakroom.</summary>
public static class PassPictures
{
    private const float RailWidth = 16,
        Ink = 2.2f;

    private static readonly Tone brass = new(Palette.Brass, Palette.BrassDark, Palette.BrassLight, Palette.BrassDark),
        iron = new("#8F8A93", "#68646F", "#B9B4BC", "#56525E");

    /// <summary>
    /// The hook reaches from -9 to 35 across, so its origin is moved 9 left of the middle to
    /// balance it.
    /// </summary>
    public static readonly Artwork[] All =
    [
        new BoxDrawing("rail", RailWidth, 20, 0, (pen, box) => pen.Placed(box.MidX, 7, () => DrawRail(pen))),
        new BoxDrawing("tag", 56, 46, 2, (pen, box) => pen.Placed(box.MidX, 2, () => DrawTag(pen, brass))),
        new BoxDrawing("tag/closed", 56, 46, 2, (pen, box) => pen.Placed(box.MidX, 2, () => DrawTag(pen, iron))),
        new BoxDrawing("hook", 64, 72, 2, (pen, box) => pen.Placed(box.MidX - 9, box.MidY, () => DrawHook(pen))),
    ];

    /// <summary>A piece of the rail, which is stretched to its length.</summary>
    private static void DrawRail(Pen pen)
    {
        // A width of 16 gives 9, so the strips run from -9 to 9, one unit past each side, and
        // their ends stay out of the stretched piece.
        const float Half = RailWidth / 2 + 1;
        pen.Soft(Shapes.Box(-3 * Half, 4, 6 * Half, 6), Palette.Violet, .3f, 2);
        pen.Fill(Shapes.Box(-Half, -6, 2 * Half, 12), Palette.Ink);
        pen.Gradient(Shapes.Box(-Half, -4, 2 * Half, 8), new(0, -4), new(0, 4), Palette.BrassLight, Palette.Brass, Palette.BrassDark);
        pen.Line($"{-Half},-2! {Half},-2!", 1.2f, SKColors.White.Faded(.55f));
    }

    /// <summary>A tag that hangs from 0,0 by its ring. Its number belongs into the middle of the plate, 26 below.</summary>
    private static void DrawTag(Pen pen, Tone metal)
    {
        // Ink 5 wide under metal 2 wide leaves a rim of 1.5 on both sides. The plate, drawn later,
        // covers the ring's foot.
        pen.Line(Shapes.Oval(0, 5, 5, 5), 5, Palette.Ink, closed: true);
        pen.Line(Shapes.Oval(0, 5, 5, 5), 2, metal.Light, closed: true);
        pen.Inked(
            ink =>
                ink.Surface(
                    "M-11,9 L11,9 C20,9 25,15 25,25 C25,35 20,41 11,41 L-11,41 C-20,41 -25,35 -25,25 C-25,15 -20,9 -11,9 Z",
                    metal,
                    3,
                    1.4f,
                    0
                ),
            Ink
        );
        pen.Line(
            "M-10,13 L10,13 C17,13 21,18 21,25 C21,32 17,37 10,37 L-10,37 C-17,37 -21,32 -21,25 C-21,18 -17,13 -10,13 Z",
            1.1f,
            metal.Fold.Faded(.55f),
            closed: true
        );
    }

    /// <summary>An empty hook.</summary>
    private static void DrawHook(Pen pen) =>
        pen.Inked(
            ink =>
            {
                ink.Surface("0,-33 8,-28 9,-18 7,0 0,8 -7,0 -9,-18 -8,-28", brass, 4, 1.4f, 0);
                ink.Surface(Shapes.Tube("0,-6 1,12 8,24 20,25 28,17 29,6", 8, 8, 8, 7), brass, 3, 1, 0);
                ink.Surface(Shapes.Oval(29, 3, 6, 6), brass, 2, 1, 0);
                ink.Surface(Shapes.Oval(0, -24, 2.6f, 2.6f), iron, 1, 0, 1.2f, alone: false);
            },
            Ink
        );
}
