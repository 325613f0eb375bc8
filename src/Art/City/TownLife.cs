/*
 * Names and draws the small pictures that are placed over the town one by one, on paper whose
 * origin is the point a thing stands on, hangs from or turns about, with y downwards. Reading All
 * builds a new list of drawings, and each holds a closure that paints with the Pen it is given.
 * Draw gives them one common scale, and Cut gives the flat shapes one common edge. People come
 * from Townscape, flags from one function of a phase, and the larger objects from their own
 * methods. Nothing is shared between drawings but constants, so their order in the list doesn't
 * affect how they look.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Baking;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Icons;

namespace Viruzurive.Art.City;

/// <summary>
/// What moves in the town: people, flags, smoke, the builders' site and its clock, and what is seen at a house now and then.
/// </summary>
public static class TownLife
{
    /// <summary>
    /// These counts set the names too: people are folk/0 to folk/15 and flags flag/0 to flag/7.
    /// Code that picks a picture by number has to stay below them.
    /// </summary>
    public const int Folk = 16,
        FlagPhases = 8;

    /// <summary>
    /// With 40 units of the picture to one of the world this is .025, so a person whose hat reaches
    /// 31 units above the ground is about .78 units of the world tall.
    /// </summary>
    private const float UnitsPerPaper = 1 / TownPlan.UnitsPerWorldUnit;
    private static readonly SKColor soft = SKColor.Parse("#7A5560");

    /// <summary>
    /// The property has no stored value: each read makes the whole list again, so a caller that
    /// needs it repeatedly should keep the result.
    /// </summary>
    public static IReadOnlyCollection<Artwork> All =>
        [
            .. Enumerable
                .Range(0, Folk)
                .Select(who => Draw($"folk/{who}", pen =>
                    {
                        // The shadow is painted before the figure, so that feet and legs lie over
                        // it.
                        pen.Dot(7, 0, 10, SKColor.Parse("#3F2450").Faded(.27f), 2.6f);
                        Townscape.Folk(pen, who);
                    })),
            // Flags are white, since the game gives each its colour.
            .. Enumerable.Range(0, FlagPhases).Select(phase => Draw($"flag/{phase}", pen => Flag(pen, phase / (float)FlagPhases))),
            Draw("puff", pen => pen.Glow(0, 0, 26, 22, SKColor.Parse("#FFF4DC"), .8f, .3f)),
            Draw("bird", pen => Cut(pen, "-18,-9! -6,-6 0,0! 6,-6 18,-9! 9,1 3,5! 0,10! -3,5! -9,1", SKColors.White)),
            Draw("butterfly", pen =>
            {
                // A way of -1 gives a negative width, which mirrors the wing to the left. The
                // smaller wing comes first in the inner list, so the larger one overlaps it on
                // both sides.
                foreach (int way in (int[])[-1, 1])
                foreach ((float y, float size, string colour) in ((float, float, string)[])[(4, .7f, "#F2CB6B"), (-3, 1, "#F08A5A")])
                    Cut(pen, ((Shape)"0,0! 4,-9 13,-10 13,-1 7,4").Scaled(way * size, size).Moved(0, y), SKColor.Parse(colour));
                // Painted last, since the wings all begin at x 0 and the body has to cover that
                // seam.
                pen.Line("0,-8! 0,9!", 3, Palette.Ink);
            }),
            Draw("spark", pen => Cut(pen, Shapes.Star(0, 0, 4, 14, 4.6f), Palette.BrassLight)),
            Draw("note", pen =>
                Cut(pen, "-8,9 -12,5 -8,1 -3,2! -3,-15! 10,-19! 10,4 6,8 1,5 4,0 7,1! 7,-10! 0,-8! 0,5 -4,9", SKColor.Parse("#F6D27A"))
            ),
            Draw("heart", pen => pen.Placed(0, 0, () => ElementIcons.Health(pen), .62f)),
            Draw("flame", pen => pen.Placed(0, 0, () => ElementIcons.Fire(pen), .5f)),
            Draw("ghost", pen =>
            {
                Cut(pen, "-15,16! -16,-8 -9,-22 0,-25 9,-22 16,-8 15,16! 9,11 5,17! 0,11 -5,17! -9,11", SKColor.Parse("#EDE4FF"));
                foreach (float x in (float[])[-5, 5])
                    pen.Dot(x, -9, 2.6f, Palette.Ink, 4);
                pen.Dot(0, 0, 3, Palette.Ink, 3.6f);
            }),
            Draw("site", Site),
            Draw("hammer", Hammer),
            Draw("timer", Timer),
            Draw("timer/fill", pen => pen.Fill(Shapes.Box(0, -4, 74, 8, 4), SKColor.Parse("#7FD0A0"))),
        ];

    /// <summary>
    /// Every picture in the list is made here; one that was made directly would lack the scale and
    /// not match the town's size.
    /// </summary>
    private static StandingDrawing Draw(string name, Action<Pen> draw) => new(name, draw) { UnitsPerPaper = UnitsPerPaper };

    /// <summary>
    /// Bird, butterfly wings, spark, note and ghost go through this, so a change to its numbers
    /// alters the edge and shading of them all.
    /// </summary>
    private static void Cut(Pen pen, Shape shape, SKColor colour) => pen.Inked(ink => ink.Surface(shape, colour, 2, 1, 0), 2.2f);

    /// <summary>
    /// The phase is a share of one full wave, from 0 to .875 in steps of an eighth. Phase 1 would
    /// equal phase 0, so the last picture leads back to the first without a jump. As the phase
    /// grows, the wave runs from the pole to the free end.
    /// </summary>
    private static void Flag(Pen pen, float phase)
    {
        // The flag's cloth is held at its pole and waves more towards its end.
        Vector2 At(float along, float down) => new(along, down + MathF.Sin((phase - along / 26) * MathF.Tau) * along * .085f);
        // The wave's height is .085 of the distance from the pole: nothing at 0, and 2.55 at 30.
        // In phase 0 the corner at 30, 4 is lifted by about 2.1, to y 1.9. The point at 24, 10
        // lies further in than its neighbours and makes the notch.
        Shape cloth = new(
            new(At(0, 1), true),
            new(At(9, 0)),
            new(At(19, 2)),
            new(At(30, 4), true),
            new(At(24, 10), true),
            new(At(29, 17), true),
            new(At(19, 17)),
            new(At(9, 14)),
            new(At(0, 15), true)
        );
        pen.Silhouette(1.5f, cloth);
        pen.Surface(cloth, new Tone(SKColors.White, SKColor.Parse("#CDBFD4"), SKColors.White, Palette.Ink), 2.4f, 1, 0);
    }

    /// <summary>The builders' site: half a house, and more wood around it than in it.</summary>
    private static void Site(Pen paper)
    {
        // The shadow is filled outside the inked group and before it, so it gets no edge from the
        // group and lies under all of the site.
        paper.Fill(Shapes.Oval(14, 16, 112, 40), SKColor.Parse("#3F2450"), .2f);
        paper.Inked(
            ink =>
            {
                BuildingPen pen = new(ink, Palette.Ink, 5);
                SKColor wall = SKColor.Parse("#E3CDA6"),
                    cloth = SKColor.Parse("#F4E6C6");
                // The site is painted from back to front, and a smaller second coordinate is
                // nearer to the viewer. These poles stand at 40, behind the house, whose back is
                // at 32, so they must come first.
                foreach (float x in (float[])[-66, 0, 66])
                    pen.Pole(pen.At(x, 40), pen.At(x, 40, 128), 6);
                pen.Box(-52, 52, -26, 32, -4, 46, wall, SKColor.Parse("#B39A80"));
                pen.Blocks(pen.Front(-26), -52, 52, 0, 44, wall, 12);
                // Only the left part, from -52 to -20, goes on from 46 up to 74, which leaves the
                // rest of the house unfinished.
                pen.Box(-52, -20, -26, 32, 46, 74, wall, SKColor.Parse("#B39A80"));
                pen.Hole(pen.Front(-26), 14, -3, 22, 36);
                // The cloth hangs at -30, between the wall's front at -26 and the planks that
                // begin at -32, so it is painted between those two.
                pen.Quad(cloth, 1.4f, true, new(6, -30, 60), new(66, -30, 56), new(66, -30, 112), new(4, -30, 116));
                pen.Pen.Line(Shapes.Through(pen.At(20, -30, 108), pen.At(24, -30, 84), pen.At(18, -30, 62)), 2, cloth.Shaded());
                foreach (float z in (float[])[52, 104])
                    pen.Box(-74, 74, -48, -32, z, z + 5, HouseParts.Oak, HouseParts.Oak.Lit(.5f));
                // These poles stand within the depth of the planks and are painted after them, so
                // that they pass in front of both levels.
                foreach (float x in (float[])[-66, 0, 66])
                    pen.Pole(pen.At(x, -46), pen.At(x, -46, 124), 6);
                pen.Pole(pen.At(-66, -47, 4), pen.At(0, -47, 50), 4);
                foreach (float x in (float[])[-40, -28])
                    pen.Pole(pen.At(x, -54), pen.At(x + 10, -46, 108), 3.4f, "#C79A66");
                // The rungs follow the lean of the ladder. Its rails move 10 to the right over a
                // height of 108, which is 1.1 for each step of 12. The eighth rung, at height 96,
                // is thus moved by 8.8, and each rung reaches 1 beyond the rails on either side.
                for (int i = 1; i < 9; i++)
                    pen.Pole(pen.At(-41 + i * 1.1f, -53, i * 12), pen.At(-27 + i * 1.1f, -53, i * 12), 3, "#C79A66");
                pen.Crate(62, -70, 11);
                // The third block is centred between the others and 8 higher, exactly their
                // height, so it rests on them. It comes last to cover their upper edges.
                foreach ((float x, float z) in ((float, float)[])[(-78, 0), (-62, 0), (-70, 8)])
                    pen.Box(x - 7, x + 7, -74, -64, z - 2, z + 6, SKColor.Parse("#C27A5A"), SKColor.Parse("#DB9A78"));
            },
            3.4f
        );
    }

    // The hammer is drawn with its end at 0,0, about which the builder's arm turns it.
    private static void Hammer(Pen paper) =>
        paper.Inked(
            ink =>
            {
                ink.Surface("-3,2! -3,-34! 3,-34! 3,2!", "#A9713C", 2, 1, 0);
                // The head reaches down to -32 and the handle up to -34; painted second, the head
                // hides the handle's end.
                ink.Surface("-15,-46! 12,-46! 15,-40! 12,-32! -15,-32!", "#A7A3B8", 3, 2, 0);
            },
            2.6f
        );

    private static void Timer(Pen paper) =>
        paper.Inked(
            ink =>
            {
                ink.Surface(
                    Shapes.Box(-62, -22, 124, 44, 14),
                    new Tone(SKColor.Parse("#5B3A29"), SKColor.Parse("#3D2521"), SKColor.Parse("#8A5D40"), Palette.Ink),
                    4,
                    2,
                    0
                );
                // The groove for the separate picture "timer/fill", which is 74 by 8 against 78 by
                // 10 here. With its origin at -20, 12 the fill leaves 2 free at the ends and 1
                // above and below. The fill begins at its own x 0, so scaling its width keeps the
                // left end in place.
                ink.Fill(Shapes.Box(-22, 7, 78, 10, 5), SKColor.Parse("#2A1B2E"));
                ink.Surface(Shapes.Oval(-42, 0, 17), "#D9A441", 3, 2, 0);
                ink.Fill(Shapes.Oval(-42, 0, 12.5f), SKColor.Parse("#FFF6DC"));
                ink.Line("-42,0! -42,-9!", 2.6f, Palette.Ink);
                ink.Line("-42,0! -35,3!", 2.6f, Palette.Ink);
            },
            2.4f
        );
}
