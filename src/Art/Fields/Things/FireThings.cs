/*
 * Draws the scenery of the burning land: a burnt tree, dark crystals, basalt columns, a fire vent,
 * glowing cracks and a horned skull. The methods are independent and stateless, and share only the
 * colours for charcoal and fire. Each paints from back to front, so overlaps follow the order of
 * the calls and of the lists. Crystals and horns are borrowed from FrostThings and DesertThings,
 * while Cracks and Column do the repeated work for the tree and the basalt.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Fields.Things;

internal static class FireThings
{
    private static readonly Tone charcoal = new("#54424E", "#33263A", "#8A7078", "#241A2C");
    /// <summary>
    /// The two are used as a pair for heat: ember for the wider, cooler part and glow for the
    /// brightest middle.
    /// </summary>
    private static readonly SKColor ember = SKColor.Parse("#FF8A3A"),
        glow = SKColor.Parse("#FFD25A");

    /// <summary>
    /// Branches are painted before the trunk, which hides the ends of the three that grow from it.
    /// The two thin ones start on the first and second branch instead, near (-30,-84) and (28,-98),
    /// so they must follow those.
    /// </summary>
    public static void BurntTree(Pen pen, LandPalette land)
    {
        pen.Inked(ink =>
        {
            foreach (
                Shape branch in (Shape[])
                    [
                        Shapes.Tube("-2,-62 -22,-82 -40,-86 -52,-104", 12, 8, 5, 1.5f),
                        Shapes.Tube("4,-74 24,-96 44,-100 54,-122", 12, 9, 5, 1.5f),
                        Shapes.Tube("0,-84 -4,-112 8,-132", 10, 6, 1.5f),
                        Shapes.Tube("28,-98 26,-114 34,-126", 6, 4, 1),
                        Shapes.Tube("-30,-84 -36,-70 -50,-66", 6, 4, 1),
                    ]
            )
                ink.Surface(branch, charcoal, 3, 1.6f, 1.5f);
            ink.Surface("-32,26! -14,8 -12,-40 -10,-84! 12,-86! 12,-40 16,8 34,24! 14,24 2,32 -12,24", charcoal, 8, 3, 1.8f, inside: () =>
                Cracks(ink, "-4,18 0,-8 -5,-30 2,-56", "8,10 7,-14 11,-30")
            );
        });
        Plants.Seat(pen, land, 4, .9f, (-28, 28), (20, 30));
    }

    /// <summary>
    /// Uses the ice crystal with violet colours. The list is the paint order: the two tallest, 70
    /// and 88 high, come first and the shorter ones stand before them.
    /// </summary>
    public static void Obsidian(Pen pen, LandPalette land)
    {
        (SKColor lit, SKColor middle, SKColor dark) = (SKColor.Parse("#9A86B8"), SKColor.Parse("#544468"), SKColor.Parse("#2E2440"));
        foreach (
            (float x, float y, float width, float height, float lean) in ((float, float, float, float, float)[])
                [(16, -10, 16, 70, 18), (-16, -4, 17, 88, -12), (30, 14, 12, 40, 20), (2, 18, 14, 48, 4), (-34, 16, 12, 34, -18)]
        )
            FrostThings.Crystal(pen, x, y, width, height, lean, lit, middle, dark);
        Stones.Pebble(pen, land, 10, 36, .6f);
    }

    /// <summary>Columns of rock that cooled slowly. Fills two cells by two.</summary>
    public static void Basalt(Pen pen, LandPalette land)
    {
        // The fixed seed keeps the columns the same at each drawing; each height varies by up to
        // 6, so 174 becomes 168 to 180. The list runs from y .62 down to -.56, from back to front.
        // A new column has to go in its place by y, and changes the heights after it.
        Random chance = new(5);
        // csharpier-ignore
        foreach (
            (float x, float y, float high) in ((float, float, float)[])
                [
                    (.05f, .62f, 118), (-.38f, .4f, 92), (.46f, .4f, 150), (-.02f, .2f, 174), (-.6f, .02f, 58),
                    (.42f, -.06f, 122), (-.2f, -.22f, 104), (.62f, -.36f, 62), (.16f, -.5f, 74),
                    (-.36f, -.56f, 40),
                ]
        )
            Column(pen, land, Grid.Paper(x, y), high + chance.Between(-6, 6));
        // Comes after the columns so that the light falls over their feet.
        pen.Glow(0, 62, 96, 26, ember, .4f);
        Stones.Pebble(pen, land, -66, 56, .9f);
        Stones.Pebble(pen, land, 74, 46, .8f);
    }

    /// <summary>A vent in the ground from which fire comes.</summary>
    public static void Vent(Pen pen, LandPalette land)
    {
        // Mixed from the land's own stone, so the vent matches the ground around it.
        Tone rim = new(land.Stone, land.StoneDark, land.StoneLit, land.StoneDark.Mix(Palette.Ink, .5f));
        pen.Inked(ink => ink.Surface("-62,12 -52,-14 -30,-30 0,-36 32,-30 54,-12 62,12 38,30 0,38 -38,30", rim, 9, 3, 2));
        pen.Fill("-42,2 -28,-14 0,-20 30,-14 44,2 26,15 0,19 -26,15", Palette.Ink);
        // Each pool lies within the one before, from ink through fire and ember to the brightest
        // middle, so the order cannot be changed without losing the smaller ones.
        pen.Fill("-38,4 -26,-9 0,-14 28,-9 40,4 24,14 0,17 -24,14", Palette.Fire);
        pen.Fill("-28,5 -18,-5 2,-9 22,-4 30,5 16,12 -2,14 -18,11", ember);
        pen.Fill("-16,5 -6,-2 10,-3 18,5 6,10 -8,10", glow);
        foreach (Shape crack in (Shape[])["-58,14 -48,18 -40,26", "-30,-26 -36,-18 -34,-12", "46,-10 44,2 52,12", "12,24 14,30 10,36"])
            pen.Brush(crack, 3.4f, ember);
    }

    /// <summary>Thin cracks in the ground that still glow.</summary>
    public static void Embers(Pen pen, LandPalette land)
    {
        foreach (Shape crack in (Shape[])["-30,3 -14,-3 0,4 18,-2 32,4", "-6,2 -10,10 -20,14", "10,0 16,-8 26,-10"])
        {
            // A dark stroke 5 wide under a glowing one 2 wide leaves a burnt edge on both sides,
            // tinted by the ground of this land.
            pen.Brush(crack, 5, land.GroundShady.Mix(Palette.Ink, .35f), .1f, .1f);
            pen.Brush(crack, 2, ember.Faded(.85f), .1f, .1f);
        }
    }

    public static void HornedSkull(Pen pen, LandPalette land)
    {
        Tone bone = new("#D8C6B4", "#8E7484", "#FFF2DC", "#5A4258");
        // The horns go first so that the skull covers their roots at x 20 and -20.
        DesertThings.Bone(pen, "20,-38 46,-44 60,-66 56,-92", 15);
        DesertThings.Bone(pen, "-20,-38 -48,-42 -64,-62 -62,-90", 15);
        pen.Inked(ink => ink.Surface("-30,-20 -28,-46 -10,-58 12,-58 30,-44 30,-18 20,2 16,28! -14,30! -20,4", bone, 9, 3, 2, inside: () =>
            {
                ink.Fill("-24,-24! -8,-18! -8,-8 -18,-8!", Palette.Ink);
                ink.Fill("24,-24! 8,-18! 8,-8 18,-8!", Palette.Ink);
                // The sparks must follow the dark eye sockets, which would otherwise cover them.
                ink.Dot(-14, -14, 2.6f, ember);
                ink.Dot(14, -14, 2.6f, ember);
                ink.Fill("0,0! 5,10! -5,10!", Palette.Ink);
                foreach (float x in (float[])[-8, -1, 6])
                    ink.Line(Shapes.Angular(new(x, 18), new(x, 32)), 2, bone.Fold);
            }));
        Plants.Seat(pen, land, 3, .9f, (-24, 30), (20, 30));
    }

    /// <summary>
    /// Draws wide fire and then a narrow glow along each line. BurntTree calls it while the trunk
    /// is being filled, so the glow belongs to the bark; with no lines it draws nothing.
    /// </summary>
    private static void Cracks(Pen pen, params Shape[] cracks)
    {
        foreach (Shape crack in cracks)
        {
            pen.Brush(crack, 4.6f, Palette.Fire, .3f, .1f);
            pen.Brush(crack, 2, glow, .3f, .1f);
        }
    }

    /// <summary>
    /// Draws a six-sided column from the three side faces that can be seen and its top. The three
    /// faces behind are left out, since these would hide them.
    /// </summary>
    private static void Column(Pen pen, LandPalette land, Vector2 foot, float high)
    {
        const float Wide = 25,
            Deep = 13;
        // Turns a corner of the hexagon, from -1 to 1 on both axes, and a height into a point on
        // the picture. For a foot at 0,0, At(-.5, 1, 118) gives (-12.5, -105): 13 down for the
        // depth and 118 up.
        Vector2 At(float x, float y, float z) => foot + new Vector2(x * Wide, y * Deep - z);
        // The faces darken from left to right as if lit from the left, with the front one 45 parts
        // in 100 towards the dark stone.
        SKColor left = land.Stone,
            middle = land.Stone.Mix(land.StoneDark, .45f),
            right = land.StoneDark;
        pen.Inked(ink =>
        {
            ink.Surface(Shapes.Angular(At(-1, 0, 0), At(-.5f, 1, 0), At(-.5f, 1, high), At(-1, 0, high)), Plain(left), 0, line: 1.5f);
            ink.Surface(Shapes.Angular(At(-.5f, 1, 0), At(.5f, 1, 0), At(.5f, 1, high), At(-.5f, 1, high)), Plain(middle), 0, line: 1.5f);
            ink.Surface(Shapes.Angular(At(.5f, 1, 0), At(1, 0, 0), At(1, 0, high), At(.5f, 1, high)), Plain(right), 0, line: 1.5f);
            ink.Surface(
                Shapes.Angular(At(-1, 0, high), At(-.5f, 1, high), At(.5f, 1, high), At(1, 0, high), At(.5f, -1, high), At(-.5f, -1, high)),
                Plain(land.StoneLit),
                0,
                line: 1.6f
            );
        });

        // The same colour three times leaves no shading within a face, so that the faces differ
        // only from each other.
        static Tone Plain(SKColor colour) => new(colour, colour, colour, Palette.Ink);
    }
}
