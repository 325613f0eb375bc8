/*
 * Paints an oak with its shadow, a log, fences in two directions and brambles, coloured by fixed
 * bark tones and the land's palette. The oak's shadow is a method of its own, to be called apart
 * from the tree, and both are drawn about the same 0,0. Within a method, later calls cover earlier
 * ones, so most things end with blades of grass from Plants at their feet. Random numbers start
 * from fixed seeds, so each thing keeps its look from one drawing to the next.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Fields.Things;

internal static class PlainThings
{
    private static readonly Tone bark = new("#9A6A48", "#64434A", "#D2A273", "#4E3440");
    private static readonly Tone cut = SKColor.Parse("#E9C48C");

    /// <summary>An oak that fills two cells by two; its crown stands over them.</summary>
    public static void Oak(Pen pen, LandPalette land)
    {
        // These tones all derive from the land's leaf colour, so the crown follows the palette:
        // two steps towards violet for the dark parts and two towards sunlight for the bright
        // ones.
        SKColor leaf = land.Leaf,
            shade = leaf.Mix(Palette.Violet, .4f),
            deep = leaf.Mix(Palette.Violet, .6f),
            light = leaf.Mix(Palette.Sunlight, .2f),
            lit = leaf.Mix(Palette.Sunlight, .42f);
        // csharpier-ignore
        Vector2[] crown =
        [
            new(-96, -92), new(-104, -126), new(-82, -156), new(-56, -166), new(-40, -196), new(0, -210),
            new(40, -198), new(62, -172), new(92, -162), new(112, -130), new(106, -96), new(82, -74),
            new(40, -62), new(0, -56), new(-44, -64), new(-78, -72),
        ];
        pen.Inked(ink =>
        {
            // The trunk reaches up to -80 and the crown's lower edge is near -56, so the crown has
            // to come second to hide the trunk's top.
            ink.Surface(
                "-54,50! -34,30 -24,-10 -34,-70! -8,-78! 4,-60! 16,-80! 40,-72! 28,-10 36,28 62,46! 34,46 18,58 0,48 -18,60 -30,46",
                bark,
                12,
                4,
                2,
                inside: () =>
                {
                    foreach (Shape line in (Shape[])["-18,40 -10,0 -18,-50", "2,44 4,0 2,-50", "20,40 16,0 22,-50"])
                        ink.Brush(line, 3, bark.Fold, .4f, .3f);
                    ink.Fill("-4,-22 4,-26 10,-16 6,-4 -3,-6", Palette.Ink);
                }
            );
            // Leafy pushes its bumps outwards only if the points go clockwise on paper, as those
            // of the crown do. Turned round, the leaves would dent the crown.
            ink.Surface(Plants.Leafy(crown, 8), new Tone(leaf, shade, light, deep), 20, line: 2, inside: () =>
            {
                foreach (
                    (float x, float y, float size) in ((float, float, float)[])
                        [(-56, -122, 36), (10, -160, 44), (66, -124, 32), (-4, -100, 36), (-30, -166, 26), (44, -92, 22)]
                )
                    Plants.Clump(ink, x, y, size, shade, light, lit);
                // Made inside the callback, so that the strokes start from the same seed each time
                // it runs. They come after the clumps and lie over them.
                Random chance = new(6);
                for (int i = 0; i < 18; i++)
                {
                    (float x, float y) = (chance.Between(-84, 86), chance.Between(-190, -76));
                    ink.Brush(Shapes.Through(new(x, y), new(x + 5, y + 5), new(x + 12, y + 4)), 2.8f, deep);
                }
            });
        });
        Plants.Seat(pen, land, 5, 1.1f, (-56, 54), (-20, 64), (14, 62), (52, 52));
    }

    /// <summary>The oak's shadow on the ground: that of the trunk leads out to that of the crown.</summary>
    public static void OakFloor(Pen pen, LandPalette land)
    {
        // The shade below starts at x 40, beside the trunk, and runs right to 214. If the oak's
        // trunk or crown moves, these numbers have to follow by hand.
        pen.CastShadow(44, 20, 90);
        pen.Shade(Shapes.Through(new(40, 6), new(90, -24), new(170, -22), new(214, 14), new(190, 46), new(110, 52), new(54, 34)), .36f, 5);
    }

    /// <summary>A log that lies low, so that shots fly over it.</summary>
    public static void Log(Pen pen, LandPalette land)
    {
        pen.Inked(ink =>
        {
            // The stub of a branch comes first: its lower end lies within the log's outline, which
            // covers it.
            ink.Surface("14,-28! 22,-50! 32,-50! 30,-24!", bark, 4, 2, 1.6f);
            ink.Surface("-46,-6! 36,-40! 52,-28 54,-6! -28,32!", bark, 9, 4, 2, inside: () =>
            {
                foreach (Shape line in (Shape[])["-30,4 10,-14 46,-26", "-24,14 14,-2 50,-14", "-34,-6 4,-22 36,-34"])
                    ink.Brush(line, 2.6f, bark.Fold, .4f, .3f);
                // Moss may be null, and the log then stays bare. Where there is some, it goes over
                // the folds of the bark.
                if (land.Moss is SKColor green)
                    ink.Fill("-20,-22 2,-34 24,-38 18,-26 2,-18 -10,-12", green);
            });
            // The sawn end is painted over the log's left end, with two rings open to the eye, so
            // it must stay after the bark.
            ink.Surface("-52,12 -50,-6 -38,-10 -26,4 -24,24 -34,34 -46,28", cut, 4, 2, 2, inside: () =>
            {
                ink.Line("-46,12 -44,0 -36,-2 -30,8 -30,20 -36,26 -43,22", 1.8f, bark.Colour, closed: true);
                ink.Line("-41,12 -39,6 -35,8 -35,16 -39,17", 1.6f, bark.Colour, closed: true);
            });
        });
        Plants.Seat(pen, land, 9, .95f, (-44, 34), (-16, 32), (18, 14), (46, 4));
    }

    public static void FenceAlongColumns(Pen pen, LandPalette land) => Fence(pen, land, place => new(place, 0));

    /// <summary>
    /// The place is negated so that the posts, taken from -.38 to .38, go from the far end to the
    /// near one, and nearer posts cover farther ones.
    /// </summary>
    public static void FenceAlongRows(Pen pen, LandPalette land) => Fence(pen, land, place => new(0, -place));

    /// <summary>Brambles.</summary>
    public static void Brambles(Pen pen, LandPalette land)
    {
        Tone stem = new(SKColor.Parse("#7A4A62"), SKColor.Parse("#4E3050"), SKColor.Parse("#B87C8C"), Palette.Ink);
        Shape[] arches =
        [
            "-56,14 -40,-20 -12,-26 8,8",
            "-34,26 -16,-8 16,-16 40,18",
            "-8,30 16,0 44,-10 60,12",
            "-50,-2 -24,-32 14,-34 36,-6",
            "4,-26 24,-38 48,-26 56,-4",
        ];
        foreach (Shape arch in arches)
        {
            // Three strokes, each narrower than the last, make one round stem: an ink rim moved to
            // the lower right, the shadow, then the colour moved to the upper left, where the
            // light comes from.
            pen.Brush(arch.Moved(1, 1.4f), 12, Palette.Ink, .7f, .5f);
            pen.Brush(arch, 6.4f, stem.Shadow, .7f, .4f);
            pen.Brush(arch.Moved(-.8f, -1), 3.8f, stem.Colour, .7f, .4f);
            List<Vector2> walk = arch.Walk();
            // A thorn needs a neighbour on both sides for its direction, hence the start at 2 and
            // the stop before the last point. The step of 3 is odd, so i goes 2, 5, 8 and the
            // thorns change sides each time. The two neighbours must differ, as normalising a zero
            // vector gives NaN.
            for (int i = 2; i < walk.Count - 1; i += 3)
            {
                Vector2 along = Vector2.Normalize(walk[i + 1] - walk[i - 1]),
                    side = new Vector2(along.Y, -along.X) * (i % 2 == 0 ? 1 : -1);
                pen.Inked(
                    ink =>
                        ink.Surface(
                            Shapes.Angular(walk[i] - along * 3.4f, walk[i] + side * 12, walk[i] + along * 3.4f),
                            "#E8C8B8",
                            0,
                            line: 0
                        ),
                    1.7f
                );
            }
        }
        Random chance = new(3);
        for (int i = 0; i < 12; i++)
        {
            (float x, float y) = (chance.Between(-48, 50), chance.Between(-26, 22));
            pen.Placed(
                x,
                y,
                () => pen.Inked(ink => ink.Surface("0,-8! 5,-1 0,8! -5,-1", land.Leaf, 3, line: 0), 1.6f),
                degrees: chance.Between(-90, 90)
            );
        }
    }

    /// <summary>
    /// The place function turns a distance along the fence into a cell position, so one routine
    /// serves both directions.
    /// </summary>
    private static void Fence(Pen pen, LandPalette land, Func<float, Vector2> place)
    {
        Vector2 At(float along, float high)
        {
            Vector2 cell = place(along);
            return Grid.Paper(cell.X, cell.Y, high);
        }
        pen.Inked(ink =>
        {
            // The rails span the whole cell, from -.5 to .5, so that fences in adjoining cells
            // meet. The posts follow and cover them.
            foreach (float high in (float[])[16, 32])
                ink.Surface(Shapes.Angular(At(-.5f, high), At(.5f, high), At(.5f, high + 8), At(-.5f, high + 8)), bark, 3, 2, 1.6f);
            foreach (float along in (float[])[-.38f, 0, .38f])
            {
                Vector2 foot = At(along, 0);
                ink.Surface(((Shape)"-6,2! -6,-48! 0,-54! 6,-48! 6,2! 0,5").Moved(foot.X, foot.Y), bark, 4, 2, 1.6f);
            }
        });
        foreach (float along in (float[])[-.38f, 0, .38f])
        {
            Vector2 foot = At(along, 0);
            // The seed comes from the place, so that the posts get different grass: -.38, 0 and
            // .38 give 5, 9 and 12.
            Plants.Seat(pen, land, (int)(along * 10 + 9), .9f, (foot.X, foot.Y + 5));
        }
    }
}
