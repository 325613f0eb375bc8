/*
 * Draws the rocks of a field, all but the grit built by Stone from shapes that count from the
 * rock's own 0,0. Stone paints the outline, then the planes, moss, cracks and bright edge over it,
 * and Placed moves and scales the whole. The four rock scenes paint from the back to the front,
 * because later paint covers earlier, and end with Plants.Seat round the foot. Colours come from
 * the LandPalette; a land whose Moss is null gets neither moss patches nor the crag's bush.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Fields.Things;

/// <summary>Every stone has three planes: lit above, a middle one to the left, and a dark one to the right with pen strokes.</summary>
internal static class Stones
{
    /// <summary>
    /// The same for every land, and shared by the edge line and the lightest moss, so both seem to
    /// catch one light.
    /// </summary>
    private static readonly SKColor sunlit = SKColor.Parse("#FFF6E0");

    public static void Boulder(Pen pen, LandPalette land)
    {
        // The edge repeats the first outline points moved 3.4 right and 2.6 down, so -55,8 becomes
        // -51.6,10.6. Whoever moves the left side of an outline has to move its edge too. The
        // point 16,-24 stands in both top and dark, since the planes meet there.
        Stone(
            pen,
            land,
            0,
            -4,
            1,
            "-55,8 -52,-18! -36,-47! -12,-62! 20,-55! 41,-32! 55,-2 50,21! 22,37 -12,37 -42,27",
            top: "-58,-20! -38,-54! -12,-70! 24,-62! 42,-32! 16,-24! -20,-14!",
            dark: "16,-24! 10,6! 14,44! 314,104! 316,-84!",
            edge: "-51.6,10.6 -48.6,-15.4! -32.6,-44.4! -8.6,-59.4!",
            moss: (-14, -46, 40, 12),
            cracks: ["-34,-2 -26,8 -28,20", "30,-10 26,4 30,14", "36,-14 32,2 35,16", "42,-8 39,4 41,12"]
        );
        // Comes after the boulder to lie in front of it: its foot reaches 32 + 11 * .78, about
        // 40.6, while the boulder's ends at 37 - 4 = 33.
        Pebble(pen, land, -10, 32, .78f);
        Plants.Seat(pen, land, 1, 1, (-52, 16), (-26, 36), (22, 36), (48, 22));
    }

    public static void StandingStone(Pen pen, LandPalette land)
    {
        Stone(
            pen,
            land,
            8,
            -3,
            1,
            "-34,18 -37,-20! -24,-62! -4,-84! 18,-70! 30,-30! 36,12 24,28 -6,33 -26,28",
            top: "-30,-60! -4,-94! 24,-70! 6,-58!",
            dark: "6,-58! 4,-20! 10,40! 310,100! 306,-118!",
            edge: "-33.6,-17.4! -20.6,-59.4! -0.6,-81.4!",
            moss: (-24, 4, 18, 15),
            cracks: ["-18,-44 -10,-34 -14,-22", "14,-30 11,-14 14,0", "20,-26 17,-8 20,6", "26,-14 23,0 25,8"]
        );
        // The small stone leans before the tall one's left foot, so it has to be painted second.
        // At .8 its outline runs from x -48 to about -1.
        Stone(
            pen,
            land,
            -24,
            20,
            .8f,
            "-30,6 -26,-16! -4,-28! 20,-18! 29,2 16,14 -12,16",
            top: "-32,-14! -4,-36! 26,-18! 6,-10!",
            dark: "6,-10! 4,20! 304,80! 306,-70!",
            edge: "-26.6,8.6 -22.6,-13.4! -0.6,-25.4!",
            moss: null
        );
        Plants.Seat(pen, land, 2, 1, (-44, 30), (-16, 36), (12, 33), (36, 24));
    }

    public static void FlatRock(Pen pen, LandPalette land)
    {
        Stone(
            pen,
            land,
            0,
            0,
            1,
            "-50,14 -46,-8! -20,-30! 14,-34! 44,-18! 54,6 42,24! 10,34 -30,30",
            top: "-54,-8! -22,-40! 16,-44! 46,-18! 10,-8! -20,-4!",
            dark: "10,-8! 8,14! 12,44! 312,104! 310,-68!",
            edge: "-46.6,16.6 -42.6,-5.4! -16.6,-27.4! 17.4,-31.4!",
            moss: null,
            cracks: ["-30,4 -24,12 -28,22", "28,-4 25,6 28,14", "35,-6 32,6 34,14"]
        );
        Plants.Seat(pen, land, 3, 1, (-46, 26), (-6, 37), (30, 34));
    }

    /// <summary>A crag that fills two cells by two.</summary>
    public static void Crag(Pen pen, LandPalette land)
    {
        // The rearmost and tallest rock; the side rocks that follow hide parts of its foot.
        Stone(
            pen,
            land,
            -6,
            0,
            1,
            "-62,30 -70,-30! -58,-92! -30,-140! 6,-154! 40,-128! 58,-70! 74,-16! 78,30 30,56 -30,52",
            top: "-66,-92! -32,-150! 6,-166! 46,-134! 44,-112! 14,-100! -24,-96! -44,-76!",
            dark: "14,-100! 22,-50! 14,0! 20,70! 320,130! 314,-160!",
            edge: "-66.6,-27.4! -54.6,-89.4! -26.6,-137.4! 9.4,-151.4!",
            moss: (-10, -124, 44, 17),
            cracks:
            [
                "-46,-56 -34,-40 -40,-18",
                "-10,-76 -4,-58 -12,-44",
                "34,-86 30,-66 34,-46",
                "41,-80 37,-58 41,-36",
                "48,-66 45,-48 48,-34",
                "40,-22 36,0 40,18",
                "48,-20 44,2 48,22",
                "56,-14 53,4 56,16",
            ]
        );
        Stone(
            pen,
            land,
            -62,
            24,
            1,
            "-58,16 -54,-24! -30,-56! 6,-62! 40,-40! 54,-6! 52,18 20,36 -24,34",
            top: "-62,-22! -32,-66! 8,-74! 44,-40! 14,-26! -22,-20!",
            dark: "14,-26! 10,4! 14,44! 314,104! 314,-86!",
            edge: "-54.6,18.6 -50.6,-21.4! -26.6,-53.4! 9.4,-59.4!",
            moss: (-10, -46, 36, 11),
            cracks: ["-34,-4 -28,8 -32,18", "28,-14 24,2 28,16", "36,-12 32,4 36,18"]
        );
        // Painted between the left and the right rock, so that the right one covers part of the
        // bush.
        if (land.Moss is not null)
            pen.Placed(88, 8, () => Plants.TallBush(pen, land), .62f);
        Stone(
            pen,
            land,
            48,
            44,
            1,
            "-40,12 -36,-14! -12,-36! 18,-32! 38,-10! 42,10 16,24 -20,24",
            top: "-42,-12! -12,-44! 22,-40! 40,-10! 8,-8!",
            dark: "8,-8! 6,30! 306,90! 308,-68!",
            edge: "-36.6,14.6 -32.6,-11.4! -8.6,-33.4!",
            moss: null,
            cracks: ["-20,2 -16,10 -20,18", "20,-2 17,6 20,14"]
        );
        Pebble(pen, land, -10, 72, .9f);
        Plants.Seat(pen, land, 4, 1.15f, (-116, 44), (-84, 62), (-48, 62), (8, 84), (34, 70), (70, 68), (96, 52));
    }

    /// <summary>A few crumbs on the floor.</summary>
    public static void Grit(Pen pen, LandPalette land)
    {
        // The darker and larger dot goes first and a little to the lower right, so that a rim of
        // it stays visible as shade under the lit one.
        pen.Dot(1, 1.4f, 4, land.GroundShady.Mix(Palette.Ink, .3f), 2.6f);
        pen.Dot(0, 0, 3.6f, land.StoneLit, 2.5f);
    }

    /// <summary>
    /// With edge and moss null and no cracks given, Stone gets an empty array and paints only the
    /// outline and its planes.
    /// </summary>
    public static void Pebble(Pen pen, LandPalette land, float x, float y, float size) =>
        Stone(
            pen,
            land,
            x,
            y,
            size,
            "-20,4 -16,-12! 2,-18! 18,-9! 21,4 8,11 -10,11",
            top: "-22,-10! 0,-24! 22,-10! 4,-5!",
            dark: "4,-5! 3,14! 303,74! 304,-65!",
            edge: null,
            moss: null
        );

    /// <summary>
    /// Paints one rock with its 0,0 at x, y. The dark shape needs care only along its left side,
    /// the ridge; its last two points are thrown 300 to the right, as 14,44 to 314,104, so that it
    /// fills everything up to the outline, which cuts it off.
    /// </summary>
    public static void Stone(
        Pen pen,
        LandPalette land,
        float x,
        float y,
        float size,
        Shape outline,
        Shape top,
        Shape dark,
        Shape? edge,
        (float X, float Y, float Width, float Height)? moss,
        params Shape[] cracks
    )
    {
        // The tone's first three colours are equal and its shade is 0, so the light comes from the
        // planes alone. The fold colour also serves the cracks.
        SKColor stone = land.Stone,
            fold = stone.Mix(Palette.Ink, .62f);
        pen.Placed(x, y, () => pen.Inked(ink => ink.Surface(outline, new Tone(stone, stone, stone, fold), 0, line: 2.2f, inside: () =>
                    {
                        ink.Fill(dark, land.StoneDark);
                        // Top follows dark, so where the two overlap the lit plane wins and its
                        // border is the one seen.
                        ink.Fill(top, land.StoneLit);
                        // Needs both a spot on the stone and a moss colour in the land; either one
                        // null leaves the stone bare.
                        if (moss is { } patch && land.Moss is { } green)
                            Moss(ink, green, patch.X, patch.Y, patch.Width, patch.Height);
                        foreach (Shape crack in cracks)
                            ink.Brush(crack, 2.3f, fold);
                        if (edge is not null)
                            ink.Line(edge, 2.4f, sunlit);
                    })), size);
    }

    // One ragged patch, lit from above, with crumbs round it.
    private static void Moss(Pen pen, SKColor green, float x, float y, float width, float height)
    {
        // Seeded by the place, so a patch looks the same at each drawing: -14, -46 gives -144. The
        // draws are taken in order, first by the patch and then by the crumbs, so an extra draw
        // changes what follows it.
        Random chance = new((int)(x * 7 + y));
        Shape patch = Shapes.Patch(chance, x, y, width * .7f, height, 17, .2f);
        pen.Fill(patch, green.Mix(Palette.Ink, .2f));
        pen.Within(patch, () =>
        {
            // Moved up and left but held within the unmoved patch, which leaves a darker strip at
            // the lower right.
            pen.Fill(patch.Moved(-2, -3.2f), green);
            // Scaling by .7 also pulls the middle towards 0,0, and adding .3 of x and y puts it
            // back. The rest shifts the highlight up and left: for x -14 and width 40 its middle
            // lands at -22.
            pen.Fill(patch.Scaled(.7f).Moved(x * .3f - width * .2f, y * .3f - height * .3f), green.Mix(sunlit, .3f));
        });
        // Outside Within, so the crumbs may leave the patch. They fall .8 to 1.2 heights below its
        // middle, up to a full width to either side.
        for (int i = 0; i < 5; i++)
            pen.Dot(x + chance.Between(-1, 1) * width, y + chance.Between(.8f, 1.2f) * height, chance.Between(1.3f, 2.4f), green, 1.3f);
    }
}
