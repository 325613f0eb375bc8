/*
 * Paints a face under a wolf's pelt from the front in Face, and the pelt's back with a strip of
 * cheek in Nape. Both share the fur tone and the Ear method, and both rely on painting order to
 * tuck skin and ears under the fur. The fur and teeth have fixed colours, while the face paint
 * follows the cloth dye.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Faces;

namespace Viruzurive.Art.Figures.Heads;

/// <summary>A fighter's head: a wolf's skin, head and all, over a painted face.</summary>
public sealed class WolfPeltHead : Head
{
    private static readonly Tone fur = "#8A8794",
        tooth = "#F6EEDC";
    private static readonly HumanFace face = new()
    {
        Jaw = Jaw.Lean,
        Mouth = Mouth.Firm,
        Iris = SKColor.Parse("#D9A441"),
        Frowns = true,
        BrowWidth = 5.5f,
        Shaded = -64,
    };

    public override void Face(Pen pen, Dyes dyes, Mood mood)
    {
        // This side of the pelt hangs behind the face. The matching piece on the other side is
        // painted after the face and overlaps its edge.
        pen.Surface("30,-104 62,-80 72,-40 78,2! 62,0 60,22! 44,8 34,18! 32,-20 28,-60", fur, 10, 3);
        face.Draw(pen, dyes, mood);
        // Two stripes of face paint in the cloth colour. They must follow the face, which would
        // cover them, and come before the fur that overlaps their outer ends.
        pen.Brush("-48,-44 -34,-40 -22,-44", 5, dyes.Cloth.Colour, .4f, .4f);
        pen.Brush("-4,-40 12,-38 30,-44", 5.6f, dyes.Cloth.Colour, .4f, .3f);
        pen.Surface("-48,-78 -60,-52! -48,-50 -56,-24! -42,-24 -44,4! -34,-8 -38,-46 -34,-74", fur, 6, 3);
        // This ear goes before the hood, which hides its root; the other one is painted last and
        // stands in front of the hood.
        Ear(pen, -26, -128, -14);
        pen.Surface(
            "-86,-70! -92,-82 -78,-100 -50,-112 -34,-136 2,-148 40,-138 62,-110 62,-72! 50,-76! 42,-64! 30,-78! 18,-68! 4,-80 -20,-84 -46,-76 -70,-68",
            fur,
            13,
            5,
            inside: () =>
            {
                pen.Brush("-48,-110 -20,-104 10,-112", 3, fur.Fold);
                // Small lopsided tufts: 20,-126 becomes a stroke from 12,-126 down to 20,-118 and
                // up to 30,-122.
                foreach ((int x, int y) in ((int, int)[])[(20, -126), (34, -108), (10, -98), (44, -92)])
                    pen.Brush($"{x - 8},{y} {x},{y + 8} {x + 10},{y + 4}", 2.8f, fur.Fold);
                pen.Fill("-100,-92 -84,-96 -80,-86 -90,-78 -100,-80", Palette.Ink);
            }
        );
        pen.Surface("-74,-70! -68,-56! -62,-72!", tooth, 2, line: 2.2f, alone: false);
        pen.Surface("-50,-76! -45,-62! -38,-79!", tooth, 2, line: 2.2f, alone: false);
        pen.Brush("-50,-104 -42,-110 -30,-106", 4, Palette.Ink, .4f, .4f);
        Ear(pen, 34, -128, 16);
    }

    public override void Nape(Pen pen, Dyes dyes)
    {
        Ear(pen, -34, -124, -18);
        Ear(pen, 38, -124, 18);
        // The cheek is painted here by hand, without SideFace, and the pelt then covers most of
        // it. Near y = -45 the cheek reaches x = -72 while the pelt's edge stands at -54, which
        // leaves a strip about 18 wide in view.
        pen.Surface("-36,-80! -60,-76 -66,-62 -72,-46 -66,-30 -58,-14 -34,-2!", dyes.Skin, 0, inside: () =>
            pen.Fill("-30,-90! -58,-76 -56,-40 -46,0! -30,0!", dyes.Skin.Shadow)
        );
        pen.Brush("-74,-54 -68,-57 -62,-55", 3.2f, Palette.Ink, .7f, .2f, .3f);
        pen.Surface(
            "-46,12! -52,-12! -62,-24! -54,-44! -66,-62! -58,-84! -64,-104! -36,-134 2,-142 38,-132 62,-102 70,-42 62,8! 48,0 40,24! 24,8 8,30! -8,8 -26,26! -36,4",
            fur,
            16,
            5,
            inside: () =>
            {
                // csharpier-ignore
                foreach (
                    (int x, int y) in ((int, int)[])
                        [
                            (-20, -110), (8, -118), (34, -108), (-34, -72), (-2, -82), (36, -70), (-24, -32),
                            (10, -40), (44, -32), (-4, -2), (30, -6),
                        ]
                )
                    pen.Brush($"{x - 10},{y} {x},{y + 10} {x + 10},{y}", 3, fur.Fold, .3f, .3f);
                pen.Brush("10,-140 18,-80 12,-20 16,28", 9, fur.Fold, .3f, .3f); // the dark line along a wolf's back
            }
        );
    }

    /// <summary>
    /// The ear is drawn upright with its root near the origin, so lean tilts it about the root and
    /// x,y sets where it grows. The callers give the left ear a negative lean and the right one a
    /// positive lean, which spreads the tips apart.
    /// </summary>
    private static void Ear(Pen pen, float x, float y, float lean) =>
        pen.Placed(
            x,
            y,
            () =>
                pen.Surface("-18,10 -14,-20 -2,-46! 14,-20 18,10", fur, 5, 3, inside: () =>
                    pen.Fill("-8,8 -6,-14 0,-30 8,-12 9,8", fur.Fold)
                ),
            degrees: lean
        );
}
