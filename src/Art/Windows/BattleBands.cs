/*
 * Draws the band's halves, "banner/ours" and "banner/theirs", and a name tab for each. Draw writes
 * the inner edge as text, either one slant or a row of teeth, joins it to a plain outer end and
 * paints shadow, outline, colour and stripes over each other. DrawName does the same for a simple
 * tab, in the same colours.
 */
using SkiaSharp;
using Viruzurive.Art.Baking;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Windows;

/// <summary>
/// The two halves of the band on which both sides face each other. Ours ends in a smooth slant, theirs in teeth, so that they are told
/// apart in grey too.
/// </summary>
internal static class BattleBands
{
    private const float Height = 150,
        Slant = 60,
        NameHeight = 52;

    public static readonly Artwork[] All =
    [
        BoxDrawing.Three("banner/ours", Height, 12, Slant + 12, 12, (pen, box) => Draw(pen, box, Palette.Ours, isLeft: true)),
        BoxDrawing.Three("banner/theirs", Height, Slant + 12, 12, 12, (pen, box) => Draw(pen, box, Palette.Theirs, isLeft: false)),
        BoxDrawing.Three("banner/ours/name", NameHeight, 26, 26, 8, (pen, box) => DrawName(pen, box, Palette.Ours)),
        BoxDrawing.Three("banner/theirs/name", NameHeight, 26, 26, 8, (pen, box) => DrawName(pen, box, Palette.Theirs)),
    ];

    private static void Draw(Pen pen, SKRect box, SKColor side, bool isLeft)
    {
        float top = box.Top + 8,
            bottom = box.Bottom - 8;
        // The edge is text that becomes part of a shape. Invariant formatting is needed, as a
        // culture with decimal commas would spoil the pairs of numbers.
        string edge = isLeft
            ? FormattableString.Invariant($"{box.Right},{top}! {box.Right - Slant},{bottom}!")
            : string.Join(
                ' ',
                Enumerable
                    .Range(0, 13)
                    .Select(i =>
                        FormattableString.Invariant(
                            $"{box.Left + Slant - i / 12f * Slant + (i % 2 == 0 ? 0 : 11)},{top + i / 12f * (bottom - top)}!"
                        )
                    )
                    .Reverse()
            );
        // The plain end lies 20 outside the box, so that its inked edge is kept away from the
        // box's side.
        float outer = isLeft ? box.Left - 20 : box.Right + 20;
        // The points must go round the band in one direction. Ours runs along the top and down the
        // slant; theirs starts at the bottom, which is why the teeth were reversed. Otherwise the
        // outline would cross itself.
        Shape band = isLeft
            ? FormattableString.Invariant($"{outer},{top}! {edge} {outer},{bottom}!")
            : FormattableString.Invariant($"{outer},{bottom}! {edge} {outer},{top}!");
        pen.Cast(band, 3.5f, 3, 6, .5f);
        pen.Line(band, 5, Palette.Ink, closed: true);
        // Covers the inner half of the line, which leaves 2.5 of ink outside.
        pen.Fill(band, side.Shaded(1.1f));
        pen.Within(band, () =>
        {
            // The stripes run 30 past the box, further than the band's 20, so they reach its very
            // end.
            pen.Fill(Shapes.Box(new SKRect(box.Left - 30, top, box.Right + 30, top + 46)), side.Shaded(.75f));
            pen.Fill(Shapes.Box(new SKRect(box.Left - 30, bottom - 30, box.Right + 30, bottom)), side.Shaded(1.5f));
            foreach (float y in (float[])[top + 6, bottom - 8])
                pen.Fill(Shapes.Box(new SKRect(box.Left - 30, y, box.Right + 30, y + 2)), SKColor.Parse("#E5B45C"));
        });
    }

    /// <summary>A tab that stands on the band, in its colours: the name of the side. The band covers its foot.</summary>
    private static void DrawName(Pen pen, SKRect box, SKColor side)
    {
        const float Lean = 14;
        // The sides lean in by 14, which stays within the 26 given to each end.
        Shape tab = FormattableString.Invariant(
            $"{box.Left},{box.Bottom}! {box.Left + Lean},{box.Top}! {box.Right - Lean},{box.Top}! {box.Right},{box.Bottom}!"
        );
        pen.Cast(tab, 3, 2, 5, .4f);
        pen.Line(tab, 5, Palette.Ink, closed: true);
        pen.Fill(tab, side.Shaded(1.1f));
        pen.Within(tab, () => pen.Fill(Shapes.Box(new SKRect(box.Left, box.Top + 5, box.Right, box.Top + 7)), SKColor.Parse("#E5B45C")));
    }
}
