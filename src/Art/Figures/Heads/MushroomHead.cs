/*
 * Draws a head under a toadstool cap, from the front in Face and from behind in Nape. Both paint
 * from back to front, so the order of calls decides what hides what, and both end with the shared
 * Cap. Nape mirrors it, so that the uneven spots change sides when the figure turns. The ear and
 * the features come from OrcFace.
 */
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Faces;

namespace Viruzurive.Art.Figures.Heads;

/// <summary>A fighter's head: a toadstool as wide as its owner, and white curls below it.</summary>
public sealed class MushroomHead : Head
{
    private static readonly Tone gills = "#EBD9B4",
        spots = "#FFF3DA";

    public override void Face(Pen pen, Dyes dyes, Mood mood)
    {
        pen.Surface("28,-96 58,-84 66,-50 58,-18 64,2! 44,0 34,-16 26,-50", dyes.Hair, 8, inside: () =>
            pen.Brush("44,-84 54,-50 48,-12", 2.6f, dyes.Hair.Fold)
        );
        OrcFace.Ear(pen, dyes);
        OrcFace.Draw(pen, dyes, mood, gentle: true);
        // The fringe goes on after the face to overlap the brow. Its top reaches y = -106 (smaller
        // y is higher), where Cap then hides it.
        pen.Surface(
            "-38,-100 -60,-84 -62,-56 -54,-44! -50,-62 -36,-74 -14,-80 12,-78 30,-66 38,-46! 50,-60 48,-92 10,-106",
            dyes.Hair,
            6,
            line: 2.6f,
            inside: () =>
            {
                pen.Brush("-20,-98 -46,-84 -54,-60", 2.4f, dyes.Hair.Fold);
                pen.Brush("10,-98 34,-84 42,-62", 2.4f, dyes.Hair.Fold);
            }
        );
        Cap(pen, dyes);
    }

    public override void Nape(Pen pen, Dyes dyes)
    {
        pen.Surface("-40,-92 -62,-60 -60,-20 -44,4 -14,12 20,10 50,2 62,-24 62,-62 42,-92", dyes.Hair, 12, inside: () =>
        {
            pen.Strokes(
                2.8f,
                dyes.Hair.Fold,
                "-40,-76 -48,-40 -34,-4",
                "-10,-80 -14,-40 -6,4",
                "20,-78 24,-36 20,4",
                "44,-74 52,-40 42,-8"
            );
        });
        // Both braids use one drawing, placed at x = -26 and 26; mirroring the left one makes them
        // bend away from each other.
        foreach (int side in (int[])[-1, 1])
            pen.Placed(
                side * 26,
                2,
                () =>
                {
                    pen.Surface(Shapes.Tube("0,-14 6,14 4,44 8,66", 24, 24, 18, 8), dyes.Hair, 7, 2, inside: () =>
                    {
                        // Each stroke is a V across the braid: y = 10 runs from -10,4 down to 4,14
                        // and up to 16,4.
                        foreach (int y in (int[])[-4, 10, 24, 38])
                            pen.Brush($"-10,{y - 6} 4,{y + 4} 16,{y - 6}", 2.6f, dyes.Hair.Fold, .5f, .5f);
                    });
                    pen.Surface("-7,44! 14,42! 14,52! -5,54!", dyes.Leather, 3, line: 2.4f);
                },
                mirrored: side < 0
            );
        pen.Placed(0, 0, () => Cap(pen, dyes), mirrored: true);
    }

    private static void Cap(Pen pen, Dyes dyes)
    {
        pen.Surface("-106,-82! -70,-66 -10,-58 52,-62 102,-82! 60,-104 0,-108 -64,-102", gills, 6, inside: () =>
        {
            // Eleven gills fan out from the middle: i = 0 runs straight down at x = 0, while i = 5
            // goes from x = 40 through 75 to 95.
            for (int i = -5; i <= 5; i++)
                pen.Brush($"{i * 8},-104 {i * 15},-84 {i * 19},-60", 2.6f, gills.Fold, .3f, .6f);
        });
        // The top must follow the gills. Its lower edge lies near y = -100 in the middle and
        // theirs near -58, so the strip between stays in view.
        pen.Surface(
            "-108,-82! -104,-116 -70,-158 -14,-182 40,-176 84,-146 106,-108 104,-82! 60,-96 0,-102 -64,-96",
            dyes.Leather,
            18,
            6,
            inside: () =>
            {
                foreach (
                    (int x, int y, int width, int height) in ((int, int, int, int)[])
                        [
                            (-62, -124, 17, 14),
                            (-6, -152, 22, 14),
                            (54, -138, 14, 12),
                            (12, -114, 13, 8),
                            (84, -104, 10, 11),
                            (-92, -98, 8, 9),
                            (-30, -106, 8, 5),
                        ]
                )
                {
                    // This dot is slightly larger and shifted right and down, so the spot painted
                    // over it leaves a dark rim on that side.
                    pen.Dot(x + 2, y + 2.6f, width + 1, dyes.Leather.Fold, height + 1);
                    pen.Dot(x, y, width, spots.Colour, height);
                }
            }
        );
    }
}
